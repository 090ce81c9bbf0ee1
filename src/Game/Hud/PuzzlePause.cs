using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The player pauses, or leaves the game for something else.</summary>
public sealed class PuzzlePause : Component
{
    /// <summary>Who looks away while a level begins finds it as it was.</summary>
    const float Beginning = 3;

    double begun;

    public required LevelSetup Setup { get; init; }
    public required FingerMoveDirection Drag { get; init; }

    public void OnPressed()
    {
        if (!Setup.Mode.AllowsPause) return;
        this.Press(OnGamePlayPauseButton);
        StackManager.Instance.Prepare("GamePauseScreen");
    }

    protected override void OnWake() => Setup.Built += () => begun = Run.Clock.RealTime;

    protected override void OnEnable() => Run.Paused += OnAppPauseResumeHandle;

    protected override void OnDisable() => Run.Paused -= OnAppPauseResumeHandle;

    void OnGamePlayPauseButton() => StackManager.Instance.SpawnUIScreen("GamePauseScreen");

    void OnAppPauseResumeHandle(bool isLeft)
    {
        if (!isLeft)
        {
            if (!UserProfile.Instance.isFromWatchVideo) return;
            InputController.Instance.DisableInputForDelay(1);
            // The clock goes on at once if the video has brought nothing.
            InputController.Instance.AllowDrags();
            return;
        }
        Drag.End();
        setPausePopUp();
    }

    /// <summary>Only a level that is being played just now waits behind the pause.</summary>
    void setPausePopUp()
    {
        var isPlayed = StackManager.Instance.PeekScreenName() == "GamePlay"
            && !Setup.Mode.Screen.isPowerInUse && !UserProfile.isHelpEnable && !UserProfile.Instance.isLevelComplete && !UserProfile.Instance.isFromWatchVideo;
        if (isPlayed && Setup.Mode.Facts.Waits && Run.Clock.RealTime - begun > Beginning)
            OnGamePlayPauseButton();
    }
}
