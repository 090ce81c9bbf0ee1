using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>
/// Where classic levels are chosen: a tab for those without a clock, in several difficulties, and one for those with a clock. A tap
/// on a theme starts its next level. The screen is made once, and then shown and hidden.
/// </summary>
public sealed partial class EpisodeScreen : Component
{
    /// <summary>Who has won a timed level of the theme at this place of the list needs no help with that tab.</summary>
    const int ShowsExperience = 39;

    sealed class Shared
    {
        public EpisodeScreen? Screen;
        public Action<DifficultyType>? DifficultyChanged;
    }

    /// <summary>None before its first visit.</summary>
    public static EpisodeScreen? Instance => Run.Current.State<Shared>().Screen.Live();

    /// <summary>Another difficulty was chosen; "WithTimer" stands for the tab that has none.</summary>
    public static event Action<DifficultyType>? OnDifficultyChange
    {
        add => Run.Current.State<Shared>().DifficultyChanged += value;
        remove => Run.Current.State<Shared>().DifficultyChanged -= value;
    }

    public required Tabs Tabs { get; init; }
    public required PagePair Pages { get; init; }
    public required CategoryList WithoutTimer { get; init; }
    public required CategoryList WithTimer { get; init; }
    public required CategoryUnlock Unlock { get; init; }

    /// <summary>The difficulty of the levels without a clock. None before the first visit.</summary>
    public DifficultyType? lastOpenedDifficulty { get; set; }

    /// <summary>A help asks for a level, and has to go before that starts.</summary>
    public bool isFromHelpScreen { get; set; }

    bool IsTimed => Tabs.Index == 1;

    CategoryList Shown => IsTimed ? WithTimer : WithoutTimer;

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close);

    public void OnWithoutTimerPressed() => OnTabPressed(0);

    public void OnWithTimerPressed() => OnTabPressed(1);

    public void OnFontButtonPressed() => this.Press(() => SS_Customise.Open(Origin.none));

    public void OnKeyButtonPressed() => this.Press(() => this.Open("P_KeyPurchase1"));

    public void OnCoinsButtonPressed() => this.Press(() => SS_CoinPurchase1.Open());

    public void OnDifficultyChangeButton(DifficultyType difficulty) => this.Press(() => OnDifficultyButton(difficulty), Tap.Swap, closedFor: 0, delay: 0);

    /// <summary>Starts a theme's next level, or offers to open the theme.</summary>
    public void Play(int category)
    {
        var next = LevelRoad.Of(category, UserProfile.mode).Next;
        btn_levels(UserProfile.Instance.GetNameFromCategoryId(category), next, next);
    }

    /// <summary>
    /// Starts a level of a theme, or offers to open the theme. A level beyond the last open one starts nothing, and the ready-made first
    /// ones know no lock.
    /// </summary>
    /// <param name="isSpecial">The special level that follows that level.</param>
    public void btn_levels(string category, int level, int lastUnlockedLevel, bool isSpecial = false)
    {
        if (isFromHelpScreen) StackManager.Instance.DeSpawnUIScreen();
        isFromHelpScreen = false;
        ClassicStart.EndGreetings(category);
        if (CSVManager.Instance.Find(category) is not { Id: var id } || level > lastUnlockedLevel) return;
        var isReadyMade = UserProfile.mode == DifficultyType.Easy && !isSpecial && LevelSetup.HasReadyMade(category, level);
        if (!CategoryLocks.IsOpen(id) && !isReadyMade)
        {
            Unlock.Offer(id);
            return;
        }
        Shown.Current = id;
        var profile = UserProfile.Instance;
        profile.isSpecialLevel = false;
        if (isSpecial) profile.GetSpecialLevelListWOT(UserProfile.mode, level);
        // A special level has the number of the ordinary one that follows it.
        ClassicStart.LoadLevel(category, isSpecial ? level + 1 : level, profile.isSpecialLevel);
    }

    /// <summary>In the current difficulty.</summary>
    public int ClassicWithoutTimerLastUnlockedLevel(int categoryId) =>
        UserProfile.Instance.CatDetailsList_WithoutTimer[categoryId - 1].LastUnlockedLevel(UserProfile.mode);

    /// <summary>The price of the theme that was offered has been paid.</summary>
    public void CallCategoryUnlock(bool isFromVideo) => Unlock.UnlockCategory(isFromVideo);

    /// <summary>Leaves room for a strip of adverts.</summary>
    public void setLayoutForAds(bool adShowing) => WithTimer.Footer = WithoutTimer.Footer = adShowing ? 110 : 0;

    protected override void OnWake()
    {
        Run.State<Shared>().Screen ??= this;
        Tabs.Chosen += index =>
        {
            if (index == 1) OnWithTimerPressed();
            else OnWithoutTimerPressed();
        };
        WithTimer.Chosen += OnThemePressed;
        WithoutTimer.Chosen += OnThemePressed;
        ListenToStrips();
    }

    protected override void OnEnable()
    {
        lastOpenedDifficulty ??= FirstDifficulty();
        // Every visit begins without the clock, also after a level with one.
        Tabs.Index = 0;
        Pages.Show(Tabs.Index);
        WithTimer.setCategoryData();
        WithoutTimer.setCategoryData();
        ApplyDifficulty();
        GreetSeason();
        After(1, CheckForHelp);
        DataBaseManager.OnMerged += ShowNews;
    }

    protected override void OnDisable()
    {
        DataBaseManager.OnMerged -= ShowNews;
        EndTour();
        UserProfile.Instance.isOpenClassicNoTimerEpisode = UserProfile.Instance.hasShownPopUpInLC = false;
    }

    /// <summary>What the home screen has set, unless the makers try out another beginning.</summary>
    static DifficultyType FirstDifficulty()
    {
        if (UserProfile.Instance.isOpenClassicNoTimerEpisode) return DifficultyType.Easy;
        var isNewcomer = !Run.Current.Preferences.Has(CategoryHelpKey);
        if (isNewcomer && RemoteConfig.instance is { dd_enable: 1, dd_firstlaunch_grid_selection_classic_medium: 1 }) return DifficultyType.Hard;
        return UserProfile.mode is DifficultyType.WithTimer or DifficultyType.None ? DifficultyType.Easy : UserProfile.mode;
    }

    void ShowNews() => Shown.ShowNews();

    /// <summary>The tabs move their marker by themselves; it goes back when the press doesn't count.</summary>
    void OnTabPressed(int index)
    {
        Tabs.Index = InputController.CanInput ? index : 1 - index;
        this.Press(SetHeaderTab, Tap.Swap, closedFor: PagePair.SlideTime, delay: 0);
    }

    void SetHeaderTab()
    {
        EndTour();
        Pages.Show(Tabs.Index, slides: true);
        ApplyDifficulty();
        if (IsTimed && UserProfile.Instance.CatDetailsList_WithTimer.ElementAtOrDefault(ShowsExperience) is { categoryLastUnlockedLevels: > 1 })
            Lesson.FirstTimedLevel.MarkSeen();
        // The second visit's tour says the same.
        if (!IsTimed && !Run.Preferences.Has(GridHelpKey)) helpOfGame.instance.enableSetWOTModeHelp();
    }

    void OnDifficultyButton(DifficultyType difficulty)
    {
        if (isGridHelpShown) EndTour();
        lastOpenedDifficulty = difficulty;
        ApplyDifficulty(glides: true);
    }

    void ApplyDifficulty(bool glides = false)
    {
        var difficulty = IsTimed ? DifficultyType.WithTimer : lastOpenedDifficulty!.Value;
        UserProfile.mode = difficulty;
        // "Random" plays the levels with a clock.
        UserProfile.CurrentGameMode = difficulty is DifficultyType.WithTimer or DifficultyType.Random
            ? GameMode.Classic_WithTimer
            : GameMode.Classic_WithoutTimer;
        SetLevelContainer(shouldUpdate: glides, shouldCheckForNextCategory: false);
        Run.State<Shared>().DifficultyChanged.Raise(difficulty);
    }

    void OnThemePressed(int category)
    {
        if (InputController.CanInput) EndTour();
        if (CategoryLocks.IsOpen(category))
        {
            this.Press(() => Play(category));
            return;
        }
        this.Press(() => Unlock.Offer(category));
        StackManager.Instance.Prepare("ReunlockCategory");
    }
}
