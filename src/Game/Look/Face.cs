using System.Collections.Concurrent;
using SkiaSharp;

namespace Gridlume;

/// <summary>
/// One weight of Open Sans, its corners rounded like cut paper. The family brings no spacing of pairs, so letters are set
/// by eye: any two stand as far apart as the area between their outlines asks for.
/// </summary>
public sealed class Face : Font
{
    /// <summary>A small L with a tail. The plain one is as bare as a capital I.</summary>
    public const char TailedL = '\uE000';

    /// <summary>Outlines are kept at this size.</summary>
    const float Em = 200;

    /// <summary>A line through the letter before it.</summary>
    const char Strike = '\u0336';

    readonly Cut cut;
    readonly float spacing;

    /// <param name="weight">Name of the weight, as in the font's file name.</param>
    /// <param name="rounding">Diameter of the arcs that take the place of outer corners, as a share of the size.</param>
    public Face(string weight, float rounding = 0) : this(new Cut(weight, rounding / 2 * Em), 0) { }

    Face(Cut cut, float spacing) => (this.cut, this.spacing) = (cut, spacing);

    public override float CapHeight => .714f;

    /// <summary>It draws nothing for a character that it lacks.</summary>
    public bool Has(char character) => cut.Has(character);

    /// <summary>The same face with letters further apart, by a share of the size.</summary>
    public Face Spaced(float share) => new(cut, share * Em);

    /// <summary>Makes no garbage: a text that moves is measured in every frame.</summary>
    public override float Measure(string text, float size)
    {
        Letter? last = null;
        var x = 0f;
        foreach (var character in text)
        {
            if (character == Strike) continue;
            var letter = cut[character];
            x += Step(last, letter);
            last = letter;
        }
        return (x + (last?.Advance ?? 0)) * size / Em;
    }

    public override SKPath Outline(string text, float size)
    {
        var scale = size / Em;
        using var outline = new SKPathBuilder();
        foreach (var (letter, x) in Set(text))
        {
            var place = SKMatrix.CreateScaleTranslation(scale, scale, x * scale, 0);
            outline.AddPath(letter.Outline, in place, SKPathAddMode.Append);
        }
        return outline.Detach();
    }

    IEnumerable<(Letter Letter, float X)> Set(string text)
    {
        Letter? last = null;
        var x = 0f;
        foreach (var character in text)
        {
            if (character == Strike)
            {
                if (last is not null)
                    yield return (Letter.Line(last.Advance + spacing), x);
                continue;
            }
            var letter = cut[character];
            x += Step(last, letter);
            yield return (letter, x);
            last = letter;
        }
    }

    /// <summary>From where one letter begins to where the next does.</summary>
    float Step(Letter? last, Letter next) => last is null ? 0 : last.Advance + spacing + cut.Space(last, next);

    /// <summary>The letters of one weight. Each is made when it is first needed, on whichever thread that is.</summary>
    sealed class Cut(string weight, float rounding)
    {
        const char Iota = '\u03B9';

        readonly Lazy<SKFont> font = new(() =>
        {
            using var file = typeof(Cut).Assembly.GetManifestResourceStream($"fonts/OpenSans-{weight}.ttf")!;
            var bytes = new byte[file.Length];
            file.ReadExactly(bytes);
            using var data = SKData.CreateCopy(bytes);
            return new SKFont(SKTypeface.FromData(data), Em) { Subpixel = true, Hinting = SKFontHinting.None };
        });
        readonly ConcurrentDictionary<char, Letter> letters = [];
        readonly ConcurrentDictionary<(char, char), float> spaces = [];

        public Letter this[char character] => letters.GetOrAdd(character, static (letter, cut) => cut.Make(letter), this);

        public bool Has(char character) => font.Value.ContainsGlyph(character);

        Letter Make(char character)
        {
            using var plain = character == TailedL ? MakeTailedL() : Plain(character);
            var glyph = font.Value.GetGlyph(character == TailedL ? Iota : character);
            var outline = rounding == 0 || plain.IsEmpty ? new SKPath(plain) : RoundedContour.Round(plain, rounding);
            return new(character, font.Value.GetGlyphWidths([glyph])[0], plain, outline);
        }

        SKPath Plain(char character) => font.Value.GetGlyphPath(font.Value.GetGlyph(character)) ?? new();

        /// <summary>The iota is as thick as the l, and has the tail. From its middle on it is made as high.</summary>
        SKPath MakeTailedL()
        {
            const float seam = -.3f * Em;
            using var high = Plain('l');
            using var tailed = Plain(Iota);
            using var upper = high.Moved(Left(tailed) - Left(high), 0);
            return upper.And(Shape.Rect(-Em, -Em, 3 * Em, Em + seam)).Or(tailed);

            static float Left(SKPath letter) => letter.And(Shape.Rect(-Em, seam, 3 * Em, 1)).TightBounds.Left;
        }

        /// <summary>What is added between two letters, mostly less than nothing. Digits keep their width, or counters would tremble.</summary>
        public float Space(Letter a, Letter b) => a.IsFixed || b.IsFixed
            ? 0
            : spaces.GetOrAdd((a.Character, b.Character), static (_, pair) => pair.Cut.FindSpace(pair.A, pair.B), (Cut: this, A: a, B: b));

        float FindSpace(Letter a, Letter b)
        {
            var (straight, round) = char.IsLower(a.Character) && char.IsLower(b.Character) ? ('n', 'o') : ('H', 'O');
            var usual = (Letter.Room(this[straight], this[straight]) + Letter.Room(this[round], this[round])) / 2;
            var space = Math.Clamp((usual - Letter.Room(a, b)) * .8f, -.13f * Em, .03f * Em);
            var touching = .035f * Em - Letter.Distance(a, b);
            return space < touching ? Math.Min(0, touching) : space;
        }
    }

    sealed class Letter
    {
        /// <summary>Capital height is cut into so many rows to see how far a letter leaves room on either side.</summary>
        const int Rows = 40;

        /// <summary>Room beyond this doesn't count: an L is as open as it looks, not as open as it is.</summary>
        const float Most = .17f * Em;

        readonly float[] left = new float[Rows], right = new float[Rows];

        public Letter(char character, float advance, SKPath plain, SKPath outline)
        {
            (Character, Advance, Outline) = (character, advance, outline);
            // Bounds are worked out on first use; done here, later readers on other threads only read.
            _ = outline.Bounds;
            Array.Fill(left, float.PositiveInfinity);
            Array.Fill(right, float.PositiveInfinity);
            using var measure = new SKPathMeasure(plain);
            do
            {
                for (var at = 0f; at < measure.Length; at += 1.5f)
                    Note(measure.GetPosition(at));
            }
            while (measure.NextContour());
        }

        public char Character { get; }
        public float Advance { get; }
        public SKPath Outline { get; }
        public bool IsFixed => Outline.IsEmpty || char.IsDigit(Character);

        /// <summary>It runs the way that letters do: their overlap would be a hole otherwise.</summary>
        public static Letter Line(float width) =>
            new(Strike, width, new(), Shape.Svg($"M0 {-.39f * Em} H{width} V{-.3f * Em} H0 Z"));

        void Note(SKPoint point)
        {
            var row = (int)MathF.Floor((point.Y / Em + .74f) / .74f * Rows);
            if (row is < 0 or >= Rows)
                return;
            left[row] = Math.Min(left[row], point.X);
            right[row] = Math.Min(right[row], Advance - point.X);
        }

        /// <summary>Mean room between two letters that stand side by side.</summary>
        public static float Room(Letter a, Letter b)
        {
            var (sum, rows) = (0f, 0);
            for (var row = 0; row < Rows; row++)
            {
                if (float.IsInfinity(a.right[row]) && float.IsInfinity(b.left[row]))
                    continue;
                sum += Math.Min(Most, a.right[row]) + Math.Min(Most, b.left[row]);
                rows++;
            }
            return rows == 0 ? 0 : sum / rows;
        }

        /// <summary>Where two letters come nearest to each other, looking a little up and down too.</summary>
        public static float Distance(Letter a, Letter b)
        {
            var nearest = float.PositiveInfinity;
            for (var row = 0; row < Rows; row++)
            {
                for (var other = Math.Max(0, row - 2); other <= Math.Min(Rows - 1, row + 2); other++)
                    nearest = Math.Min(nearest, a.right[row] + b.left[other]);
            }
            return nearest;
        }
    }
}
