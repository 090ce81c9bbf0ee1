namespace Gridlume;

/// <summary>Tries out how large a style's letters should be, as a percentage. Nothing is stored, and there are no limits.</summary>
public sealed class gameplayFontSettingsTemp : Component
{
    const int Step = 5;

    public static gameplayFontSettingsTemp? instance => GamePlayData.instance?.Setup.Layout.Spoken.Find("FontTest")?.Get<gameplayFontSettingsTemp>();

    public required Label fontTxt { get; init; }

    public static void Add(Node puzzle, float x, float y)
    {
        var strip = puzzle.AddReadout("FontTest", x, y, 160, 44);
        var test = strip.Add(new gameplayFontSettingsTemp { fontTxt = strip.AddFigure("fontTxt", 48, 64, 21) });
        strip.AddButton("btnFontMinus", 0, 0, 44, Tone.Blue, GlyphKind.Minus, test.onFontMinus);
        strip.AddButton("btnFontPlus", 116, 0, 44, Tone.Blue, GlyphKind.Plus, test.onFontPlus);
    }

    /// <summary>Shows the size of the style that is in use.</summary>
    public void setupFont() => fontTxt.Value = $"{UserProfile.Instance.letterStyle.SizePercent}";

    public void onFontPlus() => Change(Step);

    public void onFontMinus() => Change(-Step);

    protected override void OnStart() => After(1, setupFont);

    void Change(int step)
    {
        if (!int.TryParse(fontTxt.Value, out var percent)) return;
        fontTxt.Value = $"{percent + step}";
        GamePlayData.instance!.Board.SizeLetters(Math.Max(0, percent + step));
    }
}
