using Quillmoor.Controllers;

namespace Gridlume.Tests;

/// <summary>Sessions, days and the daily reward are counted by time that the player can't turn back.</summary>
public sealed class SessionTests : IDisposable
{
    /// <summary>The player's own, since his days end at his midnight.</summary>
    static readonly DateTimeOffset Noon = new(new DateTime(2026, 6, 1, 12, 0, 0));

    readonly TemporaryFolder folder = new();

    Session Launched(DateTimeOffset now)
    {
        var game = new Session(folder.Path, Session.AtHomeWithDailyCard, now);
        game.Wait(.5);
        return game;
    }

    /// <summary>The window is left for some time.</summary>
    static void Leave(Session game, double seconds)
    {
        game.Run.Pause(true);
        game.Run.Rest(seconds);
        game.Run.Pause(false);
        game.Wait(.3);
    }

    [Fact]
    public void A_session_begins_with_the_game_and_after_two_minutes_away()
    {
        using (var game = Launched(Noon))
        {
            Assert.Equal(new(1, 1, default, true, default), SessionManager.Instance.currentSessionInfo);
            var expired = 0;
            SessionManager.OnAdsExpireEvent += () => expired++;

            Leave(game, 119);
            Assert.Equal((1, 0), (SessionManager.Instance.currentSessionInfo.currentSessionCount, expired));
            Leave(game, 1200);
            var info = SessionManager.Instance.currentSessionInfo;
            Assert.Equal((2, 2, false, 1), (info.currentSessionCount, info.sessionCountOfDay, info.isFreshLaunchSession, expired));
            Assert.InRange(info.sessionBackgroundDuration.TotalSeconds, 1200, 1200.2);
            Assert.InRange(info.lastSessionLength.TotalSeconds, 119, 121);
            game.Run.Frame(3723 - SessionManager.Instance.GetCurrentSessionLength().TotalSeconds);
            Assert.Equal("00:01:02:03", SessionManager.Instance.GetCurrentSessionLengthString());
        }
        using var next = Launched(Noon.AddDays(1));
        Assert.Equal((3, 1), (SessionManager.Instance.currentSessionInfo.currentSessionCount, SessionManager.Instance.currentSessionInfo.sessionCountOfDay));
        Assert.False(next.Run.Preferences.Has("SD2026152"));
        Assert.Equal(2, UserProfile.Instance.GetTotalPlayedDays());
    }

    [Fact]
    public void A_day_has_one_reward_and_a_clock_set_back_gives_no_other()
    {
        using (var newcomer = new Session(folder.Path, Launch.Start, Noon))
        {
            newcomer.Wait(3);
            Assert.False(DailyRewardManager.Instance.isDailyRewardAvailable);
        }
        using (var game = Launched(new(2026, 12, 31, 12, 0, 0, TimeSpan.Zero)))
        {
            Assert.True(DailyRewardManager.Instance.isDailyRewardAvailable);
            DailyRewardManager.Instance.DailyRewardCollected();
            Leave(game, 60);
            Assert.False(DailyRewardManager.Instance.isDailyRewardAvailable);
        }
        using (var game = Launched(Noon.AddYears(-1))) Assert.False(DailyRewardManager.Instance.isDailyRewardAvailable);
        using (var game = Launched(new(2027, 1, 1, 12, 0, 0, TimeSpan.Zero))) Assert.True(DailyRewardManager.Instance.isDailyRewardAvailable);
    }

    [Fact]
    public void A_game_that_is_left_in_front_has_the_card_of_the_new_day()
    {
        Launched(Noon).Dispose();
        using var game = Launched(Noon.AddHours(11.9));
        game.WaitForScreen("P_DailyReward");
        DailyRewardManager.Instance.DailyRewardCollected();
        game.Back();
        game.Wait(300);
        Assert.Equal("MainScreen", StackManager.Instance.PeekScreenName());
        game.WaitFor("card of the next day", () => StackManager.Instance.PeekScreenName() == "P_DailyReward", atMost: 130);
        var info = SessionManager.Instance.currentSessionInfo;
        Assert.Equal((3, 1, false), (info.currentSessionCount, info.sessionCountOfDay, game.Run.Preferences.Has("SD2026152")));
    }

    public void Dispose() => folder.Dispose();
}
