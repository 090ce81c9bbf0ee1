using Quillmoor.Controllers;

namespace Gridlume;

// The chooser shows itself to a newcomer: on the first visit the themes to begin with, on the second the difficulties.
public sealed partial class EpisodeScreen
{
    internal const string GridHelpKey = "GridHelpShown";
    internal const string CategoryHelpKey = "CategoryHelpShown";

    const string VideoBadge = "img-video";

    /// <summary>Their first boards are ready-made; the last three only in English.</summary>
    static readonly IReadOnlyList<string> Starters = ["Animals", "Nature", "IntheHouse", "Shopping", "RoadTrip", "Food"];

    static readonly IReadOnlyList<string> Holidays = ["Halloween", "Christmas", "Valentine", "MothersDay", "FathersDay"];

    ChooserTour? tour;

    public bool isCategoryHelpShown { get; private set; }

    public bool isGridHelpShown { get; private set; }

    /// <summary>A popup would end it for good.</summary>
    public bool ShowsTour => tour is not null;

    public Node difficultyTab => Pages.Node.Find("withoutTimerContent/DifficultyTab")!;

    /// <summary>The open starter themes and that of the season, in the order of the list.</summary>
    IEnumerable<Node> StarterTiles
    {
        get
        {
            var profile = UserProfile.Instance;
            var seasonal = Holidays.FirstOrDefault(profile._currentTheme.Contains, profile._currentSpecificCatOnTopName);
            string[] names = [.. Starters.Take(CSVManager.LanguageCode == "EN" ? 6 : 3), seasonal];
            return WithoutTimer.Displayed
                .Where(id => CategoryLocks.IsOpen(id) && names.Contains(profile.GetNameFromCategoryId(id)))
                .Select(id => WithoutTimer.Find(id)!.Node);
        }
    }

    /// <summary>The player may have gone on already, or be about to. Then it waits for another visit.</summary>
    public void CheckForHelp()
    {
        if (!this.IsOnTop() || IsTimed || !InputController.CanInput) return;
        if (IsFirstTime(CategoryHelpKey)) StartCategoryHandAnimation();
        else if (IsFirstTime(GridHelpKey) && Lesson.Difficulties.IsDue) StartHandAnimation();
    }

    /// <summary>Lifts the starter themes above the night, so that they can be pressed.</summary>
    public void SetCategorySortingLayerForHelp(bool enableSorting)
    {
        foreach (var tile in StarterTiles) tile.Layer = enableSorting ? 1 : null;
    }

    /// <summary>Points at a locked theme with a clock, which a video opens.</summary>
    public IEnumerator<Wait> callVideoHelp(int index)
    {
        yield return Wait.Seconds(1);
        if (!this.IsOnTop() || !IsTimed || TimedTileAt(index) is not { } tile) yield break;
        var times = Run.Preferences.GetInt("videoHelp");
        Run.Preferences.SetInt("videoHelp", times + 1);
        tile.AddPicture(VideoBadge, Tile.Width / 2, 56, new Icon(IconKind.Video, 72));
        var help = StackManager.Instance.SpawnUIScreen(times % 2 == 0 ? nameof(HelpClassicEpisodeVideo) : nameof(HelpClassicEpisodeVideo1));
        help!.Get<HelpClassicEpisodeVideo>()!.CategoryIndex = index;
    }

    /// <summary>Takes the video's picture off that theme again.</summary>
    /// <param name="callCatLocked">And offers to open it.</param>
    public void ResetLockImage(int index, bool callCatLocked)
    {
        TimedTileAt(index)?.Find(VideoBadge)?.Destroy();
        if (callCatLocked && !CategoryLocks.IsOpen(WithTimer.Displayed[index])) Unlock.Offer(WithTimer.Displayed[index]);
    }

    public Node? TimedTileAt(int index) => WithTimer.Find(WithTimer.Displayed.ElementAtOrDefault(index))?.Node;

    bool IsFirstTime(string key)
    {
        if (Run.Preferences.Has(key)) return false;
        Run.Preferences.SetInt(key, 1);
        return true;
    }

    void StartCategoryHandAnimation()
    {
        WithoutTimer.View.ScrollTo(default);
        Node[] tiles = [.. StarterTiles];
        if (tiles.Length == 0) return;
        (isCategoryHelpShown, WithoutTimer.View.Enabled) = (true, false);
        SetCategorySortingLayerForHelp(true);
        BeginTour("CategoryHelpContainer", "txtHelpPickTheme", tiles, dims: true);
    }

    void StartHandAnimation()
    {
        isGridHelpShown = true;
        var offered = difficultyTab.Children.Take(UserProfile.mode == DifficultyType.Extreme ? 5 : 4);
        BeginTour("GridSizeHelpContainer", "txtHelpDifficulties", [.. offered], dims: false);
    }

    void BeginTour(string name, string text, IReadOnlyList<Node> stops, bool dims)
    {
        tour = ChooserTour.Begin(Node, name, text, stops, dims);
        tour.Declined += EndTour;
        StackManager.OnScreenStatusChangedEvent += EndTour;
    }

    void EndTour(string screen, bool opened) => EndTour();

    /// <summary>Whatever the player does ends it.</summary>
    void EndTour()
    {
        Cancel(CheckForHelp);
        if (tour is null) return;
        StackManager.OnScreenStatusChangedEvent -= EndTour;
        SetCategorySortingLayerForHelp(false);
        tour.End();
        (tour, isCategoryHelpShown, isGridHelpShown, WithoutTimer.View.Enabled) = (null, false, false, true);
    }
}
