/*
 * Adapts LevelMap to the casual levels: it supplies the mode, the number of levels and the
 * preference key, and adds a gift strip above the road, which therefore starts lower than on a
 * plain map.
 */
namespace Gridlume;

/// <summary>The map of the casual levels.</summary>
public sealed class EpisodeScreenCasual : LevelMap
{
    public static EpisodeScreenCasual? Instance => Open<EpisodeScreenCasual>();

    protected override GameMode Mode => GameMode.Casual;

    /// <summary>
    /// Keeps OnStart from showing the first-level help while only level 1 is open.
    /// </summary>
    protected override bool HasFirstLevelHelp => false;

    protected override int Total => UserProfile.TotalCasualLevels;

    protected override string UnlockedKey => CasualMode.Unlocked;

    public static Node Layout() => new EpisodeScreenCasual().Layout("txtCasual", top: GiftStrip.Bottom + 4);

    public void OnInfoButtonPressed() => this.Press(() => this.Open("GiftBoxInfo"));

    protected override void AddHead(Node body) => GiftStrip.Add(body, UserProfile.Instance.Casual_InGameGiftBarAmount, OnInfoButtonPressed);

    /// <summary>
    /// An index of 0 or less means that no special level comes before this one.
    /// </summary>
    protected override bool HasSpecial(int level) => UserProfile.Instance.GetCasualSpecialLevelIndex(level) > 0;

    protected override void Play(int level, bool isSpecial) =>
        UserProfile.Instance.LoadCasualLevel(level, isFromLevelComplete: false, isNormalLevel: !isSpecial);
}
