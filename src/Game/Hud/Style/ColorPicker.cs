namespace Gridlume;

/// <summary>The five papers that a board can be made of, each a button named by its number.</summary>
public sealed class ColorPicker : Component
{
    const float Side = 76, Pitch = 104;

    /// <summary>Across a sheet.</summary>
    public static void Add(Node sheet, float y)
    {
        var row = sheet.AddArea("ColorSelctionPopup", (sheet.Width - 4 * Pitch - Side) / 2, y, 4 * Pitch + Side, Side);
        var picker = row.Add<ColorPicker>();
        foreach (var (i, paper) in BoardColor.Choices.Index())
        {
            var swatch = row.AddSurface($"{i + 1}", i * Pitch, 0, Side, Side, (w, h) => new Sheet(w, h, 20, 5) { Color = paper }).Node;
            swatch.AddText("Letter", 0, 0, Side, Side - 5, Label.Plain("A", 36, paper.Ink));
            swatch.AddPicture("img-checked", Side - 8, 8, new BadgePlate(32, 32, Tone.Gold)).Node.AddSign("Check", 16, 16, GlyphKind.Check, 22, Tone.Gold.Ink);
            swatch.Add(new Button(() => picker.OnSpecificColorButttonPressed(i + 1)));
        }
    }

    /// <summary>The night board hides all papers, so choosing one ends it.</summary>
    public void OnSpecificColorButttonPressed(int number) => this.Press(() =>
    {
        if (UserProfile.Instance.isNightMode) SettingSwitches.OnNightModeBtnPressed();
        GPColorChangeHandler.Selected = number;
        ShowChosen();
    }, Tap.Swap, closedFor: 0, delay: 0);

    protected override void OnEnable() => ShowChosen();

    void ShowChosen()
    {
        foreach (var swatch in Node.Children)
            swatch.Find("img-checked")!.Active = !UserProfile.Instance.isNightMode && swatch.Name == $"{GPColorChangeHandler.Selected}";
    }
}
