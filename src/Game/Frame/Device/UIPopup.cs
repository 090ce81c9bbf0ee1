using System.Numerics;

namespace Gridlume;

/// <summary>Scales a popup's body so that it fits the screen as that is held.</summary>
public sealed class UIPopup : OrientationAdapter
{
    public float PortraitScale { get; init; } = 1;
    public float LandscapeScale { get; init; } = 1;

    /// <summary>The node grows beyond its parent while it is scaled, so that it still covers the screen.</summary>
    public bool doEnableStretch { get; init; }

    /// <summary>The size at which the body rests; its entrance ends there.</summary>
    public float Scale { get; private set; } = 1;

    protected override void Apply(ScreenOrientation orientation)
    {
        Scale = orientation switch
        {
            ScreenOrientation.Portrait => PortraitScale,
            ScreenOrientation.LandscapeLeft => LandscapeScale,
            _ => Scale,
        };
        Node.Scale = new(Scale);
        if (!doEnableStretch) return;
        var reach = Scale == 1 ? default : Scale * new Vector2(Run.Root.Height, Run.Root.Width);
        new Placement { Offsets = (-reach, reach) }.Apply(Node);
    }
}
