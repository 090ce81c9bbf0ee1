namespace Gridlume;

/// <summary>What screens with a video offer share.</summary>
public static class VideoParts
{
    /// <summary>A button with the clapperboard, some words and, behind them, whatever shows the reward.</summary>
    public static Button AddVideoButton(
        this Node parent, string name, float x, float y, float width, float height, Tone tone, Label words, Action pressed, params Graphic[] reward)
    {
        var button = parent.AddButton(name, x, y, width, height, tone, pressed);
        var clapper = new Image(new Icon(IconKind.Video, MathF.Round(words.Size * .9f + 20)) { Shade = .25f });
        button.Node.AddRow("Row", 16, 0, width - 32, height - SlabSkin.Fit(width, height).Depth, [clapper, words, .. reward]);
        return button;
    }
}
