/*
 * Picks a game at random and shows its round icon on a button, anew whenever the component is
 * enabled or IconChange is called.
 */
namespace Gridlume;

/// <summary>The picture on the home screen's button: any of the promoted games, another each time.</summary>
public sealed class SpotAdMainScreen : Component
{
    public required RawImage IconObj { get; init; }

    /// <summary>60 high, and hidden.</summary>
    public static Node Add(Node parent, Action pressed)
    {
        var button = parent.AddButton("SpotAdObject", 0, 0, 164, 60, Tone.Dusk, pressed, 18, 4).Node;
        button.Active = false;
        button.AddText("Text", 56, 4, 102, 48, new("txtOurOtherGames", 18) { Wraps = true });
        button.Add(new SpotAdMainScreen { IconObj = button.AddArtwork("Icon", 6, 6, 44, 44, 12) });
        return button;
    }

    public void IconChange()
    {
        if (SpotAdController.instance is not { } promotion) return;
        // As long as no downloaded ads are available, the game is drawn from the local list.
        var games = promotion.IsSpotAdAvailable ? promotion.ParentGameList : promotion.SpotAdDataList_Local;
        // Chance may pick the same game twice running. If the list is empty or no icon is loaded,
        // the picture stays as it was.
        if (games.Count > 0 && promotion.LoadSpotAdRoundIcon(games[Run.Ambience.Next(games.Count)].IconName) is { } icon) IconObj.Art = icon;
    }

    protected override void OnEnable() => IconChange();
}
