using SkiaSharp;

namespace Gridlume;

/// <summary>A scrap of board on which an item is tried out.</summary>
public abstract record BoardSample(float Width, float Height) : Surface(Width, Height)
{
    public override void Draw(SKCanvas canvas)
    {
        canvas.Draw(new Dent(Width, Height, 16) { Strength = .6f });
        DrawItem(canvas);
    }

    protected abstract void DrawItem(SKCanvas canvas);
}

/// <summary>A found word of four letters.</summary>
public sealed record LineSample(float Width, float Height, string Word, SKColor Color, LinePattern Pattern) : BoardSample(Width, Height)
{
    const float Step = 33, Cell = 60;

    protected override void DrawItem(SKCanvas canvas)
    {
        canvas.Draw(new WordLine(new(Step * 2.85f, 0), Cell, Color) { Pattern = Pattern });
        foreach (var (i, letter) in Word.Index())
        {
            var x = (i - (Word.Length - 1) / 2f) * Step;
            canvas.Draw(new GridLetter($"{letter}", 28, Palette.Ink), x, 0);
            canvas.Dot(x, 20 - Height / 2, 1.6f, 0xFFDCC08C);
            canvas.Dot(x, Height / 2 - 20, 1.6f, 0xFFDCC08C);
        }
    }
}

public sealed record LetterSample(float Width, float Height, LetterStyle Style) : BoardSample(Width, Height)
{
    protected override void DrawItem(SKCanvas canvas)
    {
        foreach (var (i, letter) in "ABC".Index())
            canvas.Draw(new GridLetter($"{letter}", 54f * Style.SizePercent / 100, Palette.Ink) { Font = Style.Font }, (i - 1) * 45, 0);
    }
}
