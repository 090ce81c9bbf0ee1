using GamePlayLogic;
using SkiaSharp;

namespace Gridlume;

public readonly record struct BlockData(int rowId, int colId);

/// <summary>One letter of the board. Under the finger it is larger, and dark on the light.</summary>
public sealed class BoardLetter(Cell place, Font font) : Graphic
{
    GridLetter picture = new("", 0, default);
    char letter;
    float size;
    SKColor ink;
    bool isSelected;

    public Cell Place { get; set; } = place;

    /// <summary>The cell's place, under the names that its node is known by.</summary>
    public BlockData BlockData => new(Place.Row, Place.Column);
    public Font Font { get => font; set => Set(ref font, value); }
    public char Letter { get => letter; set => Set(ref letter, value); }
    public float Size { get => size; set => Set(ref size, value); }
    public SKColor Ink { get => ink; set => Set(ref ink, value); }
    public bool IsSelected { get => isSelected; set => Set(ref isSelected, value); }

    public override void Draw(Painter painter)
    {
        if (letter != default) painter.Draw(picture, opacity: Opacity);
    }

    protected override void Changed()
    {
        picture = new(letter.ToString(), isSelected ? size * 1.09f : size, isSelected ? Palette.WarmInk : ink) { Font = font };
        base.Changed();
    }
}
