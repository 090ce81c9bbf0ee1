/*
 * Draws a word as boxes centred on the node, one for each char. While IsLit is false only the
 * panes are drawn, never a letter; once it is true, a glow lies under lit boxes that carry their
 * letters.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>A word as a row of small windows: dark ones hide their letters, lit ones show them.</summary>
public sealed class LetterBoxes(float side = 29, float pitch = 34) : Graphic
{
    string word = "";
    bool isLit;

    public string Word { get => word; set => Set(ref word, value); }
    public bool IsLit { get => isLit; set => Set(ref isLit, value); }

    public override void Draw(Painter painter)
    {
        // The first box's middle: five letters at pitch 34 start at -68 and end at 68.
        var first = -(word.Length - 1) * pitch / 2;
        // Drawn before the boxes to lie beneath them, and 1 wider than the row on either side.
        if (isLit)
            painter.Draw(new Aura(pitch * (word.Length - 1) + side + 2, side, side * .3f, 7), opacity: Opacity * .8f);
        for (var i = 0; i < word.Length; i++)
        {
            painter.Draw(isLit ? new Lit(side) : new Pane(side), first + i * pitch, opacity: Opacity);
            if (isLit)
                painter.Draw(new GridLetter(word[i..(i + 1)], side * .74f, Palette.WarmInk), first + i * pitch, opacity: Opacity);
        }
    }

    sealed record Lit(float Side) : Surface(Side, Side)
    {
        static readonly Hue Glow = new("#FFFFFF", "#FFF1D2", "#FFE0A0");

        public override void Draw(SKCanvas canvas) => canvas.Solid(Shape.Rect(Box, Side * .27f), Glow, 1.6f, .9f, .2f);
    }
}
