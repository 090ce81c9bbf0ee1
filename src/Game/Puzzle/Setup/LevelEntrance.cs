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

    static bool IsSpecial => UserProfile.Instance.IsCurrentSpecialLevel;

    /// <summary>The player may leave the window while the letters arrive.</summary>
    static bool IsPaused => StackManager.Instance.PeekScreenName() == "GamePauseScreen";

    public void Play(PuzzleMode mode, bool isResumed)
    {
        Stop();
        mode.Targets.Enter(Pause);
        entering = Start(Enter(mode, isResumed));
        Start(ReviewReward.Offer);
    }

    public void Stop()
    {
        entering?.Stop();
        Stop(ReviewReward.Offer);
    }

    static void ShowSpecialLevelNotif()
    {
        if (SpecialLevelNotification.Instance is null) StackManager.Instance.SpawnUIScreen("SpecialLevelNotification");
    }

    /// <summary>
    /// Brings the letters in, in one of several ways. The letters themselves decide on it, so that in a match nobody has them sooner.
    /// </summary>
    /// <returns>Seconds until the last one stands.</returns>
    float CreateGridDisplayBoard_WithAnimations(bool isResumed)
    {
        var intro = isResumed ? BoardIntro.Diagonal
            : IsSpecial ? BoardIntro.Outwards
            : (BoardIntro)(Board.Grid.cells.Sum(cell => cell.letter) % (int)BoardIntro.Outwards);
        if (intro == BoardIntro.Outwards)
            Sound.PlayAudioClip(Clips.Star_Special_Level);
        return intro.CharIntroAnim(Board, Pause);
    }

    IEnumerator<Wait> Enter(PuzzleMode mode, bool isResumed)
    {
        if (IsSpecial && !Lesson.SpecialLevel.WasOffered)
        {
            // The first special level stays empty until its help has been answered.
            foreach (var letter in Board.Letters) letter.Opacity = 0;
            helpOfGame.instance.enableSpecialLevelHelp();
            yield return Wait.Until(() => !UserProfile.isHelpEnable);
        }
        using (InputController.Hold(this))
            yield return Wait.Seconds(CreateGridDisplayBoard_WithAnimations(isResumed));
        if (IsSpecial)
        {
            if (IsPaused) yield return Wait.Until(() => !IsPaused);
            ShowSpecialLevelNotif();
        }
        SpentTime.StartLevelSpendTime();
        mode.Begin();
        Begun.Raise();
        yield return Wait.Seconds(UntilMusic);
        UIAudioController.Instance.StartGameplayBGMusic();
    }
}
