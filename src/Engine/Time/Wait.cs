namespace Gridlume.Engine;

/// <summary>Something that takes time and can be waited for.</summary>
public interface IFinish
{
    bool IsFinished { get; }
}

/// <summary>What a routine yields. Holds no state of its own, so one can be shared by any number of routines.</summary>
public readonly struct Wait
{
    internal enum Kind { Frame, Seconds, EndOfFrame, Condition, Finish }

    internal Kind What { get; private init; }
    internal float Time { get; private init; }
    internal object? For { get; private init; }

    /// <summary>Until the next frame.</summary>
    public static readonly Wait Frame = default;

    /// <summary>Until the end of this frame, after layout.</summary>
    public static readonly Wait EndOfFrame = new() { What = Kind.EndOfFrame };

    /// <summary>Game time. 0 still costs a frame.</summary>
    public static Wait Seconds(float seconds) => new() { What = Kind.Seconds, Time = seconds };

    /// <summary>Until the condition holds; it is asked once a frame.</summary>
    public static Wait Until(Func<bool> condition) => new() { What = Kind.Condition, For = condition };

    /// <summary>Until another routine, a tween or an operation has ended.</summary>
    public static Wait Until(IFinish other) => new() { What = Kind.Finish, For = other };

    public static Wait Until(Task task) => Until(() => task.IsCompleted);
}
