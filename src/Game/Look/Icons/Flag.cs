/*
 * Draws a small flag with rounded corners from a language code. Unlike a Figure it paints its own
 * shadow, then the colours clipped to the cloth, then light and shade along the edge. Everything
 * is laid out on a cloth of 60 by 42 around the origin, which is why the height is .7 of the
 * width.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>Stands for a language, named by its code of two letters. Our English is American, our Portuguese Brazilian.</summary>
public sealed record Flag(string Language, float Width) : Picture
{
    static readonly SKColor Red = 0xFFE0405E, Gold = 0xFFFFC445, Green = 0xFF35A970, Navy = 0xFF34529E, White = 0xFFFFFBF3;

    public override SKSize Size => new(Width, Width * .7f);
    public override float Spill => 8;

    public override void Draw(SKCanvas canvas) => canvas.Placed(0, 0, Width / 60, 0, () =>
    {
        var cloth = Shape.Rect(-30, -21, 60, 42, 10);
        canvas.Shadow(cloth, 2, 2, .28f);
        canvas.Within(cloth, () => Colour(canvas));
        canvas.Crescents(cloth, 1.5f, Palette.Ink.Fade(.2f), Palette.Light.Fade(.45f));
    });

    void Colour(SKCanvas canvas)
    {
        // The match is exact and in capitals: "EN", "es" and unknown codes alike fall through to
        // the American flag.
        switch (Language)
        {
            case "ES":
                // Gold is listed twice to make its band double: four rows of 10.5 give 10.5, 21
                // and 10.5.
                Rows(canvas, Red, Gold, Gold, Red);
                canvas.Flat(Shape.Rect(-15.6f, -5, 7.8f, 11, 3), Palette.GoldDeep.Dim(.15f));
                break;
            case "PT":
                canvas.DrawColor(Green);
                canvas.Flat(Shape.Svg("M-25 0L0-17L25 0L0 17Z"), Gold);
                canvas.Dot(0, 0, 9.6f, Navy);
                canvas.Trace("M-8.2-2.6Q1-4 8 2.6", White, 2);
                break;
            default:
                StarsAndStripes(canvas);
                break;
        }
    }

    /// <summary>
    /// Each row is as tall as the whole cloth and the next one covers its lower part, so no gaps
    /// can open between them. What hangs below the cloth is cut by the clip in Draw.
    /// </summary>
    static void Rows(SKCanvas canvas, params SKColor[] colors)
    {
        for (var i = 0; i < colors.Length; i++)
            canvas.Flat(Shape.Rect(-30, -21 + 42f * i / colors.Length, 60, 42), colors[i]);
    }

    static void StarsAndStripes(SKCanvas canvas)
    {
        Rows(canvas, Red, White, Red, White, Red, White, Red);
        // With seven stripes of 6 each, a height of 24 ends exactly on the edge of the fourth.
        canvas.Flat(Shape.Rect(-30, -21, 29, 24), Navy);
        for (var star = 0; star < 9; star++)
            canvas.Dot(-22.5f + star % 3 * 8, -15 + star / 3 * 6.5f, 1.6f, White);
    }
}
