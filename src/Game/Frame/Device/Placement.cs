using System.Numerics;

namespace Gridlume;

/// <summary>Where and how something stands. What isn't given stays as it is.</summary>
public sealed record Placement
{
    public Vector2? AnchorMin { get; init; }
    public Vector2? AnchorMax { get; init; }

    /// <summary>From the anchors to the lower left and the upper right corner.</summary>
    public (Vector2 Min, Vector2 Max)? Offsets { get; init; }

    public Vector2? Pivot { get; init; }
    public Vector2? Position { get; init; }
    public Vector2? Size { get; init; }
    public Vector2? Scale { get; init; }
    public float? Rotation { get; init; }

    public void Apply(Node node)
    {
        node.AnchorMin = AnchorMin ?? node.AnchorMin;
        node.AnchorMax = AnchorMax ?? node.AnchorMax;
        if (Offsets is var (min, max))
            (node.SizeDelta, node.Position) = (max - min, min + (max - min) * node.Pivot);
        node.Pivot = Pivot ?? node.Pivot;
        node.Position = Position ?? node.Position;
        node.SizeDelta = Size ?? node.SizeDelta;
        node.Scale = Scale ?? node.Scale;
        node.Rotation = Rotation ?? node.Rotation;
    }
}
