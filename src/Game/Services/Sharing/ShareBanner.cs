using SkiaSharp;

namespace Gridlume;

/// <summary>The picture that goes with a shared message: the game's name over the town, and an emblem beside it.</summary>
public sealed record ShareBanner(Picture Emblem) : Surface(1200, 630)
{
    public override void Draw(SKCanvas canvas)
    {
        canvas.Draw(new Scenery(Width, Stage.Height, SkyColor.Dusk) { Town = 988, Lamps = [(70, 760, 420, .55f)] }, 0, (Height - Stage.Height) / 2);
        canvas.Draw(new Logo(112), -250, -60);
        canvas.Draw(Emblem, 300, -56);
    }
}
