namespace Gridlume;

// The strips that a level's screens can carry along their lower edge. None of them does at present.
public sealed partial class SpotAdController
{
    const string LevelEndStrip = "HouseAds_Levelcomplete", LandscapeStrip = "HouseAdsLandscape";

    /// <summary>The player has paid to see no ads.</summary>
    public bool RemoveAds { get; private set; }

    public void SpawnGameplayBannerAds(Node parent)
    {
        if (RemoveAds) return;
        if (RemoteConfig.instance.spotad_housead_type_gameplay != 0 && IsSpotAdLandscapeIconAvailable) Spawn(LandscapeStrip, parent);
        else if (IsSpotAdAvailable) Spawn("HouseAds", parent);
    }

    public Node? SpawnLevelCompleteBannerAds(Node parent)
    {
        var isLandscape = StripType(RemoteConfig.instance.spotad_housead_type_popup, parent.Name) != 0 && IsSpotAdLandscapeIconAvailable;
        if (RemoveAds || !isLandscape && !IsSpotAdAvailable) return null;
        return parent.Find(LevelEndStrip) ?? Spawn(isLandscape ? LandscapeStrip : LevelEndStrip, parent);
    }

    /// <summary>0 for icons. The rule is one digit, or types by screen and one for all others: "LevelComplete_1,GamePause_0;0".</summary>
    public static int StripType(string rule, string screen)
    {
        if (rule.Split(';') is not [var screens, var fallback, ..]) return rule.Length == 1 ? Number(rule) : 0;
        var own = screens.Split(',')
            .Select(piece => (Piece: piece, Cut: piece.LastIndexOf('_')))
            .Where(entry => entry.Cut >= 0 && entry.Piece[..entry.Cut].Trim().Equals(screen.Trim(), StringComparison.OrdinalIgnoreCase))
            .Select(entry => entry.Piece[(entry.Cut + 1)..]);
        return Number(own.LastOrDefault(type => type != "") ?? fallback);

        static int Number(string text) => int.TryParse(text, out var number) ? number : 0;
    }

    Node Spawn(string strip, Node parent) => parent.Add(Run.Resources.Tree(strip)!);
}
