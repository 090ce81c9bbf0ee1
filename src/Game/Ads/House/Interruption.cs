using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>
/// Stands in front of the whole game, not on its stack of screens. The game takes it as it takes a look at another window: it pauses,
/// and goes on where it was.
/// </summary>
public abstract class Interruption : Component
{
    /// <summary>Above helps and toasts.</summary>
    const int FrontLayer = 1000;

    /// <summary>The tap that ends it must not reach what lies behind, if it comes twice.</summary>
    const float Afterwards = .4f;

    Hold? gate;
    bool hasEnded;

    /// <summary>Puts the component's node in front of everything.</summary>
    protected void Begin()
    {
        Node.Fill().Layer = FrontLayer;
        Node.Add<RealTime>();
        Node.Add<TouchShield>();
        gate = InputController.Hold(this);
        Run.Root.Add(Node);
        Run.Interrupt(true);
    }

    /// <summary>The game resumes first, then hears what has come of it.</summary>
    protected void End(Action then)
    {
        if (hasEnded) return;
        hasEnded = true;
        Node.Touchable = false;
        Node.FadeTo(0, .16f).OnEnd(Node.Destroy);
        gate!.Dispose();
        InputController.Instance.DisableInputForDelay(Afterwards);
        Run.Interrupt(false);
        then();
    }
}
