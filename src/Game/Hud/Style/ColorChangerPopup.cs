namespace Gridlume;

/// <summary>The papers alone, in the place of the words, for a mode without the panel of the letter size.</summary>
public sealed class ColorChangerPopup : BoardPanel
{
    public static void Open(PuzzleMode mode, Action closePressed) =>
        new ColorChangerPopup().Open(mode, nameof(ColorChangerPopup), 1032, 132, sheet => ColorPicker.Add(sheet, 26), closePressed);
}
