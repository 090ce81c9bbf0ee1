namespace Gridlume.Engine;

/// <summary>Something that can be destroyed while others still refer to it.</summary>
public interface ILiving
{
    /// <summary>False from the end of the frame in which it was destroyed.</summary>
    bool IsAlive { get; }
}

public static class Living
{
    /// <summary>
    /// The object, or null once it has been destroyed. Any reference that can outlive its object is read through this:
    /// <c>anchor.Live()?.Name</c>.
    /// </summary>
    public static T? Live<T>(this T? reference) where T : class, ILiving => reference is { IsAlive: true } ? reference : null;
}
