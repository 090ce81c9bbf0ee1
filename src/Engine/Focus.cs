namespace Gridlume.Engine;

/// <summary>Whether turning to another window counts as leaving the game. Minimising it always does.</summary>
public sealed class Focus
{
    readonly Holds ignoring = new();

    public bool IsNeeded => !ignoring.IsHeld;

    /// <summary>The game runs on, unpaused, in a window without the focus until the hold ends.</summary>
    public Hold Ignore(ILiving owner) => ignoring.Take(owner);
}
