using SkiaSharp;

namespace Gridlume;

/// <summary>The paper that boards and popups are made of.</summary>
public sealed record Sheet(float Width, float Height, float Corner = 32, float Depth = 8) : Surface(Width, Height)
{
    public BoardColor Color { get; init; } = BoardColor.White;

    public override void Draw(SKCanvas canvas)
    {
        canvas.Edge(Box, Corner, Depth, Color.Edge, .12f);
        var face = Box with { Bottom = Box.Bottom - Depth };
        using (var paint = Brush.Fill(face.Top, face.Bottom, Color.Top, Color.Bottom))
            canvas.DrawRoundRect(face, Corner, Corner, paint);
        canvas.Rim(face, Corner, SKColors.White, Color.IsNight ? .25f : .95f);
    }
}

/// <summary>What a sheet does to the dusk around it: a warm gleam on all sides, a shadow below.</summary>
public sealed record SheetGlow(float Width, float Height, float Corner = 32) : Surface(Width, Height)
{
    /// <summary>How dark the shadow is.</summary>
    public float Shade { get; init; } = .3f;

    public override float Spill => 78;
    public override float Detail => .25f;

    public override void Draw(SKCanvas canvas)
    {
        canvas.Haze(Box, Corner, new SKColor(0xFFFF7A5A).Fade(.42f), 30, 2);
        var below = Box;
        below.Offset(0, 10);
        canvas.Haze(below, Corner, Palette.Shadow.Fade(Shade), 16);
    }
}
