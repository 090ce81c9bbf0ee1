using Quillmoor.Controllers;

namespace Gridlume.Tests;

public class LifeTests
{
    static readonly DateTimeOffset Noon = Session.FirstDay;

    static LifeController Lives => LifeController.instance;

    [Theory]
    [InlineData(3, 4000, 0, 4, 1400)]
    [InlineData(3, 4000, 1, 4, 1400)]
    [InlineData(1, 7200, 0, 5, 1800)]
    [InlineData(3, -500, 0, 2, 1800)]
    public void Lives_come_back_while_the_game_is_closed_whatever_the_time_zone(int spent, int secondsLater, int hoursAhead, int lives, int countdown)
    {
        using var first = new Session(now: Noon);
        for (var i = 0; i < spent; i++) Lives.ReduceLife(1);
        first.Close();

        using var second = new Session(first.Folder, now: Noon.AddSeconds(secondsLater).ToOffset(TimeSpan.FromHours(hoursAhead)));
        // The remote values come meanwhile, and leave the countdown as it is.
        second.Wait(.5);
        Assert.Equal(lives, Lives.livesCount);
        Assert.InRange(Lives.RefillTime, countdown - 1, countdown);
    }

    [Fact]
    public void A_life_that_is_spent_after_an_hour_of_rest_stays_spent()
    {
        using var first = new Session(now: Noon);
        first.Run.Rest(3600);
        Lives.ReduceLife(1);
        first.Close();

        using var second = new Session(first.Folder, now: Noon.AddSeconds(3605));
        Assert.Equal(4, Lives.livesCount);
    }

    [Fact]
    public void Lives_go_on_coming_back_after_the_clock_was_hours_ahead()
    {
        using var first = new Session(now: Noon.AddHours(5));
        for (var i = 0; i < 5; i++) Lives.ReduceLife(1);
        first.Close();

        using var second = new Session(first.Folder, now: Noon);
        second.Wait(2.5);
        for (var i = 0; i < 4; i++)
        {
            second.Run.Pause(true);
            second.Run.Rest(1000);
            second.Run.Pause(false);
        }
        Assert.Equal(2, Lives.livesCount);
    }

    [Theory]
    [InlineData("nonsense", 2)]
    [InlineData("0", 5)]
    public void An_unreadable_stamp_counts_as_now_and_none_as_long_ago(string stamp, int lives)
    {
        using var game = new Session();
        game.Run.Preferences.SetInt("livesCount", 2);
        game.Run.Preferences.SetString("lastLifeRefilledTime", stamp);
        Lives.CalculateLifeTimersData();
        Assert.Equal(lives, Lives.livesCount);
    }

    [Fact]
    public void While_lives_are_endless_none_is_spent_and_turning_the_clock_back_ends_that()
    {
        using var game = new Session();
        var stored = game.Run.Preferences;
        stored.SetString("InfinteEnergyTimerState", "started");
        stored.SetString("InfinteEnergyEndTimer", $"{Lives.GetCurrentTimeStamp() + 600}");
        Assert.True(Lives.ReduceLife(1));
        Assert.Equal(5, Lives.livesCount);

        stored.SetString("InfinteEnergyPauseTimer", $"{Lives.GetCurrentTimeStamp() + 60}");
        Lives.ReduceLife(1);
        Assert.Equal((4, "ended"), (Lives.livesCount, stored.GetString("InfinteEnergyTimerState")));
    }

    [Fact]
    public void Without_a_life_Play_offers_more_and_coins_fill_them_up()
    {
        using var game = new Session();
        while (Lives.ReduceLife(1)) { }
        UserProfile.Instance.UpdateTotalCoin(70, CoinType.freeCoins);
        game.OpenSearch();
        game.Tap("Playbutton");
        game.TapWhenReady("Coinbutton");
        game.WaitFor("thanks", () => game.Sees(" + 5"));
        Assert.Equal((5, 100), (Lives.livesCount, MatchPlay.Coins));

        game.TapWhenReady("btnOk");
        game.Wait(1);
        Assert.Equal("opponentFindScreen", StackManager.Instance.PeekScreenName());
        Assert.True(game.Sees("Full"));
    }

    [Fact]
    public void A_video_gives_as_many_of_its_three_lives_as_there_is_room_for()
    {
        using var game = new Session();
        game.ReadyVideo();
        Lives.ReduceLife(1);
        game.OpenSearch();
        game.Choose("btnAddLife", "LifeRefillPopup");
        Assert.True(game.Sees("+1"));
        game.Tap("vediobutton");
        game.WatchVideo();
        game.WaitFor("thanks", () => game.Sees(" + 1"));
        Assert.Equal(["opponentFindScreen", "ThanksForLife"], StackManager.Instance.GameWindowStack.Select(screen => screen.Name));
    }

    [Fact]
    public void The_offer_and_the_purse_behind_it_always_show_the_same_time()
    {
        using var game = new Session();
        Lives.ReduceLife(1);
        Lives.ReduceLife(1);
        game.Wait(2.5);
        game.OpenSearch();
        game.Choose("btnAddLife", "LifeRefillPopup");
        game.Run.Pause(true);
        game.Run.Rest(20);
        game.Run.Pause(false);
        game.Frame();
        Assert.Equal(game.Get("txtRefillTime").Get<Text>()!.Value, game.Get("NextLife").Get<Text>()!.Value);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_offer_closes_itself_when_the_last_life_has_come_back(bool isInShop)
    {
        using var game = new Session();
        Lives.ReduceLife(1);
        game.Wait(2.5);
        game.Run.Pause(true);
        game.Run.Rest(1785);
        game.Run.Pause(false);
        game.OpenSearch();
        game.Tap("btnAddLife");
        game.WaitFor("countdown", () => game.Sees("Need more lives?") && game.Sees("00:02"));
        if (isInShop) game.Choose("btnAddCoins", "P_CoinPurchase1");
        game.Wait(3);
        if (isInShop) game.Back();
        game.Wait(1);
        Assert.Equal(("opponentFindScreen", 5), (StackManager.Instance.PeekScreenName(), Lives.livesCount));
    }
}
