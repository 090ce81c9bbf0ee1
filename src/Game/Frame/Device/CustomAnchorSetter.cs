/*
 * Pairs a partial set of layout values with a component that applies one of two such sets, on
 * enabling and at each announced turn.
 */
using System.Numerics;

namespace Gridlume;

/// <summary>Where and how something stands. What isn't given stays as it is.</summary>
public sealed record Placement
{
    public Vector2? AnchorMin { get; init; }
    public Vector2? AnchorMax { get; init; }
    public Vector2? Pivot { get; init; }
    public Vector2? Position { get; init; }
    public Vector2? Size { get; init; }
    public Vector2? Scale { get; init; }
    public float? Rotation { get; init; }

    /// <summary>
    /// A null writes the node's own value back. So a Scale given only for landscape remains after a
    /// turn to portrait, unless the portrait placement gives one too.
    /// </summary>
    public void Apply(Node node)
    {
        node.AnchorMin = AnchorMin ?? node.AnchorMin;
        node.AnchorMax = AnchorMax ?? node.AnchorMax;
        node.Pivot = Pivot ?? node.Pivot;
        node.Position = Position ?? node.Position;
        node.SizeDelta = Size ?? node.SizeDelta;
        node.Scale = Scale ?? node.Scale;
        node.Rotation = Rotation ?? node.Rotation;
    }
}

/// <summary>Places its node by the way in which the screen is held.</summary>
public sealed class CustomAnchorSetter(Placement portrait, Placement landscape) : Component
{
    protected override void OnEnable()
    {
        OrientationDetector.OnOrientationChanged += Place;
        // The event tells only of later turns, so the present orientation is applied here, which
        // also catches up on turns missed while disabled.
        Place(OrientationDetector.Instance.currentOrientation);
    }

    protected override void OnDisable() => OrientationDetector.OnOrientationChanged -= Place;

    /// <summary>
    /// Anything but the two landscape values, PortraitUpsideDown included, takes the portrait
    /// placement.
    /// </summary>
    void Place(ScreenOrientation orientation) =>
        (orientation is ScreenOrientation.LandscapeLeft or ScreenOrientation.LandscapeRight ? landscape : portrait).Apply(Node);
}
