using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>A level with a clock is lost. The player tries again, or finds something else to play.</summary>
public sealed partial class LevelFailOfCWT : Component
{
    /// <summary>Up to this level, those who find the clock too fast are shown a way without it.</summary>
    const int LastBeginnersLevel = 15;

    /// <summary>Tries after which that way is offered by itself, and when.</summary>
    const int LostTries = 2;
    const float UntilOffer = 3.5f;

    Node offers = null!;

    static int Lost => UserDataManager.instance.GetClassicLevelRetryCount();

    public void OnReplayButtonPressed() => this.Press(Replay);

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close);

    public void OnNoTimerButtonPressed() => this.LeaveFor(GameMode.Classic_WithoutTimer);

    public void OnMultiplayerBtnPressed() => this.LeaveFor(GameMode.Multiplayer);

    public void OnOtherModeButtonPressed() => this.LeaveFor(UserProfile.Instance.GetModebesedOnFrequency());

    /// <param name="modeNo">From 1: match, rush, extra modes, rising rows.</param>
    public void OnOtherModesButtonPressed(int modeNo) => this.Press(() => UserProfile.Instance.OpenOtherModeEpisode(GameMode.Other, modeNo));

    protected override void OnEnable()
    {
        UserProfile.Instance.isLevelReplay = false;
        offers.AddModeOffers(0, this, OtherModes);
        Run.Preferences.SetInt("TotalCompletedLevelsForReview", Run.Preferences.GetInt("TotalCompletedLevelsForReview") + 1);
        UIAudioController.Instance.OnPlayAudioOneShot(Clips.LevelFailOfCWT_Result, .3f);
        if (Lost == LostTries) After(UntilOffer, OfferToPlayWithoutTimer);
    }

    void Replay()
    {
        UserProfile.Instance.isLevelReplay = true;
        GamePlayData.instance?.OnLevelReplayfromLevelFailed();
        this.GoBack();
    }

    void OfferToPlayWithoutTimer()
    {
        if (StackManager.Instance.PeekScreen() == Node) StackManager.Instance.SpawnUIScreen("PlayWithOutTimer");
    }
}
