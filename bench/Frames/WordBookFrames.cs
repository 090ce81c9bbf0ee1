using Quillmoor.Controllers;

namespace Gridlume.Bench;

/// <summary>The word book of a player who has found ten thousand words: how long its pages take to open, and what scrolling them costs.</summary>
static class WordBookFrames
{
    const int Words = 10_000;

    public static int Time()
    {
        using var game = new TimedGame();
        Fill();
        game.Turn(seconds: 4);
        for (var visit = 1; visit <= 3; visit++)
        {
            game.Open($"visit {visit}", new(-262, 300), () => IsThere("WordDictionary"));
            if (visit == 3) break;
            game.Tap(new(-268, 516));
            game.Turn(2);
        }
        game.Scroll("the themes");
        game.Open("words", new(-76, 150), () => IsThere("WordDictionaryItem"));
        game.Scroll($"{UserProfile.Instance.DisplayedFindWord_Dictionary.Count} words");
        return 0;
    }

    static void Fill()
    {
        var themes = CSVManager.Instance.AllFilesData;
        foreach (var theme in themes)
        {
            CategoryLocks.Open(theme.Id);
            UserDataManager.instance.FoundWords.Add("EN", theme.Name, theme.Words.All.Take(Words / themes.Count + 1).Select(WordList.Letters));
        }
        Console.WriteLine($"{WordDictionary.TotalFindwords_allcat_dictionary} words found");
    }

    static bool IsThere(string screen) => StackManager.Instance.PeekScreenName() == screen && !Run.Current.Stage.Images.IsMissingSome;
}
