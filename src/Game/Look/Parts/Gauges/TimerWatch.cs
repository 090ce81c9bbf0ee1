using System.Numerics;
using SkiaSharp;

namespace Gridlume;

/// <summary>The time of a level: a dial and digits in a well, which turns to lit paper in the last seconds.</summary>
public sealed class TimerWatch : Graphic
{
    const float Height = 44;

    readonly Dial dial;
    readonly Label digits;
    Picture? glow;
    bool isBare;

    internal TimerWatch(Dial dial, Label digits) => (this.dial, this.digits) = (dial, digits);

    public string Value { get => digits.Value; set => digits.Value = value; }

    /// <summary>What is left of the time, 1 to 0.</summary>
    public float Left { get => dial.Left; set => dial.Left = value; }

    public bool Warns { get; private set; }

    /// <summary>Stands in another's well, and has its digits in the upper line of that.</summary>
    public bool IsBare
    {
        get => isBare;
        set
        {
            Set(ref isBare, value);
            (digits.Align, digits.Node.Shift) = value ? (Align.Start, new Vector2(7, 11)) : (Align.Middle, default);
        }
    }

    /// <param name="isCalm">False in the last seconds.</param>
    public void colorChangeStatus(bool isCalm)
    {
        if (Warns != isCalm)
            return;
        Warns = dial.Warns = !isCalm;
        digits.Size = isCalm ? 25 : 27;
        digits.Color = isCalm ? Palette.Cream : isBare ? 0xFFFF8FA3 : 0xFFC62450;
        Changed();
    }

    public override void Draw(Painter painter)
    {
        if (isBare) return;
        var width = Node.Width;
        if (glow?.Size.Width != width)
            glow = new AlarmWell(width, Height);
        painter.Draw(Warns ? glow : new Well(width, Height, Height / 2), opacity: Opacity);
    }

    sealed record AlarmWell(float Width, float Height) : Surface(Width, Height)
    {
        public override float Spill => 32;

        public override void Draw(SKCanvas canvas)
        {
            canvas.Haze(Box, Height / 2, new SKColor(0xFFFF2E6A).Fade(.5f), 10, 3);
            canvas.Haze(Box, Height / 2, new SKColor(0xFFFF7A98).Fade(.75f), 3, 1);
            using var shape = Shape.Rect(Box, Height / 2);
            canvas.Flat(shape, 0xFFFFFDF6, 0xFFFFE9E2);
            canvas.Crescents(shape, 2, new SKColor(0xFFEC4470).Dim(.75f).Fade(.12f), Palette.Light.Fade(.9f));
        }
    }
}

public static partial class Parts
{
    /// <summary>44 high and 144 wide in the puzzle's top bar; the dial stands out on the left.</summary>
    public static TimerWatch AddClock(this Node parent, string name, float x, float y, float width, string time)
    {
        const float radius = 28;
        var node = parent.AddArea(name, x, y, width, 44);
        var dial = new Dial(radius);
        var digits = new Label(time, 25);
        var clock = node.Add(new TimerWatch(dial, digits));
        node.AddArea("Dial", -2, 22 - radius, radius * 2, radius * 2).Add(dial);
        node.AddText("Text", radius * 2, 0, width - radius * 2 - 8, 44, digits);
        return clock;
    }
}
