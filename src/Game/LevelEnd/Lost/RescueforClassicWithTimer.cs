using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>A plain rescue that asks for nothing and loses no level: either button brings the time at once. No level opens it.</summary>
public sealed class RescueforClassicWithTimer : Component
{
    public static Node Layout()
    {
        var screen = new Node(nameof(RescueforClassicWithTimer));
        var rescue = screen.Add<RescueforClassicWithTimer>();
        var sheet = screen.AddPopup(300, 500).Sheet;
        screen.HideBoard();
        sheet.AddTitle("txtTimesUp");
        sheet.AddClose("CloseBtn", rescue.OnCloseButtonPressed);
        sheet.AddSeconds("txtRescueTimeHint", RemoteConfig.instance.cwt_rescue_rewards_seconds, "txtOnTheClock");
        sheet.AddWatchButton("WatchVideoBtn", 256, rescue.OnWatchVideoBtnPressed);
        sheet.AddButton("CoinBtn", 32, 376, 480, 84, Tone.Dusk, "txtPlayOn", 30, rescue.OnCoinBtnPressed);
        return screen;
    }

    public void OnWatchVideoBtnPressed() => this.Press(GotReward, delay: 0);

    public void OnCoinBtnPressed() => this.Press(GotReward, delay: 0);

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close);

    void GotReward()
    {
        if (UserProfile.CurrentGameMode == GameMode.Classic_WithTimer) GamePlayUI.Instance?.AddTimeToContinueGame(isFromPowerCombo: false);
        this.GoBack();
    }
}
