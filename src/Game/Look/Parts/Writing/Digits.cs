/*
 * Draws a string centred on its node, walking from left to right by each character's Pitch. A
 * digit gets a pane with its letter on top; any other character, whatever it is, is drawn as two
 * dots.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>A time or a number, each digit in a dark window of its own.</summary>
public sealed class Digits(float side, float height) : Graphic
{
    const float Gap = 6;

    /// <summary>
    /// One pane serves all digits, as side and height never change.
    /// </summary>
    readonly Pane pane = new(side, height, side * .3f);
    string value = "";

    public string Value { get => value; set => Set(ref this.value, value); }

    public override void Draw(Painter painter)
    {
        // The last character's gap doesn't count. With side 60, "12:34" takes 4 * 66 + 30 - 6 =
        // 288, so x starts at -144 and the first digit's middle is -114.
        var x = -(value.Sum(Pitch) - Gap) / 2;
        foreach (var character in value)
        {
            var middle = x + (Pitch(character) - Gap) / 2;
            if (char.IsDigit(character))
            {
                painter.Draw(pane, middle, opacity: Opacity);
                painter.Draw(Digit(character), middle, opacity: Opacity);
            }
            else
            {
                painter.Draw(Dots, middle, opacity: Opacity);
            }
            x += Pitch(character);
        }
    }

    float Pitch(char character) => char.IsDigit(character) ? side + Gap : side * .5f;

    GridLetter Digit(char digit) => new(digit.ToString(), height * .61f, Palette.Cream);

    Colon Dots => new(height * .28f);

    /// <summary>
    /// Apart is measured between the dots' middles: each dot is 8 high, hence the 8 added to the
    /// height.
    /// </summary>
    sealed record Colon(float Apart) : Surface(8, Apart + 8)
    {
        public override void Draw(SKCanvas canvas)
        {
            canvas.Flat(Shape.Rect(-4, Box.Top, 8, 8, 2.6f), Palette.Haze);
            canvas.Flat(Shape.Rect(-4, Box.Bottom - 8, 8, 8, 2.6f), Palette.Haze);
        }
    }
}

public static partial class Parts
{
    /// <summary>Around a point; panes 60 x 72 in the daily puzzle's countdown.</summary>
    public static Digits AddDigits(this Node parent, string name, float x, float y, string value, float side = 60, float height = 72) =>
        parent.AddArea(name, x, y, 0, 0).Add(new Digits(side, height) { Value = value });
}
