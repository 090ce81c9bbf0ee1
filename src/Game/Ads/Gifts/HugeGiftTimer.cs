namespace Gridlume;

/// <summary>Counts down the wait for the huge gift, on its button or in its popup.</summary>
public sealed class HugeGiftTimer : Component
{
    public required LocalizeText txtToSet { get; init; }

    /// <summary>The popup shows the time alone, the button with "Opens in" before it.</summary>
    public bool IsFromHugeGiftPopup { get; init; }

    public double RemainingTime { get; private set; }

    public void StartTimer(double seconds)
    {
        RemainingTime = seconds;
        Cancel(CalculateTimer);
        Every(1, CalculateTimer);
    }

    protected override void OnEnable() => OrientationDetector.OnAppPauseResumeHandle += OnAppPauseResumeHandle;

    protected override void OnDisable()
    {
        OrientationDetector.OnAppPauseResumeHandle -= OnAppPauseResumeHandle;
        Cancel(CalculateTimer);
    }

    /// <summary>Where the game's time ran on meanwhile, the seconds have been counted already.</summary>
    void OnAppPauseResumeHandle(bool paused)
    {
        if (!paused && !Run.RunsWhileAway) RemainingTime -= OrientationDetector.Instance.RemainingTime;
    }

    void CalculateTimer()
    {
        if (--RemainingTime > 0)
        {
            UpdateTimer($"{TimeSpan.FromSeconds(RemainingTime):mm\\:ss}");
            return;
        }
        RemainingTime = 0;
        UserProfile.Instance.IsHugeGiftTimerCompleted = true;
        Cancel(CalculateTimer);
        UpdateTimer("00 : 00");
        Run.Root.FindBelow(HugeGiftHandler.ButtonName)?.Get<HugeGiftHandler>()?.OnTimerCompletion();
    }

    void UpdateTimer(string time)
    {
        if (IsFromHugeGiftPopup) txtToSet.Value = time;
        else txtToSet.setTextWithID("txtUnlocksIn", new TextFormation("###", time));
    }
}
