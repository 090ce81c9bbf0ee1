using System.Numerics;

namespace Gridlume.Engine;

/// <summary>A component that places or sizes nodes by rule, before a frame is drawn.</summary>
public interface IArrange
{
    void Arrange();
}

/// <summary>Keeps its node out of its parent's layout.</summary>
public sealed class FreeOfLayout : Component;

/// <summary>Places the active children of its node. Switched off, they stay where they are.</summary>
public abstract class LayoutGroup : Component, IArrange
{
    readonly List<Node> placed = [];

    public float Spacing { get; set; }

    public float PaddingLeft { get; set; }
    public float PaddingRight { get; set; }
    public float PaddingTop { get; set; }
    public float PaddingBottom { get; set; }

    /// <summary>Where the children stand when there is room left.</summary>
    public Align Align { get; set; } = Align.Middle;

    /// <summary>The node takes the size that its children need, along the way in which they follow each other.</summary>
    public bool Fits { get; set; }

    public void Arrange()
    {
        placed.Clear();
        foreach (var child in Node.ChildList)
            if (child.Active && child.Get<FreeOfLayout>() is null) placed.Add(child);
        Place(placed);
    }

    protected abstract void Place(List<Node> children);

    /// <summary>Puts a child's upper left corner at a point, from the node's upper left corner and downwards.</summary>
    protected static void Put(Node child, float x, float y)
    {
        child.AnchorMin = child.AnchorMax = new(0, 1);
        var size = child.Size * child.Scale;
        child.Position = new(x + size.X * child.Pivot.X, -y - size.Y * (1 - child.Pivot.Y));
    }

    protected static float Lead(Align align, float room) => align switch { Align.Start => 0, Align.End => room, _ => room / 2 };
}

/// <summary>Side by side, from left to right.</summary>
public sealed class RowGroup : LayoutGroup
{
    protected override void Place(List<Node> children)
    {
        var length = PaddingLeft + PaddingRight + Spacing * Math.Max(0, children.Count - 1) + children.Sum(c => c.Width * c.Scale.X);
        if (Fits) Node.Width = length;
        var x = PaddingLeft + Lead(Align, Node.Width - length);
        foreach (var child in children)
        {
            Put(child, x, PaddingTop + (Node.Height - PaddingTop - PaddingBottom - child.Height * child.Scale.Y) / 2);
            x += child.Width * child.Scale.X + Spacing;
        }
    }
}

/// <summary>Below each other.</summary>
public sealed class ColumnGroup : LayoutGroup
{
    protected override void Place(List<Node> children)
    {
        var length = PaddingTop + PaddingBottom + Spacing * Math.Max(0, children.Count - 1) + children.Sum(c => c.Height * c.Scale.Y);
        if (Fits) Node.Height = length;
        var y = PaddingTop + Lead(Align, Node.Height - length);
        foreach (var child in children)
        {
            Put(child, PaddingLeft + (Node.Width - PaddingLeft - PaddingRight - child.Width * child.Scale.X) / 2, y);
            y += child.Height * child.Scale.Y + Spacing;
        }
    }
}

/// <summary>Equal cells, row by row.</summary>
public sealed class GridGroup : LayoutGroup
{
    public Vector2 CellSize { get; set; } = new(100);
    public int Columns { get; set; } = 3;
    public float RowSpacing { get; set; }

    protected override void Place(List<Node> children)
    {
        var rows = (children.Count + Columns - 1) / Columns;
        var width = Columns * CellSize.X + (Columns - 1) * Spacing;
        if (Fits) Node.Height = PaddingTop + PaddingBottom + rows * CellSize.Y + Math.Max(0, rows - 1) * RowSpacing;
        var left = PaddingLeft + Lead(Align, Node.Width - PaddingLeft - PaddingRight - width);
        for (var i = 0; i < children.Count; i++)
        {
            children[i].Size = CellSize;
            Put(children[i], left + i % Columns * (CellSize.X + Spacing), PaddingTop + i / Columns * (CellSize.Y + RowSpacing));
        }
    }
}

/// <summary>Makes its node as wide (and as high) as its text needs, plus some room.</summary>
public sealed class TextFitter : Component, IArrange
{
    public float Room { get; set; }
    public float MaxWidth { get; set; } = float.MaxValue;
    public bool FitsHeight { get; set; }

    public void Arrange()
    {
        if (Node.GetBelow<Text>() is not { } text) return;
        if (FitsHeight) Node.Height = text.PreferredHeight + Room;
        else Node.Width = Math.Min(MaxWidth, text.PreferredWidth + Room);
    }
}
