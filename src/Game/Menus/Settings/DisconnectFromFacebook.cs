/*
 * Puts a question with one button before signing out; closing it leaves the player signed in.
 */
namespace Gridlume;

/// <summary>Asks before the player signs out of the social network.</summary>
public sealed class DisconnectFromFacebook : Component
{
    public static Node Layout()
    {
        var screen = new Node("DisconnectFromFacebook");
        var popup = screen.Add<DisconnectFromFacebook>();
        var sheet = screen.AddQuestion(296, "txt_logout", "txtSignOutQuestion", close: popup.OnCloseButtonPressed);
        sheet.AddButton("btnDisconnect", 112, 172, 320, 84, Tone.Gold, "txt_logout", 30, popup.OnDisconnectButtonPressed);
        return screen;
    }

    public void OnCloseButtonPressed() => this.Press(this.GoBack);

    public void OnDisconnectButtonPressed() => this.Press(() =>
    {
        // Without a connection nothing is signed out: the notice opens and the question isn't
        // closed from here.
        if (!UserProfile.Instance.isInternetAvailable())
        {
            this.Open("Connection-Lost");
            return;
        }
        FacebookManager.Instance.Logout();
        // Closes as soon as Logout returns, without looking at a result.
        this.GoBack();
    });
}
