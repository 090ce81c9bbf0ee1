using System.Numerics;

namespace Gridlume;

/// <summary>Words and pictures side by side, centred as one. A row that is too long for its node becomes smaller as a whole.</summary>
public sealed class Row : Component, IArrange
{
    public float Gap { get; set; } = 12;

    public Align Align { get; set; } = Align.Middle;

    public void Arrange()
    {
        // By index: this runs in every frame that is drawn, and an enumerator would be garbage.
        var items = Node.Children;
        var length = -Gap;
        for (var i = 0; i < items.Count; i++)
        {
            var item = items[i];
            if (!item.Active)
                continue;
            if (item.Get<Label>() is { } label)
                item.Size = new(label.PreferredWidth, label.Size * label.Font.LineHeight);
            length += item.Width + Gap;
        }
        var scale = Math.Min(1, Node.Width / Math.Max(1, length));
        var x = (Node.Width - length * scale) * Align switch { Align.Start => 0, Align.End => 1, _ => .5f };
        for (var i = 0; i < items.Count; i++)
        {
            var item = items[i];
            if (!item.Active)
                continue;
            item.Scale = new Vector2(scale);
            item.AnchorMin = item.AnchorMax = new(0, .5f);
            item.Position = new(x + item.Width * scale * item.Pivot.X, 0);
            x += (item.Width + Gap) * scale;
        }
    }
}

public static partial class Parts
{
    /// <summary>A row of words, pictures and signs: <c>AddRow("Price", 0, 0, 232, 98, new Label("Play on", 30), new Image(coin), price)</c>.</summary>
    public static Row AddRow(this Node parent, string name, float x, float y, float width, float height, params Graphic[] items)
    {
        var row = parent.AddArea(name, x, y, width, height).Add<Row>();
        foreach (var item in items)
        {
            var node = row.Node.Add(item is Text ? "Text" : item.GetType().Name);
            node.Add(item);
            // Pictures stand a little closer than their boxes do.
            if (item is Image { Picture: { } picture })
                node.Size = new(picture.Size.Width * .92f, picture.Size.Height);
            if (item is Sign sign)
                node.Size = new(sign.Size * .86f, sign.Size);
        }
        return row;
    }
}
