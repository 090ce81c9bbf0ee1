/*
 * Draws the line through a listed word and tints its text. Strike keeps the colour and brings the
 * struck share from 0 to 1, gradually or at once, and Draw turns that share into a line.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>A word of the list. Once found it is struck through, in the colour of its mark.</summary>
public sealed class TargetLabel : Graphic
{
    private const float Thickness = 3, Beyond = 6;

    private readonly Text text;
    private SKColor found;
    private float strike;

    public TargetLabel(string word, Text text) => (Word, this.text) = (word, text);

    public string Word { get; }

    public float Size { get => text.Size; set => text.Size = value; }

    public float Length => text.PreferredWidth;

    public bool IsStruck => strike > 0;

    public void Strike(SKColor color, float seconds)
    {
        found = color.Lit(.25f);
        text.Color = found.Fade(.8f);
        if (seconds > 0)
            this.Change(0, 1, seconds, share => Set(ref strike, share), Ease.OutCubic);
        else
            Set(ref strike, 1);
    }

    public override void Draw(Painter painter)
    {
        if (strike == 0)
            return;
        var length = Length + Beyond * 2;
        using var pen = Brush.Pen(found, Thickness);
        // The line grows from the left end: for a text 100 wide it starts at -56 and reaches 0 at
        // half the share, 56 at the full one.
        painter.Canvas.DrawLine(-length / 2, 0, length * (strike - .5f), 0, pen);
    }
}
