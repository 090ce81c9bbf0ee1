namespace Gridlume;

/// <summary>Announces the extra modes.</summary>
public sealed class newextramode : Component
{
    const float Delay = 1;

    public static Node Layout()
    {
        var screen = new Node("NewExtraMode");
        var news = screen.Add<newextramode>();
        screen.AddInvitation(new Icon(IconKind.Puzzle, 140), "txtExtra", "txtNewExtraModes",
            ("btnStart", "txtLetsStart", news.onletsstartbuttonclicked), news.onlaterbuttonclicked);
        return screen;
    }

    public void onletsstartbuttonclicked() => this.Press(() => this.GoTo("EpisodeExtraMode"), delay: Delay);

    public void onlaterbuttonclicked() => this.Press(this.GoBack, delay: Delay);
}
