namespace Gridlume;

/// <summary>How much the player has of something, and a way to get more.</summary>
/// <param name="Count">Shows the amount.</param>
/// <param name="More">The plus; null where there is none.</param>
public sealed record Purse(Node Node, Label Count, Button? More);

/// <summary>Keeps the amount in the middle of its room, also while the plus is hidden.</summary>
sealed class PurseFitter(Node count, Node more) : Component, IArrange
{
    public void Arrange()
    {
        var height = Node.Height;
        var end = more.Active ? height - 3 : 12;
        count.Place(height, 0, Node.Width - height - end, height);
    }
}

public static partial class Parts
{
    /// <summary>A well 44 high.</summary>
    public static Purse AddPurse(this Node parent, string name, float x, float y, float width, IconKind icon, string count, string? more = null)
    {
        const float height = 44;
        var node = parent.AddSurface(name, x, y, width, height, (w, h) => new Well(w, h, h / 2)).Node;
        node.AddPicture("Icon", height / 2, height / 2, new Icon(icon, height * .92f));
        var label = node.AddText("Text", height, 0, width - height - 12, height, new(count, 21));
        if (more is null) return new(node, label, null);
        var plus = node.AddButton(more, width - height + 6, 6, height - 12, height - 10, Tone.Gold, corner: (height - 12) / 2, depth: 3);
        plus.Node.AddSign("Sign", (height - 12) / 2, (height - 13) / 2, GlyphKind.Plus, (height - 12) * .66f);
        node.Add(new PurseFitter(label.Node, plus.Node));
        return new(node, label, plus);
    }
}
