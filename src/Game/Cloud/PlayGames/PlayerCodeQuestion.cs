using Gridlume.Online;

namespace Gridlume;

/// <summary>Asked before this device goes on under another code, since that replaces its wallet.</summary>
public sealed class PlayerCodeQuestion : Component
{
    /// <summary>The code, and the row of the player behind it.</summary>
    public (PlayerCode Code, CloudRow Profile)? Found { get; set; }

    public static Node Layout()
    {
        var screen = new Node("PlayerCodeQuestion");
        var question = screen.Add<PlayerCodeQuestion>();
        var sheet = screen.AddQuestion(392, "txtCodeSwitchTitle", "txtCodeSwitch", textHeight: 184);
        sheet.AddButton("btnGoBack", 32, 268, 232, 84, Tone.Dusk, "txtGoBack", 30, question.OnGoBack);
        sheet.AddButton("btnAgree", 280, 268, 232, 84, Tone.Gold, "txt_login", 30, question.OnAgree);
        return screen;
    }

    public void OnGoBack() => this.Press(this.GoBack, Tap.Close);

    public void OnAgree() => this.Press(() =>
    {
        this.GoBack();
        if (Found is not var (code, profile)) return;
        this.GoBack();
        Run.Preferences.SetInt(GPGSHelper.SyncKey, 1);
        GPGSHelper.Instance.Login(callAchievement: false);
        DataBaseManager.Instance.SignIn(code, profile);
        GPGSHelper.Instance.ConnectSync();
        this.Open("GPGS_Sync-Connected");
    });
}
