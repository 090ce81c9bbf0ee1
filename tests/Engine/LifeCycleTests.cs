/*
 * Steps a Session frame by frame and checks in which order components wake, start, update and end,
 * and when delayed calls, routines and tweens run. The nested components write what happens to
 * them into a list, which the tests then compare. Adding to the running tree wakes a component at
 * once, while its start and the end of a destroyed node come later, with a frame or the end of the
 * session. The calls to Frame and Wait between the assertions are therefore part of what is
 * tested.
 */
namespace Gridlume.Tests;

/// <summary>The order of events, which every sequence of the game relies on.</summary>
public class LifeCycleTests
{
    static Session Start() => new(start: options => new Run(options));

    sealed class Witness(List<string> seen) : Component, IUpdate
    {
        /// <summary>
        /// Only OnStart reads this, so the text it logs shows whether the opener could still set it
        /// after Add.
        /// </summary>
        public string Field = "unset";

        public void Update() => seen.Add("update");
        protected override void OnWake() => seen.Add("wake");
        protected override void OnEnable() => seen.Add("enable");
        protected override void OnStart() => seen.Add("start " + Field);
        protected override void OnDisable() => seen.Add("disable");
        protected override void OnDestroy() => seen.Add("destroy");
    }

    /// <summary>
    /// Empties the list as well, so the next assertion sees only what came after this one.
    /// </summary>
    static string Taken(List<string> seen)
    {
        var text = string.Join(", ", seen);
        seen.Clear();
        return text;
    }

    [Fact]
    public void A_component_wakes_inside_the_opening_call_and_starts_after_the_opener()
    {
        using var session = Start();
        List<string> seen = [];
        // The node is built outside the tree. Its component stays silent until the node is added
        // to the root.
        var node = new Node("screen");
        var witness = node.Add(new Witness(seen));
        Assert.Equal("", Taken(seen));

        session.Run.Root.Add(node);
        Assert.Equal("wake, enable", Taken(seen));

        witness.Field = "set by the opener";
        session.Frame();
        Assert.Equal("start set by the opener, update", Taken(seen));

        // The frame spent inactive adds no update, and switching on again brings enable but no
        // second start.
        node.Active = false;
        session.Frame();
        node.Active = true;
        session.Frame();
        Assert.Equal("disable, enable, update", Taken(seen));

        // Destroy only marks the end: Find misses the node at once, yet the witness stays alive
        // and gets one more update before the frame disables and destroys it.
        node.Destroy();
        Assert.True(witness.IsAlive);
        Assert.Null(session.Run.Root.Find("screen"));
        session.Frame();
        Assert.Equal("update, disable, destroy", Taken(seen));
        Assert.Null(witness.Live());
    }

    sealed class Worker : Component
    {
        public List<string> Done { get; } = [];
        public void Call() => Done.Add("call");
        public void Repeat() => Done.Add("repeat");

        /// <summary>
        /// Cancels its own repetition from within the call and sets up a new one a second later.
        /// The count ends this at three entries: with the first call at 0 s, the others follow at
        /// about 1 s and 2 s.
        /// </summary>
        public void Restart()
        {
            Done.Add("restart");
            Cancel(Restart);
            if (Done.Count < 3) Every(1, Restart, first: 1);
        }

        public IEnumerator<Wait> Walk()
        {
            Done.Add("first step");
            yield return Wait.Seconds(1);
            Done.Add("second step");
            var inner = Start(Inner());
            yield return Wait.Until(inner);
            Done.Add("end");
        }

        /// <summary>
        /// A wait of zero seconds still yields once, so the outer routine really has to wait for
        /// this one to finish.
        /// </summary>
        IEnumerator<Wait> Inner()
        {
            yield return Wait.Seconds(0);
            Done.Add("inner");
        }
    }

    [Fact]
    public void Delayed_calls_outlive_deactivation_and_routines_do_not()
    {
        using var session = Start();
        var worker = session.Run.Root.Add("worker").Add<Worker>();
        // Both are due after one second. Only the delayed call arrives, because the routine ended
        // when the node was switched off.
        worker.After(1, worker.Call);
        worker.Start(worker.Walk);
        Assert.Equal(["first step"], worker.Done);
        worker.Node.Active = false;
        session.Wait(1.1);
        Assert.Equal(["first step", "call"], worker.Done);

        worker.Node.Active = true;
        worker.After(1, worker.Call);
        // Destruction, unlike deactivation, takes the delayed call along, so the count stays at
        // the two entries from before.
        worker.Node.Destroy();
        session.Wait(1.1);
        Assert.Equal(2, worker.Done.Count);
    }

    [Fact]
    public void A_routine_waits_for_time_and_for_another_routine()
    {
        using var session = Start();
        var worker = session.Run.Root.Add("worker").Add<Worker>();
        var routine = worker.Start(worker.Walk);
        // The step is due at 1 s: .9 s is too early, and .2 s more makes 1.1 s, which also leaves
        // room for the inner routine.
        session.Wait(.9);
        Assert.Equal(["first step"], worker.Done);
        session.Wait(.2);
        Assert.Equal(["first step", "second step", "inner", "end"], worker.Done);
        Assert.True(routine.IsFinished);
    }

    sealed class Layout(List<string> seen) : Component, IArrange
    {
        public void Arrange() => seen.Add("laid out");

        /// <summary>
        /// Resumes at the end of a frame and must find the layout done, so "laid out" has to come
        /// before "measured" in both frames.
        /// </summary>
        public IEnumerator<Wait> Measure()
        {
            for (var i = 0; i < 2; i++)
            {
                yield return Wait.EndOfFrame;
                seen.Add("measured");
            }
        }
    }

    [Fact]
    public void At_the_end_of_a_frame_all_is_laid_out()
    {
        using var session = Start();
        List<string> seen = [];
        var layout = session.Run.Root.Add("layout").Add(new Layout(seen));
        layout.Start(layout.Measure);
        session.Frame();
        session.Frame();
        Assert.Equal("laid out, measured, laid out, measured", Taken(seen));
    }

    [Fact]
    public void A_repeating_call_may_restart_itself()
    {
        using var session = Start();
        var worker = session.Run.Root.Add("worker").Add<Worker>();
        worker.Every(1, worker.Restart);
        // Without a first time the call comes within the first .4 s, so one restart is already
        // there. Repeat would come at .5 s and is cancelled before that.
        worker.Every(.5f, worker.Repeat, first: .5f);
        session.Wait(.4);
        Assert.Equal(["restart"], worker.Done);
        worker.Cancel(worker.Repeat);
        session.Wait(5);
        Assert.Equal(["restart", "restart", "restart"], worker.Done);
    }

    [Fact]
    public void Game_time_can_stand_still_while_real_time_goes_on()
    {
        using var session = Start();
        var worker = session.Run.Root.Add("worker").Add<Worker>();
        worker.After(.5f, worker.Call);
        // Two seconds of waiting do not move the delayed call while the scale is 0. Afterwards .6
        // s is enough for its .5 s, counted from where it stood.
        session.Run.Clock.Scale = 0;
        session.Wait(2);
        Assert.Empty(worker.Done);
        session.Run.Clock.Scale = 1;
        session.Wait(.6);
        Assert.Equal(["call"], worker.Done);
    }

    [Fact]
    public void A_tween_ends_silently_with_its_target_and_an_error_stops_nothing_else()
    {
        using var session = Start();
        var (gone, kept) = (session.Run.Root.Add("gone"), session.Run.Root.Add("kept"));
        var ended = false;
        gone.ScaleTo(2, 1).OnEnd(() => ended = true);
        // A delay of .5 s and a length of 1 s end at 1.5 s, just inside the 1.6 s that are waited.
        // The scale must arrive at 2 although another tween on the same node throws.
        kept.ScaleTo(2, 1).After(.5f);
        kept.Change(0, 1, 1, _ => throw new InvalidOperationException("expected"));
        gone.Destroy();
        session.Wait(1.6);
        Assert.False(ended);
        Assert.Equal(2, kept.Scale.X);
        // One error in all this time means that the throwing tween is not run again in the next
        // frame.
        Assert.Single(session.TakeErrors());
    }

    sealed class Opener(Action open) : Component
    {
        protected override void OnStart() => open();
    }

    [Fact]
    public void Nothing_acts_in_a_frame_before_its_start()
    {
        using var session = Start();
        List<string> seen = [];
        // The opener adds the witness in the middle of a frame. It wakes inside that call, but its
        // start and first update wait for the next frame.
        session.Run.Root.Add("opener").Add(new Opener(() => session.Run.Root.Add("opened").Add(new Witness(seen))));
        session.Frame();
        Assert.Equal("wake, enable", Taken(seen));
        session.Frame();
        Assert.Equal("start unset, update", Taken(seen));
    }

    /// <summary>
    /// Calls back while its node is being switched off or destroyed, so a test can change the tree
    /// at the worst moment.
    /// </summary>
    sealed class Farewell(Action<Node> disabled, Action<Node>? destroyed = null) : Component
    {
        protected override void OnDisable() => disabled(Node);
        protected override void OnDestroy() => destroyed?.Invoke(Node);
    }

    [Fact]
    public void A_screen_switches_off_as_a_whole_though_its_parts_take_each_other_away()
    {
        using var session = Start();
        List<string> seen = [];
        var screen = session.Run.Root.Add("screen");
        // The first part destroys its own node while the screen is still going through its parts.
        // The second part must be disabled all the same, and just once.
        screen.Add("first").Add(new Farewell(node => node.Destroy()));
        screen.Add("second").Add(new Witness(seen));
        session.Frame();
        screen.Active = false;
        session.Frame();
        Assert.Equal("wake, enable, start unset, update, disable", Taken(seen));
    }

    [Fact]
    public void Parts_may_take_each_other_away_as_their_screen_ends()
    {
        using var session = Start();
        List<string> seen = [];
        var screen = session.Run.Root.Add("screen");
        for (var i = 0; i < 3; i++) screen.Add($"{i}").Add(new Witness(seen));
        // The last part destroys all children of the screen, itself included, while they are
        // already ending. ToArray is needed because the list may change during the loop.
        screen.Add("last").Add(new Farewell(_ => { }, _ =>
        {
            foreach (var other in screen.Children.ToArray()) other.Destroy();
        }));
        Taken(seen);
        screen.Destroy();
        session.Frame();
        Assert.Equal(3, seen.Count(what => what == "destroy"));
    }

    [Fact]
    public void A_component_that_is_switched_off_has_its_routines_ended_with_its_node()
    {
        using var session = Start();
        var worker = session.Run.Root.Add("worker").Add<Worker>();
        worker.Start(worker.Walk);
        // The component is off before its node is. The routine must end with the node even then,
        // or its second step would show up after one second.
        worker.Enabled = false;
        worker.Node.Active = false;
        session.Wait(2);
        Assert.Equal(["first step"], worker.Done);
    }

    [Fact]
    public void What_was_destroyed_last_ends_with_the_game()
    {
        List<string> seen = [];
        using (var session = Start())
        {
            var node = session.Run.Root.Add("node");
            node.Add(new Witness(seen));
            Taken(seen);
            // No frame follows, so only the disposal of the session can still deliver disable and
            // destroy.
            node.Destroy();
        }
        Assert.Equal("disable, destroy", Taken(seen));
    }

    sealed class Manager : Singleton<Manager>;

    [Fact]
    public void A_singleton_is_found_before_it_woke_made_when_missing_and_never_doubled()
    {
        using var session = Start();
        // Nothing has added a Manager yet, so asking for it makes a node named after the full type
        // name.
        var first = Manager.Instance;
        Assert.Equal(typeof(Manager).FullName, first.Node.Name);
        Assert.Same(first, Manager.Instance);

        // The second one is gone after a frame and the first stays the instance. Once the first is
        // destroyed, asking again gives a new one.
        var second = session.Run.Root.Add("double").Add<Manager>();
        session.Frame();
        Assert.False(second.IsAlive);
        Assert.Same(first, Manager.Instance);

        first.Node.Destroy();
        session.Frame();
        Assert.NotSame(first, Manager.Instance);
    }
}
