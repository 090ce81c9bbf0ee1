namespace Gridlume;

// What other screens ask of a mode's clock by that mode's own names. All clocks go by play time, so each pair is the same hold.
public sealed partial class GamePlay
{
    Hold? stopped;

    public void TimerStartStop(bool isStart)
    {
        stopped?.Dispose();
        stopped = isStart ? null : PlayTime.Hold(Mode);
    }

    public void TimerStopForPowers() => TimerStartStop(isStart: false);

    public void TimerStartForPowers() => TimerStartStop(isStart: true);

    public void PauseScrollword() => TimerStartStop(isStart: false);

    public void playScrollword() => TimerStartStop(isStart: true);

    public void Restartscrollboard() => TimerStartStop(isStart: true);

    public void pause_RushMode() => TimerStartStop(isStart: false);

    public void play_RushMode() => TimerStartStop(isStart: true);

    public void UpWordGameStartFromExtraTime(int ExtraTimer) => Mode.AddTime(ExtraTimer);

    public void CallOnDelay_GameStartFromRescue() => Mode.Rescue();

    public void CallSetTargetForRushWord() => Mode.Rescue();

    public void CallLevelCompleteOfExtraMode() => LevelResult();

    public void CallLevelCompleteOfClassicWithOutTimer() => LevelResult();
}
