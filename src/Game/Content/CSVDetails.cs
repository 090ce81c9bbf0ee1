namespace Gridlume;

/// <summary>A theme: a line of categories.txt, and its word lists.</summary>
public sealed class CSVDetails(int id, string name)
{
    /// <summary>So many words that were found last wait for the others after a start. With fewer or with all, last evening's come again sooner.</summary>
    const int Remembered = 60;

    readonly Dictionary<string, WordList?> lists = [];

    /// <summary>Its place among all themes, from 1.</summary>
    public int Id => id;

    public string Name => name;

    /// <summary>False while the theme is switched off from afar.</summary>
    public bool IsCategoryInUse { get; set; } = true;

    /// <summary>Serves the extra modes, special levels, matches and the daily puzzle.</summary>
    public bool IsUsedForExtraMode { get; init; }

    /// <summary>Serves the rising rows.</summary>
    public bool IsUsedForUpWordMode { get; init; }

    /// <summary>Has word lists in further languages.</summary>
    public bool IsUsedForOtherLanguages { get; init; }

    /// <summary>The words in the player's language, or in English where there are none. Both players of a match get English ones.</summary>
    public WordList Words => UserProfile.CurrentGameMode == GameMode.Multiplayer ? English : OwnWords;

    /// <summary>The words in the player's language, whatever is played.</summary>
    public WordList OwnWords => ListIn(CSVManager.LanguageCode) ?? English;

    /// <summary>Find-the-word is played in English only.</summary>
    public ExtraMode_3_Words FindTheWordList => field ??= new(English);

    WordList English => ListIn("EN") ?? WordList.Read("");

    /// <summary>Up to so many words of one length, for the rising rows.</summary>
    public List<string> GetWordsFromList(int length, int wordsCount, bool IsPrimaryLevel)
    {
        var whom = IsPrimaryLevel ? WordsFor.Beginners : WordsFor.Players;
        var words = Words.Draw(length, wordsCount, whom, Run.Current.Random);
        return words.Count > 0 ? words : English.Draw(length, wordsCount, whom, Run.Current.Random);
    }

    WordList? ListIn(string language)
    {
        if (lists.TryGetValue(language, out var known))
            return known;
        var path = language == "EN" ? $"words/{Name}" : $"words/{language}/{Name}";
        var text = language == "EN" || Run.Current.Resources.Has(path) ? Run.Current.Resources.Text(path) : null;
        var list = text is null ? null : WordList.Read(text, word => Run.Current.Log.Warning($"\"{word}\" in {path} is no word for a board."));
        // The word book begins with those found last.
        list?.Recall(UserDataManager.instance.FoundWords.In(language, Name).Take(Remembered).Reverse());
        return lists[language] = list;
    }
}
