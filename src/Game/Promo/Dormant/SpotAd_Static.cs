/*
 * Add builds the badge from the sample games and leaves it inactive. ChangeSpotAd picks a random
 * game other than the current one, shows its picture and starts the swing. A tap opens the
 * MoreGames screen and books the next change for .2 s later; DisableSpotAd hides the badge again.
 */
namespace Gridlume;

/// <summary>A swinging badge that shows one of a fixed list of games.</summary>
public sealed class SpotAd_Static : Component
{
    public required IReadOnlyList<SpotAdDetails1> _spotAdData { get; init; }
    public required Node SpotAdObj { get; init; }

    public SpotAdDetails1 currentDisplayedSpotAD { get; private set; } = new();

    /// <summary>96 wide, and hidden until <see cref="ChangeSpotAd"/>.</summary>
    public static SpotAd_Static Add(Node parent, float x, float y, IEnumerable<SampleGame> games)
    {
        var place = parent.AddArea("SpotAd_Static", x, y, 96, 100);
        var badge = place.Add(new SpotAd_Static
        {
            _spotAdData = [.. games.Select(game => new SpotAdDetails1(game.Icon, game.Name, game.PackageName))],
            SpotAdObj = place.Add(new Node("SpotAdObj") { Active = false }.Fill()),
        });
        badge.SpotAdObj.AddGameIcon("spot_ad_Image", 0, 0, 96, null, _ => badge.OnSpotAdClicked());
        badge.SpotAdObj.AddBadge("New", 84, 4, "txtNew", 25);
        return badge;
    }

    /// <summary>Shows another game; the only one of its list stays.</summary>
    public void ChangeSpotAd()
    {
        // Entries are told apart by gameName, so two with the same name count as one game. At
        // first the current name is empty, and every named game qualifies.
        var others = _spotAdData.Where(entry => entry.gameName != currentDisplayedSpotAD.gameName).ToList();
        if (others.Count > 0) currentDisplayedSpotAD = others[Run.Ambience.Next(others.Count)];
        (SpotAdObj.Active, SpotAdObj.Scale) = (true, new(1));
        SpotAdObj.Find("spot_ad_Image")!.Get<RawImage>()!.Art = currentDisplayedSpotAD.gameImages;
        // The earlier swing is stopped first, so that repeated changes don't run several at once.
        Run.Tweens.Kill(SpotAdObj);
        SpotAdObj.Swing();
    }

    public void DisableSpotAd() => (SpotAdObj.Active, SpotAdObj.Scale) = (false, default);

    public void OnSpotAdClicked() => this.Press(OpenMoreGames, closedFor: 1);

    void OpenMoreGames()
    {
        this.Open("MoreGames");
        After(.2f, ChangeSpotAd);
    }
}
