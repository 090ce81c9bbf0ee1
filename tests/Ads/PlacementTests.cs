using Quillmoor.Controllers;

namespace Gridlume.Tests;

/// <summary>Each offer of a video, pressed on its own screen, in each way that it can end.</summary>
public sealed class PlacementTests : IDisposable
{
    public enum Ending { Earned, ClosedEarly, Fails, NotReady }

    /// <summary>Until a reward has been shown and the game goes on.</summary>
    const float Settling = 3.5f;

    readonly Session game = new();
    readonly List<(AdPlacement, bool IsEarned)> results = [];

    public PlacementTests()
    {
        game.Wait(1);
        game.ReadyVideo();
        RewardedAdListener.OnAdVideoCompleted += placement => results.Add((placement, true));
        RewardedAdListener.OnAdVideoFailed += placement => results.Add((placement, false));
    }

    public static TheoryData<string> Names => [.. Offers.All.Keys];

    public static MatrixTheoryData<string, Ending> Losses => new(Offers.All.Keys, [Ending.ClosedEarly, Ending.Fails, Ending.NotReady]);

    static string Top => StackManager.Instance.PeekScreenName();

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_table_has_every_placement() =>
        Assert.Equal([AdPlacement.Other], Enum.GetValues<AdPlacement>().Except(Offers.All.Values.Select(offer => offer.Placement)));

    [Theory, MemberData(nameof(Names))]
    public void A_whole_video_pays_once_in_the_step_that_earns_it_and_for_good(string name)
    {
        var offer = Reach(name);
        var (screen, before, due) = (StackManager.Instance.PeekScreen()!, Holdings.Now, offer.Pays?.Invoke() ?? new());
        var place = game.Get(offer.Button).Middle();
        game.Tap(offer.Button);
        // An impatient second press.
        game.Drag([place]);
        game.WaitFor("ad", () => game.Ad() is not null);
        var (gauge, seconds) = (offer.Gauge.Read(), TimerController.Instance.RemainingTime);
        game.Wait(4.5);
        Assert.Equal((new Holdings(), seconds), (Holdings.Now - before, TimerController.Instance.RemainingTime));

        game.WatchVideo();
        Assert.Equal(due, Holdings.Now - before);
        Assert.Equal(offer.Gauge.Rise, Settle(offer) - gauge, tolerance: .5);
        Assert.Equal(due, Holdings.Now - before);
        Assert.Equal([(offer.Placement, true)], results);
        if (!offer.Repeats && StackManager.Instance.PeekScreen() == screen) Assert.Null(game.TryGet(offer.Button));

        game.Close();
        using var next = new Session(game.Folder);
        Assert.Equal(due, Holdings.Now - before);
    }

    [Theory, MemberData(nameof(Losses))]
    public void Any_other_pays_nothing_and_leaves_the_player_where_they_were(string name, Ending ending)
    {
        var offer = Reach(name);
        var (screen, before, gauge) = (Top, Holdings.Now, offer.Gauge.Read());
        if (ending == Ending.Fails) game.FailVideos();
        // The last moment at which it can go: some buttons hide when no video is ready.
        if (ending == Ending.NotReady) game.Get(offer.Button).Get<Button>()!.Pressed += () => RemoteConfig.instance.AllVideoBtnOnOff = 0;
        game.Tap(offer.Button);
        if (ending == Ending.ClosedEarly) game.SkipVideo();
        if (ending == Ending.NotReady) PutNoticeAway(screen);

        Assert.True(Settle(offer) <= gauge);
        Assert.Equal((screen, new Holdings()), (Top, Holdings.Now - before));
        Assert.Equal(ending == Ending.NotReady ? [] : [(offer.Placement, false)], results);
        if (!offer.IsOneTry && ending != Ending.NotReady) Assert.NotNull(game.TryGet(offer.Button));
    }

    Offer Reach(string name)
    {
        var offer = Offers.All[name];
        offer.Reach(game);
        game.WaitFor("offer", () => InputController.CanInput && game.TryGet(offer.Button) is { Scale.X: >= 1 });
        return offer;
    }

    /// <summary>A notice says that there is no video; an empty power has a shop to go to instead.</summary>
    void PutNoticeAway(string screen)
    {
        game.WaitFor("notice", () => Top != screen && InputController.CanInput);
        Assert.Contains(Top, (string[])["NotVideoAvaliable", "P_PowerPurchase", nameof(ExtramodePower_PurchaseScreen)]);
        game.Back();
    }

    /// <summary>Waits until input and clocks must be back.</summary>
    /// <returns>The highest that the offer's gauge has been meanwhile.</returns>
    float Settle(Offer offer)
    {
        var highest = offer.Gauge.Read();
        for (var waited = 0.0; waited < Settling; waited += Session.FrameTime)
        {
            game.Frame();
            highest = Math.Max(highest, offer.Gauge.Read());
        }
        game.WaitFor("open gate", () => InputController.CanInput, atMost: 3);
        Assert.False(game.Run.IsPaused);
        if (Top != "GamePlay") return highest;

        Assert.True(PlayTime.Passes);
        if (game.Run.Root.GetBelow<LevelClock>() is not null) game.WaitFor("running clock", () => TimerController.Instance.IsTicking, atMost: 3);
        return highest;
    }
}
