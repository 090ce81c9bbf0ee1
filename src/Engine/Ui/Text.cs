using System.Numerics;
using SkiaSharp;

namespace Gridlume.Engine;

public enum Align { Start, Middle, End }

/// <summary>
/// Text in its node's rectangle. It wraps if told to, and becomes smaller rather than overflow. Parts of it can have a style of their
/// own, see <see cref="Markup"/>.
/// </summary>
public class Text : Graphic
{
    readonly record struct Piece(Picture Picture, float X, float Y);

    readonly List<Piece> pieces = [];
    string value = "";
    Font? font, boldFont;
    float size = 21, minSize = 13;
    SKColor color = SKColors.White;
    Align align = Align.Middle, verticalAlign = Align.Middle;
    bool wraps, isPlain;
    Vector2 madeFor = new(-1);
    float? preferredWidth;

    public Text() { }

    public Text(string value) => this.value = value;

    public string Value { get => value; set => Set(ref this.value, value ?? ""); }
    public required Font Font { get => font!; set => Set(ref font, value); }
    public Font BoldFont { get => boldFont ?? Font; set => Set(ref boldFont, value); }
    public float Size { get => size; set => Set(ref size, value); }

    /// <summary>Too long a text becomes smaller, down to this size.</summary>
    public float MinSize { get => minSize; set => Set(ref minSize, value); }
    public SKColor Color { get => color; set => Set(ref color, value); }
    public Align Align { get => align; set => Set(ref align, value); }
    public Align VerticalAlign { get => verticalAlign; set => Set(ref verticalAlign, value); }
    public bool Wraps { get => wraps; set => Set(ref wraps, value); }

    /// <summary>Angle brackets are letters like any other: for what players and strangers have written.</summary>
    public bool IsPlain { get => isPlain; set => Set(ref isPlain, value); }

    /// <summary>Width of the longest line, as it would be without any limit.</summary>
    public float PreferredWidth => preferredWidth ??= Lines(value, size, float.MaxValue).Max(l => l.Width);

    /// <summary>How high it is when it wraps at a width, in its full size.</summary>
    public float HeightAt(float width) => Lines(value, size, width).Sum(l => l.Height);

    /// <summary>The size that it is shown in.</summary>
    public float FittedSize => Fit().Size;

    /// <summary>It is too long for its rectangle even at its smallest.</summary>
    public bool Overflows => !Fit().Fits;

    public override void Draw(Painter painter)
    {
        if (madeFor != Node.Size) Lay();
        foreach (var piece in pieces) painter.Draw(piece.Picture, piece.X, piece.Y, Opacity);
    }

    /// <summary>Makes the picture of some letters. Override for letters that are more than a colour.</summary>
    protected virtual Picture Picture(string text, Font font, float size, SKColor color) => new TextPicture(text, font, size, color);

    protected override void Changed()
    {
        (madeFor, preferredWidth) = (new(-1), null);
        base.Changed();
    }

    void Lay()
    {
        pieces.Clear();
        madeFor = Node.Size;
        if (value.Length == 0) return;
        var (lines, fitted, _) = Fit();
        if (wraps && align == Align.Middle) lines = Balanced(lines, fitted);
        var height = lines.Sum(l => l.Height);
        var y = verticalAlign switch { Align.Start => -madeFor.Y / 2, Align.End => madeFor.Y / 2 - height, _ => -height / 2 };
        foreach (var line in lines)
        {
            var x = align switch { Align.Start => -madeFor.X / 2, Align.End => madeFor.X / 2 - line.Width, _ => -line.Width / 2 };
            foreach (var run in line.Runs)
            {
                var runSize = run.Size * fitted / size;
                var width = run.Font.Measure(run.Text, runSize);
                if (!string.IsNullOrWhiteSpace(run.Text))
                    pieces.Add(new(Picture(run.Text, run.Font, runSize, run.Color), x + width / 2, y + line.Height / 2));
                x += width;
            }
            y += line.Height;
        }
    }

    /// <summary>As many lines, but as even as they can be: a last word alone under a full line looks lost.</summary>
    List<Line> Balanced(List<Line> lines, float fitted)
    {
        const float step = 12;
        if (lines.Count == 1) return lines;
        // Best of all, each sentence begins a line.
        var text = value.Replace(". ", ".\n").Replace("! ", "!\n").Replace("? ", "?\n");
        if (Lines(text, fitted, madeFor.X) is var sentences && sentences.Count == lines.Count) lines = sentences;
        else text = value;
        while (true)
        {
            var widest = lines.Max(l => l.Width);
            var narrower = Lines(text, fitted, widest - step);
            if (narrower.Count > lines.Count || narrower.Max(l => l.Width) >= widest) return lines;
            lines = narrower;
        }
    }

    /// <summary>The lines in the largest size that fits.</summary>
    (List<Line> Lines, float Size, bool Fits) Fit()
    {
        var fitted = size;
        var (width, height) = (Node.Width > 0 ? Node.Width : float.MaxValue, Node.Height > 0 ? Node.Height : float.MaxValue);
        while (true)
        {
            var lines = Lines(value, fitted, wraps ? width : float.MaxValue);
            var widest = lines.Max(l => l.Width);
            var fits = widest <= width + .5f && (!wraps || lines.Sum(l => l.Height) <= height + .5f);
            if (fits || fitted <= minSize) return (lines, fitted, fits);
            fitted = Math.Max(minSize, wraps ? fitted * .95f : Math.Min(fitted * .99f, fitted * width / widest));
        }
    }

    sealed record Line(List<Stretch> Runs, float Width, float Height);

    List<Line> Lines(string text, float fitted, float maxWidth)
    {
        var lines = new List<Line>();
        var runs = new List<Stretch>();
        float width = 0, tallest = 0, factor = fitted / size;

        void Add(Stretch run)
        {
            var length = run.Font.Measure(run.Text, run.Size * factor);
            if (width + length > maxWidth && width > 0 && !string.IsNullOrWhiteSpace(run.Text)) Break();
            if (width == 0 && lines.Count > 0 && string.IsNullOrWhiteSpace(run.Text)) return;
            if (runs.Count > 0 && runs[^1] is var last && last.Font == run.Font && last.Size == run.Size && last.Color == run.Color)
                runs[^1] = last with { Text = last.Text + run.Text };
            else
                runs.Add(run);
            width += length;
            tallest = Math.Max(tallest, run.Size);
        }

        void Break()
        {
            while (runs.Count > 0 && runs[^1].Text.TrimEnd(' ') is var kept && kept != runs[^1].Text)
            {
                runs[^1] = runs[^1] with { Text = kept };
                if (kept.Length > 0) break;
                runs.RemoveAt(runs.Count - 1);
            }
            var exact = runs.Sum(r => r.Font.Measure(r.Text, r.Size * factor));
            lines.Add(new(runs, exact, (tallest > 0 ? tallest : size) * factor * Font.LineHeight));
            (runs, width, tallest) = ([], 0, 0);
        }

        var style = new Stretch(text, Font, size, color);
        foreach (var run in isPlain ? [style] : Markup.Read(text, style, BoldFont))
        {
            var rows = run.Text.Split('\n');
            for (var i = 0; i < rows.Length; i++)
            {
                if (i > 0) Break();
                if (maxWidth == float.MaxValue)
                {
                    if (rows[i].Length > 0) Add(run with { Text = rows[i] });
                    continue;
                }
                foreach (var word in Words(rows[i])) Add(run with { Text = word });
            }
        }
        Break();
        return lines;
    }

    static IEnumerable<string> Words(string row)
    {
        for (int start = 0, end; start < row.Length; start = end)
        {
            end = start + 1;
            while (end < row.Length && !MayBreak(row[end - 1], row[end])) end++;
            yield return row[start..end];
        }
    }

    /// <summary>Beside spaces, and behind each folder of a path. A fraction or a date stays whole.</summary>
    static bool MayBreak(char before, char after) => before == ' ' != (after == ' ') || before is '/' or '\\' && !char.IsAsciiDigit(after);
}
