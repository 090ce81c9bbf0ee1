namespace Gridlume.Engine;

/// <summary>The one clock of a run. The host steps it; nothing in the game reads the machine's clock except through it.</summary>
public sealed class Clock(DateTimeOffset start)
{
    /// <summary>Longest step of game time in one frame: after a hitch the game goes on, it doesn't leap.</summary>
    const double LongestStep = .1;

    /// <summary>Seconds of game time. Stands still while <see cref="Scale"/> is 0.</summary>
    public double Time { get; private set; }

    /// <summary>What <see cref="Time"/> would be at a scale of 1: it goes on while that is stopped, but never leaps ahead of it.</summary>
    public double UnscaledTime { get; private set; }

    /// <summary>Seconds since the start, whatever the game does.</summary>
    public double RealTime { get; private set; }

    /// <summary>Game seconds that this frame took.</summary>
    public float Delta { get; private set; }

    /// <summary>What <see cref="Delta"/> would be at a scale of 1.</summary>
    public float RealDelta { get; private set; }

    public float Scale { get; set; } = 1;

    public int Frame { get; private set; }

    /// <summary>The device's date and time.</summary>
    public DateTimeOffset Now => start.AddSeconds(RealTime);

    /// <summary>The device's clock was set, or its summer time has begun or ended.</summary>
    internal void SetDate(DateTimeOffset now) => start = now.AddSeconds(-RealTime);

    /// <summary>Time passes without the game.</summary>
    internal void Pass(double seconds) => RealTime += seconds;

    internal void Step(double seconds)
    {
        Frame++;
        Pass(seconds);
        RealDelta = (float)Math.Min(seconds, LongestStep);
        Delta = RealDelta * Scale;
        Time += Delta;
        UnscaledTime += RealDelta;
    }
}
