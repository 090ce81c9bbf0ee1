namespace Gridlume;

/// <summary>Draws the grains of its node's spray towards a target, the faster the further away they are.</summary>
public sealed class particleAttractorLinear_1(Node target) : Component, IUpdate
{
    /// <summary>Times the way that is left, in a second.</summary>
    public float speed { get; init; } = 5;

    /// <summary>Also those of all sprays below its node.</summary>
    public bool AttractRecursive { get; init; }

    public void Update()
    {
        foreach (var particles in AttractRecursive ? Node.GetAllBelow<Particles>() : Node.GetAll<Particles>())
            particles.Pull(target.CanvasPosition, speed * Run.Clock.Delta);
    }
}
