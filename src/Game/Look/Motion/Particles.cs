using System.Numerics;
using System.Runtime.InteropServices;

namespace Gridlume;

/// <summary>Plays a spray out of its node's rectangle. When the last grain is gone, so is the node.</summary>
public sealed class Particles(Spray spray) : Graphic, IUpdate
{
    struct Grain
    {
        public Picture Picture;
        public Vector2 Position, Velocity;
        public float Age, Life, Size, Turn, Spin;
    }

    readonly List<Grain> grains = [];
    Spray spray = spray;
    double time;
    int sent;

    /// <summary>They come from where this node is, as it moves.</summary>
    public Node? Source { get; init; }

    /// <summary>Those that fly already stay as they are.</summary>
    public Spray Spray { get => spray; set => spray = value; }

    /// <summary>Moves every grain a share of its way to a point of the canvas.</summary>
    public void Pull(Vector2 point, float share)
    {
        var goal = Node.FromCanvas(point);
        foreach (ref var grain in CollectionsMarshal.AsSpan(grains))
            grain.Position += (goal - grain.Position) * share;
    }

    /// <summary>No more come; those that fly end their way.</summary>
    public void Stop() => sent = int.MaxValue;

    public void Update()
    {
        var step = Run.Clock.Delta;
        time += step;
        if (Source is { IsAlive: false })
            Stop();
        var due = spray.Seconds <= 0 ? spray.Count : (int)(time / spray.Seconds * spray.Count);
        if (!spray.Endless)
            due = Math.Min(due, spray.Count);
        for (; sent < due; sent++)
            grains.Add(Make());
        // Between two that come now and then, nothing moves.
        if (grains.Count > 0)
            Changed();
        for (var i = grains.Count - 1; i >= 0; i--)
        {
            var grain = grains[i];
            grain.Age += step;
            grain.Velocity = grain.Velocity * MathF.Pow(1 - spray.Drag, step) - new Vector2(0, spray.Gravity * step);
            grain.Position += grain.Velocity * step;
            grain.Turn += grain.Spin * step;
            if (grain.Age < grain.Life)
                grains[i] = grain;
            else
                grains.RemoveAt(i);
        }
        if (grains.Count == 0 && (sent == int.MaxValue || !spray.Endless && sent >= spray.Count))
            Node.Destroy();
    }

    public override void Draw(Painter painter)
    {
        var canvas = painter.Canvas;
        foreach (var grain in grains)
        {
            var left = 1 - grain.Age / grain.Life;
            var size = grain.Size * (spray.Twinkles ? MathF.Sin(left * MathF.PI) : 1);
            var sideways = spray.Flutters ? MathF.Sin(grain.Age * 3 + grain.Spin) * 14 : 0;
            canvas.Save();
            canvas.Translate(grain.Position.X + sideways, -grain.Position.Y);
            canvas.RotateDegrees(grain.Turn);
            if (spray.Flutters)
                canvas.Scale(1, MathF.Cos(grain.Age * 6 + grain.Spin));
            painter.Draw(grain.Picture, opacity: Opacity * (spray.Twinkles ? 1 : Math.Min(1, left * 3)), scale: size);
            canvas.Restore();
        }
    }

    Grain Make()
    {
        var random = Run.Ambience;
        float Between(float from, float to) => from + (to - from) * random.NextSingle();
        var (sin, cos) = MathF.SinCos((spray.Direction + Between(-spray.Spread, spray.Spread)) * MathF.PI / 180);
        var middle = Source is null ? default : Node.FromCanvas(Source.CanvasPosition);
        return new()
        {
            Picture = spray.Grains[random.Next(spray.Grains.Length)],
            Position = middle + new Vector2(Between(-.5f, .5f), Between(-.5f, .5f)) * Node.Size,
            Velocity = new Vector2(cos, sin) * spray.Speed * Between(.35f, 1),
            Life = spray.Life * Between(.7f, 1),
            Size = Between(spray.Smallest, 1),
            Turn = Between(-180, 180) * (spray.Spin > 0 ? 1 : 0),
            Spin = Between(-spray.Spin, spray.Spin),
        };
    }
}

public static partial class Parts
{
    /// <summary>Plays a spray around a point of a node, or out of an area of it.</summary>
    public static Particles AddSpray(this Node parent, Spray spray, float x, float y, float width = 0, float height = 0) =>
        parent.AddArea("Spray", x - width / 2, y - height / 2, width, height).Add(new Particles(spray));

    /// <summary>Lets confetti rain on a screen, from above the window.</summary>
    public static Particles AddConfetti(this Node screen) =>
        screen.AddSpray(Spray.Confetti, Stage.Width / 2, -20 - ExtraTallDeviceController.Overhang, Stage.Width);
}
