namespace Gridlume;

/// <summary>The word book's first page: how many words the player has found, and a tile for each theme.</summary>
public sealed class WordDictionary : Component
{
    const int Columns = 4;
    const float ColumnPitch = 152, RowPitch = 159, Above = 20, UntilOpen = .5f;

    /// <summary>The theme that was touched last, for the page that lists its words.</summary>
    sealed class Chosen
    {
        public int Category;
    }

    /// <summary>The tile that was opened last. It stays lit, so that the player finds his place again.</summary>
    WordBookTile? previous;

    public static int CurrentCategoryId => Run.Current.State<Chosen>().Category;

    /// <summary>Its name, in the player's language.</summary>
    public static string My_Current_Category => $"Category_Name_{CurrentCategoryId}".GetTextFromID();

    /// <summary>A word counts as often as it was found.</summary>
    public static int TotalFindwords_allcat_dictionary => UserDataManager.instance.GetDictionaryFindWordDataFromClassALlCAtegory(CSVManager.LanguageCode);

    public static Node Layout()
    {
        var screen = new Node("WordDictionary");
        var book = screen.Add<WordDictionary>();
        var page = screen.AddPage("txtWordBook", book.onBackButtonPressed_);
        var themes = ThemesInOrder();
        var (_, entries) = page.AddList("Main_Container", 164, Above + (themes.Count + Columns - 1) / Columns * RowPitch + 10);
        foreach (var (i, theme) in themes.Index())
        {
            var tile = WordBookTile.Add(entries, $"category-{i + 1}", 24 + i % Columns * ColumnPitch, Above + i / Columns * RowPitch, theme);
            tile.Button.Pressed += () => book.Press(() => book.Start(book.OnCategoryClicked(tile)), delay: 0);
        }
        page.AddWordCount("txtTotalWords", TotalFindwords_allcat_dictionary);
        return screen;
    }

    public void onBackButtonPressed_() => this.Press(this.GoBack, Tap.Close, delay: 0);

    public void Category_ButtonPressed(string language, string cat)
    {
        UserProfile.Instance.DisplayedFindWord_Dictionary = UserDataManager.instance.GetDictionaryFindWordDataFromClass(language, cat);
        this.Open(UserProfile.Instance.DisplayedFindWord_Dictionary.Count > 0 ? "WordDictionaryItem" : "NotFindWordBook");
    }

    IEnumerator<Wait> OnCategoryClicked(WordBookTile tile)
    {
        var theme = tile.Theme;
        Run.State<Chosen>().Category = theme.categoryId;
        if (theme.isCategoryUnlocked)
        {
            previous?.Light(false);
            (previous = tile).Light(true);
        }
        yield return Wait.Seconds(UntilOpen);
        // A long frame lets a second press through before the first one has acted.
        if (!this.IsOnTop()) yield break;
        if (theme.isCategoryUnlocked) Category_ButtonPressed(CSVManager.LanguageCode, theme.categoryName);
        else this.Open("LockedWordBook");
    }

    /// <summary>Open ones first, then those that are open for a time, then locked ones. One that is switched off stays only for its words.</summary>
    static List<CategoryDetails_WithTimer> ThemesInOrder()
    {
        var (lists, language) = (CSVManager.Instance, CSVManager.LanguageCode);
        var translated = lists._otherLanguageFiles;
        return
        [
            .. from theme in UserProfile.Instance.CatDetailsList_WithTimer
               where language == "EN" || translated.Contains(theme.categoryName)
               where lists.IsPlayable(theme.categoryName) || UserDataManager.instance.GetDictionaryFindWordDataFromClass(language, theme.categoryName).Count > 0
               orderby !theme.isCategoryUnlocked, theme.isCategoryUnlocked && theme.isUnlockedThroughVideo, theme.orderId
               select theme,
        ];
    }
}
