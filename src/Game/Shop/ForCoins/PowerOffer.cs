namespace Gridlume;

/// <summary>All that the power shop knows of one power.</summary>
/// <param name="VideoLocation">What its video is called in the statistics, if it is counted.</param>
/// <param name="Bundles">By their number, from 1.</param>
sealed record PowerOffer(
    GameDataType Kind, string Title, string Description, Origin Origin, AdPlacement Placement, string? VideoLocation, params (int Count, int Price)[] Bundles)
{
    public static readonly PowerOffer Magnifier = new(
        GameDataType.WordRevealPower, "txt_magnifying", "txt_magnifyingDisc", Origin.powerPurchase1, AdPlacement.FreeMagnifier, "free_magnifyer_powerpurchase",
        (1, 100), (5, 450), (5, 400), (10, 800))
    { HiddenBundle = 3 };

    public static readonly PowerOffer Hint = new(
        GameDataType.CharRevealPower, "txt_hint", "txt_hintDisc", Origin.powerPurchase2, AdPlacement.FreeHint, "free_hint_powerpurchase",
        (1, 50), (3, 125), (5, 200), (10, 375));

    public static readonly PowerOffer Tap = new(
        GameDataType.TapRevealPower, "txt_taptoreveal", "txt_taptorevealDisc", Origin.powerPurchase3, AdPlacement.FreeTapPower, null,
        (1, 50), (3, 125), (5, 200), (10, 375));

    /// <summary>While the shop hasn't been told a power that it knows.</summary>
    public static readonly PowerOffer Untold = Hint with { Bundles = [(1, 100), (3, 200), (5, 400), (10, 375)] };

    /// <summary>The number of one that isn't shown.</summary>
    public int HiddenBundle { get; private init; }

    public static PowerOffer Of(int powerType) => powerType switch { 1 => Magnifier, 2 => Hint, 3 => Tap, _ => Untold };

    public (int Count, int Price) Bundle(int number) => number >= 1 && number <= Bundles.Length ? Bundles[number - 1] : (1, 100);
}
