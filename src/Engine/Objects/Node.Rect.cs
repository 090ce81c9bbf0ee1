using System.Numerics;

namespace Gridlume.Engine;

/// <summary>
/// The node's place. y grows upwards. Anchors are shares of the parent's rectangle; the node's size is what they span plus
/// <see cref="SizeDelta"/>; <see cref="Position"/> leads from the anchors to the pivot.
/// </summary>
public sealed partial class Node
{
    /// <summary>Canvas units in one unit of world space, which some speeds and offsets are given in.</summary>
    public const float WorldUnit = 114;

    static readonly Vector2 Middle = new(.5f);

    Vector2 anchorMin = Middle, anchorMax = Middle, pivot = Middle, position, sizeDelta, scale = Vector2.One, shift;
    float rotation, opacity = 1;
    int? layer;

    public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value); }
    public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value); }
    public Vector2 Pivot { get => pivot; set => Set(ref pivot, value); }
    public Vector2 Position { get => position; set => Set(ref position, value); }
    public Vector2 SizeDelta { get => sizeDelta; set => Set(ref sizeDelta, value); }
    public Vector2 Scale { get => scale; set => Set(ref scale, value); }

    /// <summary>Moves what is seen here and below, but not the place: a pressed button sinks, and still lies where it did.</summary>
    public Vector2 Shift { get => shift; set => Set(ref shift, value); }

    public float X { get => position.X; set => Position = position with { X = value }; }
    public float Y { get => position.Y; set => Position = position with { Y = value }; }

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Rotation { get => rotation; set => Set(ref rotation, value); }

    /// <summary>Of the node and all below it.</summary>
    public float Opacity { get => opacity; set => Set(ref opacity, value); }

    /// <summary>Off: nothing here or below receives touches.</summary>
    public bool Touchable { get; set; } = true;

    /// <summary>Drawn, and touched, in front of everything of a lower layer, wherever it stands in the tree.</summary>
    public int? Layer { get => layer; set { layer = value; Changed(); } }

    /// <summary>Hides what children show outside of this rectangle.</summary>
    public bool Clips { get; set; }

    public Vector2 Size
    {
        get => (Parent?.Size ?? default) * (anchorMax - anchorMin) + sizeDelta;
        set => SizeDelta = value - (Parent?.Size ?? default) * (anchorMax - anchorMin);
    }

    public float Width { get => Size.X; set => Size = Size with { X = value }; }
    public float Height { get => Size.Y; set => Size = Size with { Y = value }; }

    /// <summary>Where the pivot is, in world units from the middle of the canvas.</summary>
    public Vector2 WorldPosition
    {
        get => ToCanvas(default) / WorldUnit;
        set => CanvasPosition = value * WorldUnit;
    }

    /// <summary>Where the pivot is, in canvas units from the middle of the canvas.</summary>
    public Vector2 CanvasPosition
    {
        get => ToCanvas(default);
        set => Position += (Parent?.FromCanvas(value) ?? value) - LocalOrigin;
    }

    /// <summary>Fills the parent.</summary>
    public Node Fill()
    {
        (AnchorMin, AnchorMax, SizeDelta, Position) = (Vector2.Zero, Vector2.One, default, default);
        return this;
    }

    /// <summary>Places the node by its corner, from the parent's upper left corner and downwards, as layouts are drawn.</summary>
    public Node Place(float x, float y, float width, float height)
    {
        AnchorMin = AnchorMax = new(0, 1);
        SizeDelta = new(width, height);
        Position = new(x + width * pivot.X, -y - height * (1 - pivot.Y));
        return this;
    }

    /// <summary>Places the node by its middle, from the parent's middle and upwards.</summary>
    public Node Place(float x, float y)
    {
        AnchorMin = AnchorMax = Middle;
        Position = new(x, y);
        return this;
    }

    public Node Sized(float width, float height)
    {
        Size = new(width, height);
        return this;
    }

    /// <summary>A point of this node (0, 0 is its pivot) as a point of the canvas (0, 0 is its middle).</summary>
    public Vector2 ToCanvas(Vector2 point)
    {
        for (var node = this; node.Parent is not null; node = node.Parent)
            point = Turn(point * node.scale, node.rotation) + node.LocalOrigin;
        return point;
    }

    public Vector2 FromCanvas(Vector2 point)
    {
        if (Parent is null) return point;
        point = Turn(Parent.FromCanvas(point) - LocalOrigin, -rotation);
        return new(Divide(point.X, scale.X), Divide(point.Y, scale.Y));

        static float Divide(float value, float by) => by == 0 ? float.MaxValue : value / by;
    }

    /// <summary>Whether a point of the canvas lies in the rectangle.</summary>
    public bool Covers(Vector2 canvasPoint, float margin = 0)
    {
        var point = FromCanvas(canvasPoint) + Size * pivot;
        return point.X >= -margin && point.Y >= -margin && point.X <= Size.X + margin && point.Y <= Size.Y + margin;
    }

    /// <summary>The pivot as a point of the parent.</summary>
    internal Vector2 LocalOrigin
    {
        get
        {
            if (Parent is null) return position;
            var anchor = anchorMin + (anchorMax - anchorMin) * pivot;
            return Parent.Size * (anchor - Parent.pivot) + position;
        }
    }

    static Vector2 Turn(Vector2 point, float degrees)
    {
        if (degrees == 0) return point;
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new(point.X * cos - point.Y * sin, point.X * sin + point.Y * cos);
    }

    void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        Changed();
    }

    void Set(ref float field, float value)
    {
        if (field == value) return;
        field = value;
        Changed();
    }
}
