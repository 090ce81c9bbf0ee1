/*
 * Lets the player change the letter size in steps of five percent and keeps the result in the
 * preferences. Open creates the popup and hands over Furnish to fill its sheet. The three size
 * buttons go through Choose, which stores the size, has the board letter its grid again, refreshes
 * the popup and raises Pressed. The size is read back from the preferences, so the popup holds no
 * copy of its own.
 */
namespace Gridlume;

/// <summary>Makes the letters of the board larger or smaller, and chooses its paper.</summary>
public sealed class FontSizePopup(PuzzleBoard board) : BoardPanel
{
    const string Key = "fontSizePercentLocal";
    const int Usual = 100, Smallest = 75, Largest = 125, Step = 5;

    Node minus = null!, plus = null!;
    Label percent = null!;

    /// <summary>One of its buttons for the size was pressed.</summary>
    public event Action? Pressed;

    public static int fontSizePercentLocal
    {
        // Clamped on reading, so a stored 140 counts as 125; with nothing stored it is 100.
        get => Math.Clamp(Run.Current.Preferences.GetInt(Key, Usual), Smallest, Largest);
        private set => Run.Current.Preferences.SetInt(Key, value);
    }

    public static FontSizePopup Open(PuzzleMode mode)
    {
        var popup = new FontSizePopup(mode.Screen.Board);
        popup.Open(mode, "fontSetPopup", 1120, 244, popup.Furnish, popup.fontPopUpCloseClicked);
        return popup;
    }

    public void fontPlusClicked() => Choose(fontSizePercentLocal + Step);

    public void fontMinusClicked() => Choose(fontSizePercentLocal - Step);

    public void fontResetClicked() => Choose(Usual);

    public void fontPopUpCloseClicked() => OnCloseButtonPressed();

    void Furnish(Node sheet)
    {
        sheet.AddText("Title", 32, 14, 480, 34, new("txtLetterSize", 25, Palette.Ink) { Align = Align.Start });
        minus = sheet.AddButton("btnMinus", 50, 54, 68, Tone.Dusk, GlyphKind.Minus, fontMinusClicked).Node;
        percent = sheet.AddText("Percent", 126, 54, 132, 62, new("", 36, Palette.Ink));
        plus = sheet.AddButton("btnPlus", 266, 54, 68, Tone.Dusk, GlyphKind.Plus, fontPlusClicked).Node;
        sheet.AddButton("btnReset", 366, 54, 176, 68, Tone.Dusk, "txtReset", 25, fontResetClicked);
        ColorPicker.Add(sheet, 142);
        // Needs the two buttons and the label that were set above.
        Show();
    }

    void Choose(int size)
    {
        // At 125 a press on plus asks for 130: nothing is stored, yet the board, the popup and
        // Pressed still follow.
        var isInReach = size is >= Smallest and <= Largest;
        this.Press(() =>
        {
            if (isInReach) fontSizePercentLocal = size;
            board.LetterSizeInGrid();
            Show();
            Pressed.Raise();
        }, isInReach ? Tap.Open : Tap.None, closedFor: 0, delay: 0);
    }

    void Show()
    {
        percent.Value = $"{fontSizePercentLocal}%";
        minus.Opacity = fontSizePercentLocal > Smallest ? 1 : .6f;
        plus.Opacity = fontSizePercentLocal < Largest ? 1 : .6f;
    }
}
