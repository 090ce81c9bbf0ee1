using SkiaSharp;

namespace Gridlume;

/// <summary>A board from afar: dots for its letters, and the lines of some found words.</summary>
/// <param name="Height">Of its paper; the width follows from the cells.</param>
/// <param name="Words">Each a line from one cell to another, as four digits: column and row of both. On a smaller board they end at its edge.</param>
public sealed record MiniBoard(int Columns, int Rows, float Height, string Words) : Picture
{
    /// <summary>Words as the rising rows have them.</summary>
    public const string Across = "0030 2282 0454 3676";

    const float Border = 8;

    /// <summary>It is still locked.</summary>
    public bool IsUnlit { get; init; }

    public override SKSize Size => new(Columns * Cell + 2 * Border, Height + 4);

    public override float Spill => 16;

    float Cell => (Height - 2 * Border) / Rows;

    public override void Draw(SKCanvas canvas)
    {
        if (IsUnlit) canvas.Unlit(() => Paint(canvas), haze: -.1f);
        else Paint(canvas);
    }

    SKPoint Middle(int column, int row) =>
        new((Math.Min(column, Columns - 1) - (Columns - 1) / 2f) * Cell, (Math.Min(row, Rows - 1) - (Rows - 1) / 2f) * Cell - 2);

    void Paint(SKCanvas canvas)
    {
        canvas.Draw(new Slab(Size.Width, Size.Height, Tone.Paper, 16, 4) { Shade = .25f });
        foreach (var (i, word) in Words.Split(' ', StringSplitOptions.RemoveEmptyEntries).Index())
        {
            using var pen = Brush.Pen(Palette.FoundWords[i % Palette.FoundWords.Length].Fade(.85f), Cell * .9f);
            canvas.DrawLine(Middle(word[0] - '0', word[1] - '0'), Middle(word[2] - '0', word[3] - '0'), pen);
        }
        var side = Cell * .46f;
        using var ink = Brush.Fill(Palette.Ink.Fade(.62f));
        for (var cell = 0; cell < Columns * Rows; cell++)
        {
            var middle = Middle(cell % Columns, cell / Columns);
            canvas.DrawRoundRect(middle.X - side / 2, middle.Y - side / 2, side, side, side * .32f, side * .32f, ink);
        }
    }
}
