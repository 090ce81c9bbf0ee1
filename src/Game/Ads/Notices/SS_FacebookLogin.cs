namespace Gridlume;

/// <summary>Offers coins for signing in to a social network. The game has none, and nothing opens this.</summary>
public sealed class SS_FacebookLogin : Component
{
    internal const string RewardKey = "fb_login_reward";

    public static Node Layout()
    {
        var screen = new Node();
        var offer = screen.Add<SS_FacebookLogin>();
        var (_, sheet) = screen.AddPopup(328, 480);
        sheet.AddTitle("txt_login");
        sheet.AddClose("btnClose", offer.OnCloseButtonPressed);
        sheet.AddTreasure("coinTxt", 72, 152, new Icon(IconKind.Coins, 108) { Shade = .3f }, $"+{screen.Run.Preferences.GetInt(RewardKey, 100)}");
        sheet.AddText("Text", 40, 236, 464, 80, Label.Reading("txtSocialSignIn", Palette.Ink, 25));
        sheet.AddButton("btnLogin", 32, 328, 480, 104, Tone.Gold, "txt_login", 44, offer.OnLoginButtonPressed);
        return screen;
    }

    public void OnLoginButtonPressed() => this.Press(() =>
    {
        if (!this.IsOnline()) return;
        FacebookManager.Instance.Login();
        this.GoBack();
    });

    public void OnCloseButtonPressed() => this.Press(this.GoBack);
}
