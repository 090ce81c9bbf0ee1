using SkiaSharp;

namespace Gridlume;

/// <summary>Stands for a language, named by its code of two letters. Our English is American, our Portuguese Brazilian.</summary>
public sealed record Flag(string Language, float Width) : Picture
{
    static readonly SKColor Red = 0xFFE0405E, Gold = 0xFFFFC445, Green = 0xFF35A970, Blue = 0xFF3A62C8, Navy = 0xFF34529E, White = 0xFFFFFBF3, Black = 0xFF33264F;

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
        switch (Language)
        {
            case "CS":
                Rows(canvas, White, Red);
                canvas.Flat(Shape.Svg("M-30-21L0 0L-30 21Z"), Navy);
                break;
            case "DA":
                Cross(canvas, Red, White, White);
                break;
            case "DE":
                Rows(canvas, Black, Red, Gold);
                break;
            case "ES":
                Rows(canvas, Red, Gold, Gold, Red);
                canvas.Flat(Shape.Rect(-15.6f, -5, 7.8f, 11, 3), Palette.GoldDeep.Dim(.15f));
                break;
            case "FI":
                Cross(canvas, White, Blue, Blue);
                break;
            case "FR":
                Columns(canvas, Blue, White, Red);
                break;
            case "IN":
                Rows(canvas, Red, White);
                break;
            case "IT":
                Columns(canvas, Green, White, Red);
                break;
            case "MS":
                Rows(canvas, Red, White, Red, White, Red, White, Red, White);
                canvas.Flat(Shape.Rect(-30, -21, 32, 21), Navy);
                Crescent(canvas, -19, -10.5f, .62f, Gold, Navy);
                break;
            case "NL":
                Rows(canvas, Red, White, Blue);
                break;
            case "NO":
                Cross(canvas, Red, White, Navy);
                break;
            case "PT":
                canvas.DrawColor(Green);
                canvas.Flat(Shape.Svg("M-25 0L0-17L25 0L0 17Z"), Gold);
                canvas.Dot(0, 0, 9.6f, Navy);
                canvas.Trace("M-8.2-2.6Q1-4 8 2.6", White, 2);
                break;
            case "TR":
                canvas.DrawColor(Red);
                Crescent(canvas, -7, 0, 1, White, Red);
                break;
            default:
                StarsAndStripes(canvas);
                break;
        }
    }

    static void Rows(SKCanvas canvas, params SKColor[] colors)
    {
        for (var i = 0; i < colors.Length; i++)
            canvas.Flat(Shape.Rect(-30, -21 + 42f * i / colors.Length, 60, 42), colors[i]);
    }

    static void Columns(SKCanvas canvas, params SKColor[] colors)
    {
        for (var i = 0; i < colors.Length; i++)
            canvas.Flat(Shape.Rect(-30 + 60f * i / colors.Length, -21, 60, 42), colors[i]);
    }

    static void Cross(SKCanvas canvas, SKColor cloth, SKColor outer, SKColor inner)
    {
        canvas.DrawColor(cloth);
        var plain = outer == inner;
        canvas.Trace("M-8.4-30V30M-40 0H40", outer, plain ? 12 : 19);
        if (!plain)
            canvas.Trace("M-8.4-30V30M-40 0H40", inner, 10);
    }

    static void Crescent(SKCanvas canvas, float x, float y, float scale, SKColor moon, SKColor cloth) => canvas.Placed(x, y, scale, 0, () =>
    {
        canvas.Dot(0, 0, 11.4f, moon);
        canvas.Dot(3.6f, 0, 9, cloth);
        canvas.Flat(Shape.Star(0, 0, 6, .42f).Turned(-18).Moved(14, 0), moon);
    });

    static void StarsAndStripes(SKCanvas canvas)
    {
        Rows(canvas, Red, White, Red, White, Red, White, Red);
        canvas.Flat(Shape.Rect(-30, -21, 29, 24), Navy);
        for (var star = 0; star < 9; star++)
            canvas.Dot(-22.5f + star % 3 * 8, -15 + star / 3 * 6.5f, 1.6f, White);
    }
}
