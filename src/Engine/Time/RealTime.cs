namespace Gridlume.Engine;

/// <summary>Tweens of this node and of all below it go by real time: they move on while the game's time is stopped.</summary>
public sealed class RealTime : Component
{
    internal static bool Rules(ILiving target) => (target as Node ?? (target as Component)?.Node)?.GetAbove<RealTime>() is not null;
}
