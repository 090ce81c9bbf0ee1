using SkiaSharp;

namespace Gridlume;

/// <summary>A hollow: its upper edge throws a shadow into it, its lower edge catches the light.</summary>
public abstract record Hollow(float Width, float Height, float Corner) : Surface(Width, Height)
{
    protected void Draw(SKCanvas canvas, SKColor top, SKColor bottom, float depth, SKColor shade, SKColor light)
    {
        using var shape = Shape.Rect(Box, Corner);
        canvas.Flat(shape, top, bottom);
        canvas.Within(shape, () =>
        {
            canvas.Outside(shape, depth, shade);
            canvas.Outside(shape, -1.6f, light);
        });
    }
}

/// <summary>Dark glass that holds what is read: values, the list of words.</summary>
public sealed record Well(float Width, float Height, float Corner = 24) : Hollow(Width, Height, Corner)
{
    /// <summary>In a paper sheet the glass is closed, or the paper would grey it.</summary>
    public bool OnPaper { get; init; }

    public override void Draw(SKCanvas canvas)
    {
        if (OnPaper)
        {
            using (var ground = Brush.Fill(Box.Top, Box.Bottom, 0xFF2A1A66, 0xFF3A2588))
                canvas.DrawRoundRect(Box, Corner, Corner, ground);
        }
        Draw(canvas, new SKColor(0xFF251760).Fade(.84f), new SKColor(0xFF34217C).Fade(.84f), 3, Palette.Shadow.Fade(.45f), Palette.Haze.Fade(.3f));
    }
}

/// <summary>A dark window that waits for one letter or digit.</summary>
public sealed record Pane(float Width, float Height, float Corner) : Hollow(Width, Height, Corner)
{
    public Pane(float side) : this(side, side, side * .27f) { }

    public override void Draw(SKCanvas canvas) =>
        Draw(canvas, 0xFF46339A, 0xFF5B47B0, Math.Min(3, Height * .07f), Palette.Track.Fade(.5f), Palette.Haze.Fade(.35f));
}

/// <summary>A dent in paper: text fields, unlit slots, quiet rows.</summary>
public sealed record Dent(float Width, float Height, float Corner = 24) : Hollow(Width, Height, Corner)
{
    /// <summary>Less for what should stay in the background.</summary>
    public float Strength { get; init; } = 1;

    public override void Draw(SKCanvas canvas) =>
        Draw(canvas, new SKColor(0xFFEBD3A4).Fade(Strength), new SKColor(0xFFF5E3BE).Fade(Strength), 2.4f,
            new SKColor(0xFF8C6B3A).Fade(.3f * Strength), SKColors.White.Fade(.8f * Strength));
}

/// <summary>What lies behind the chosen row of a list on paper.</summary>
public sealed record Highlight(float Width, float Height) : Surface(Width, Height)
{
    public override void Draw(SKCanvas canvas) => canvas.Flat(Shape.Rect(Box, 22), 0xFFFFEBB8, 0xFFFFD98C);
}

/// <summary>The ground of a picture: a colour that is lighter behind what stands on it.</summary>
public sealed record Field(float Width, float Height, SKColor Top, SKColor Bottom, float Corner = 16) : Surface(Width, Height)
{
    /// <summary>What the player gains stands on this one.</summary>
    public static Field Warm(float width, float height) => new(width, height, 0xFFFFEBB8, 0xFFFFD98C, 24);

    public override void Draw(SKCanvas canvas)
    {
        using var shape = Shape.Rect(Box, Corner);
        canvas.Flat(shape, Top, Bottom);
        canvas.Within(shape, () => canvas.Spot(0, -Height * .1f, Height * .9f, SKColors.White, .8f));
    }
}
