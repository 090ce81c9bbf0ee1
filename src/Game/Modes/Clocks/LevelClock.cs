using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The clock in the header, for a mode that sets it. It turns rose and ticks when the time runs out.</summary>
public sealed class LevelClock : Component, IUpdate
{
    /// <summary>Between the last second and what it leads to.</summary>
    const float Shock = .8f;

    /// <summary>The dial moves in steps too small to be seen: each one has the whole screen drawn.</summary>
    const float Steps = 480;

    float full = 1, warnsFrom;

    /// <summary>Seconds on their way to the clock.</summary>
    Node? flyingSeconds;

    public required TimerWatch Watch { get; init; }

    /// <summary>Has the clock's place in levels without one.</summary>
    public required Node Purse { get; init; }

    /// <summary>And this in special levels, which nobody has to play.</summary>
    public required Node Skip { get; init; }

    public required TimeAlarm Alarm { get; init; }
    public required GamePlaySound Sound { get; init; }

    /// <summary>Seconds.</summary>
    public float Left => Timer.RemainingTime;

    /// <summary>Words count only as long as this holds.</summary>
    public bool HasTime => !Node.Active || Left > 0 || flyingSeconds.Live() is not null;

    static TimerController Timer => TimerController.Instance;

    /// <summary>A new level has no clock until its mode sets one.</summary>
    public void ResetClock(bool isInBanner)
    {
        pauseTimer();
        Watch.IsBare = isInBanner;
        Node.Place(isInBanner ? 101 : 472, 23, Node.Width, Node.Height);
        Timer.ResetAllData();
        Node.Active = false;
        Skip.Active = UserProfile.Instance.IsCurrentSpecialLevel;
        Purse.Active = !Skip.Active;
        Purse.Get<LevelPurse>()!.Show();
    }

    /// <summary>Shows the clock, full and standing still.</summary>
    /// <param name="warning">For so many of the last seconds it warns.</param>
    public void SetGameplayTimerUI(float seconds, float warning = 10, TimerFor purpose = TimerFor.withTimerMode)
    {
        (Node.Active, Purse.Active) = (true, Watch.IsBare);
        (full, warnsFrom, Timer.CurrentTimerFor) = (seconds, warning, purpose);
        Timer.StopTimer();
        Timer.Set(seconds);
    }

    public void Begin() => Timer.StartTimer();

    /// <summary>Also seconds that are on their way are dropped.</summary>
    public void pauseTimer()
    {
        flyingSeconds.Live()?.Destroy();
        Cancel(Timer.StartTimer);
        Timer.StopTimer();
    }

    /// <summary>A badge with the seconds flies to the clock, which then goes on. The player may do so at once.</summary>
    /// <param name="total">What the clock shows then.</param>
    public void AddTimerAnimation(int seconds, float total) => FlySeconds(seconds, Node, () => GameStartFromRescue(total));

    /// <summary>Also to a clock that isn't this one. The game stands still meanwhile.</summary>
    public void FlySeconds(int seconds, Node clock, Action arrived)
    {
        Sound.PlayAudioClip(Clips.Rescue_Time_Add);
        var text = LocaleManager.Instance.GetFormattedTextFromID("txt_rescueTime", new TextFormation("###", seconds));
        var badge = flyingSeconds = Node.Parent!.AddSlab("rescueTimerAnimation", 240, 536, 160, 64, Tone.Gold).Node;
        badge.AddText("txt-seconds", 8, 0, 144, 58, new(text, 30));
        PlayTime.Hold(badge);
        badge.Appear();
        badge.ScaleTo(.3f, .3f).After(.7f);
        badge.MoveToWorld(clock.WorldPosition, .5f, Ease.InQuad).After(.5f).OnEnd(() =>
        {
            badge.Destroy();
            arrived();
        });
    }

    /// <summary>Lets the end of the time sink in, then opens a screen. Who pauses in that moment sees it when he comes back.</summary>
    public IEnumerator<Wait> OpenRescueScreen(string screen)
    {
        InputController.Instance.DisableInputForDelay(1);
        StackManager.Instance.Prepare(screen);
        // Where words were missed before, the last one may have been found in time.
        if (Left <= 0) SayTimeIsUp();
        using (PlayTime.Hold(this))
            yield return Wait.Seconds(Shock);
        yield return Wait.Until(() => PlayTime.Passes);
        Sound.PlayAudioClip(Clips.rescueSound);
        // A finger that is still hunting for words must not land on a price.
        InputController.Instance.DisableInputForDelay(.5f);
        StackManager.Instance.SpawnUIScreen(screen);
    }

    public void Update()
    {
        Watch.Left = MathF.Ceiling(Math.Min(1, Left / full) * Steps) / Steps;
        Watch.colorChangeStatus(isCalm: Left > warnsFrom || UserProfile.Instance.isLevelComplete);
        // The end of a single word's time is no reason for alarm, and help that is on its way ends it.
        if (Watch.Warns && flyingSeconds.Live() is null && Timer.CurrentTimerFor == TimerFor.withTimerMode) Alarm.playEndTimerModSound(ticks: Timer.IsTicking);
        else Alarm.Disable_red_HightLight();
    }

    protected override void OnDisable() => Alarm.Disable_red_HightLight();

    /// <summary>The clock shows its new time for a second before it goes on.</summary>
    void GameStartFromRescue(float seconds)
    {
        SetGameplayTimerUI(seconds, warnsFrom, Timer.CurrentTimerFor);
        Node.Swell();
        After(1, Timer.StartTimer);
    }

    void SayTimeIsUp()
    {
        var notice = Node.Parent!.AddArea("TimeUp", 0, 500, Stage.Width, 10);
        notice.AddRibbon("txtTimesUp", 440);
        notice.Appear();
        // It stays until the screen that follows covers it, or the letters below would flash up between the two.
        notice.Destroy(Shock + .3f);
    }
}
