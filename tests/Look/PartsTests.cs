using SkiaSharp;

namespace Gridlume.Tests;

public sealed class PartsTests : IDisposable
{
    readonly Session session = new(start: options => new Run(options));
    readonly Node screen;

    public PartsTests() => screen = session.Run.Root.Add(new Node("Screen").Fill());

    public void Dispose() => session.Dispose();

    [Fact]
    public void Behind_a_popup_nothing_is_drawn_until_it_goes()
    {
        var behind = screen.Add("Behind").Fill().Add(new Counter());
        using var surface = SKSurface.Create(new SKImageInfo(640, 1136));
        int DrawnIn(int frames)
        {
            behind.Draws = 0;
            for (var i = 0; i < frames; i++)
                session.Run.Stage.Draw(surface.Canvas, always: true);
            return behind.Draws;
        }
        Assert.True(DrawnIn(3) >= 3);

        var popup = screen.Add("Popup", node => node.AddPopup(300, 400).Sheet.AddTitle("Paused"));
        popup.DoSpawnAnimation(0);
        session.Wait(.5);
        DrawnIn(2);
        Assert.Equal(0, DrawnIn(3));

        popup.Destroy();
        session.Frame();
        Assert.True(DrawnIn(3) >= 3);
    }

    [Theory]
    [InlineData("Quit", 320)]
    [InlineData("Unfinished level", 392)]
    [InlineData("Ein noch nicht zu Ende gespieltes Level", 444)]
    public void A_title_s_plate_fits_its_title_and_leaves_the_close_button_free(string title, float width)
    {
        var sheet = screen.AddPopup(300, 400).Sheet;
        sheet.AddTitle(title);
        sheet.AddClose("Close");
        session.Wait(.1);
        var plate = sheet.Find("Title")!;
        Assert.Equal(width, plate.Width);
        Assert.True(plate.X + width / 2 < sheet.Find("Close")!.X - 30);
    }

    [Fact]
    public void Tabs_tell_of_a_choice_once()
    {
        var tabs = screen.AddTabs("Tabs", 24, 100, 592, 60, ("Calm", null, "No timer"), ("Timed", null, "With timer"));
        var chosen = new List<int>();
        tabs.Chosen += chosen.Add;
        session.Tap("Timed");
        session.Tap("Timed");
        tabs.Index = 0;
        session.Tap("Timed");
        Assert.Equal([1, 1], chosen);
    }

    [Fact]
    public void A_text_is_cleared_and_written_anew()
    {
        var field = screen.AddField("Name", 80, 300, 480, "Your name");
        field.Value = "Mara";
        session.Frame();
        session.Tap("Clear");
        session.Run.Type("Luna");
        session.Frame();
        Assert.Equal("Luna", field.Value);
    }

    [Fact]
    public void Toasts_take_turns_and_one_about_the_same_matter_only_rewrites_the_other()
    {
        var icon = new Icon(IconKind.Coin, 74);
        Toast.Show(icon, "First", "txt_levelNo", 1);
        Toast.Show(icon, "Second", "txt_levelNo", 2);
        Toast.Show(icon, "First", "txt_levelNo", 3);
        session.Wait(1);
        Assert.Equal((true, false), (session.Sees("Level 3"), session.Sees("Second")));
        session.Wait(2.5);
        Assert.Equal((false, true), (session.Sees("First"), session.Sees("Level 2")));
        session.Wait(3);
        Assert.Null(session.TryGet("Toast"));
    }

    [Fact]
    public void Confetti_rains_from_above_a_tall_window()
    {
        session.Run.Stage.Resize(640, 1436);
        Assert.True(screen.AddConfetti().Node.Middle().Y > 1436 / 2);
    }

    [Fact]
    public void Coins_arrive_though_their_purse_has_gone()
    {
        var purse = screen.AddPurse("Coins", 312, 28, 164, IconKind.Coin, "0").Node;
        var reward = screen.AddPicture("Reward", 320, 600, new Icon(IconKind.Coin, 84)).Node;
        var arrived = 0;
        screen.Send(new Icon(IconKind.Coin, 44), reward, purse, 8, _ => arrived++);
        session.Wait(.4);
        purse.Destroy();
        session.Wait(2);
        Assert.Equal(8, arrived);
        Assert.Null(screen.FindBelow("Flying"));
    }

    [Fact]
    public void A_spray_goes_when_its_last_grain_has()
    {
        screen.AddSpray(Spray.Burst, 320, 500);
        var glints = screen.AddSpray(Spray.Glints, 320, 500, 100, 100);
        session.Wait(5);
        Assert.Equal(["Spray"], screen.Children.Select(node => node.Name));
        glints.Stop();
        session.Wait(2);
        Assert.Empty(screen.Children);
    }

    sealed class Counter : Graphic
    {
        public int Draws { get; set; }

        public override void Draw(Painter painter) => Draws++;
    }
}
