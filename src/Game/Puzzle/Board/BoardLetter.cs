/*
 * Draws one character of the puzzle board from a picture kept ready. Font, letter, size, ink and
 * selection are set through Set, and Changed builds the picture from them, so that Draw has only
 * to paint it.
 */
using GamePlayLogic;
using SkiaSharp;

namespace Gridlume;

/// <summary>One letter of the board. Under the finger it is larger, and dark on the light.</summary>
public sealed class BoardLetter(Cell place, Font font) : Graphic
{
    GridLetter picture = new("", 0, default);
    char letter;
    float size;
    SKColor ink;
    bool isSelected;

    /// <summary>Its cell.</summary>
    public Cell BlockData { get; set; } = place;

    public Font Font { get => font; set => Set(ref font, value); }
    public char Letter { get => letter; set => Set(ref letter, value); }
    public float Size { get => size; set => Set(ref size, value); }
    public SKColor Ink { get => ink; set => Set(ref ink, value); }
    public bool IsSelected { get => isSelected; set => Set(ref isSelected, value); }

    public override void Draw(Painter painter)
    {
        // A letter that is not set draws nothing. Opacity is applied here, so a fade can go on
        // using the same picture.
        if (letter != default) painter.Draw(picture, opacity: Opacity);
    }

    protected override void Changed()
    {
        // A letter of size 40 is drawn at 43.6 while selected. Its own size and ink are kept,
        // ready for when the selection ends.
        picture = new(letter.ToString(), isSelected ? size * 1.09f : size, isSelected ? Palette.WarmInk : ink) { Font = font };
        base.Changed();
    }
}
