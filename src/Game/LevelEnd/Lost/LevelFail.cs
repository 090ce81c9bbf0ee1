/*
 * Adds to the shared fail screen a row of four other modes and, in some levels, a replay with more
 * time for a video. Layout decides about the video button, OnEnable fills the row, and the video
 * offer is given ReplayWithMoreTime, which ends in the shared Replay.
 */
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>A level of rush or of the rising rows is lost. The rows can be tried again with more time, for a video.</summary>
public sealed class LevelFail : FailScreen
{
    protected override Clip Sound => Clips.LevelFail_Result;

    public static Node Layout()
    {
        var fail = new LevelFail();
        // Decided once, while the screen is built; null keeps the sheet at its lower height.
        return Layout(fail, GamePlayData.instance?.Mode is TimedRising && VideoOffer.IsReady ? fail.AddVideo : null);
    }

    public void OnReplayWithVideeoButtonPressed() => this.Press(() => VideoOffer.Show(this, AdPlacement.LevelFail, ReplayWithMoreTime));

    protected override void OnEnable()
    {
        base.OnEnable();
        UIAudioController.Instance.DisableBGSoundForUI();
        Offers.AddModeTiles(0,
            (GameMode.Classic_WithoutTimer, OnNoTimerButtonPressed),
            (GameMode.ExtraMode, OnOtherModeButtonPressed),
            (GameMode.Multiplayer, OnMultiplayerBtnPressed),
            (GameMode.Other, () => OnOtherModesButtonPressed(0)));
    }

    void AddVideo(Node sheet)
    {
        var label = new Label("txtRetryWith", 25);
        label.Fill(RemoteConfig.instance.level_fail_video_timer);
        sheet.AddVideoButton("btnReplayWithVideo", 32, 490, 480, 84, Tone.Dusk, label, OnReplayWithVideeoButtonPressed);
    }

    void ReplayWithMoreTime()
    {
        // Set before Replay, which restarts the level and closes this screen.
        Profile.isAdSeenOnLevelFail = true;
        Analytics.LogWatchVideoOtherLocationEvent("levelfail_rushmode");
        Replay();
    }
}
