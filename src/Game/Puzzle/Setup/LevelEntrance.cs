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
    public required TargetList List { get; init; }
    public required LevelClock Clock { get; init; }
    public required GamePlaySound Sound { get; init; }
    public required DragLesson Lesson { get; init; }

    public void Play(bool isResumed)
    {
        entering?.Stop();
        Lesson.End();
        var intro = isResumed ? BoardIntro.Diagonal
            : UserProfile.Instance.IsCurrentSpecialLevel ? BoardIntro.Outwards
            : (BoardIntro)Run.Ambience.Next((int)BoardIntro.Outwards);
        var seconds = intro.Play(Board, Pause);
        List.Enter(Pause);
        if (intro == BoardIntro.Outwards)
            Sound.PlayAudioClip(Clips.Star_Special_Level);
        Clock.Prepare();
        entering = Start(Enter(seconds));
    }

    IEnumerator<Wait> Enter(float seconds)
    {
        using (InputController.Hold(this))
            yield return Wait.Seconds(seconds);
        if (UserProfile.Instance.IsCurrentSpecialLevel)
            StackManager.Instance.SpawnUIScreen("SpecialLevelNotification");
        Clock.Begin();
        Lesson.Begin();
        yield return Wait.Seconds(UntilMusic);
        UIAudioController.Instance.StartGameplayBGMusic();
    }
}
