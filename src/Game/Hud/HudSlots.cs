namespace Gridlume;

/// <summary>Where a mode adds what it shows. Both fill the canvas, and both go with the level.</summary>
public sealed class HudSlots(Node mode)
{
    /// <summary>For what stands above the board.</summary>
    public Node Head { get; } = mode.Add("Head").Fill();

    /// <summary>For what stands below it; a banner pushes this up.</summary>
    public Node Foot { get; } = mode.Add("Foot").Fill();
}
