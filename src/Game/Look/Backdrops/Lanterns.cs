using SkiaSharp;

namespace Gridlume;

/// <summary>Paper lanterns that rise through the sky, swaying. Those that leave the window come back from below.</summary>
public sealed class Lanterns : Graphic, IUpdate
{
    /// <summary>A new picture comes when the fastest has moved this far. Small ones are far away, and slow.</summary>
    const float StepLength = .5f;

    const float SwayDegrees = 3, SwaySeconds = 4;

    readonly Lantern[] lanterns;
    readonly float step;

    /// <summary>Seconds since they were moved, and the part of a sway that is over. A float for all seconds stands still after six days.</summary>
    float waited, swayed;

    /// <param name="places">Where each begins, from the canvas's upper left corner, and its size. Large ones are near and so out of focus.</param>
    public Lanterns(params (float X, float Y, float Size)[] places)
    {
        lanterns = [.. places.Select((place, i) => new Lantern(place.X - Stage.Width / 2, place.Y - Stage.Height / 2, place.Size, i))];
        step = StepLength / lanterns.Max(lantern => lantern.Speed);
    }

    public void Update()
    {
        waited += Run.Clock.Delta;
        if (waited < step)
            return;
        var edge = Run.Stage.Window.Height / Run.Stage.Scale / 2;
        foreach (var lantern in lanterns)
            lantern.Rise(waited, edge);
        (waited, swayed) = (0, (swayed + waited / SwaySeconds) % 1);
        Changed();
    }

    public override void Draw(Painter painter)
    {
        var canvas = painter.Canvas;
        foreach (var lantern in lanterns)
        {
            canvas.Save();
            canvas.Translate(lantern.X, lantern.Y);
            painter.Draw(lantern.Light, opacity: Opacity);
            canvas.RotateDegrees(SwayDegrees * MathF.Sin((swayed + lantern.Phase) * MathF.Tau));
            painter.Draw(lantern.Body, opacity: Opacity);
            canvas.Restore();
        }
    }

    sealed class Lantern(float x, float y, float size, int number)
    {
        public float X { get; } = x;
        public float Y { get; private set; } = y;

        public float Speed { get; } = 5 + size * .12f;

        /// <summary>Spread evenly, however many there are.</summary>
        public float Phase { get; } = number * .618f % 1;

        public Picture Light { get; } = new Lamp(MathF.Round(size * 2.1f), .55f);

        public Picture Body { get; } = size > 60
            ? new Blurred(new Icon(IconKind.Lantern, size) { Shade = 0 }, size * .02f)
            : new Icon(IconKind.Lantern, size) { Shade = 0 };

        public void Rise(float seconds, float edge)
        {
            var hidden = edge + size * 2.1f;
            Y -= Speed * seconds;
            if (Y < -hidden)
                Y = hidden;
        }
    }
}
