/*
 * Paints a toast's ground: the lamp and the steps are kept within the rounded shape, and the rim
 * comes last, over them.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>Dark paper, lit by what stands on its left.</summary>
public sealed record ToastPlate(float Width, float Height) : Surface(Width, Height)
{
    public override float Spill => 48;

    public override void Draw(SKCanvas canvas)
    {
        using var shape = Shape.Rect(Box, 32);
        canvas.Flat(shape, 0xFF3A2986, 0xFF281A63);
        canvas.Within(shape, () =>
        {
            // 58 from the left edge, whatever the width.
            canvas.Lamp(58 - Width / 2, 0, 130, .9f);
            canvas.Draw(new CellSteps(Strength: .2f), Width / 2 - 46, Height / 2 - 46);
        });
        canvas.Rim(Box, 32, 0xFFFFE9B0, .7f);
    }
}
