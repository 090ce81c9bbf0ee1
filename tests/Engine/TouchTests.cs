/*
 * Plays touches, wheel turns and keys into a Session and checks what buttons, lists, strips and
 * text fields make of them. Most tests start from StartWithButtons, a list with twelve buttons
 * that note their names when pressed, and some lay a sideways strip over its top with AddStrip.
 * Touches are followed by a frame, and scrolling by a wait, before the result is read. Points of
 * touches are canvas positions, while the wheel takes its points from the top left as Place does.
 */
using System.Numerics;

namespace Gridlume.Tests;

public class TouchTests
{
    /// <summary>
    /// The content is 1200 high and the list shows 400 of it, so it can scroll by 800. The caller
    /// has to dispose the session.
    /// </summary>
    static (Session, List<string>) StartWithButtons()
    {
        var session = new Session(start: options => new Run(options));
        List<string> pressed = [];
        var list = new Node("list").Place(20, 100, 600, 400);
        // With anchors and pivot in the top left corner the content rests at 0, and its Y is the
        // way it has been scrolled.
        var content = list.Add("content", n => { n.AnchorMin = n.AnchorMax = n.Pivot = new(0, 1); n.Sized(600, 1200); });
        for (var i = 0; i < 12; i++)
        {
            var name = $"button {i}";
            // The outer Place moves the button to its row, read from the digits after "button ":
            // "button 11" goes to 1100. The name is declared inside the loop, so each button
            // reports its own.
            content.Add(name, n => n.Place(0, 0, 600, 90).Add(new Button(() => pressed.Add(name)))).Place(0, int.Parse(name[7..]) * 100, 600, 90);
        }
        list.Clips = true;
        list.Add(new ScrollHandler { Content = content });
        session.Run.Root.Add(list);
        return (session, pressed);
    }

    /// <summary>Moves the list upwards by 240 in a tenth of a second, and lets it go.</summary>
    /// <param name="reports">Of the mouse, in each frame.</param>
    static void Throw(Session session, int reports = 1, int frames = 6)
    {
        session.Touch(TouchKind.Down, new(0, 100));
        for (var frame = 0; frame < frames; frame++)
        {
            // The way is the same however it is cut up. With 8 reports and 2 frames a report moves
            // by 15: 115 to 220 in the first frame, up to 340 in the second. Without the cast to
            // float the fraction would be lost.
            for (var i = 1; i <= reports; i++) session.Touch(TouchKind.Move, new(0, 100 + 240 * (frame + i / (float)reports) / frames));
            session.Run.Frame(.1 / frames);
        }
        // Lifts the finger where the last move left it, so that the release adds no way of its
        // own.
        session.Touch(TouchKind.Up, new(0, 340));
        session.Frame();
    }

    [Fact]
    public void Each_tap_presses_once_and_a_drag_scrolls_instead()
    {
        var (session, pressed) = StartWithButtons();
        using var _ = session;
        session.Tap("button 0");
        session.Tap("button 2");
        Assert.Equal(["button 0", "button 2"], pressed);

        var content = session.Get("content");
        session.Drag([new(0, 200), new(0, 380)]);
        Assert.Equal(2, pressed.Count);
        session.Wait(3);
        Assert.True(content.Position.Y >= 0);

        session.Drag([new(0, 100), new(0, 380)]);
        session.Wait(3);
        // The upper bound is the end of the list, 1200 - 400 = 800. A list pulled beyond it has to
        // have come back by now.
        Assert.InRange(content.Position.Y, 200, 800);
        Assert.Equal(2, pressed.Count);
    }

    [Fact]
    public void A_button_that_was_covered_under_the_finger_is_not_pressed()
    {
        var (session, pressed) = StartWithButtons();
        using var _ = session;
        var point = session.Get("button 1").CanvasPosition;
        session.Touch(TouchKind.Down, point);
        session.Frame();
        // The frame before this lets the press reach the button first. The release then finds the
        // list out of reach, so having been pressed is not enough for a tap.
        session.Get("list").Touchable = false;
        session.Touch(TouchKind.Up, point);
        session.Frame();
        Assert.Empty(pressed);
    }

    [Fact]
    public void Press_and_release_in_one_frame_is_a_tap()
    {
        var (session, pressed) = StartWithButtons();
        using var _ = session;
        var point = session.Get("button 1").CanvasPosition;
        // Both reports arrive before the frame runs. If a frame looked just at the last state of
        // the finger, this tap would be lost.
        session.Touch(TouchKind.Down, point);
        session.Touch(TouchKind.Up, point);
        session.Frame();
        Assert.Equal(["button 1"], pressed);
    }

    /// <summary>
    /// One of the two moves and the other stays, as the expected pair is (moves, !moves). The last
    /// case is exactly diagonal, and there the strip wins.
    /// </summary>
    [Theory]
    [InlineData(-200, 10, true)]
    [InlineData(-10, 200, false)]
    [InlineData(-200, 200, true)]
    public void A_strip_in_a_list_scrolls_sideways_and_leaves_the_rest_to_the_list(float x, float y, bool moves)
    {
        var (session, _) = StartWithButtons();
        using var _ = session;
        var items = AddStrip(session);
        var start = items.Parent!.CanvasPosition;
        session.Drag([start, start + new Vector2(x, y)]);
        Assert.Equal((moves, !moves), (items.X < -100, session.Get("content").Y > 100));
    }

    /// <summary>
    /// The strip covers button 0 and shows 600 of its 1200 wide items, so it has room to go left.
    /// With Vertical off, moves up and down are left to the list around it.
    /// </summary>
    static Node AddStrip(Session session)
    {
        var strip = session.Get("content").Add("strip", n => n.Place(0, 0, 600, 90));
        var items = strip.Add("items", n => { n.AnchorMin = n.AnchorMax = n.Pivot = new(0, 1); n.Sized(1200, 90); });
        strip.Add(new ScrollHandler { Content = items, Horizontal = true, Vertical = false });
        return items;
    }

    [Fact]
    public void Two_fingers_that_go_sideways_move_the_strip_and_never_the_list()
    {
        var (session, _) = StartWithButtons();
        using var _ = session;
        var items = AddStrip(session);
        // The list begins at 100, so 145 is in the middle of the strip and 345 in the middle of
        // button 2. Both turns go mainly sideways (-1 against -.4). The first moves the strip by
        // one notch, and the second must not turn its small upright part into scrolling.
        foreach (var y in new[] { 145, 345 }) session.Run.Wheel(320, y, -.4f, -1);
        session.Wait(2);
        Assert.InRange(items.X, -200, -100);
        Assert.Equal(0, session.Get("content").Y);
    }

    /// <summary>
    /// The points are on the strip, on a button below it, and twice outside the list, which covers
    /// 20 to 620 across and 100 to 500 down. The last case cuts one notch into 120 reports with a
    /// frame after each, which has to lead equally far.
    /// </summary>
    [Theory]
    [InlineData(320, 145), InlineData(320, 345), InlineData(5, 900), InlineData(5, 900, 120)]
    public void The_wheel_scrolls_the_list_from_a_strip_in_it_and_from_beside_it(float x, float y, int reportsPerNotch = 1)
    {
        var (session, _) = StartWithButtons();
        using var _ = session;
        var items = AddStrip(session);
        for (var i = 0; i < reportsPerNotch; i++)
        {
            session.Run.Wheel(x, y, -1f / reportsPerNotch);
            session.Frame();
        }
        session.Wait(2);
        Assert.InRange(session.Get("content").Y, 100, 200);
        Assert.Equal(0, items.X);

        // Not while the player is in another window.
        session.Run.Pause(true);
        session.Run.Wheel(x, y, -1);
        session.Run.Pause(false);

        // Not through a popup.
        session.Run.Root.Add("popup").Fill().Add<TouchShield>();
        session.Run.Wheel(x, y, -1);
        session.Wait(2);
        // The same range as before: had one of the two later turns counted, the list would have
        // gone on by another notch.
        Assert.InRange(session.Get("content").Y, 100, 200);
    }

    [Fact]
    public void A_list_rolls_equally_far_with_every_mouse_and_on_a_slow_machine()
    {
        // Pairs of reports per frame and frames per tenth of a second: a plain mouse, one that
        // reports eight times as often, and the same on a machine with 20 frames a second instead
        // of 60.
        float[] ways = [.. new[] { (1, 6), (8, 6), (8, 2) }.Select(((int Reports, int Frames) machine) =>
        {
            var (session, _) = StartWithButtons();
            using var _ = session;
            // Leaves 4600 to scroll, far more than the 1100 allowed below, so the roll dies down
            // by itself and isn't cut off by the end of the list.
            session.Get("content").Sized(600, 5000);
            Throw(session, machine.Reports, machine.Frames);
            session.Wait(4);
            return session.Get("content").Y;
        })];
        Assert.InRange(ways[0], 600, 1100);
        Assert.All(ways, way => Assert.InRange(way / ways[0], .9f, 1.1f));
    }

    /// <summary>Who lets a list roll by the wheel presses what he sees.</summary>
    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 1)]
    public void A_finger_that_stops_a_thrown_list_presses_nothing(bool isThrown, int presses)
    {
        var (session, pressed) = StartWithButtons();
        using var _ = session;
        if (isThrown) Throw(session);
        else session.Run.Wheel(320, 345, -1);
        session.Wait(.1);
        Press();
        var place = session.Get("content").Y;
        session.Wait(.5);
        // Either way the press stops the list, as its place is the same half a second later. After
        // a throw the press is used up by that (0); after the wheel it also counts for the button
        // (1). The next press meets a resting list and adds one in both cases.
        Assert.Equal((place, presses), (session.Get("content").Y, pressed.Count));
        Press();
        Assert.Equal(presses + 1, pressed.Count);

        void Press()
        {
            session.Touch(TouchKind.Down, new(0, 300));
            session.Frame();
            session.Touch(TouchKind.Up, new(0, 300));
            session.Frame();
        }
    }

    [Fact]
    public void A_button_knows_of_the_mouse_above_it_and_a_sweep_along_it_is_no_press()
    {
        var (session, pressed) = StartWithButtons();
        using var _ = session;
        var (button, middle) = (session.Get("button 1").Get<Button>()!, session.Get("button 1").Middle());
        session.Touch(TouchKind.Move, middle);
        session.Frame();
        Assert.True(button.IsHovered);
        // The button is 600 wide, so both ends of this sweep, 200 to either side of the middle,
        // are still on it. It is the way that spoils the press, not leaving the button.
        session.Drag([middle - new Vector2(200, 0), middle + new Vector2(200, 0)]);
        Assert.Empty(pressed);
        session.Touch(TouchKind.Leave, default);
        session.Frame();
        Assert.False(button.IsHovered);
    }

    [Fact]
    public void The_mouse_is_a_hand_above_all_that_a_press_changes()
    {
        var machine = new RecordingPlatform();
        using var session = new Session(start: options => new Run(options with { Platform = machine }));
        var field = new TextField { Label = session.Run.Root.Add("label").Add(new Text { Font = Fonts.Reading }) };
        Component[] parts = [new Button(), new Button { Interactable = false }, new StepSlider(5), new TouchShield(), field];
        foreach (var (i, part) in parts.Index()) session.Run.Root.Add($"{i}").Place(0, i * 100, 640, 90).Add(part);
        // HasHand moves the mouse to the parts one after another. They lie 100 apart and are 90
        // high, so none covers the next. The disabled button and the shield take the place but
        // offer nothing to press.
        Assert.Equal([true, false, true, false, true], parts.Select(HasHand));

        // Now a press only moves the caret.
        field.Select();
        Assert.False(HasHand(field));

        bool HasHand(Component part)
        {
            session.Touch(TouchKind.Move, part.Node.Middle());
            session.Frame();
            return machine.HasHand;
        }
    }

    [Fact]
    public void A_list_ends_where_it_was_last_sent()
    {
        var (session, _) = StartWithButtons();
        using var _ = session;
        var view = session.Get("list").Get<ScrollView>()!;
        view.ScrollTo(new(0, 500), 1);
        session.Wait(.5);
        // Sent back without a duration halfway through the glide to 500. The wait outlasts what
        // was left of that glide, so a glide still running would show as a place other than 0.
        view.ScrollTo(default);
        session.Wait(1);
        Assert.Equal(0, session.Get("content").Y);
    }

    [Fact]
    public void A_text_field_takes_what_is_typed_while_it_has_the_focus()
    {
        using var session = new Session(start: options => new Run(options));
        var node = session.Run.Root.Add("name").Sized(200, 60);
        var label = node.Add(new Text("Your name") { Font = Fonts.Reading });
        var field = node.Add(new TextField { Label = label, MaxLength = 5, Accepts = char.IsLetter });
        var finished = "";
        field.Finished += text => finished = text;

        session.Run.Type("lost");
        session.Frame();
        Assert.Equal("Your name", label.Value);

        session.Tap("name");
        // The 1 is no letter, which leaves "Mia". Backspace makes it "Mi", and of "rose" the last
        // letter is dropped, because "Miros" has the allowed five. Enter then reports the text and
        // gives up the focus.
        session.Run.Type("M1ia");
        session.Run.Press(Key.Backspace);
        session.Run.Type("rose");
        session.Run.Press(Key.Enter);
        session.Frame();
        Assert.Equal(("Miros", "Miros", false), (finished, label.Value, field.HasFocus));
    }

    [Theory]
    [InlineData(Key.Backspace)]
    [InlineData(Key.Delete)]
    public void A_suggested_text_is_erased_as_a_whole(Key key)
    {
        using var session = new Session(start: options => new Run(options));
        var node = session.Run.Root.Add("name").Sized(200, 60);
        var field = node.Add(new TextField { Label = node.Add(new Text { Font = Fonts.Reading }) });
        (field.Value, field.IsSuggestion) = ("Guest7", true);
        field.Select();

        session.Run.Press(key);
        session.Frame();
        Assert.Equal("", field.Value);
    }

    [Fact]
    public void A_field_of_several_lines_wraps_and_keeps_the_caret_in_sight()
    {
        using var session = new Session(start: options => new Run(options));
        var node = session.Run.Root.Add("note").Sized(130, 60);
        var label = node.Add(new Text { Font = Fonts.Reading, Size = 21 });
        var field = node.Add(new TextField { Label = label, IsMultiline = true, MaxLength = 100 });
        field.Select();

        session.Run.Type("first row, second row\r\n<b>e\u0301");
        session.Frame();
        // The label holds just the two lines around the caret that fit into the field. The typed
        // \r\n has become one \n, and <b> is kept as text and not taken for a tag.
        Assert.Equal("second row\n<b>e\u0301", label.Value);
        Assert.Equal(Fonts.Reading.Measure("second row", 21), label.PreferredWidth, 1);

        // Backspace takes the e together with its accent. Home goes to the start of the whole
        // text, Delete removes the f, Right steps over the i, and Enter breaks the line there
        // instead of finishing. The caret is now at the top, so the label shows the first two
        // lines.
        foreach (var key in (Key[])[Key.Backspace, Key.Home, Key.Delete, Key.Right, Key.Enter]) session.Run.Press(key);
        session.Frame();
        Assert.Equal("i\nrst row, second row\n<b>", field.Value);
        Assert.Equal("i\nrst row, ", label.Value);
    }
}
