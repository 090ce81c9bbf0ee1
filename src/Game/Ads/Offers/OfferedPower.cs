namespace Gridlume;

/// <summary>A power that videos bring after a lost level.</summary>
/// <param name="Name">As it stands in the names of its popups.</param>
/// <param name="Offer">Id of the sentence for several; with "1" behind it, for one.</param>
/// <param name="Count">How many a video is worth, for a lot from 1 to 100.</param>
/// <param name="FirstLocation">What analytics calls the first video.</param>
/// <param name="SecondLocation">And the second, if it is told of that.</param>
public sealed record OfferedPower(
    GameDataType Kind, AdPlacement Placement, string Name, string Title, string Offer, Func<int, int> Count, string FirstLocation, string? SecondLocation)
{
    public static readonly OfferedPower Hint = new(
        GameDataType.CharRevealPower, AdPlacement.FreeHint, "Hint", "txtFreeHints", "txtWatchForHints",
        lot => lot <= 70 ? 1 : 3, "watch_video_hint_frequency_complete_fail", "anotherwatch_video_hint");

    public static readonly OfferedPower Magnifier = new(
        GameDataType.WordRevealPower, AdPlacement.FreeMagnifier, "Magnify", "txtFreeMagnifiers", "txtWatchForPowers",
        lot => lot <= 50 ? 1 : lot <= 80 ? 2 : 3, "watch_video_magnifyer_frequency_complete_fail", null);

    public Icon Picture(float size) => new(Prize.IconOf(Kind), size) { Shade = .3f };
}
