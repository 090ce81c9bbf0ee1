using SkiaSharp;

namespace Gridlume;

/// <summary>The game among other windows: a lit lantern at dusk.</summary>
public sealed record WindowIcon(float Width) : Surface(Width, Width)
{
    public override void Draw(SKCanvas canvas)
    {
        using var shape = Shape.Rect(Box, Width * .23f);
        canvas.Flat(shape, 0xFF5D3FC4, 0xFF2A1766);
        canvas.Within(shape, () => canvas.Lamp(0, 0, Width * .62f));
        canvas.Draw(new Icon(IconKind.Lantern, Width * .92f) { Shade = .2f }, 0, 0);
    }
}
