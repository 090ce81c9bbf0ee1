using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The day's three puzzles, which are played from the easy one up, and the time until the next day's.</summary>
public sealed class DailyChallangeEpisode : Component
{
    const string Started = "CurrentPlay_DP_Mode";
    const float UntilLevel = .3f;

    /// <summary>What can stand at the end of a row. Two ways each to pay with coins or with a video are built, and not offered at present.</summary>
    public enum BtnStatus { Play, Video, Lock, CheckMark, Videooo, coin, coinnn }

    IReadOnlyList<DailyRow> rows = [];

    static Preferences Stored => Run.Current.Preferences;

    static SavedGame Saved => UserDataManager.instance.SavedGame;

    public static Node Layout()
    {
        var screen = new Node("DailyPuzzleEpisode");
        var chooser = screen.Add<DailyChallangeEpisode>();
        var body = screen.AddPage("txtDailyPuzzle", chooser.OnCloseButtonPressed, town: 988).Body;
        body.AddButton("btnInfo", 560, 24, 56, Tone.Dusk, GlyphKind.Info, chooser.InfoButton);
        DailyCountdown.Add(body, 110, Palette.QuietOnDusk).DayChanged += chooser.ShowDay;
        // Light lies under all rows.
        var lights = body.Add("Lights").Fill();
        chooser.rows = [.. DailyPuzzleDay.Difficulties.Select((difficulty, i) => DailyRow.Add(body, lights, 256 + i * BoardRow.Pitch, difficulty, chooser))];
        return screen;
    }

    /// <summary>What it costs to open a difficulty for coins.</summary>
    public static int GetCoinValue(DifficultyType difficulty) => difficulty switch
    {
        DifficultyType.Easy => RemoteConfig.instance.dailypuzzle_spent_coin_value.Amount(0, 10),
        DifficultyType.Medium => RemoteConfig.instance.dailypuzzle_spent_coin_value.Amount(1, 25),
        _ => RemoteConfig.instance.dailypuzzle_spent_coin_value.Amount(2, 45),
    };

    public void OnDailychallangeModePressed(DifficultyType difficulty) => this.Press(() => StartGame(difficulty), closedFor: 2, delay: UntilLevel);

    /// <summary>Who has paid once today doesn't pay again.</summary>
    public void CoinButtonPressed(DifficultyType difficulty)
    {
        var paid = DailyPuzzleDay.PaidKey(difficulty);
        if (!InputController.CanInput || Stored.GetInt(paid) != 1 && !this.Pay(GetCoinValue(difficulty))) return;
        Stored.SetInt(paid, 1);
        OnDailychallangeModePressed(difficulty);
    }

    public void OnWatchVideoBtnPressed(DifficultyType difficulty) => this.Press(() => OnVideoButton(difficulty), closedFor: 2);

    public void InfoButton() => this.Press(OnInfoButton);

    public void OnInfoButton() => this.Open("DailyChallangeInfo");

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close, closedFor: 1, delay: .3f);

    public void PlayUnlockSound() => UIAudioController.Instance.OnPlayAudioOneShot(Clips.modeUnLock, .3f);

    /// <summary>Leaves the top screen for today's puzzle in a difficulty.</summary>
    internal static void StartGame(DifficultyType difficulty)
    {
        Stored.SetString(Started, $"{difficulty}");
        LevelStarter.LoadDaily(difficulty, DailyPuzzleDay.Theme);
    }

    protected override void OnEnable()
    {
        DP_LevelUpate_OnLanguageChange();
        DailyPuzzleDay.TurnOver();
        ShowDay();
        var profile = UserProfile.Instance;
        if (profile.isLevelCompleteOfDailyPuzzle && DailyPuzzleDay.Reached > UserProfile.mode) PlayUnlockSound();
        profile.isLevelCompleteOfDailyPuzzle = false;
    }

    protected override void OnStart() => Disablemsg_internetNotAvailable();

    /// <summary>What was left in the middle has the words of the language that was spoken then.</summary>
    static void DP_LevelUpate_OnLanguageChange()
    {
        foreach (var difficulty in DailyPuzzleDay.Difficulties.Where(difficulty => !Saved.StatusOfDailyPuzzle(difficulty))) Saved.RemoveDaily(difficulty);
    }

    void OnVideoButton(DifficultyType difficulty) => VideoOffer.Show(this, AdPlacement.Category, () =>
    {
        rows.First(row => row.Difficulty == difficulty).videoBtnFade(isOffered: false);
        this.AfterVideo("daily_challange_unlock", () => StartGame(difficulty));
    });

    void ShowDay()
    {
        DailyPuzzleDay.MarkAsSeen();
        MainScreen.instance?.Daily_Puzzle_timer();
        foreach (var row in rows) row.Show(DailyPuzzleDay.Reached);
    }

    void Disablemsg_internetNotAvailable()
    {
        if (VideoOffer.IsReadyOrComing) return;
        foreach (var row in rows) row.HideMessage();
    }
}
