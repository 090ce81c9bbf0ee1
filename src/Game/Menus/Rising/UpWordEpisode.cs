/*
 * Shows an invitation whose play button starts the timed rising rows at the stored level, and
 * whose back button leaves the screen.
 */
namespace Gridlume;

/// <summary>Leads straight into the rising rows with a timer, without their map.</summary>
public sealed class UpWordEpisode : Component
{
    public static Node Layout()
    {
        var screen = new Node("UpWordEpisode");
        var entry = screen.Add<UpWordEpisode>();
        screen.AddInvitation(new Icon(IconKind.Rows, 140), "txtRisingRows", "txtAdRising",
            ("btnPlay", "txtPlay", entry.infinityUpwordButtonPressed), entry.OnBackButtonPressed);
        return screen;
    }

    /// <summary>
    /// The level is the one stored as unlocked, or 1 if nothing is stored yet.
    /// </summary>
    public void infinityUpwordButtonPressed() =>
        this.Press(() => UserProfile.Instance.LoadUpWord_TimerLevel(Run.Preferences.GetInt(TimedRising.Unlocked, 1), isFromLevelComplete: false), delay: 0);

    public void OnBackButtonPressed() => this.Press(this.GoBack, Tap.Close, delay: 0);
}
