using SkiaSharp;

namespace Gridlume;

/// <summary>A plain square, as a store would deliver it: whoever shows it rounds its corners.</summary>
public sealed record SampleIcon(SampleGame Game) : Surface(128, 128)
{
    public override void Draw(SKCanvas canvas)
    {
        canvas.World(Game, Box, new(0, -8));
        canvas.Draw(Game.Hero with { Width = 98, Shade = .3f }, 0, -8);
        canvas.SampleTag(0, 49, 19);
    }
}
