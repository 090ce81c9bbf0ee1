/*
 * Shows a notice that slides in, waits and slides out. Show destroys the one still standing,
 * builds the new node and remembers it in the run's state; OnStart then brings it in and sets the
 * timer. Timer and touch both end in Leave, which destroys the node once it has moved out.
 * ToastPlate paints the ground under icon and text.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>A short notice that comes down from the upper edge, and goes by itself or when touched. Everything else goes on.</summary>
public sealed class Toast : Component
{
    const float Left = 24, Top = 12, Width = 592, Height = 98, Reading = 2.6f;

    sealed class Shown
    {
        /// <summary>
        /// Still set after a notice has gone by itself, which is why Show asks Live() before it
        /// destroys.
        /// </summary>
        public Node? Toast;
    }

    public static void Show(Picture icon, string title, string text)
    {
        var run = Run.Current;
        var shown = run.State<Shown>();
        // A new one takes the old one's place.
        shown.Toast.Live()?.Destroy();
        shown.Toast = run.Root.Add("Toast", toast =>
        {
            toast.Place(Left, Top, Width, Height).Layer = 100;
            toast.AddPicture("Glow", Width / 2, Height / 2, new Aura(Width, Height, 32, 9));
            toast.AddSurface("Plate", 0, 0, Width, Height, (w, h) => new ToastPlate(w, h));
            toast.AddPicture("Icon", 58, Height / 2, icon);
            toast.AddText("Title", 120, 14, Width - 144, 34, new(title, 25, Palette.Cream) { Align = Align.Start });
            toast.AddText("Text", 120, 48, Width - 144, 34, new(text, 21, Palette.QuietOnDusk, Fonts.Reading) { Align = Align.Start });
            var self = toast.Add<Toast>();
            toast.Add<TouchShield>().Touched += self.Leave;
        });
    }

    protected override void OnStart()
    {
        var rest = Node.Position;
        // It starts 12 + 98 + 60 = 170 away from the place Show gave it, and glides back there.
        Node.Y += Top + Height + 60;
        Node.MoveTo(rest, .32f, Moves.Settle);
        After(Reading, Leave);
    }

    void Leave()
    {
        // After a touch the timer is still pending and would call this a second time.
        Cancel(Leave);
        Node.Touchable = false;
        // A touch may come during the arrival, whose movement would pull against this one.
        Run.Tweens.Kill(Node);
        Node.MoveY(Top + Height + 60, .2f, Ease.InSine).OnEnd(Node.Destroy);
    }
}

/// <summary>Dark paper, lit by what stands on its left.</summary>
public sealed record ToastPlate(float Width, float Height) : Surface(Width, Height)
{
    public override float Spill => 48;

    public override void Draw(SKCanvas canvas)
    {
        using var shape = Shape.Rect(Box, 32);
        canvas.Flat(shape, 0xFF3A2986, 0xFF281A63);
        canvas.Within(shape, () =>
        {
            // Centred on the icon: 58 from the left edge is 58 - 296 = -238 from the middle.
            canvas.Lamp(58 - Width / 2, 0, 130, .9f);
            canvas.Draw(new CellSteps(Strength: .2f), Width / 2 - 46, Height / 2 - 46);
        });
        canvas.Rim(Box, 32, 0xFFFFE9B0, .7f);
    }
}
