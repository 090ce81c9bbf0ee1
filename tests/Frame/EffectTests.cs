/*
 * Checks timers, entrances, orientation, visibility and small animations, each on nodes of a
 * Session whose time moves by Wait, Frame or Rest. A test builds a node with the component, lets
 * time pass, and compares the state at chosen moments before and after the effect is due. Several
 * effects speak through static members such as OrientationDetector, InputController and
 * DelayCallBack, so the session is created before these are used.
 */
using System.Numerics;
using Quillmoor.Controllers;

namespace Gridlume.Tests;

/// <summary>Small things that happen by themselves do so once, and in time.</summary>
public class EffectTests
{
    [Fact]
    public void Real_time_delays_go_on_while_the_game_stands_still()
    {
        using var session = new Session();
        List<string> called = [];
        // Game time stands still from here. The callbacks must come by real time, and in the order
        // of their delays, not in the order in which they were asked for.
        session.Run.Clock.Scale = 0;
        DelayCallBack.GetDelayCallBack(1, () => called.Add("late"));
        DelayCallBack.GetDelayCallBack(.5f, () => called.Add("early"));
        DelayCallBack.GetDelayCallBack(0, () => called.Add("now"));
        session.Wait(2);
        Assert.Equal(["now", "early", "late"], called);
    }

    [Fact]
    public void Clocks_learn_how_long_the_player_was_away()
    {
        using var session = new Session();
        session.Wait(.5);
        List<(bool, float)> heard = [];
        OrientationDetector.OnAppPauseResumeHandle += paused => heard.Add((paused, OrientationDetector.Instance.RemainingTime));
        session.Run.Pause(true);
        // A second pause while already paused is not announced again. The time away is known by
        // the moment listeners hear of the return: 90 seconds.
        session.Run.Pause(true);
        session.Run.Rest(90);
        session.Run.Pause(false);
        Assert.Equal([(true, 0), (false, 90)], heard);
    }

    [Fact]
    public void A_night_with_the_lid_closed_is_one_pause_and_a_clock_set_back_brings_nothing()
    {
        using var session = new Session();
        var (run, evening) = (session.Run, session.Run.Clock.Now);
        List<bool> heard = [];
        OrientationDetector.OnAppPauseResumeHandle += heard.Add;
        // A step of a tenth of a second is ordinary running time and announces nothing. The jump
        // to ten hours is taken as an absence, with pause and return in one go and 36000 seconds
        // to make up for.
        run.FollowDate(evening.AddSeconds(.1));
        run.FollowDate(evening.AddHours(10));
        Assert.Equal([true, false], heard);
        Assert.Equal((evening.AddHours(10), 36000), (TrustedClock.UtcNow, OrientationDetector.Instance.RemainingTime));
        // The clock of the run follows the date back, while TrustedClock stays at the latest time
        // it has seen. Setting the date back and forth thus gains no time, and no pause is
        // announced.
        run.FollowDate(evening);
        Assert.Equal((evening, evening.AddHours(10), 2), (run.Clock.Now, TrustedClock.UtcNow, heard.Count));
    }

    [Fact]
    public void Whoever_waits_for_a_screen_to_be_hidden_is_told_once()
    {
        using var session = new Session();
        var node = session.Run.Root.Add("Screen");
        var told = 0;
        DisableCallBack.AddListener(node, () => told++);
        // The node is hidden twice here and once more after a frame. The listener is used up by
        // the first time.
        for (var i = 0; i < 2; i++)
        {
            node.Active = false;
            node.Active = true;
        }
        session.Frame();
        node.Active = false;
        Assert.Equal(1, told);
    }

    [Fact]
    public void Hiding_a_node_spares_it_from_one_timer_and_not_from_the_other()
    {
        using var session = new Session();
        // Three timers side by side: the first stands still while its node is hidden, the second
        // runs on, and the third hides its node but leaves it alive.
        var (spared, doomed, flash) = (Wearing(new AutoDestroy()), Wearing(new DestroyObject(.5f)), Wearing(new DisableObject(.5f)));
        session.Wait(.3);
        spared.Active = doomed.Active = false;
        session.Wait(.4);
        // After .7 seconds in all. The doomed node is gone although it was hidden at .3, and the
        // spared one has used up just those .3.
        Assert.Equal((true, false, true, false), (spared.IsAlive, doomed.IsAlive, flash.IsAlive, flash.Active));
        spared.Active = true;
        // Brings the time for which the spared node was shown to .9 seconds, which is enough for
        // its timer.
        session.Wait(.6);
        Assert.False(spared.IsAlive);

        Node Wearing(Component timer) => session.Run.Root.Add("Timed").Add(timer).Node;
    }

    [Fact]
    public void Turning_things_wait_for_their_time_and_stand_while_hidden()
    {
        using var session = new Session();
        var (hand, wheel) = (session.Run.Root.Add("Hand"), session.Run.Root.Add("Wheel"));
        // The turning begins disabled and is switched on after .7 seconds. It then turns by 30
        // degrees every .5 seconds, first at 1.2 and again at 1.7, which makes 60 when the hand is
        // hidden at 2.
        hand.Add(new EnableComponent(hand.Add(new rotaion_Z(30, .5f) { Enabled = false }), .7f));
        wheel.Add(new RandomRange(node => node.TurnTo(90, 1)));
        session.Wait(1);
        Assert.Equal((0, 0), (hand.Rotation, wheel.Rotation));
        session.Wait(1);
        hand.Active = wheel.Active = false;
        session.Wait(2);
        Assert.Equal(60, hand.Rotation);
        // The wheel is hidden in the middle of its quarter turn. It must neither run on to 90 nor
        // jump back while hidden.
        Assert.InRange(wheel.Rotation, 30, 60);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_staged_entrance_lets_presses_through_at_its_end(bool closedOnTheWay)
    {
        using var session = new Session();
        session.Wait(.1);
        var body = new Node("Body").Fill();
        var (paper, coins) = (body.Add("Paper").Sized(400, 300), body.Add("Coins"));
        var screen = new Node("Screen").Fill();
        screen.Add(body);
        // The screen is put together before it joins the root, so the entrance begins with all its
        // parts in place.
        screen.Add(new PopUpTrasitionAnim { MainContent = body, WhiteImageToStretch = paper, ScaleBendList = [coins] });
        session.Run.Root.Add(screen);
        session.Wait(.2);
        // On the way the gate for input is closed and the coins have no size yet.
        Assert.Equal((false, 0), (InputController.CanInput, coins.Scale.X));
        if (closedOnTheWay)
        {
            // The gate is shared by the whole game. If a screen destroyed during its entrance left
            // it closed, no later screen could be pressed.
            screen.Destroy();
            session.Frame();
        }
        else
        {
            // Hidden on the way and shown again, it begins anew.
            screen.Active = false;
            screen.Active = true;
            session.Wait(1);
            Assert.Equal((0, 300, 1), (body.X, paper.Height, coins.Scale.X));
        }
        Assert.True(InputController.CanInput);
    }

    [Fact]
    public void Who_watches_for_long_may_skip()
    {
        using var session = new Session();
        var skip = new Node("Skip");
        session.Run.Root.Add("Screen", screen =>
        {
            screen.Add(skip);
            screen.Add(new SkipAnimation { SkipAnim = skip });
        });
        session.Wait(5);
        Assert.False(skip.Active);
        session.Wait(1);
        Assert.Equal((true, 1), (skip.Active, skip.Opacity));
    }

    /// <summary>
    /// A slow scroll leaves the backdrop where it is, while a fast one sends it against the
    /// direction of the list, hence the minus sign.
    /// </summary>
    [Theory]
    [InlineData(300, 0)]
    [InlineData(3000, 1)]
    public void A_backdrop_drifts_when_the_list_in_front_is_flung(float speed, int direction)
    {
        using var session = new Session();
        var view = session.Run.Root.Add("List").Sized(600, 400);
        var list = view.Add("Content").Sized(600, 4000);
        list.AnchorMin = list.AnchorMax = list.Pivot = new(0, 1);
        var scroll = view.Add(new ScrollView { Content = list });
        var backdrop = session.Run.Root.Add("Backdrop");
        view.Add(new ParallexScrolling(scroll, backdrop));
        scroll.Velocity = new(0, speed);
        session.Wait(.2);
        Assert.Equal(-direction, Math.Sign(backdrop.Y));
    }

    [Fact]
    public void Things_stand_as_the_screen_is_held()
    {
        using var session = new Session();
        var node = session.Run.Root.Add("Badge");
        node.Add(new CustomAnchorSetter(portrait: new() { Position = new(0, 100) }, landscape: new() { Position = new(200, 0), Scale = new(.5f) }));
        Assert.Equal(new Vector2(0, 100), node.Position);
        // Setting the orientation moves the node at once; no frame is run in between.
        OrientationDetector.Instance.currentOrientation = ScreenOrientation.LandscapeRight;
        Assert.Equal((new Vector2(200, 0), .5f), (node.Position, node.Scale.X));
    }

    [Fact]
    public void A_turned_canvas_is_announced_once_and_each_adapter_follows()
    {
        using var session = new Session();
        var root = session.Run.Root;
        var toast = root.Add("Toast");
        toast.Add(new UIPopup_Position { Portrait = new(new(0, 115), ExtraTall: new(0, 205)), Landscape = new(new(0, 20), ExtraTall: new(0, 40)) });
        var popup = root.Add("Popup").Add(new UIPopup { LandscapeScale = .5f });
        var announced = 0;
        OrientationDetector.OnOrientationChanged += _ => announced++;
        Assert.Equal((115, false), (toast.Y, OrientationDetector.Instance.isExtraTallResolutionDetected));
        // The first size turns the canvas to landscape. The second is landscape too and just
        // longer, so it is not announced, yet the toast has to move to the place for extra tall
        // screens, 40 instead of 20.
        foreach (var width in new[] { 1200, 1400 })
        {
            root.Size = new(width, 640);
            session.Frame();
        }
        session.Wait(.5);
        Assert.Equal((1, 40, .5f), (announced, toast.Y, popup.Node.Scale.X));
        Assert.Null(session.TryGet("HorizontalContainer"));
    }

    [Fact]
    public void A_hidden_canvas_runs_on_untouched_and_tells_only_of_changes()
    {
        using var session = new Session();
        var screen = session.Run.Root.Add("Countdown").Fill();
        var shield = screen.Add<TouchShield>();
        var canvas = screen.Add(new MyCanvas { initialVisibility = false });
        List<bool> told = [];
        canvas.OnVisibilityChanged += told.Add;
        // The canvas is already hidden, so this tells nobody. The shield on it keeps running but
        // no longer catches touches until the canvas is shown.
        canvas.visible = false;
        Assert.True(shield.IsRunning);
        Assert.NotSame(shield, session.Run.Stage.Hit(default));
        canvas.visible = true;
        Assert.Same(shield, session.Run.Stage.Hit(default));
        Assert.Equal([true], told);
    }

    [Fact]
    public void Typed_preferences_store_flags_as_numbers()
    {
        using var session = new Session();
        PlayerPF.Set("on", true);
        PlayerPF.Set("two", 2);
        PlayerPF.Set("long", "12345678901");
        // A flag is stored as 1, and another number such as 2 does not read as true. The long
        // value is beyond the range of an int and is read back from its text.
        Assert.Equal((1, true, false, 12345678901), (PlayerPF.Get<int>("on"), PlayerPF.Get<bool>("on"), PlayerPF.Get<bool>("two"), PlayerPF.Get<long>("long")));
    }

    [Fact]
    public void A_reward_flies_in_an_arc_and_appears_where_it_lands()
    {
        using var session = new Session();
        var reward = session.Run.Root.Add("Reward");
        var copy = session.Run.Root.Add("Copy");
        reward.Scale = copy.Scale = default;
        copy.Add<Slerp_Fountain>().startAnimation(default, new(2, 0), reward, .7f);
        session.Wait(.35);
        // Half of the .7 seconds is over, so the copy is halfway between 0 and 2 and at the height
        // of its arc.
        Assert.InRange(Vector2.Distance(copy.WorldPosition, new(1, 2.2f)), 0, .05f);
        session.Wait(.4);
        // After .75 seconds the copy has landed and is gone, and the reward, which had no size
        // until then, is shown in full.
        Assert.Equal((false, 1), (copy.IsAlive, reward.Scale.X));
    }
}
