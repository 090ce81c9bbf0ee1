namespace Gridlume;

public enum BannerAdType { SquareBanner, VerticalBanner, HorizontalBanner }

/// <summary>One game of the house banner. It needn't have a picture for every shape.</summary>
/// <param name="AndroidUrl">Its package id in the store.</param>
public sealed record BannerAdDetails(string gameName = "", string AndroidUrl = "")
{
    /// <summary>The highest comes first.</summary>
    public int setPriority { get; init; } = 1;

    public bool IsEnableForAd { get; init; } = true;

    public Picture? squareBannerImages { get; init; }
    public Picture? verticalBannerImages { get; init; }
    public Picture? horizontalBannerImages { get; init; }

    public BannerAdButtonDetails buttonProperties { get; init; } = new();

    /// <summary>Large, since the panel shrinks to a third on an upright screen.</summary>
    public static BannerAdDetails Of(SampleGame game) => new(game.Name, game.PackageName)
    {
        squareBannerImages = new SampleBanner(game, 800, 800),
        verticalBannerImages = new SampleBanner(game, 560, 1200),
        horizontalBannerImages = new SampleBanner(game, 1200, 480),
    };

    public Picture? ImageFor(BannerAdType shape) => shape switch
    {
        BannerAdType.SquareBanner => squareBannerImages,
        BannerAdType.VerticalBanner => verticalBannerImages,
        BannerAdType.HorizontalBanner => horizontalBannerImages,
        _ => null,
    };
}
