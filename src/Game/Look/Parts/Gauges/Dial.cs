using SkiaSharp;

namespace Gridlume;

/// <summary>A clock's dial: what is left of the time is lit, from the hand on clockwise to the top.</summary>
public sealed class Dial(float radius) : Graphic
{
    static readonly SKColor[] Calm = [0xFFFFE58E, 0xFFFFA928], Alarm = [0xFFFF9DB0, 0xFFF2507A];

    readonly DialFace calm = new(radius, false), alarm = new(radius, true);
    float left = 1;
    bool warns;

    /// <summary>What is left of the time, 1 to 0.</summary>
    public float Left { get => left; set => Set(ref left, Math.Clamp(value, 0, 1)); }

    /// <summary>The last seconds: it turns rose and glows.</summary>
    public bool Warns { get => warns; set => Set(ref warns, value); }

    public override void Draw(Painter painter)
    {
        painter.Draw(warns ? alarm : calm, opacity: Opacity);
        var canvas = painter.Canvas;
        var window = radius * DialFace.Window;
        var box = SKRect.Create(-window, -window, window * 2, window * 2);
        var angle = -90 + 360 * (1 - left);
        using (var light = Brush.Fill(box.Top, box.Bottom, warns ? Alarm : Calm))
            canvas.DrawArc(box, angle, 360 * left, true, light);
        using (var shade = Brush.Pen(Palette.Shadow.Fade(.3f), radius * .07f))
        {
            var inner = box with { Top = box.Top + radius * .035f, Left = box.Left + radius * .035f, Right = box.Right - radius * .035f };
            canvas.DrawArc(inner, 190, 160, false, shade);
        }
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        var (x, y) = (cos * radius * .56f, sin * radius * .56f);
        using (var shadow = Brush.Pen(Palette.Shadow.Fade(.35f), radius * .16f))
            canvas.DrawLine(0, 1.4f, x, y + 1.4f, shadow);
        using (var hand = Brush.Pen(SKColors.White, radius * .13f))
            canvas.DrawLine(0, 0, x, y, hand);
        canvas.Dot(0, 0, radius * .13f, warns ? 0xFFD22C5C : 0xFFE87F12);
    }
}
