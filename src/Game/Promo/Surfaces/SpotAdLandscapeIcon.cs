/*
 * Takes turns through the downloaded games on a single banner. A timer calls ShowNext, which keeps
 * the number of the next game in the preferences. The node's name carries the id of the game
 * shown, and the tap handler reads it from there.
 */
namespace Gridlume;

/// <summary>One game at a time on a wide banner. It goes on where it stopped in the last run.</summary>
public sealed class SpotAdLandscapeIcon() : PromoSurface("RedirectHouseAdPopup")
{
    public const float Width = 592, Height = 88;

    const string Next = "LandscapeHouseAdsDispalyNo";

    public RawImage TextureObj { get; private set; } = null!;

    public static Node Layout()
    {
        var banner = new SpotAdLandscapeIcon();
        var band = banner.AddBand("HouseAdsLandscape", 100);
        banner.TextureObj = band.AddArtwork("Banner", 24, 6, Width, Height, 16);
        banner.TextureObj.Node.Add(new Button(() => banner.OnGameIconClick(banner.TextureObj.Node)));
        return band;
    }

    /// <summary>
    /// A configured interval below 1 counts as 1, so the timer gets neither zero nor a negative
    /// value.
    /// </summary>
    protected override void OnStart() => Every(Math.Max(1, RemoteConfig.instance.spotad_housead_landscapebanner_change_speed), ShowNext);

    void ShowNext()
    {
        var games = Promotion.ParentGameList;
        if (games.Count == 0) return;
        var index = Run.Preferences.GetInt(Next);
        // After the last of 4 games the stored number is 4, which is out of range and starts again
        // at 0. A list that has shrunk is caught in the same way.
        if (index < 0 || index >= games.Count) Run.Preferences.SetInt(Next, index = 0);
        // Without art the old banner and its id stay together, and the number does not move on.
        if (Promotion.LoadSpotAdLandScapeIcon(games[index].IconName) is not { } art) return;
        (TextureObj.Art, TextureObj.Node.Name) = (art, games[index].GameId);
        Run.Preferences.SetInt(Next, index + 1);
    }
}
