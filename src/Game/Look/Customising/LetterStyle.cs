/*
 * Pairs a font with the size that suits it, in a table whose positions serve as catalogue numbers.
 * Several entries wrap a font in CutFont, which fetches the plain outline and passes it with the
 * size through a function, so that cuts grow with the letters.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>How the letters on the board look.</summary>
/// <param name="SizePercent">Size that makes them as large as the usual ones.</param>
public sealed record LetterStyle(Font Font, int SizePercent = 100)
{
    /// <summary>By their number in the customisation catalogue.</summary>
    public static readonly LetterStyle[] All =
    [
        new(Fonts.Display),
        new(new Face("Bold")),
        new(new Face("ExtraBoldItalic")),
        new(new Face("CondensedExtraBold"), 112),
        new(new CutFont(Fonts.Display, (letters, size) => letters.Grown(size * .025f))),
        new(new Face("Light")),
        new(new CutFont(new Face("ExtraBold"), (letters, size) => letters.Grown(size * .03f).Minus(letters.Shrunk(size * .025f)))),
        new(new CutFont(new Face("ExtraBold"), Shadowed)),
        new(new Face("CondensedBoldItalic"), 108),
        new(new CutFont(new Face("ExtraBold"), (letters, size) => letters.Minus(Bands(letters, size * .14f, size * .04f)))),
        new(new CutFont(Fonts.Display, (letters, size) =>
            letters.Minus(Shape.Rect(letters.TightBounds.Left, size * -.39f, letters.TightBounds.Width, size * .065f)))),
        new(new Face("SemiBold")),
    ];

    static SKPath Shadowed(SKPath letters, float size)
    {
        // At size 100 the shadow lies 7 right and 8 down; taking away the letters grown by 3
        // leaves a gap between the two.
        var shadow = letters.Moved(size * .07f, size * .08f).Minus(letters.Grown(size * .03f));
        return letters.Or(shadow);
    }

    static SKPath Bands(SKPath letters, float step, float height)
    {
        var bounds = letters.TightBounds;
        using var bands = new SKPathBuilder();
        // At size 100, capitals 71.4 high get five bands, the first 9.8 below the top. The step
        // must be above zero, or the loop would not end.
        for (var y = bounds.Top + step * .7f; y < bounds.Bottom; y += step)
            bands.AddRect(SKRect.Create(bounds.Left, y, bounds.Width, height));
        return bands.Detach();
    }
}

/// <summary>Letters of another font, cut anew.</summary>
public sealed class CutFont(Font font, Func<SKPath, float, SKPath> cut) : Font
{
    /// <summary>
    /// Metrics stay those of the uncut font, so a cut that widens letters doesn't move them apart.
    /// </summary>
    public override float CapHeight => font.CapHeight;
    public override float LineHeight => font.LineHeight;
    public override float Measure(string text, float size) => font.Measure(text, size);

    public override SKPath Outline(string text, float size)
    {
        // The plain outline is disposed on return, so a cut must hand back a path of its own.
        using var plain = font.Outline(text, size);
        return plain.IsEmpty ? new SKPath() : cut(plain, size);
    }
}
