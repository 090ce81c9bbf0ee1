/*
 * Draws a choice button as a raised slab when chosen and as a sunken well when not. Setting
 * IsChosen recolours the label at once and drops the cached picture, which the next Draw builds
 * anew. AddChip puts button, label and skin on one node.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>A chip: lit in its colour when chosen, a dark well with coloured letters when not.</summary>
public sealed class ChipSkin : Graphic
{
    readonly SKColor color;
    readonly Label label;
    bool isChosen;
    Picture? picture;

    public ChipSkin(SKColor color, Label label, bool isChosen)
    {
        (this.color, this.label) = (color, label);
        IsChosen = isChosen;
    }

    public bool IsChosen
    {
        get => isChosen;
        set
        {
            (isChosen, picture) = (value, null);
            var lit = Tone.Of(color);
            label.Color = value ? lit.Ink : color.Lit(.38f);
            label.Lip = value ? SKColors.White.Fade(.4f) : default;
            Changed();
        }
    }

    public override void Draw(Painter painter)
    {
        var (width, height) = (Node.Width, Node.Height);
        // A null picture has no width and so differs from any number: both a changed choice and a
        // changed width lead to a rebuild here.
        if (picture?.Size.Width != width)
            picture = isChosen ? new Slab(width, height, Tone.Of(color), 21, 4) { Shade = .3f } : new Well(width, height - 4, 21);
        // The well is 4 lower than the node, so moving it up by 2 aligns their top edges: at 48
        // high it spans -24 to 20.
        painter.Draw(picture, y: isChosen ? 0 : -2, opacity: Opacity);
    }
}

public static partial class Parts
{
    /// <summary>A button that is one of several choices; 48 high.</summary>
    public static ChipSkin AddChip(
        this Node parent, string name, float x, float y, float width, string text, SKColor color, bool chosen = false, Action? pressed = null)
    {
        const float height = 48;
        var button = parent.AddArea(name, x, y, width, height).Add(new Button(pressed));
        var label = button.Node.AddText("Text", 10, 0, width - 20, height - 4, new(text, 21));
        return button.Node.Add(new ChipSkin(color, label, chosen));
    }
}
