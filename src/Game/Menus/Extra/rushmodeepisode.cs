namespace Gridlume;

/// <summary>Leads straight into rush, without its map.</summary>
public sealed class rushmodeepisode : Component
{
    public static Node Layout()
    {
        var screen = new Node("RushModeEpisode");
        var entry = screen.Add<rushmodeepisode>();
        screen.AddInvitation(new Icon(IconKind.Bolt, 140), "txtRush", "txtAdRush",
            ("btnPlay", "txtPlay", entry.RushEpisodeBittonClick), () => entry.Press(entry.GoBack, Tap.Close));
        return screen;
    }

    public void RushEpisodeBittonClick() =>
        this.Press(() => UserProfile.Instance.LoadRushModeLevel(Run.Preferences.GetInt(RushMode.Unlocked, 1), isFromLevelComplete: false), delay: 0);
}
