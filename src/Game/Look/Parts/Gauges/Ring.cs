using SkiaSharp;

namespace Gridlume;

/// <summary>A ring of light that fills clockwise from the top: around the gift, the eye, a clock, a league's star.</summary>
/// <param name="radius">To its outer edge.</param>
/// <param name="thickness">The gift's is .22 of its radius.</param>
public sealed class Ring(float radius, float thickness) : Graphic
{
    float share;
    Hue hue = new("#FFE58E", "#FFC54A", "#FFA928");

    /// <summary>0 to 1.</summary>
    public float Share { get => share; set => Set(ref share, Math.Clamp(value, 0, 1)); }

    public Hue Hue { get => hue; set => Set(ref hue, value); }

    /// <summary>Colour of the unlit ring.</summary>
    public SKColor Track { get; init; } = new SKColor(0xFF4E3AA8).Fade(.85f);

    /// <summary>Shines on what is around it.</summary>
    public bool Glows { get; init; } = true;

    public Tween ShareTo(float to, float seconds, Ease ease = default) => this.Change(share, to, seconds, value => Share = value, ease);

    public override void Draw(Painter painter)
    {
        var canvas = painter.Canvas;
        var middle = radius - thickness / 2;
        var box = SKRect.Create(-middle, -middle, middle * 2, middle * 2);
        painter.Reaches(SKRect.Inflate(box, thickness * 2, thickness * 2));
        using (var track = Brush.Pen(Track.Fade(Track.Alpha / 255f * Opacity), thickness))
            canvas.DrawOval(box, track);
        if (share <= 0)
            return;
        // Wider and wider strokes, fainter and fainter: a glow that costs no blur.
        for (var step = Glows ? 4 : 0; step > 0; step--)
        {
            using var glow = Brush.Pen(new SKColor(0xFFFF8A1E).Fade(.15f * Opacity), thickness * (1 + step * .26f));
            canvas.DrawArc(box, -90, share * 360, false, glow);
        }
        using var light = Brush.Fill(-radius, radius, hue.Light.Fade(Opacity), hue.Deep.Fade(Opacity));
        light.Style = SKPaintStyle.Stroke;
        light.StrokeWidth = thickness;
        light.StrokeCap = SKStrokeCap.Round;
        canvas.DrawArc(box, -90, share * 360, false, light);
    }
}

/// <summary>The dark disc that a small ring lies on.</summary>
public sealed record RingDisc(float Radius) : Surface(Radius * 2, Radius * 2)
{
    public override float Spill => 13;

    public override void Draw(SKCanvas canvas)
    {
        using var disc = Shape.Circle(0, 0, Radius);
        canvas.Shadow(disc, 3, 4, .4f);
        canvas.Flat(disc, 0xFF1B1148, 0xFF34217C);
    }
}

public static partial class Parts
{
    /// <summary>A gift that is coming: its ring fills. Radius 29 in the puzzle's top bar.</summary>
    public static Ring AddGiftRing(this Node parent, string name, float x, float y, float radius, GiftColor color = GiftColor.Rose)
    {
        var disc = parent.AddPicture(name, x, y, new RingDisc(radius)).Node;
        var ring = disc.Add(new Ring(radius - 1, radius * .22f));
        disc.AddPicture("Gift", radius, radius, new Gift(color, radius * 1.18f));
        return ring;
    }

    /// <summary>A player's league: its star, and a ring that fills towards the next.</summary>
    public static (Image Star, Ring Ring) AddLeague(this Node parent, string name, float x, float y, float side, int league, float share)
    {
        var disc = parent.AddPicture(name, x, y, new RingDisc(side / 2)).Node;
        var ring = disc.Add(new Ring(side / 2, side * .09f) { Share = share, Hue = new SKColor(0xFF63C1FF), Glows = false });
        return (disc.AddPicture("Star", side / 2, side * .49f, new LeagueStar(league, side * .72f) { Shade = 0 }), ring);
    }
}
