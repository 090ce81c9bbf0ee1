using System.Numerics;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The clock of a timed level. It turns rose and ticks when the time runs out, and offers a rescue when it has.</summary>
public sealed class LevelClock : Component, IUpdate
{
    const float WarnsFrom = 10;

    /// <summary>Between the last second and what it leads to.</summary>
    const float Shock = .8f;

    /// <summary>The dial moves in steps too small to be seen: each one has the whole screen drawn.</summary>
    const float Steps = 480;

    float full = 1;

    /// <summary>Seconds on their way to the clock.</summary>
    Node? flyingSeconds;

    Routine? ending;

    public required Clock Clock { get; init; }

    /// <summary>Has the clock's place in levels without one.</summary>
    public required Node Purse { get; init; }

    /// <summary>And this in special levels, which nobody has to play.</summary>
    public required Node Skip { get; init; }

    /// <summary>The reddening sky.</summary>
    public required Node Warning { get; init; }

    public required AudioSource Ticking { get; init; }
    public required FingerMoveDirection Drag { get; init; }
    public required GamePlaySound Sound { get; init; }

    /// <summary>Words count only as long as this holds.</summary>
    public bool HasTime => !IsTimed || Timer.RemainingTime > 0 || flyingSeconds.Live() is not null;

    static TimerController Timer => TimerController.Instance;

    /// <summary>Special levels take all the time they need.</summary>
    static bool IsTimed => UserProfile.CurrentGameMode == GameMode.Classic_WithTimer && !UserProfile.Instance.IsCurrentSpecialLevel;

    /// <summary>Shows the full time of a new level.</summary>
    public void Prepare()
    {
        flyingSeconds.Live()?.Destroy();
        ending?.Stop();
        Cancel(Timer.StartTimer);
        Timer.ResetAllData();
        Skip.Active = UserProfile.Instance.IsCurrentSpecialLevel;
        Node.Active = IsTimed;
        Purse.Active = !IsTimed && !Skip.Active;
        if (!IsTimed)
            return;
        Timer.CurrentTimerFor = TimerFor.withTimerMode;
        SetTime(TimerSlotsManager.GetTimerForClassicMode_withTimer(GamePlayData.thisLevelData!.timerSlot));
    }

    public void Begin()
    {
        if (IsTimed)
            Timer.StartTimer();
    }

    /// <summary>A badge with the seconds flies to the clock, which then goes on. The player may do so at once.</summary>
    /// <param name="isAdded">To what is left, not in its place.</param>
    public void Give(int seconds, bool isAdded)
    {
        Sound.PlayAudioClip(Clips.Rescue_Time_Add);
        var text = LocaleManager.Instance.GetFormattedTextFromID("txt_rescueTime", new TextFormation("###", seconds));
        var badge = flyingSeconds = Node.Parent!.AddSlab("rescueTimerAnimation", 240, 536, 160, 64, Tone.Gold).Node;
        badge.AddText("txt-seconds", 8, 0, 144, 58, new(text, 30));
        PlayTime.Hold(badge);
        badge.Appear();
        badge.ScaleTo(.3f, .3f).After(.7f);
        badge.MoveToWorld(Node.WorldPosition, .5f, Ease.InQuad).After(.5f).OnEnd(() =>
        {
            badge.Destroy();
            SetTime(isAdded ? Timer.RemainingTime + seconds : seconds);
            Node.Swell();
            After(1, Timer.StartTimer);
        });
    }

    public void Update()
    {
        var left = Timer.RemainingTime;
        Clock.Left = MathF.Ceiling(left / full * Steps) / Steps;
        Clock.Warns = Warning.Active = left is > 0 and <= WarnsFrom;
        var ticks = Clock.Warns && PlayTime.Passes && AudioManager.isSoundEnable;
        if (ticks && !Ticking.IsPlaying)
            Ticking.Play();
        if (!ticks)
            Ticking.Stop();
    }

    protected override void OnEnable()
    {
        TimerController.TimerUpdateEvent += ShowTime;
        TimerController.TimeUp += OnTimeUp;
    }

    protected override void OnDisable()
    {
        TimerController.TimerUpdateEvent -= ShowTime;
        TimerController.TimeUp -= OnTimeUp;
        Warning.Active = false;
        Ticking.Stop();
    }

    void SetTime(float seconds)
    {
        full = seconds;
        Timer.Set(seconds);
    }

    void ShowTime(string text) => Clock.Value = text;

    void OnTimeUp()
    {
        Drag.End();
        InputController.Instance.DisableInputForDelay(1);
        StackManager.Instance.Prepare("RescueForCWT");
        ending = Start(OfferRescue());
    }

    /// <summary>Who pauses in the last moment is asked when he comes back.</summary>
    IEnumerator<Wait> OfferRescue()
    {
        yield return Wait.Seconds(Shock);
        yield return Wait.Until(() => PlayTime.Passes);
        Sound.PlayAudioClip(Clips.rescueSound);
        StackManager.Instance.SpawnUIScreen("RescueForCWT");
    }
}
