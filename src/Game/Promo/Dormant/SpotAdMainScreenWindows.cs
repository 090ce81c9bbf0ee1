/*
 * Fills three icons from the local game list each time the component is enabled. The position in
 * the list is kept in the preferences, so the next visit carries on where this one stopped.
 */
namespace Gridlume;

/// <summary>The home screen's button for a wide layout: three of the built-in games, and the next three next time.</summary>
public sealed class SpotAdMainScreenWindows : Component
{
    const string Next = "IconChnage_Count";

    public required RawImage Icon1 { get; init; }
    public required RawImage Icon2 { get; init; }
    public required RawImage Icon3 { get; init; }

    public static Node Add(Node parent, float x, float y, Action? pressed = null)
    {
        var button = parent.AddButton("SpotAdObject", x, y, 244, 92, Tone.Dusk, pressed).Node;
        button.Add(new SpotAdMainScreenWindows { Icon1 = Icon(0), Icon2 = Icon(1), Icon3 = Icon(2) });
        return button;

        RawImage Icon(int place) => button.AddArtwork($"Icon{place + 1}", 9 + place * 78, 8, 70, 70, 16);
    }

    public void IconChange()
    {
        // Without a promotion on show, neither the icons nor the stored position change.
        if (SpotAdController.instance is not { IsSpotAdShow: true } promotion) return;
        var games = promotion.SpotAdDataList_Local;
        var index = Run.Preferences.GetInt(Next);
        foreach (var icon in (RawImage[])[Icon1, Icon2, Icon3])
        {
            // With five games and a stored 3, the icons show games 3, 4 and 0, and 1 is stored. An
            // empty list leaves the icons as they are.
            if (index >= games.Count) index = 0;
            if (games.ElementAtOrDefault(index++) is { } game) icon.Art = promotion.LoadSpotAdIcon_Resource(SpotAdController.Stem(game.IconName));
        }
        Run.Preferences.SetInt(Next, index);
    }

    protected override void OnEnable() => IconChange();
}
