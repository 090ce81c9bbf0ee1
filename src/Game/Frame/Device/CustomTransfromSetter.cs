namespace Gridlume;

/// <summary>Turns and scales its node by the way in which the screen is held. What isn't given stays as it is.</summary>
public sealed class CustomTransfromSetter : OrientationAdapter
{
    public float? Rotation_P { get; init; }
    public float? Rotation_L { get; init; }
    public float? Scale_P { get; init; }
    public float? Scale_L { get; init; }

    protected override void Apply(ScreenOrientation orientation)
    {
        var isLandscape = IsLandscape(orientation);
        var (rotation, scale) = isLandscape ? (Rotation_L, Scale_L) : (Rotation_P, Scale_P);
        if (rotation is { } degrees) Node.Rotation = degrees;
        if (scale is { } factor) Node.Scale = new(factor);
        // A screen that lies on its side has no room for the row at its foot.
        if (Node.Name == "BottomContainer") Node.Find("HorizontalContainer")?.Active = !isLandscape;
    }
}
