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
        game.Visit("btnDictionary", "WordDictionary");
        game.Open("btnDictionary", "WordDictionary");
        game.Scroll("the themes");
        game.Open("category-1", "WordDictionaryItem");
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
}
