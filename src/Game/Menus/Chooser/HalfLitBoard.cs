using SkiaSharp;

namespace Gridlume;

/// <summary>A board that was left in the middle: the words that were found are lit.</summary>
/// <param name="Language">Its code.</param>
public sealed record HalfLitBoard(string Language) : Surface(480, 232)
{
    const float Cell = 50, Pitch = 56;

    string[] Rows => Language switch
    {
        "ES" => ["ECASIREM", "TODOSKAP", "GLIMTEOV"],
        "PT" => ["USIGAREM", "AQUISKAP", "GLIMTEOV"],
        _ => ["UHALFRIC", "DONESKAP", "GLIMTEOV"],
    };

    static bool IsLit(int row, int column) => row == 0 ? column is >= 1 and <= 4 : row == 1 && column <= 3;

    public override void Draw(SKCanvas canvas)
    {
        using var field = Shape.Rect(Box, 24);
        canvas.Within(field, () =>
        {
            canvas.Flat(field, 0xFF2A1A66, 0xFF4A2A8C);
            canvas.Lamp(-70, 0, 260, .8f);
            DrawCells(canvas, lit: false);
            var (x, y) = (Middle(0).X - Cell / 2, Middle(0).Y - Cell / 2);
            using var lane = Shape.Rect(x + Pitch, y, Pitch * 3 + Cell, Cell, 15).Or(Shape.Rect(x, y + Pitch, Pitch * 3 + Cell, Cell, 15));
            canvas.Haze(lane, new SKColor(0xFFF23C86).Fade(.44f), 13.5f);
            canvas.Haze(lane, new SKColor(0xFFFF7A22).Fade(.68f), 5.6f);
            canvas.Haze(lane, new SKColor(0xFFFFD062).Fade(.76f), 1.8f);
            DrawCells(canvas, lit: true);
            canvas.Outside(field, 3, Palette.Shadow.Fade(.4f));
        });
    }

    static SKPoint Middle(int index) => new((index % 8 - 3.5f) * Pitch, (index / 8 - 1) * Pitch - 2);

    void DrawCells(SKCanvas canvas, bool lit)
    {
        for (var i = 0; i < 24; i++)
        {
            if (IsLit(i / 8, i % 8) != lit) continue;
            var (middle, tone) = (Middle(i), lit ? Tone.Paper : Tone.Unlit);
            canvas.Draw(new Slab(Cell, Cell + 4, tone, Cell * .27f, 4) { Shade = lit ? .4f : .3f }, middle.X, middle.Y + 2);
            canvas.Draw(new GridLetter(Rows[i / 8][(i % 8)..(i % 8 + 1)], Cell * .66f, tone.Ink), middle.X, middle.Y);
        }
    }
}
