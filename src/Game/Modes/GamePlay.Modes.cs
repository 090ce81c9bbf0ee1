using Quillmoor.Controllers;

namespace Gridlume;

// What other screens ask of a mode, by that mode's own names. All clocks go by play time, so one kind of stop serves them all.
public sealed partial class GamePlay
{
    /// <summary>Several may stop the clocks at once, as the magnifiers of a combo do.</summary>
    readonly Stack<Hold> stops = new();

    /// <summary>The clocks go on when they have been started as often as they were stopped.</summary>
    public void TimerStartStop(bool isStart)
    {
        if (!isStart) stops.Push(PlayTime.Hold(Mode));
        else if (stops.TryPop(out var stop)) stop.Dispose();
    }

    public void TimerStopForPowers() => TimerStartStop(isStart: false);

    public void TimerStartForPowers() => TimerStartStop(isStart: true);

    public void Restartscrollboard() => (Mode as RisingMode)?.playScrollword();

    public void pause_RushMode() => TimerStartStop(isStart: false);

    public void play_RushMode() => TimerStartStop(isStart: true);

    public void UpWordGameStartFromExtraTime(int ExtraTimer) => Mode.AddTime(ExtraTimer);

    public void CallOnDelay_GameStartFromRescue() => Mode.Rescue();

    public void CallSetTargetForRushWord() => Mode.Rescue();

    public void CallLevelCompleteOfExtraMode() => CallLevelComplete();

    public void CallLevelCompleteOfClassicWithOutTimer() => CallLevelComplete();

    /// <summary>An offer over a won level has closed, and its result follows.</summary>
    void CallLevelComplete()
    {
        InputController.Instance.DisableInputForDelay(1);
        End.After(.3f, End.ShowResult);
    }
}
