using SkiaSharp;

namespace Gridlume;

/// <summary>Several of one thing, fanned out: the more, the larger the bundle.</summary>
/// <param name="Width">Of each.</param>
public sealed record Bunch(IconKind Kind, int Count, float Width) : Figure(Width)
{
    const float Apart = 22;

    public override float Spill => Width * Count / 4;

    protected override float Box => 48;

    protected override void Paint(SKCanvas canvas)
    {
        for (var i = 0; i < Count; i++)
        {
            var aside = i - (Count - 1) / 2f;
            canvas.Placed(aside * Apart, 0, 1, aside * 6, () => canvas.Draw(new Icon(Kind, Box) { Shade = .2f }));
        }
    }
}
