/*
 * Describes the play button of one game's banner: its picture, its lettering and its place. Each
 * part that needs one has a default, so a game can take a plain new instance and set only what
 * differs, and AlignmentFor then picks the place for the shape being shown.
 */
using System.Numerics;
using SkiaSharp;

namespace Gridlume;

/// <summary>How the play button looks on one game's banner, and where it stands on each shape.</summary>
public sealed record BannerAdButtonDetails
{
    public Picture spriteImages { get; init; } = new Slab(440, 140, Tone.Gold, 44, 12);

    public Font fontType { get; init; } = Fonts.Display;
    public int fontSize { get; init; } = 56;
    public SKColor fontColor { get; init; } = Palette.WarmInk;

    /// <summary>A line around the letters.</summary>
    public bool HasStrock { get; init; }
    /// <summary>
    /// Unset, the colour is transparent and the size zero, so a banner that turns the line on needs
    /// to give both.
    /// </summary>
    public SKColor strockColor { get; init; }
    public Vector2 strockSize { get; init; }

    public bool HasShadow { get; init; }
    public SKColor shadowColor { get; init; }
    public Vector2 shadowSize { get; init; }

    public SquareBannerButtonAlignment squareBannerButtonAlignment { get; init; } = new(MyVerticalAlignment.BOTTOM, MyHorizontalAlignment.CENTER, new(0, 32));
    public VerticalBannerButtonAlignment verticalBannerButtonAlignment { get; init; } =
        new(MyVerticalAlignment.BOTTOM, MyHorizontalAlignment.CENTER, new(0, 96));
    public HorizontalBannerButtonAlignment horizontalBannerButtonAlignment { get; init; } =
        new(MyVerticalAlignment.BOTTOM, MyHorizontalAlignment.LEFT, new(140, 32));

    /// <summary>
    /// A value outside the three shapes gets the bottom centre instead of an exception.
    /// </summary>
    public BannerAlignment AlignmentFor(BannerAdType shape) => shape switch
    {
        BannerAdType.SquareBanner => squareBannerButtonAlignment,
        BannerAdType.VerticalBanner => verticalBannerButtonAlignment,
        BannerAdType.HorizontalBanner => horizontalBannerButtonAlignment,
        _ => new BannerAlignment(MyVerticalAlignment.BOTTOM, MyHorizontalAlignment.CENTER, default),
    };
}
