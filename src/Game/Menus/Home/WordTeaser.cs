using SkiaSharp;

namespace Gridlume;

/// <summary>The whole game on a scrap of paper: some letters, and a word found among them.</summary>
/// <param name="Cell">Distance between two letters.</param>
/// <param name="Language">Its code.</param>
public sealed record WordTeaser(float Cell, string Language) : Picture
{
    const float Margin = 10, Edge = 6;

    static readonly Hue Found = new("#A57BFF", "#8E5BF0", "#7A48DC");

    /// <summary>Degrees, clockwise.</summary>
    public float Turn { get; init; }

    /// <summary>The last four letters of the middle one are found.</summary>
    string[] Rows => Language switch
    {
        "ES" => ["LETRA", "OHOLA", "BRISA"],
        "PT" => ["LETRA", "AJOGO", "LUZES"],
        _ => ["WORDS", "APLAY", "GLOWS"],
    };

    public override SKSize Size => new(Cell * 5 + 2 * Margin, Cell * 3 + 2 * Margin + Edge);
    public override float Spill => 34;

    public override void Draw(SKCanvas canvas)
    {
        canvas.RotateDegrees(Turn);
        var (width, height) = (Size.Width, Size.Height);
        canvas.Haze(SKRect.Create(-width / 2, -height / 2 + 10, width, height), 16, new SKColor(0xFF6A2E08).Fade(.4f), 8);
        canvas.Draw(new Sheet(width, height, 16, Edge) { Color = BoardColor.White with { Edge = 0xFFC98A4A } });
        var (left, top) = (-width / 2 + Margin, -height / 2 + Margin);
        using (var line = Shape.Rect(left + Cell * 1.08f, top + Cell * 1.09f, Cell * 3.84f, Cell * .82f, Cell * .41f))
            canvas.Solid(line, Found, 2, .4f, .25f);
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 5; column++)
            {
                var ink = row == 1 && column > 0 ? SKColors.White : Palette.Ink;
                canvas.Draw(new GridLetter(Rows[row][column..(column + 1)], Cell * .6f, ink), left + Cell * (column + .5f), top + Cell * (row + .5f));
            }
        }
    }
}
