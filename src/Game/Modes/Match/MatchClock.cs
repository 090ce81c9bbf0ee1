/*
 * Shows the shared match timer as a ring, digits and an alarm. Update reads the remaining time to
 * move the ring and switch the alarm, while the digits change when the timer raises its event.
 * Both ask Warns, so colour, sound and swelling start from the same limit. The alarm belongs to
 * the puzzle screen and is handed in, so this clock must silence it when it is disabled.
 */
using Gridlume;
using MULTI_PLAYER;
using SkiaSharp;

namespace HUD;

/// <summary>The clock between the players: its lit ring is the time that is left. In the last seconds it turns rose and ticks.</summary>
public sealed class MatchClock : Component, IUpdate
{
    const float Radius = 52, WarnsFrom = 11;

    /// <summary>The ring moves in steps too small to be seen: each one has it drawn anew.</summary>
    const float Steps = 360;

    public required Ring Ring { get; init; }
    public required Label Digits { get; init; }
    public required TimeAlarm Alarm { get; init; }

    static MP_TimerController Timer => MP_TimerController.instance;

    /// <summary>
    /// The limit itself is excluded: 10.9 seconds left warns, 11 doesn't, and neither does a timer
    /// that isn't ticking.
    /// </summary>
    static bool Warns => Timer.IsTicking && Timer.RemainingTime < WarnsFrom;

    public static MatchClock Add(Node hud, TimeAlarm alarm)
    {
        var clock = hud.AddPicture("MultiPlayerTimer", 320, 60, new ClockBody()).Node;
        return clock.Add(new MatchClock
        {
            Ring = clock.Add(new Ring(Radius - 5, 8) { Share = 1, Track = 0xFF1F1550 }),
            Digits = clock.AddText("Text", 18, 0, 2 * Radius - 36, 2 * Radius, new("", 21, Palette.Ink)),
            Alarm = alarm,
        });
    }

    public void Update()
    {
        // Rounding up keeps a sliver lit until the time is really gone. With 29.9 of 120 seconds
        // left, 89.7 steps become 90 and the share is .25.
        Ring.Share = MathF.Ceiling((float)(Timer.RemainingTime / MatchTimer.instance.matchTime) * Steps) / Steps;
        if (Warns) Warn();
        else Alarm.Disable_red_HightLight();
    }

    protected override void OnEnable()
    {
        Timer.TimerUpdateEvent += Show;
        // Fills the digits at once, as the event brings a text only at its next change.
        Show(Timer.Text);
    }

    protected override void OnDisable()
    {
        Timer.TimerUpdateEvent -= Show;
        // Update no longer runs to switch the alarm off, so it has to be done here.
        Alarm.Disable_red_HightLight();
    }

    void Show(string time)
    {
        Digits.Value = time;
        if (Warns) Node.Swell(1.1f);
    }

    void Warn()
    {
        (Ring.Hue, Digits.Color) = (Hue.Rose, 0xFFC62450);
        Alarm.playEndTimerModSound(ticks: true);
    }

    sealed record ClockBody() : Surface(2 * Radius, 2 * Radius)
    {
        public override float Spill => 26;

        public override void Draw(SKCanvas canvas)
        {
            using var body = Shape.Circle(0, 0, Radius);
            canvas.Shadow(body, 5, 7, .5f);
            canvas.Solid(body, Tone.Dusk.Face, 3, .45f, .35f);
            // The paper disc has a radius of 36, which leaves a dusk rim 16 wide for the ring at
            // radius 47.
            canvas.Solid(Shape.Circle(0, 0, Radius - 16), Tone.Paper.Face, 1.6f, .9f, .16f);
        }
    }
}
