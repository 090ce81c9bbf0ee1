using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>A level's first moments: letters and words arrive, then the player may begin.</summary>
public sealed class LevelEntrance : Component
{
    /// <summary>Until the screen has opened and the eye is on the board.</summary>
    const float Pause = .15f;
    const float UntilMusic = 1;

    Routine? entering;

    public required PuzzleBoard Board { get; init; }
    public required LevelSpentTimeController SpentTime { get; init; }
    public required GamePlaySound Sound { get; init; }

    /// <summary>The letters stand, and the mode has begun.</summary>
    public event Action? Begun;

    public void Play(PuzzleMode mode, bool isResumed)
    {
        Stop();
        var intro = isResumed ? BoardIntro.Diagonal
            : UserProfile.Instance.IsCurrentSpecialLevel ? BoardIntro.Outwards
            : (BoardIntro)Run.Ambience.Next((int)BoardIntro.Outwards);
        var seconds = intro.CharIntroAnim(Board, Pause);
        mode.Targets.Enter(Pause);
        if (intro == BoardIntro.Outwards)
            Sound.PlayAudioClip(Clips.Star_Special_Level);
        entering = Start(Enter(mode, seconds));
        Start(ReviewReward.Offer);
    }

    public void Stop()
    {
        entering?.Stop();
        Stop(ReviewReward.Offer);
    }

    /// <summary>The first one has a help that says the same.</summary>
    static void ShowSpecialLevelNotif()
    {
        if (Lesson.SpecialLevel.WasOffered) StackManager.Instance.SpawnUIScreen("SpecialLevelNotification");
        else helpOfGame.instance.enableSpecialLevelHelp();
    }

    IEnumerator<Wait> Enter(PuzzleMode mode, float seconds)
    {
        using (InputController.Hold(this))
            yield return Wait.Seconds(seconds);
        if (UserProfile.Instance.IsCurrentSpecialLevel && SpecialLevelNotification.Instance is null)
            ShowSpecialLevelNotif();
        SpentTime.StartLevelSpendTime();
        mode.Begin();
        Begun.Raise();
        yield return Wait.Seconds(UntilMusic);
        UIAudioController.Instance.StartGameplayBGMusic();
    }
}
