using Quillmoor.Controllers;

namespace Gridlume.Tests;

/// <summary>A level with a clock that runs out.</summary>
public sealed class LostLevelTests : IDisposable
{
    readonly Session session = new();

    public LostLevelTests()
    {
        session.Wait(1);
        session.OpenLevel(GameMode.Classic_WithTimer, "Animals");
        session.FindWords(1);
    }

    static string Top => StackManager.Instance.PeekScreenName();

    static UserProfile Profile => UserProfile.Instance;

    public void Dispose() => session.Dispose();

    void RunOut()
    {
        TimerController.Instance.Set(.5f);
        session.WaitFor("rescue", () => Top == "RescueForCWT");
        session.Wait(1);
    }

    [Fact]
    public void Coins_buy_more_time_and_too_few_leave_the_offer_open()
    {
        RunOut();
        session.Tap("CoinBtn");
        session.Wait(1);
        Assert.Equal("P_CoinPurchase1", Top);
        session.Back();
        session.Wait(1);
        Assert.Equal("RescueForCWT", Top);

        Profile.UpdateTotalCoin(30, CoinType.freeCoins);
        session.Tap("CoinBtn");
        // The player needn't wait for the clock.
        session.WaitForBoard();
        session.FindWords(1);
        Assert.Equal(2, Profile.CompleteLevelSpelCnt);
        session.Wait(2);
        Assert.Equal(5, Profile.GetTotalCoin());
        Assert.InRange(TimerController.Instance.RemainingTime, 25, 30);
        session.WinLevel();
        Assert.Equal("LevelComplete", Top);
    }

    [Fact]
    public void Two_rescues_can_be_had_for_a_video_and_each_brings_what_it_says()
    {
        Profile.SetPowerCount(GameDataType.CharRevealPower, 0);
        foreach (var (promise, hints, coins) in new[] { ("+1 hint", 1, 50), ("+25 coins", 1, 75) })
        {
            session.ReadyVideo();
            RunOut();
            Assert.True(session.Sees("+30 seconds") && session.Sees(promise));
            session.Tap("WatchVideoBtn");
            session.WatchVideo();
            session.WaitForBoard();
            session.Wait(3);
            Assert.Equal((hints, coins), (Profile.GetPowerCount(GameDataType.CharRevealPower), Profile.GetTotalCoin()));
        }
        session.ReadyVideo();
        RunOut();
        Assert.Null(session.TryGet("WatchVideoBtn"));
    }

    [Theory]
    [InlineData("WatchVideoBtn", true)]
    [InlineData("CoinBtn", true)]
    [InlineData("CloseBtn", false)]
    public void The_plain_rescue_costs_nothing_and_loses_no_level(string button, bool bringsTime)
    {
        var coins = Profile.GetTotalCoin();
        TimerController.Instance.Set(10);
        StackManager.Instance.SpawnUIScreen("RescueforClassicWithTimer");
        session.Wait(1);
        session.Tap(button);
        session.Wait(3);
        Assert.Equal(("GamePlay", coins, bringsTime), (Top, Profile.GetTotalCoin(), TimerController.Instance.RemainingTime > 20));
    }

    [Theory]
    [InlineData(2, "for each word")]
    [InlineData(1, "of extra time")]
    public void The_rescue_of_single_words_speaks_of_as_many_as_are_left(int left, string seconds)
    {
        (Profile.CompleteLevelSpelCnt, Profile.TotalLevelSpelCnt) = (20 - left, 20);
        StackManager.Instance.SpawnUIScreen("RescueForRushMode");
        session.Wait(1);
        Assert.True(session.Sees(seconds));
    }

    [Fact]
    public void Who_leaves_the_window_as_the_time_ends_is_asked_when_he_comes_back()
    {
        session.Wait(3);
        TimerController.Instance.Set(.01f);
        session.Wait(.1);
        session.Run.Pause(true);
        session.Run.Pause(false);
        session.Wait(2);
        Assert.Equal("GamePauseScreen", Top);
        session.Tap("btnKeepPlaying");
        session.WaitFor("rescue", () => Top == "RescueForCWT");
        session.Wait(1);
        foreach (var screen in new[] { "RescueForCWT", "WatchVideoHint", "LevelFailOfCWT" })
        {
            Assert.Equal(screen, Top);
            session.Back();
            session.Wait(1.2);
        }
        Assert.Equal(["MainScreen", "EpisodeScreen"], StackManager.Instance.GameWindowStack.Select(screen => screen.Name));
    }

    [Fact]
    public void Who_declines_has_lost_and_can_try_again()
    {
        RunOut();
        session.Back();
        session.Wait(1.2);
        Assert.Equal(("LevelFailOfCWT", 1), (Top, Profile.RescueCount));
        Assert.True(session.Sees($"1/{Profile.TotalLevelSpelCnt}"));
        session.Tap("btnReplay");
        session.Wait(1);
        session.WaitForBoard();
        Assert.Equal((0, 0), (Profile.CompleteLevelSpelCnt, Profile.RescueCount));

        // Those who have lost twice are shown a calmer way.
        RunOut();
        session.Tap("CloseBtn");
        session.WaitFor("offer", () => Top == "PlayWithOutTimer");
        session.Wait(1);
        session.Tap("btnPlay");
        session.Wait(3);
        Assert.Equal("EpisodeScreen", Top);
        Assert.Null(GamePlayData.instance);
        Assert.Equal((GameMode.Classic_WithoutTimer, DifficultyType.Easy), (UserProfile.CurrentGameMode, UserProfile.mode));
    }
}
