namespace Gridlume;

/// <summary>All themes, and which comes next in the modes that don't let the player choose.</summary>
public sealed class CSVManager
{
    /// <summary>How many of a hundred drawn words are common ones, where no level's difficulty says otherwise.</summary>
    public const int CommonWordsPercentage = 40;

    readonly CategoryRotation casual;
    readonly CategoryRotation rush;
    readonly CategoryRotation rising;

    /// <summary>The season's theme, as long as the mode has not played it.</summary>
    string? seasonForRising, seasonForMatch;

    /// <summary>The bags were last asked in another language than English.</summary>
    bool isOtherLangaugesAddedInExtraModeList;

    public CSVManager()
    {
        AllFilesData = ReadThemes(Run.Current.Resources.Text("categories") ?? "");
        // The file names are misspelt in every version of the game.
        casual = new("CategroyShuffleDetails", AllFilesData);
        rush = new("CategroyShuffleDetails_RushMode", AllFilesData);
        rising = new("CategroyShuffleDetails_Upword", [.. AllFilesData.Where(theme => theme.IsUsedForUpWordMode)], "upword_patch_done");
    }

    public static CSVManager Instance => Run.Current.State<CSVManager>();

    /// <summary>Two capital letters.</summary>
    public static string LanguageCode => Run.Current.Preferences.GetString(LocaleManager.CodeKey, "EN");

    /// <summary>All themes in the order of their ids.</summary>
    public IReadOnlyList<CSVDetails> AllFilesData { get; }

    /// <summary>Names of the themes that have words in further languages.</summary>
    public List<string> _otherLanguageFiles => [.. AllFilesData.Where(theme => theme.IsUsedForOtherLanguages).Select(theme => theme.Name)];

    /// <summary>The theme that is being played.</summary>
    public CSVDetails ClassicCategoryCSVDetails => Find(UserProfile.category) ?? Find("Animals") ?? AllFilesData[0];

    /// <summary>The theme that a rotation chose last; winning a level marks it as used.</summary>
    public string CurrentCategory { get; private set; } = "";

    // The first of each is played next. Whoever ends a won level removes it.
    public List<string> ExtraModeCategories { get; } = [];
    public List<string> UpwordWOCategories { get; } = [];

    public CSVDetails? Find(string category) => AllFilesData.FirstOrDefault(theme => theme.Name == category);

    /// <summary>It is switched on and has words in the player's language.</summary>
    public bool IsPlayable(string category) => Find(category) is { } theme && IsPlayable(theme);

    /// <summary>Makes a theme the one that is played, and has its words read. The mode is to be set before: matches are played in English.</summary>
    public void ParseSpecificCategory_Only(string CategoryName)
    {
        UserProfile.category = CategoryName;
        _ = ClassicCategoryCSVDetails.Words;
    }

    /// <summary>The same for classic levels, whose table is read too.</summary>
    public void ParseSpecificCateory(string CategoryName)
    {
        ParseSpecificCategory_Only(CategoryName);
        LevelSlotsManager.Instance.GetClassicLevelXMLData();
    }

    /// <summary>The same for the theme that a rotation has chosen.</summary>
    public void ParseCategoryDetails() => ParseSpecificCategory_Only(CurrentCategory);

    /// <summary>Up to so many find-the-word words of one length, of the theme that is being played.</summary>
    /// <param name="level">The words that the level already has.</param>
    public List<string> GetWordsList_FindTheWord(int wordLength, int wordCount, IReadOnlyCollection<string>? level = null) =>
        ClassicCategoryCSVDetails.FindTheWordList.Draw(wordLength, wordCount, Run.Current.Random, level ?? []);

    /// <summary>Chooses the theme of a new casual level.</summary>
    public string GetNextCategory() =>
        Choose(casual, theme => IsPlayable(theme) && (!UserProfile.Instance.isSpecialLevel || IsForExtraModes(theme)));

    public string GetNextCategory_RushMode() => Choose(rush, IsPlayable);

    public string GetNextCategory_UpWord_Timer() => Choose(rising, IsPlayable);

    /// <summary>For a level that is played again with its old theme.</summary>
    public string SetCategoryAsCurrent(string category) => CurrentCategory = category;

    public void MarkCategoryAsUsedForCasual() => casual.MarkAsUsed(CurrentCategory);

    public void MarkCategoryAsUsedForRushMode() => rush.MarkAsUsed(CurrentCategory);

    public void MarkCategoryAsUsedForUpwordMode() => rising.MarkAsUsed(CurrentCategory);

    /// <summary>The theme of the next level of the extra modes.</summary>
    public string GetExtraModeCategory() => CurrentCategory = NextIn(ExtraModeCategories, IsForExtraModes);

    /// <summary>The theme of the next rising rows without a timer.</summary>
    public string Getpword_witoutTimerCategory()
    {
        NextIn(UpwordWOCategories, theme => theme.IsUsedForUpWordMode);
        if (TakeSeason(ref seasonForRising) is { } season)
            UpwordWOCategories[0] = season;
        return CurrentCategory = UpwordWOCategories[0];
    }

    /// <summary>A theme for the two players of a match.</summary>
    public string GetMultiplayerCategory()
    {
        string[] names = [.. AllFilesData.Where(theme => theme.IsCategoryInUse && theme.IsUsedForExtraMode).Select(theme => theme.Name)];
        return TakeSeason(ref seasonForMatch) ?? (names.Length > 0 ? names[Run.Current.Random.Next(names.Length)] : "Animals");
    }

    /// <summary>Switches themes off; all others are on.</summary>
    public void UpdateDisableCategories(IReadOnlyCollection<string> names)
    {
        foreach (var theme in AllFilesData)
            theme.IsCategoryInUse = !names.Contains(theme.Name);
        // This is settled at the start of each session.
        ThemeViseChangesForCategory(UserProfile.Instance._currentTheme);
    }

    /// <summary>Gives the season's theme the next turn, once in two sessions.</summary>
    /// <param name="season">The name of a theme, perhaps with more after a "_", or of none.</param>
    public void ThemeViseChangesForCategory(string season)
    {
        var preferences = Run.Current.Preferences;
        var session = Career.Sessions;
        if (Find(season.Split('_')[0]) is not { IsCategoryInUse: true } theme || preferences.GetInt("theme_saved_session") + 1 >= session)
            return;
        preferences.SetInt("theme_saved_session", session);
        casual.BringForward(theme.Name);
        rush.BringForward(theme.Name);
        rising.BringForward(theme.Name);
        (seasonForRising, seasonForMatch) = (theme.Name, theme.Name);
    }

    static List<CSVDetails> ReadThemes(string text)
    {
        List<CSVDetails> themes = [];
        foreach (var line in text.Split('\n').Where(line => !line.StartsWith('#')))
        {
            if (line.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var number, var name, .. var modes] && int.TryParse(number, out var id))
            {
                themes.Add(new(id, name)
                {
                    IsUsedForExtraMode = modes.Contains("extra"),
                    IsUsedForUpWordMode = modes.Contains("rising"),
                    IsUsedForOtherLanguages = modes.Contains("languages"),
                });
            }
        }
        return themes;
    }

    static bool IsPlayable(CSVDetails theme) => theme.IsCategoryInUse && (LanguageCode == "EN" || theme.IsUsedForOtherLanguages);

    static bool IsForExtraModes(CSVDetails theme) => LanguageCode != "EN" || theme.IsUsedForExtraMode;

    string Choose(CategoryRotation rotation, Func<CSVDetails, bool> isPlayable) =>
        CurrentCategory = rotation.Next(isPlayable)?.Name ?? "Animals";

    /// <summary>The first theme of the bag that can be played now. An empty bag is filled anew.</summary>
    string NextIn(List<string> bag, Func<CSVDetails, bool> isInMode)
    {
        DropTranslatedThemes();
        string[] playable = [.. AllFilesData.Where(theme => IsPlayable(theme) && isInMode(theme)).Select(theme => theme.Name)];
        bag.RemoveAll(name => !playable.Contains(name));
        if (bag.Count == 0)
        {
            Run.Current.Random.Shuffle(playable);
            bag.AddRange(playable.DefaultIfEmpty("Animals"));
        }
        return bag[0];
    }

    /// <summary>Back in English, a player has just played the themes that are translated, and gets the others.</summary>
    void DropTranslatedThemes()
    {
        var isTranslated = LanguageCode != "EN";
        if (isOtherLangaugesAddedInExtraModeList && !isTranslated)
        {
            ExtraModeCategories.RemoveAll(_otherLanguageFiles.Contains);
            UpwordWOCategories.RemoveAll(_otherLanguageFiles.Contains);
        }
        isOtherLangaugesAddedInExtraModeList = isTranslated;
    }

    static string? TakeSeason(ref string? season)
    {
        var taken = season;
        season = null;
        return taken;
    }
}
