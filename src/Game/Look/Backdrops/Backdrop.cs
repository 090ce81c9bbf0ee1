using SkiaSharp;

namespace Gridlume;

/// <summary>Fills the whole window behind the canvas. Stands on a node in the middle of the canvas.</summary>
public sealed class Backdrop(SkyColor sky) : Graphic, IUpdate
{
    /// <summary>While the window is being resized the old picture is stretched; a new one comes when it has stood still for this long.</summary>
    const double Settled = .2;

    SkyColor sky = sky;
    Scenery? picture;
    SKSize window;
    double changedAt;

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

    public void Update()
    {
        var now = new SKSize(Run.Stage.Window.Width / Run.Stage.Scale, Run.Stage.Window.Height / Run.Stage.Scale);
        if (now != window)
        {
            (window, changedAt) = (now, Run.Clock.RealTime);
            return;
        }
        if (picture is null || picture.Size == window || Run.Clock.RealTime - changedAt < Settled)
            return;
        picture = null;
        Changed();
    }

    public override void Draw(Painter painter)
    {
        var room = painter.Window;
        picture ??= new(room.Width, room.Height, sky) { Town = Town, Zoom = Zoom, Lamps = Lamps };
        painter.Canvas.Save();
        if (picture.Size != room.Size)
            painter.Canvas.Scale(room.Width / picture.Width, room.Height / picture.Height);
        painter.Draw(picture, opacity: Opacity);
        painter.Canvas.Restore();
    }
}
