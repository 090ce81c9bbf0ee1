namespace Gridlume;

/// <summary>The ground that the banner lies on, with the way to be rid of it.</summary>
public sealed class Bannerad_Bg_Manage : Component
{
    /// <summary>Left free by the banner, on its right.</summary>
    public const float ButtonRoom = 72;

    public static Node Layout()
    {
        const float height = GamePlayLayoutSetter.BannerHeight;
        var strip = new Node("Bannerad_Bg") { Active = false }.Place(0, Stage.Height - height, Stage.Width, height);
        var manage = strip.Add<Bannerad_Bg_Manage>();
        strip.AddSurface("Ground", 24, 4, Stage.Width - 48, height - 20, (w, h) => new Well(w, h, 22) { OnPaper = true });
        strip.AddButton("closeBtn", Stage.Width - 36 - 56, 17, 56, 56, Tone.Dusk, manage.OnRemoveAdsBtnPressed)
            .Node.AddPicture("Icon", 28, 26, new Icon(IconKind.NoAds, 38));
        return strip;
    }

    public void OnRemoveAdsBtnPressed() => this.Press(() => this.Open("RemoveAdsNote"), closedFor: 1);
}
