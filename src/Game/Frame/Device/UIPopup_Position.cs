using System.Numerics;

namespace Gridlume;

/// <summary>Puts its node where it belongs on a screen of this shape, held this way.</summary>
public sealed class UIPopup_Position : OrientationAdapter
{
    const float ExtraTallAbove = 1.9f, SquareUpTo = 1.65f;

    /// <summary>Where a shape has no position of its own, the usual one serves.</summary>
    public sealed record Positions(Vector2? Usual = null, Vector2? ExtraTall = null, Vector2? Square = null);

    bool isExtraTall, isSquare;

    public Positions Portrait { get; init; } = new();
    public Positions Landscape { get; init; } = new();

    /// <summary>Lets the screen finish turning first.</summary>
    public bool shouldCallWithDelay { get; init; }

    protected override void OnAnnounced(ScreenOrientation orientation)
    {
        if (shouldCallWithDelay) After(.2f, () => Apply(orientation));
        else Apply(orientation);
    }

    protected override void Apply(ScreenOrientation orientation)
    {
        var aspect = OrientationDetector.Instance.screenAspectRatio;
        isExtraTall |= aspect > ExtraTallAbove;
        isSquare |= aspect <= SquareUpTo;
        if (orientation is not (ScreenOrientation.Portrait or ScreenOrientation.LandscapeLeft)) return;
        var positions = IsLandscape(orientation) ? Landscape : Portrait;
        Node.Position = (isSquare ? positions.Square : null) ?? (isExtraTall ? positions.ExtraTall : null) ?? positions.Usual ?? Node.Position;
    }
}
