/*
 * Describes where a banner or its button sits: two alignments choose a point of the surrounding
 * rectangle, and Anchor turns them into fractions of its width and height, with Y counted from the
 * bottom.
 */
using System.Numerics;

namespace Gridlume;

/// <summary>
/// The order matters here and below, because Anchor calculates with the numeric values.
/// </summary>
public enum MyVerticalAlignment { TOP, CENTER, BOTTOM }

public enum MyHorizontalAlignment { LEFT, CENTER, RIGHT }

/// <summary>A place on a rectangle: one of its nine points, and a way inwards from there.</summary>
public record BannerAlignment(MyVerticalAlignment verticalAlignment, MyHorizontalAlignment horizontalAlignment, Vector2 position)
{
    /// <summary>
    /// RIGHT and TOP give (1, 1), LEFT and BOTTOM give (0, 0).
    /// </summary>
    public Vector2 Anchor => new((int)horizontalAlignment / 2f, 1 - (int)verticalAlignment / 2f);
}

public sealed record SquareBannerButtonAlignment(MyVerticalAlignment verticalAlignment, MyHorizontalAlignment horizontalAlignment, Vector2 position)
    : BannerAlignment(verticalAlignment, horizontalAlignment, position);

public sealed record VerticalBannerButtonAlignment(MyVerticalAlignment verticalAlignment, MyHorizontalAlignment horizontalAlignment, Vector2 position)
    : BannerAlignment(verticalAlignment, horizontalAlignment, position);

public sealed record HorizontalBannerButtonAlignment(MyVerticalAlignment verticalAlignment, MyHorizontalAlignment horizontalAlignment, Vector2 position)
    : BannerAlignment(verticalAlignment, horizontalAlignment, position);
