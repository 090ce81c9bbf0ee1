namespace Gridlume;

/// <summary>Places its node by the way in which the screen is held.</summary>
public sealed class CustomAnchorSetter(Placement portrait, Placement landscape) : OrientationAdapter
{
    protected override void Apply(ScreenOrientation orientation) => (IsLandscape(orientation) ? landscape : portrait).Apply(Node);
}
