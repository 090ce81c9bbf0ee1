/*
 * Shows the time of a level and its alarm. AddClock builds a Clock and hands the same Dial and
 * Label both to it and to child nodes, so the Clock only passes values on while the nodes draw
 * them. Whoever runs the level sets Value, Left and Warns; the alarm switches dial, digits and
 * well together. RedEdge stands apart and reddens the borders of the whole window. Pictures that
 * depend on a size are kept until that size changes.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>A clock's dial: what is left of the time is lit, from the hand on clockwise to the top.</summary>
public sealed class Dial(float radius) : Graphic
{
    static readonly SKColor[] Calm = [0xFFFFE58E, 0xFFFFA928], Alarm = [0xFFFF9DB0, 0xFFF2507A];

    /// <summary>
    /// Both faces are made once, so a change of Warns only chooses between them.
    /// </summary>
    readonly DialFace calm = new(radius, false), alarm = new(radius, true);
    float left = 1;
    bool warns;

    /// <summary>What is left of the time, 1 to 0.</summary>
    public float Left { get => left; set => Set(ref left, Math.Clamp(value, 0, 1)); }

    /// <summary>The last seconds: it turns rose and glows.</summary>
    public bool Warns { get => warns; set => Set(ref warns, value); }

    /// <summary>
    /// Paints from back to front: the face, the lit wedge, a shade along its upper rim, the hand
    /// with its shadow, and the hub that covers the hand's inner end.
    /// </summary>
    public override void Draw(Painter painter)
    {
        painter.Draw(warns ? alarm : calm, opacity: Opacity);
        var canvas = painter.Canvas;
        var window = radius * DialFace.Window;
        var box = SKRect.Create(-window, -window, window * 2, window * 2);
        // Angles run clockwise from three o'clock, so -90 is the top. With a quarter left the
        // angle is 180, nine o'clock, and the wedge sweeps 90 degrees from there back to the top;
        // with all left it is the full circle.
        var angle = -90 + 360 * (1 - left);
        using (var light = Brush.Fill(box.Top, box.Bottom, warns ? Alarm : Calm))
            canvas.DrawArc(box, angle, 360 * left, true, light);
        // The box shrinks by .035 of the radius, half the pen's width, to keep the stroke inside
        // the window. Its bottom may stay, as the arc from 190 over 160 degrees runs through the
        // upper half only.
        using (var shade = Brush.Pen(Palette.Shadow.Fade(.3f), radius * .07f))
            canvas.DrawArc(box with { Top = box.Top + radius * .035f, Left = box.Left + radius * .035f, Right = box.Right - radius * .035f }, 190, 160, false, shade);
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        var (x, y) = (cos * radius * .56f, sin * radius * .56f);
        // The hand's own line, 1.4 lower and a little thicker, drawn before it.
        using (var shadow = Brush.Pen(Palette.Shadow.Fade(.35f), radius * .16f))
            canvas.DrawLine(0, 1.4f, x, y + 1.4f, shadow);
        using (var hand = Brush.Pen(SKColors.White, radius * .13f))
            canvas.DrawLine(0, 0, x, y, hand);
        canvas.Dot(0, 0, radius * .13f, warns ? 0xFFD22C5C : 0xFFE87F12);
    }
}

/// <summary>The time of a level: a dial and digits in a well, which turns to lit paper in the last seconds.</summary>
public sealed class Clock : Graphic
{
    const float Height = 44;

    readonly Dial dial;
    readonly Label digits;
    Picture? glow;
    bool warns;

    /// <summary>
    /// Takes parts that AddClock also places in the node tree; a Clock without them there would
    /// draw only its well.
    /// </summary>
    internal Clock(Dial dial, Label digits) => (this.dial, this.digits) = (dial, digits);

    public string Value { get => digits.Value; set => digits.Value = value; }

    /// <summary>What is left of the time, 1 to 0.</summary>
    public float Left { get => dial.Left; set => dial.Left = value; }

    public bool Warns
    {
        get => warns;
        set
        {
            // Setting the same value again costs nothing, so callers may do it on every tick.
            if (warns == value)
                return;
            (warns, dial.Warns, digits.Size) = (value, value, value ? 27 : 25);
            digits.Color = value ? 0xFFC62450 : Palette.Cream;
            // Dial and digits have been told above; this is for the well, which this class draws
            // itself.
            Changed();
        }
    }

    public override void Draw(Painter painter)
    {
        var width = Node.Width;
        // Before the first drawing glow is null, which differs from any width, so this one test
        // covers both creating the well and replacing it after a resize.
        if (glow?.Size.Width != width)
            glow = new AlarmWell(width, Height);
        painter.Draw(warns ? glow : new Well(width, Height, Height / 2), opacity: Opacity);
    }

    sealed record AlarmWell(float Width, float Height) : Surface(Width, Height)
    {
        public override float Spill => 32;

        /// <summary>
        /// Both hazes come first; the paper then covers their middle and leaves only the glow
        /// around it.
        /// </summary>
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
    public static Clock AddClock(this Node parent, string name, float x, float y, float width, string time)
    {
        // The dial is 56 across in a node 44 high, so it stands out by 6 above and below. The text
        // begins at 56, where the dial's area has ended at 54; with a width of 144 it gets 80,
        // with 8 kept free on the right.
        const float radius = 28;
        var node = parent.AddArea(name, x, y, width, 44);
        var dial = new Dial(radius);
        var digits = new Label(time, 25);
        var clock = node.Add(new Clock(dial, digits));
        node.AddArea("Dial", -2, 22 - radius, radius * 2, radius * 2).Add(dial);
        node.AddText("Text", radius * 2, 0, width - radius * 2 - 8, 44, digits);
        return clock;
    }
}

/// <summary>The last seconds of a level: the sky reddens along the window's edges.</summary>
public sealed class RedEdge : Graphic
{
    Edge? picture;

    public override void Draw(Painter painter)
    {
        var window = painter.Window;
        // A new size of the window needs a new picture; otherwise the old one is drawn again with
        // the current opacity.
        if (picture is null || picture.Width != window.Width || picture.Height != window.Height)
            picture = new(window.Width, window.Height);
        painter.Draw(picture, opacity: Opacity);
    }

    sealed record Edge(float Width, float Height) : Surface(Width, Height)
    {
        public override float Detail => .25f;

        public override void Draw(SKCanvas canvas)
        {
            // The frame is what lies between a box 60 larger on each side and a rounded one 4
            // smaller. Its outer edge is thus far out of sight, and only the inner edge casts its
            // haze into the window, strongest in the corners that the radius of 48 fills.
            var (outside, inside) = (Box, Box);
            outside.Inflate(60, 60);
            inside.Inflate(-4, -4);
            using var frame = Shape.Rect(outside).Minus(Shape.Rect(inside, 48));
            canvas.Haze(frame, new SKColor(0xFFF01E5A).Fade(.36f), 24);
            canvas.Haze(frame, new SKColor(0xFFFF5C86).Fade(.42f), 6);
        }
    }
}
