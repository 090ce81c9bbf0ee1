namespace Gridlume;

/// <summary>Fills the whole window behind the canvas. Stands on a node in the middle of the canvas.</summary>
public sealed class Backdrop(SkyColor sky) : Graphic
{
    SkyColor sky = sky;
    Scenery? picture;

    public SkyColor Sky
    {
        get => sky;
        set
        {
            (sky, picture) = (value, null);
            Changed();
        }
    }

    /// <summary>Height of the town's hills, from the canvas's top.</summary>
    public float? Town { get; init; }

    /// <summary>How near the town is.</summary>
    public float Zoom { get; init; } = 1;

    /// <summary>Light in the sky behind what shines, from the canvas's upper left corner.</summary>
    public (float X, float Y, float Radius, float Strength)[] Lamps { get; init; } = [];

    /// <summary>It lies over a screen that is still being made, and keeps that from being drawn.</summary>
    public bool IsCurtain { get; init; }

    public override bool Covers => IsCurtain;

    public override void Draw(Painter painter)
    {
        var room = painter.Window;
        if (picture is null || picture.Size != room.Size && !Run.Stage.IsResizing)
            picture = new(room.Width, room.Height, sky) { Town = Town, Zoom = Zoom, Lamps = Lamps };
        painter.DrawOverWindow(picture, Opacity);
    }
}
