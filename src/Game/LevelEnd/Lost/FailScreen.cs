using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>A level is lost. The player tries again, or finds something else to play.</summary>
public abstract partial class FailScreen : Component
{
    /// <summary>Below the sheet, for the cards of other modes.</summary>
    protected Node Offers { get; private set; } = null!;

    protected abstract Clip Sound { get; }

    protected static UserProfile Profile => UserProfile.Instance;

    public void OnReplayButtonPressed() => this.Press(Replay);

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close);

    public void OnNoTimerButtonPressed() => this.Press(ModeOffers.PlayWithoutTimer);

    public void OnMultiplayerBtnPressed() => OpenOtherMode(GameMode.Multiplayer);

    public void OnOtherModeButtonPressed() => OpenOtherMode(GameMode.ExtraMode);

    /// <param name="modeNo">From 1: match, rush, extra modes, rising rows. 0 leads home.</param>
    public void OnOtherModesButtonPressed(int modeNo) => this.Press(() => Profile.OpenOtherModeEpisode(GameMode.Other, modeNo));

    public void OpenPlaywithNoTimer()
    {
        if (this.IsOnTop()) this.Open("PlayWithOutTimer");
    }

    protected override void OnEnable()
    {
        Profile.CountLostLevel();
        (Profile.DoShow_NeedExtraTimePopup, Profile.Counter_NeedExtraTimePoup, Profile.isLevelReplay) = (true, 0, false);
        GamePlayData.instance?.OnHelp_PauseClose();
        UIAudioController.Instance.OnPlayAudioOneShot(Sound, .3f);
        InputController.Instance.DisableInputForDelay(.5f);
    }

    /// <summary>Only now is this screen on top, and the level plainly over.</summary>
    protected override void OnStart() => LevelBreak.Begin();

    protected void Replay()
    {
        Profile.isLevelReplay = true;
        GamePlayData.instance?.OnLevelReplayfromLevelFailed();
        this.GoBack();
    }

    void OpenOtherMode(GameMode mode) => this.Press(() => Profile.OpenOtherModeEpisode(mode, 0));
}
