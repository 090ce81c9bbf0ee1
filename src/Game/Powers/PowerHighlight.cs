using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Now and then the picture on a power's button stirs, so that a player who is stuck remembers it.</summary>
/// <param name="first">Seconds until the first time.</param>
public sealed class PowerHighlight(float first) : Component
{
    const float Interval = 12;

    protected override void OnEnable() => Every(Interval, Stir, first);

    protected override void OnDisable() => Cancel(Stir);

    void Stir()
    {
        if (PlayTime.Passes && InputController.CanInput) Node.Hop();
    }
}
