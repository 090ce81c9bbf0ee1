/*
 * Paints a card with a portrait and bars for text, then takes part of it away again by painting
 * over it. The order matters: the rubbed streak must follow the bars it hides, and the rubber and
 * crumbs follow the streak.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>A player's card, half rubbed out: what happens to personal data on request.</summary>
public sealed record RubbedCard(float Width) : Figure(Width)
{
    protected override float Box => 172;

    protected override void Paint(SKCanvas canvas)
    {
        var card = Shape.Rect(-70, -42, 132, 80, 14);
        canvas.Shadow(card, 4, 6, .2f);
        canvas.Solid(card, Hue.Cream, 2.4f, .9f, .16f);
        canvas.Draw(new Scene(new Avatar(29, 46), 46, 46) { Corner = 10 }, -37, -9);
        canvas.Flat(Shape.Rect(-60, 22, 46, 7, 3.5f), Hue.Sand.Main);
        foreach (var (y, width, color) in new[] { (-28f, 34f, Hue.Violet), (-12f, 26f, Hue.Blue), (4f, 34f, Hue.Gold) })
            canvas.Flat(Shape.Rect(-4, y, width, 8, 4), color.Main);
        // Nothing is erased. The zigzag becomes a shape 17 wide, and the card's own cream is
        // painted through it.
        canvas.Within(Shape.Line("M20-32L40-22L14-8L42 4L20 14", 17), () => canvas.Flat(card, Hue.Cream));
        canvas.Placed(54, 22, 1, -36, () => Rubber(canvas));
        foreach (var (x, y, width) in new[] { (12f, 43f, 9f), (0f, 47f, 6f), (78f, 45f, 7f) })
            canvas.Flat(Shape.Rect(x, y, width, 4, 2), Hue.Rose.Light);
    }

    static void Rubber(SKCanvas canvas)
    {
        var rubber = Shape.Rect(-17, -38, 34, 62, 8);
        canvas.Shadow(rubber, 4, 5, .35f);
        canvas.Solid(rubber, Hue.Rose, 2.4f, .6f);
        // The blue is larger than the rubber on three sides, so only its lower edge, at -2, shows
        // as a border.
        canvas.Within(rubber, () => canvas.Solid(Shape.Rect(-18, -40, 36, 38), Hue.Blue, 2.4f, .55f, 0));
    }
}
