namespace Gridlume.Engine;

/// <summary>Something that any number of owners can hold back. It is free again when the last one has let go or is gone.</summary>
public sealed class Holds
{
    readonly List<Hold> taken = [];

    public bool IsHeld
    {
        get
        {
            ForgetEnded();
            return taken.Count > 0;
        }
    }

    public Hold Take(ILiving owner)
    {
        // Where nobody asks, ended holds would else keep their owners in memory for ever.
        ForgetEnded();
        var hold = new Hold(owner);
        taken.Add(hold);
        return hold;
    }

    void ForgetEnded() => taken.RemoveAll(static hold => hold.IsOver);
}

/// <summary>One owner's hold. It ends when it is disposed, and with its owner.</summary>
public sealed class Hold : IDisposable
{
    readonly ILiving owner;
    bool isLetGo;

    internal Hold(ILiving owner) => this.owner = owner;

    public bool IsOver => isLetGo || !owner.IsAlive;

    public void Dispose() => isLetGo = true;
}
