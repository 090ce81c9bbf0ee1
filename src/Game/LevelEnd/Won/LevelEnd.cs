using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>A won level: its mode settles it, then come a moment of joy and the screen that follows.</summary>
public sealed class LevelEnd : Component
{
    /// <summary>The last word is still coming together.</summary>
    const float LastWord = .9f;

    /// <summary>The screen that is closing hides the change.</summary>
    const float UntilNextLevel = .15f;

    public required LevelSetup Setup { get; init; }
    public required LevelSpentTimeController SpentTime { get; init; }
    public required Victory Victory { get; init; }

    /// <summary>Of the level that was won last.</summary>
    public LevelResult? Result { get; private set; }

    public void Win()
    {
        if (UserProfile.Instance.isLevelComplete) return;
        UserProfile.Instance.isLevelComplete = true;
        SpentTime.EndLevelSpendTime();
        // Before the celebration: who closes the game now has won all the same.
        Result = Setup.Mode.Settle();
        Start(Celebrate(Result));
    }

    /// <summary>Nothing is settled here, and a level that isn't won has nothing to show.</summary>
    public void ShowResult()
    {
        if (!UserProfile.Instance.isLevelComplete || Result is null) return;
        InputController.Instance.DisableInputForDelay(1);
        StackManager.Instance.SpawnUIScreen(Result.Screen);
    }

    /// <summary>Goes on with the level after this one.</summary>
    public void GoOn()
    {
        RemoteConfigUpdater.Instance.PutIn();
        Setup.Mode.Next();
        Setup.clearGridData();
        // Until then the level counts as won, and the back key would close the puzzle with nothing below it.
        var gate = InputController.Hold(this);
        After(UntilNextLevel, EnableGameplayScreen);

        void EnableGameplayScreen()
        {
            gate.Dispose();
            Setup.Load();
        }
    }

    IEnumerator<Wait> Celebrate(LevelResult result)
    {
        using (InputController.Hold(this))
        {
            StackManager.Instance.Prepare(result.Screen);
            // A power may still be showing the last word.
            if (PlayTime.IsHeld) yield return Wait.Until(() => !PlayTime.IsHeld);
            yield return Wait.Seconds(LastWord);
            UIAudioController.Instance.DisableBGSoundForUI();
            if (result.Celebrates) yield return Wait.Until(Victory.GeniusAnim());
            LevelBreak.Begin();
            if (Run.IsPaused) yield return Wait.Until(() => !Run.IsPaused);
        }
        LevelEvents.LogLevelEndEventsToFirebase(result.Level);
        ShowResult();
    }
}
