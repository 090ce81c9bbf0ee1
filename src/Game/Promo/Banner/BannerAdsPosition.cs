/*
 * Listens for the banner controller's position event while enabled, and on each one anchors,
 * scales and slides its node. OnBannerPositionChange turns the alignment into an anchor, stops the
 * tweens still running on the node, and asks Way for the start and end of the slide. Anchor, pivot
 * and scale change at once; just the position is animated.
 */
using System.Numerics;

namespace Gridlume;

/// <summary>Slides the house banner to its place: a square one from above or below, an upright one from the side.</summary>
public sealed class BannerAdsPosition : Component
{
    const float Sliding = .6f;

    public void OnBannerPositionChange(
        MyVerticalAlignment verticalAlignment, MyHorizontalAlignment horizontalAlignment, BannerAdType adType, Vector2 position, Vector2 scale)
    {
        var place = new BannerAlignment(verticalAlignment, horizontalAlignment, position);
        Node.AnchorMin = Node.AnchorMax = Node.Pivot = place.Anchor;
        Node.Scale = scale;
        Run.Tweens.Kill(Node);
        // When Way gives no slide, start and end are both the current position, so the tween
        // itself moves nothing.
        var (from, to) = Way(place, adType) ?? (Node.Position, Node.Position);
        Node.Position = from;
        Node.MoveTo(to, Sliding, Ease.OutBack).OnEnd(() => Node.Position = position);
    }

    protected override void OnEnable() => StaticBannerAdsController.OnBannerPositionChange += OnBannerPositionChange;

    protected override void OnDisable() => StaticBannerAdsController.OnBannerPositionChange -= OnBannerPositionChange;

    static (Vector2 From, Vector2 To)? Way(BannerAlignment place, BannerAdType shape)
    {
        var (vertical, horizontal, offset) = place;
        // Offsets point inwards: with RIGHT an X of 10 becomes -10 and leads left from the right
        // edge.
        var x = horizontal == MyHorizontalAlignment.RIGHT ? -offset.X : offset.X;
        if (shape == BannerAdType.SquareBanner)
        {
            var above = vertical switch { MyVerticalAlignment.TOP => 270, MyVerticalAlignment.CENTER => 525, _ => -270 };
            return (new(x, above), new(x, vertical == MyVerticalAlignment.TOP ? -offset.Y : offset.Y));
        }
        // A shape that is neither square nor vertical slides only when it is placed top left.
        if (shape != BannerAdType.VerticalBanner && (vertical, horizontal) != (MyVerticalAlignment.TOP, MyHorizontalAlignment.LEFT)) return null;
        var y = vertical == MyVerticalAlignment.BOTTOM ? offset.Y : -offset.Y;
        var beside = horizontal switch { MyHorizontalAlignment.LEFT => -180, MyHorizontalAlignment.CENTER => -785, _ => 180 };
        return (new(beside, y), new(x, y));
    }
}
