/*
 * Spell stores the word and adds up its width, and Draw lays the letters side by side around the
 * middle. Both go through Cast, which makes a letter's picture and width on first use and keeps
 * them until the colour changes.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>A word that changes with every step of a finger: set letter by letter, so that no new picture is needed.</summary>
public sealed class SpelledLetters(Font font, float size) : Graphic
{
    readonly Dictionary<char, (GridLetter Picture, float Width)> cast = [];
    readonly List<char> letters = [];
    SKColor color;

    public SKColor Color
    {
        get => color;
        set
        {
            if (color == value)
                return;
            color = value;
            // The pictures carry their colour, so they must be made anew.
            cast.Clear();
            Changed();
        }
    }

    public float Length { get; private set; }

    public void Spell(ReadOnlySpan<char> word)
    {
        letters.Clear();
        letters.AddRange(word);
        Length = 0;
        foreach (var letter in letters)
            Length += Cast(letter).Width;
        Changed();
    }

    public override void Draw(Painter painter)
    {
        // With widths of 20 and 30, x starts at -25 and the letters are centred at -15 and 10.
        var x = -Length / 2;
        foreach (var letter in letters)
        {
            var (picture, width) = Cast(letter);
            painter.Draw(picture, x + width / 2, opacity: Opacity);
            x += width;
        }
    }

    (GridLetter Picture, float Width) Cast(char letter)
    {
        if (!cast.TryGetValue(letter, out var known))
        {
            var text = letter.ToString();
            cast[letter] = known = (new(text, size, color) { Font = font }, font.Measure(text, size) + size * .1f);
        }
        return known;
    }
}
