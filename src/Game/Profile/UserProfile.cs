namespace Gridlume;

/// <summary>
/// The player, as all screens see them. Apart from the flags, this class only hands on: each thing that belongs to a player has a
/// class of its own, with its own state.
/// </summary>
public sealed partial class UserProfile : Singleton<UserProfile>
{
    /// <summary>A player who has agreed to the privacy terms counts as one who knows the game.</summary>
    const int LevelsAtStart = 6;

    /// <summary>The name under which the makers' tables and constants know this edition of the game.</summary>
    public const string PlatForm = "Google";

    public const int TotalLevel = Constants.ClassicWithoutTimerCategoryLevels;
    public const int TotalLevelClassicWT = Constants.ClassicWithTimerTotalLevels;
    public const int TotalCasualLevels = Constants.CasualEpisodeTotalLevels;
    public const int TotalRushLevels = 300;
    public const int TotalUpWardTimerLevels = 300;

    static SessionState Session => Run.Current.State<SessionState>();

    /// <summary>The mode that is played or chosen.</summary>
    public static GameMode CurrentGameMode { get => Session.CurrentGameMode; set => Session.CurrentGameMode = value; }

    /// <summary>The difficulty; in the daily puzzle the day's, on the rising board its direction.</summary>
    public static DifficultyType mode { get => Session.mode; set => Session.mode = value; }

    /// <summary>That of the level records. The words' is <see cref="CSVManager.LanguageCode"/>.</summary>
    public static Language language { get => Session.language; set => Session.language = value; }

    /// <summary>Name of the category; empty before one is chosen.</summary>
    public static string category { get => Session.category; set => Session.category = value; }

    /// <summary>The kind of an extra mode: "UpperLower", "FillInTheBlanks" or "FindTheWord".</summary>
    public static string CurrentSpecialMode { get => Session.CurrentSpecialMode; set => Session.CurrentSpecialMode = value; }

    /// <summary>Number of the level that is played or about to be.</summary>
    public static int CurrentLevel { get => Session.CurrentLevel; set => Session.CurrentLevel = value; }

    /// <summary>The level table of a classic level: 1 for easy players, 2 for average ones, 3 for good ones.</summary>
    public static int slotno { get => Session.slotno; set => Session.slotno = value; }

    /// <summary>A help is open, or about to open.</summary>
    public static bool isHelpEnable => helpOfGame.IsHelping;

    public static int LastUnlockLevelClassicWT { get => Session.LastUnlockLevelClassicWT; set => Session.LastUnlockLevelClassicWT = value; }
    public static int LastUnlockLevelClassicWOT { get => Session.LastUnlockLevelClassicWOT; set => Session.LastUnlockLevelClassicWOT = value; }
    public static int LastUnlockLevelCasual { get => Session.LastUnlockLevelCasual; set => Session.LastUnlockLevelCasual = value; }
    public static int LastUnlockLevelRushMode { get => Session.LastUnlockLevelRushMode; set => Session.LastUnlockLevelRushMode = value; }
    public static int LastUnlockLevelUpWord_Timer { get => Session.LastUnlockLevelUpWord_Timer; set => Session.LastUnlockLevelUpWord_Timer = value; }
    public static int LastUnlockLevelUpWord_NoTimer { get => Session.LastUnlockLevelUpWord_NoTimer; set => Session.LastUnlockLevelUpWord_NoTimer = value; }

    /// <summary>Anything but a difficulty that levels are sorted by counts as easy.</summary>
    public static DifficultyType GetDifficultyFromString(string difficulty) =>
        Enum.TryParse(difficulty, ignoreCase: true, out DifficultyType parsed)
        && parsed is >= DifficultyType.Easy and <= DifficultyType.Extreme or DifficultyType.Random
            ? parsed
            : DifficultyType.Easy;

    /// <summary>How hard a board is in the current mode, by its columns and rows: "7X9".</summary>
    public static DifficultyType GetDifficultyType(string size) => BoardDifficulty.Of(size);

    /// <summary>The season.</summary>
    public string _currentTheme { get; set; } = Categories.Theme;

    public string _currentSpecificCatOnTopName => Categories.OnTop;

    /// <summary>Whether the machine was online when the game started.</summary>
    public bool WasNetAvailableOnStartUp { get; private set; }

    protected override void OnWake()
    {
        base.OnWake();
        UserDataManager.instance.Open();
        CustomiseState.SetUp(customiseData);
        GiftBar.ConvertOld();
        DailyPuzzleUnlockedWithCoins();
        WriteInJson("");
        WasNetAvailableOnStartUp = isInternetAvailable();
        if (GDPRController.HasConsent)
            Run.Preferences.SetInt(PlayCounters.Levels, LevelsAtStart);
        CheckForGameUpdate();
        DisableCategoriesForAllModes();
    }

    protected override void OnEnable()
    {
        RemoteConfigUpdater.Instance.Updated += ApplyRemoteValues;
        FirebaseController.OnFirebaseRemoteConfigServiceReady += setRemoteConfigPrefs;
        After(2, SetPreference_Language_Direction);
        After(2, CheckForRateUsFlowConditions);
        After(2, CheckSaleForAlt);
    }

    protected override void OnDisable()
    {
        RemoteConfigUpdater.Instance.Updated -= ApplyRemoteValues;
        FirebaseController.OnFirebaseRemoteConfigServiceReady -= setRemoteConfigPrefs;
    }

    /// <summary>Thanks those who followed the invitation to update.</summary>
    public void CheckForGameUpdate()
    {
        if (isInternetAvailable() && Run.Preferences.GetString(UpdateAvailable.InvitedKey) is { Length: > 0 } before && before != Launch.Version)
        {
            UpdateTotalCoin(Run.Preferences.GetInt(UpdateAvailable.PromisedKey, RemoteConfig.instance.gameupdate_coin), CoinType.freeCoins);
            Run.Preferences.SetString(UpdateAvailable.InvitedKey, Launch.Version);
        }
    }

    /// <summary>Notes the language under which the level records are kept.</summary>
    void SetPreference_Language_Direction()
    {
        Run.Preferences.SetString("Language_Status", $"{language}");
        Run.Preferences.SetString("Category_Status", $"{language}");
    }

    /// <summary>Keeps what the first seconds of the next launch need, before any fetch.</summary>
    void setRemoteConfigPrefs()
    {
        var (stored, values) = (Run.Preferences, RemoteConfig.instance);
        stored.SetInt(nameof(values.fb_login_reward), values.fb_login_reward);
        stored.SetInt(nameof(values.multiplayer_betCoinValue), values.multiplayer_betCoinValue);
        stored.SetString(nameof(values.app_lauch_rateus_freq), values.app_lauch_rateus_freq);
        stored.SetString(nameof(values.app_lauch_fb_freq), values.app_lauch_fb_freq);
        stored.SetInt(nameof(values.quickhint_enable), values.quickhint_enable);
    }

    void ApplyRemoteValues()
    {
        DisableCategoriesForAllModes();
        UserDataManager.instance.OpenFirstCategories();
    }
}
