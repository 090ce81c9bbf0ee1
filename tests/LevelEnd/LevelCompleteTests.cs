using Quillmoor.Controllers;

namespace Gridlume.Tests;

/// <summary>What a won level brings, and where it leads.</summary>
public sealed class LevelCompleteTests : IDisposable
{
    readonly TemporaryFolder folder = new();

    static string Top => StackManager.Instance.PeekScreenName();

    static UserProfile Profile => UserProfile.Instance;

    static ModeGift Bar => ModeGift.Current!;

    public void Dispose() => folder.Dispose();

    Session Start()
    {
        var session = new Session(folder.Path);
        session.Wait(1);
        return session;
    }

    [Theory]
    [InlineData("PauseButton")]
    [InlineData("btnTap")]
    public void A_press_in_the_last_moment_of_a_level_opens_nothing_below_its_result(string button)
    {
        using var game = new Session();
        game.Wait(1);
        game.OpenLevel(GameMode.Classic_WithoutTimer);
        game.Tap(button);
        // Rising rows end so, without the player's doing.
        GamePlayData.instance!.LevelResult();
        game.Wait(5);
        Assert.Equal(["GamePlay", "LevelComplete"], StackManager.Instance.GameWindowStack.TakeLast(2).Select(screen => screen.Name));
    }

    [Theory]
    [InlineData("during the celebration")]
    [InlineData("by its button")]
    [InlineData("by the next level")]
    public void A_win_is_rewarded_once_however_it_ends(string ended)
    {
        using (var session = Start())
        {
            session.OpenLevel(GameMode.Classic_WithoutTimer, "Animals");
            session.FindWords();
            if (ended != "during the celebration")
            {
                session.WaitFor("result", () => Top == "LevelComplete");
                session.Wait(2);
                session.Tap(ended == "by its button" ? "btnClose" : "btnNextLevel");
                session.Wait(2);
            }
        }
        using (Start())
        {
            (UserProfile.CurrentGameMode, UserProfile.mode, UserProfile.category) = (GameMode.Classic_WithoutTimer, DifficultyType.Medium, "Animals");
            Assert.Equal(11, Profile.GetTotalKey());
            Assert.Equal(50, Profile.GetTotalCoin());
            Assert.Equal(5, Bar.Amount);
            Assert.Equal(1, Run.Current.Preferences.GetInt("TotalCompletedLevels"));
        }
    }

    [Theory]
    [InlineData(GameMode.Casual, "GiftBoxInfo", 4)]
    [InlineData(GameMode.UpWord_NoTimer, "GiftBoxInfo_UP", 3)]
    public void The_notice_of_the_gift_says_what_a_level_of_each_difficulty_adds(GameMode mode, string notice, int difficulties)
    {
        using var session = Start();
        UserProfile.CurrentGameMode = mode;
        StackManager.Instance.SpawnUIScreen(notice);
        session.Wait(1);
        Assert.Equal(difficulties, session.Texts.Count(text => text == $"{Profile.GetInGameGiftFillAmount()}%"));
    }

    /// <summary>The number of levels that took the player further decides which of two machines' wallets holds.</summary>
    /// <param name="gift">What three wins add to it, in percent.</param>
    [Theory]
    [InlineData(GameMode.Classic_WithTimer, 15)]
    [InlineData(GameMode.Classic_WithoutTimer, 5)]
    public void A_won_level_leads_to_the_next_and_takes_the_player_further_once(GameMode mode, int gift)
    {
        using var session = Start();
        for (var time = 0; time < 3; time++)
        {
            session.OpenLevel(mode, "Animals", level: 1);
            session.WinLevel();
            session.Choose("btnNextLevel", "GamePlay");
            session.WaitFor("next level", () => !Profile.isLevelComplete);
            Assert.Equal((2, 1), (UserProfile.CurrentLevel, Profile.UserProfileData_.TotalPlayedGames));
            session.LeaveLevel("EpisodeScreen");
        }
        Assert.Equal(gift, Bar.Amount);
    }

    [Theory]
    [InlineData(GameMode.Casual, CasualMode.Unlocked)]
    [InlineData(GameMode.RushMode, RushMode.Unlocked)]
    [InlineData(GameMode.UpWord_Timer, TimedRising.Unlocked)]
    public void Only_the_last_open_level_takes_the_player_further_and_an_earlier_one_closes_none(GameMode mode, string lastOpen)
    {
        using var session = Start();
        session.Run.Preferences.SetInt(lastOpen, 4);
        session.OpenLevel(mode, level: 2);
        session.WinLevel();
        Assert.Equal((4, 0, true), (session.Run.Preferences.GetInt(lastOpen), Profile.UserProfileData_.TotalPlayedGames, GamePlayData.instance!.Mode.IsReplay));

        session.OpenLevel(mode, level: 4);
        session.WinLevel();
        Assert.Equal((5, 1), (session.Run.Preferences.GetInt(lastOpen), Profile.UserProfileData_.TotalPlayedGames));
    }

    [Theory]
    [InlineData(2, false), InlineData(3, true)]
    public void The_ad_after_a_level_goes_by_the_levels_before_it(int endedBefore, bool comes)
    {
        using var session = Start();
        var stored = session.Run.Preferences;
        session.HasWon(50);
        stored.SetInt("TotalCompletedLevelsForReview", endedBefore);
        session.ReadyVideo();
        InterstitalAdListener.Instance.CheckAndLoadInterstitalAds();
        session.OpenLevel(GameMode.Casual);
        session.FindWords();
        session.WaitFor("ad or result", () => session.Ad() is not null || Top == "LevelComplete");
        Assert.Equal((comes, endedBefore + 1), (session.Ad() is not null, stored.GetInt("TotalCompletedLevelsForReview")));
    }

    [Fact]
    public void A_quick_player_is_in_the_next_level_within_two_seconds()
    {
        using var session = Start();
        session.OpenLevel(GameMode.Classic_WithoutTimer, "Animals");
        session.WinLevel();
        var won = session.Run.Clock.RealTime;
        session.WaitFor("way on", () => InputController.CanInput && session.Get("btnNextLevel").Opacity == 1);
        session.Tap("btnNextLevel");
        session.WaitFor("next level", () => UserProfile.CurrentLevel == 3 && Top == "GamePlay" && Profile.CompleteLevelSpelCnt == 0);
        Assert.InRange(session.Run.Clock.RealTime - won, 0, 2);
        session.WaitForBoard();
    }

    [Fact]
    public void Nobody_leaves_before_a_full_gift_has_opened_or_sees_its_coins_before()
    {
        using var session = Start();
        session.OpenLevel(GameMode.Casual);
        Bar.Add(95);
        session.FindWords();
        Assert.Equal("50", session.Get("TotalCoin").Find("Text")!.Get<Text>()!.Value);
        session.WaitFor("result", () => Top == "LevelComplete");
        while (Top == "LevelComplete")
            session.Back();
        Assert.Equal("InGameGiftReward", Top);
    }

    [Theory]
    [InlineData(GameMode.Casual, 25, 1)]
    [InlineData(GameMode.Classic_WithTimer, 50, 0)]
    [InlineData(GameMode.Classic_WithoutTimer, 50, 0, DifficultyType.Easy)]
    [InlineData(GameMode.Classic_WithoutTimer, 75, 0, DifficultyType.Medium)]
    [InlineData(GameMode.Classic_WithoutTimer, 100, 1, DifficultyType.Hard)]
    [InlineData(GameMode.Classic_WithoutTimer, 125, 2, DifficultyType.Extreme)]
    [InlineData(GameMode.ExtraMode, 50, 1)]
    public void A_full_gift_is_opened_and_leads_on(GameMode mode, int coins, int hints, DifficultyType difficulty = DifficultyType.Medium)
    {
        using var session = Start();
        session.OpenLevel(mode, "Animals", difficulty: difficulty);
        Bar.Add(95);
        session.WinLevel();
        session.WaitFor("gift", () => Top == "InGameGiftReward");
        Assert.Equal(0, Bar.Amount);
        session.Frame();
        Assert.Contains("100/100", session.Texts);
        session.Wait(.4);
        Assert.Contains("0/100", session.Texts);
        Assert.Equal((50 + coins, 1 + hints), (Profile.GetTotalCoin(), Profile.GetPowerCount(GameDataType.CharRevealPower)));

        session.WaitFor("way on", () => session.TryGet("btnContinue") is { Opacity: 1 });
        session.Tap("btnContinue");
        session.Wait(1);
        session.WaitForBoard();
        Assert.Equal((3, 50 + coins), (UserProfile.CurrentLevel, Profile.GetTotalCoin()));
    }

    [Fact]
    public void The_purse_of_a_result_keeps_up_with_a_gifts_video_a_purchase_and_another_machine()
    {
        using var session = Start();
        session.ReadyVideo();
        session.OpenLevel(GameMode.Casual);
        Bar.Add(95);
        session.WinLevel();
        session.WaitFor("gift", () => Top == "InGameGiftReward");
        session.WaitFor("video", () => session.TryGet("btn_WatchVideo-Gift") is { Opacity: 1 } && InputController.CanInput);
        // While the first coins fly.
        session.Tap("btn_WatchVideo-Gift");
        session.WatchVideo();
        session.Wait(2);
        Assert.Equal("100", Purse());
        session.Tap("btnClose");
        session.Wait(1);
        Assert.Equal("100", Purse());

        StackManager.Instance.SpawnUIScreen("RemoveAds");
        session.Wait(1);
        session.Tap("btnBuy");
        session.PayInStore();
        session.Wait(1);
        session.Tap("btnOk");
        session.Wait(1);
        Assert.Equal(("LevelComplete", "150"), (Top, Purse()));

        Profile.UserProfileData_.TotalCoins = 20;
        Profile.UserProfileData_.Announce();
        Assert.Equal("20", Purse());

        string Purse() => session.Get("TotalCoins").Find("Text")!.Get<Text>()!.Value;
    }

    [Theory]
    [InlineData(GameMode.Classic_WithoutTimer, 20, "isEasyModeCompleted", "Easy")]
    [InlineData(GameMode.Classic_WithoutTimer, 20, "isCategoryCompleted", "No timer")]
    [InlineData(GameMode.Classic_WithTimer, 40, "isCategoryCompleted", "With timer")]
    public void The_last_level_completes_its_kind_and_leads_back_to_the_choice(GameMode mode, int level, string completed, string part)
    {
        using var session = Start();
        CategoryDetails category = mode == GameMode.Classic_WithTimer ? Profile.CatDetailsList_WithTimer[0] : Profile.CatDetailsList_WithoutTimer[0];
        if (category is CategoryDetails_WithTimer timed) timed.categoryLastUnlockedLevels = level;
        if (category is CategoryDetails_WithoutTimer untimed) untimed.lastUnlockedLevelEasy = level;
        if (category is CategoryDetails_WithoutTimer rest && completed == "isCategoryCompleted")
            rest.lastUnlockedLevelMedium = rest.lastUnlockedLevelHard = rest.lastUnlockedLevelExtreme = level + 1;
        session.OpenLevel(mode, "Animals", level, DifficultyType.Easy);
        session.WinLevel();
        Assert.True((bool)category.GetType().GetField(completed)!.GetValue(category)!);

        session.Wait(2);
        Assert.True(session.Sees($"Animals · {part}: all levels won"));
        session.Tap("btnNextLevel");
        session.Wait(2);
        Assert.Null(GamePlayData.instance);
        Assert.NotEqual("", Top);
    }

    [Fact]
    public void All_modes_lead_home_from_the_last_level_too()
    {
        using var session = Start();
        session.HasWon(2);
        Profile.CatDetailsList_WithoutTimer[0].lastUnlockedLevelEasy = 20;
        session.OpenLevel(GameMode.Classic_WithoutTimer, "Animals", 20, DifficultyType.Easy);
        session.WinLevel();
        session.Wait(2);
        session.Choose("btnOtherModes", "MainScreen");
    }

    [Fact]
    public void Another_mode_is_offered_now_and_then_and_can_be_played_at_once()
    {
        using var session = Start();
        session.HasWon(1);
        session.OpenLevel(GameMode.Classic_WithoutTimer, "Animals");
        session.WinLevel();
        session.Wait(2);
        Assert.Null(session.TryGet("btnCasual"));

        session.Tap("btnNextLevel");
        session.Wait(1);
        session.WaitForBoard();
        session.WinLevel();
        session.Wait(2);
        session.Choose("btnCasual", "EpisodeScreenCasual");
        session.Choose("level-1", "GamePlay");
        Assert.Equal((GameMode.Casual, 1), (UserProfile.CurrentGameMode, UserProfile.CurrentLevel));
        session.FindWords(1);
        Assert.Equal(1, Profile.CompleteLevelSpelCnt);
    }
}
