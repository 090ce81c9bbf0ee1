using SkiaSharp;

namespace Gridlume.Tests;

public class FaceTests
{
    const int Em = 200, Width = 150, Height = 200;

    public static TheoryData<string, float> Cuts => new()
    {
        { "ExtraBold", .095f }, { "Bold", .06f }, { "SemiBold", 0 },
        { "Light", 0 }, { "ExtraBoldItalic", 0 }, { "CondensedExtraBold", 0 }, { "CondensedBoldItalic", 0 },
    };

    /// <summary>In pixels. No corner loses more to its rounding, and no stroke or hole is as fine.</summary>
    const int Trifle = 5;

    [Theory, MemberData(nameof(Cuts))]
    public void Letters_keep_every_stroke_and_hole_of_the_typeface(string weight, float rounding)
    {
        var face = new Face(weight, rounding);
        using var file = typeof(Face).Assembly.GetManifestResourceStream($"fonts/OpenSans-{weight}.ttf");
        using var typeface = SKTypeface.FromStream(file);
        using var font = new SKFont(typeface, Em) { Subpixel = true, Hinting = SKFontHinting.None };
        Assert.All(Enumerable.Range('!', 'ÿ' - '!' + 1).Select(code => (char)code).Where(letter => !char.IsControl(letter) && letter != '\u00a0'), letter =>
        {
            using var wanted = font.GetGlyphPath(font.GetGlyph(letter))!;
            using var drawn = face.Outline(letter.ToString(), Em);
            Assert.InRange(LargestDifference(Ink(wanted), Ink(drawn)), 0, Trifle);
        });
    }

    [Fact]
    public void A_line_through_a_word_leaves_no_holes_in_it()
    {
        var middle = (int)(-.35f * Em);
        using var word = Fonts.Display.Outline("I\u0336", Em);
        Assert.All(Enumerable.Range(1, (int)word.TightBounds.Right - 2), x => Assert.True(word.Contains(x, middle)));
    }

    static bool[] Ink(SKPath path)
    {
        using var bitmap = new SKBitmap(Width, Height, SKColorType.Alpha8, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        using var paint = new SKPaint();
        canvas.Clear();
        canvas.Translate(25, 140);
        canvas.Scale(.5f);
        canvas.DrawPath(path, paint);
        return [.. bitmap.GetPixelSpan().ToArray().Select(alpha => alpha > 0)];
    }

    /// <summary>Side of the largest square that only one of them fills.</summary>
    static int LargestDifference(bool[] a, bool[] b)
    {
        var squares = new int[a.Length];
        for (var i = Width + 1; i < a.Length; i++)
        {
            if (a[i] != b[i])
                squares[i] = 1 + Math.Min(squares[i - 1], Math.Min(squares[i - Width], squares[i - Width - 1]));
        }
        return squares.Max();
    }
}
