using Quillmoor.Controllers;
using static Gridlume.AdPlacement;

namespace Gridlume.Tests;

/// <summary>A button that offers something for a video.</summary>
/// <param name="Reach">Leads a new player to it.</param>
/// <param name="Pays">What the player keeps. Asked when the button is there, since some offers draw it.</param>
sealed record Offer(AdPlacement Placement, Action<Session> Reach, string Button, Func<Holdings>? Pays = null)
{
    /// <summary>For a reward that belongs to the level: something that it raises, and by how much.</summary>
    public (Func<float> Read, float Rise) Gauge { get; init; } = (() => 0, 0);

    /// <summary>It is still there after its video.</summary>
    public bool Repeats { get; init; }

    /// <summary>It goes with the press, whatever comes of that.</summary>
    public bool IsOneTry { get; init; }
}

/// <summary>Every such button of the game.</summary>
static class Offers
{
    public static readonly IReadOnlyDictionary<string, Offer> All = new Dictionary<string, Offer>
    {
        // Shops.
        ["coin shop"] = new(FreeCoins, Open("P_CoinPurchase1"), "videoButton", () => new(Coins: 25)) { Repeats = true },
        ["key shop"] = new(FreeKeys, Open("P_KeyPurchase1"), "videoButton", () => new(Keys: 1)) { Repeats = true },
        ["failed purchase"] = new(InAppFailVideo, Open("P_PurchaeFailed_Video"), "btnVideo", () => new(Coins: 25)),
        ["power shop: coins"] = new(FreePower, PowerShop("btnHint"), "videoButton", () => new(Coins: 25)) { Repeats = true },
        ["power shop: hint"] = new(FreeHint, PowerShop("btnHint"), "inapp1", () => new(Hints: 1)),
        ["power shop: magnifier"] = new(FreeMagnifier, PowerShop("btnMagnify"), "inapp1", () => new(Magnifiers: 1)),
        ["power shop: tap"] = new(FreeTapPower, PowerShop("btnTap"), "inapp1", () => new(Taps: 1)),
        ["pattern"] = new(Customise, Open("P_Customise"), "patternItem_3", () => new(Items: 1)),

        // Gifts.
        ["daily card"] = new(Customise, Open("P_DailyReward") + Press("card-4"), "doubleRewardBtn", () => new(Coins: Holdings.Now.Coins - 50)),
        ["gift"] = new(Category, Do(() => GiftBar.Casual.Add(95)) + Win(GameMode.Casual), "btn_WatchVideo-Gift", () => new(Coins: 25)),
        ["huge gift"] = new(Category, Do(() => UserProfile.CurrentGameMode = GameMode.Casual) + Open("HugeGiftRewardsScreen"), "WatchVideoBtn", () => new(Coins: 1500, Magnifiers: 3)),
        ["huge gift, timed"] = new(Category, Level(GameMode.Classic_WithTimer) + Open("HugeGiftRewardsScreen"), "WatchVideoBtn", () => new(Coins: 10)),
        ["free coins"] = new(FreeCoins, Open("WatchMoreVideos"), "btnVideo", () => new(Coins: 10)) { Repeats = true },
        ["achievement"] = new(Achievement, CollectStar, "btnWatchVideo", () => new(Coins: 20)),
        ["tournament"] = new(GiftBarRewardPopup, WinTournament, "freeCoin_btn", () => new(Coins: 900, Hints: 3, Magnifiers: 3)),
        ["lives"] = new(LifeRefill, LoseLives, "vediobutton", () => new(Lives: 3)),

        // In a level.
        ["eye"] = new(Eyepower, NoPowers + (game => game.OpenExtraLevel(SubExtraMode.FindTheWord)), "btnEyePower", () => new(Eyes: 1)) { Repeats = true },
        ["hint"] = new(CharPower, NoPowers + Level(GameMode.Classic_WithTimer) + GiveHintItsVideo, "btnHint", () => new(Hints: 1)) { Repeats = true },
        ["combo"] = new(PowerCombo, Set("FreePowerComboGiven") + Level(GameMode.Casual, 15), "btnPowerCombo") { Gauge = (() => Profile.CompleteLevelSpelCnt, 3) },
        ["rush"] = new(AdPlacement.RushMode, Level(GameMode.RushMode) + LastSeconds, "video_button") { Gauge = (Seconds, 10), IsOneTry = true },
        ["daily puzzle"] = new(DailyPuzzle, Level(GameMode.DailyPuzzle) + LastSeconds, "video_button") { Gauge = (Seconds, 15), IsOneTry = true },
        ["gift clock"] = new(InGameGiftRescue, Level(GameMode.Casual) + Do(() => InGameGIftAnim.Add(PuzzlePlay.Mode)) + LastSeconds, "video_button") { Gauge = (Seconds, 31), IsOneTry = true },
        ["more time"] = new(Category, Level(GameMode.UpWord_Timer) + Open("NeedExtraTime"), "btn_Video") { Gauge = (Seconds, 30) },
        ["daily chooser"] = new(Category, ChooseDailyByVideo, "Video") { Gauge = (() => Top == "GamePlay" ? 1 : 0, 1) },

        // When the time is up.
        ["rescue"] = new(AdPlacement.RescueForCWT, NoPowers + Level(GameMode.Classic_WithTimer) + TimeUp, "WatchVideoBtn", () => new(Hints: 1)) { Gauge = (Seconds, 30) },
        ["rescue: rows"] = new(AdPlacement.RescueForCWT, Level(GameMode.UpWord_Timer) + TimeUp, "WatchVideoBtn") { Gauge = (Seconds, 26) },
        ["rescue: rush"] = new(AdPlacement.RescueForCWT, Level(GameMode.RushMode) + TimeUp, "WatchVideoBtn") { Gauge = (() => PuzzlePlay.Mode.Open.Count, 1) },
        ["rescue: daily"] = new(AdPlacement.RescueForCWT, Level(GameMode.DailyPuzzle) + TimeUp, "WatchVideoBtn") { Gauge = (() => PuzzlePlay.Mode.Open.Count, 1) },
        ["rescue: gift"] = new(AdPlacement.RescueForInGameGift, Level(GameMode.Casual, 1) + Open("RescueForInGameGift"), "WatchVideoBtn") { Gauge = (() => GamePlayData.instance is { isGotInGameGift: true } ? 1 : 0, 1) },
        ["replay"] = new(AdPlacement.LevelFail, Level(GameMode.UpWord_Timer) + TimeUp + Press("CloseBtn"), "btnReplayWithVideo") { Gauge = (() => Top == "GamePlay" ? 1 : 0, 1) },
        ["hints after a loss"] = new(FreeHint, Open("WatchVideoHint"), "btnVideo", () => new(Hints: OfferedCount)),
        ["more hints"] = new(FreeHint, Further("WatchMoreVideosHint"), "btnVideo", () => new(Hints: 2)),
        ["last hints"] = new(FreeHint, Further("WatchVideoHintReward"), "btnVideo", () => new(Hints: 2)),
        ["magnifiers after a loss"] = new(FreeMagnifier, Open("WatchVideoMagnify"), "btnVideo", () => new(Magnifiers: OfferedCount)),
        ["more magnifiers"] = new(FreeMagnifier, Further("WatchMoreVideosMagnify"), "btnVideo", () => new(Magnifiers: 2)),
        ["last magnifiers"] = new(FreeMagnifier, Further("WatchVideoMagnifyReward"), "btnVideo", () => new(Magnifiers: 2)),

        // After a win.
        ["result"] = new(FreeCoins, Win(GameMode.Casual), "WatchVideoBtn", () => new(Coins: 25)),
        ["theme"] = new(Category, Win(GameMode.Classic_WithoutTimer) + Press("btnNextLevel"), "btn_video", () => new(ThemeVideos: 1)) { Repeats = true },
        ["theme for a day"] = new(Category, Level(GameMode.Classic_WithoutTimer) + Open("CategoryLocked"), "btnWatchVideo", () => new(Themes: 1)),
        ["special level"] = new(Category, WinSpecialLevel, "WatchVideoBtn", () => new(Coins: 25)),
        ["finished theme"] = new(Category, Level(GameMode.Classic_WithTimer) + Open("CategoryCompleteOfClassic"), "WatchVideoBtn", () => new(Coins: 25)),
        ["finished difficulty"] = new(Category, Level(GameMode.Classic_WithoutTimer) + Open("ModeCompleteOfWithoutTimer"), "WatchVideoBtn", () => new(Coins: 25)),
    };

    static UserProfile Profile => UserProfile.Instance;

    static string Top => StackManager.Instance.PeekScreenName();

    static int OfferedCount => StackManager.Instance.PeekScreen()!.Get<PowerVideoOffer>()!.rewardsToGive;

    static Action<Session> NoPowers => Do(() =>
    {
        foreach (var power in new[] { GameDataType.WordRevealPower, GameDataType.CharRevealPower, GameDataType.EyePower, GameDataType.TapRevealPower })
            Profile.SetPowerCount(power, 0);
    });

    static float Seconds() => TimerController.Instance.RemainingTime;

    static Action<Session> Do(Action step) => _ => step();

    static Action<Session> Set(string preference) => game => game.Run.Preferences.SetInt(preference, 1);

    static Action<Session> Open(string screen) => Do(() => StackManager.Instance.SpawnUIScreen(screen)) + (game => game.Wait(3));

    static Action<Session> Press(string button) => game =>
    {
        game.TapWhenReady(button);
        game.Wait(2);
    };

    static Action<Session> Level(GameMode mode, int level = 2) => game => game.OpenLevel(mode, level: level);

    static Action<Session> Win(GameMode mode) => Level(mode) + PuzzlePlay.WinLevel + (game => game.Wait(6));

    static Action<Session> PowerShop(string power) => NoPowers + Level(GameMode.Classic_WithTimer) + Press(power);

    static Action<Session> Further(string screen) => Do(() => StackManager.Instance.SpawnUIScreen(screen)!.Get<PowerVideoOffer>()!.rewardsToGive = 2) + (game => game.Wait(2));

    static void GiveHintItsVideo(Session game) => game.Get("btnHint").Get<PowerBadge>()!.HasVideo = true;

    static void LastSeconds(Session game)
    {
        game.WaitFor("running clock", () => TimerController.Instance.IsTicking);
        TimerController.Instance.Set(4.9f);
        game.Wait(.5);
    }

    /// <summary>Also that of every word, where each has its own.</summary>
    static void TimeUp(Session game) => game.WaitFor("rescue", atMost: 30, condition: () =>
    {
        if (TimerController.Instance.IsTicking && Seconds() > .1f) TimerController.Instance.Set(.1f);
        return Top.StartsWith("Rescue");
    });

    static void CollectStar(Session game)
    {
        UserDataManager.instance.UpdateAchievementsProgress(AchievementIds.ExtraAndRushLevelsWon, 999);
        game.Wait(4);
        game.Choose("btnAchievement", "AchievementScreen");
        game.Choose("btn-collect", "AchievementCollectVideo");
    }

    static void WinTournament(Session game)
    {
        game.JoinTournament();
        TournamentController.Instance.ScoreUpdate(10_000);
        game.SleepThroughTournament();
        DailyRewardManager.Instance.DailyRewardCollected();
        game.WaitFor("prize", () => game.TryGet("freeCoin_btn") is not null, atMost: 20);
    }

    static void WinSpecialLevel(Session game)
    {
        game.OpenMapWithStars(lastUnlocked: 8);
        game.PlaySpecial("sp-level-5");
        game.WaitForScreen("SpecialLevelComplete");
    }

    static void LoseLives(Session game)
    {
        for (var i = 0; i < 4; i++) LifeController.instance.ReduceLife(1);
        game.OpenSearch();
        game.Choose("btnAddLife", "LifeRefillPopup");
    }

    static void ChooseDailyByVideo(Session game)
    {
        game.Choose("btnDailyPuzzle", "DailyPuzzleEpisode");
        game.Get("Easy").Get<DailyRow>()!.ButtonContentUpdater(DailyChallangeEpisode.BtnStatus.Video);
    }
}
