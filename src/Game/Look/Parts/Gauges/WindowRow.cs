using SkiaSharp;

namespace Gridlume;

/// <summary>A count as a row of small windows: those that are reached are lit, each kindled in turn.</summary>
public sealed class WindowRow(int count, float side, float gap) : Graphic
{
    int lit, count = count;
    float shown;
    SmallWindow? window, dark;
    Lamp? lamp;

    /// <summary>How many there are; they grow smaller if the node is too narrow for them.</summary>
    public int Count { get => count; set => Set(ref count, value); }

    public int Lit
    {
        get => lit;
        set
        {
            lit = value;
            Run.Current.Tweens.Kill(this);
            Show(value);
        }
    }

    /// <summary>Colour of a dark window, which has to stand out from its ground.</summary>
    public SKColor Unlit { get; init; } = new SKColor(0xFF4E3AA8).Fade(.8f);

    public Align Align { get; init; } = Align.Middle;

    /// <summary>Kindles up to a number, one after the other.</summary>
    public void Kindle(int to)
    {
        lit = to;
        Run.Tweens.Kill(this);
        this.Change(shown, to, .12f * Math.Abs(to - shown), Show);
    }

    public override void Draw(Painter painter)
    {
        var pitch = count > 1 ? Math.Min(side + gap, (Node.Width - side) / (count - 1)) : 0;
        var size = MathF.Min(side, pitch > 0 ? pitch * side / (side + gap) : side);
        var room = Node.Width - (pitch * (count - 1) + size);
        if (window?.Side != size)
            (window, dark, lamp) = (new(size, null), new(size, Unlit), new(size * 1.25f));
        var x = -Node.Width / 2 + size / 2 + Align switch { Align.Start => 0, Align.End => room, _ => room / 2 };
        for (var i = 0; i < count; i++)
        {
            var light = Math.Clamp(shown - i, 0, 1);
            painter.Draw(lamp!, x + i * pitch, opacity: Opacity * light);
        }
        for (var i = 0; i < count; i++)
        {
            var light = Math.Clamp(shown - i, 0, 1);
            if (light < 1)
                painter.Draw(dark!, x + i * pitch, opacity: Opacity);
            painter.Draw(window, x + i * pitch, opacity: Opacity * light);
        }
    }

    void Show(float value)
    {
        shown = value;
        Changed();
    }

    /// <param name="Unlit">Null when it is lit.</param>
    sealed record SmallWindow(float Side, SKColor? Unlit) : Surface(Side, Side)
    {
        static readonly Hue Glow = new("#FFEDAE", "#FFCB52", "#FFA928");

        public override void Draw(SKCanvas canvas)
        {
            using var shape = Shape.Rect(Box, Side * .31f);
            if (Unlit is { } color)
                canvas.Flat(shape, color);
            else
                canvas.Solid(shape, Glow, Side * .05f, .7f, .25f);
        }
    }
}

public static partial class Parts
{
    /// <summary>Windows 13 wide in the puzzle's top bar, 18 to 28 elsewhere.</summary>
    public static WindowRow AddWindows(
        this Node parent, string name, float x, float y, float width, float side,
        int count, int lit, float? gap = null, Align align = Align.Middle) =>
        parent.AddArea(name, x, y, width, side).Add(new WindowRow(count, side, gap ?? Math.Max(4, side * .45f)) { Align = align, Lit = lit });
}
