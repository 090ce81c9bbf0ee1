/*
 * Scrolls six silhouettes endlessly through a clipped square window. Add builds the window, the
 * faces and the shading, and places the strip once so that it is laid out before the first update.
 * Spin and SlowDown change only the speed; Update adds it, scaled by the frame's time, to the
 * distance travelled, from which Place works out where each face stands.
 */
using Gridlume;
using Gridlume.Online;
using SkiaSharp;

namespace PlayerSearch;

/// <summary>Faces that roll past behind the opponent's unlit window.</summary>
public sealed class FaceReel : Component, IUpdate
{
    const int Faces = 6;
    const float Pitch = 176, FullSpeed = 1100;

    float speed, way;

    public required IReadOnlyList<Node> Strip { get; init; }

    public static FaceReel Add(Node card, float x, float y, float side)
    {
        var reel = card.AddSurface("Reel", x, y, side, side, (w, h) => new Pane(w, h, 22)).Node;
        var window = reel.Add("Window").Fill();
        window.Clips = true;
        // The first is nobody in particular; the others are always the same, so that their pictures are made once.
        var strip = Enumerable.Range(0, Faces).Select(i => window.Add("Face")).ToArray();
        foreach (var (i, face) in strip.Index()) face.Add(new Image(new Silhouette(new Avatar(i == 0 ? Avatar.Stranger : i * 6, 168) { Shade = 0 })));
        reel.AddPicture("Shade", side / 2, side / 2, new Shade(side));
        var faces = reel.Add(new FaceReel { Strip = strip });
        faces.Place();
        return faces;
    }

    public void Spin() => this.Change(speed, FullSpeed, .3f, value => speed = value);

    /// <summary>
    /// Starts from full speed whatever the current speed is, and ends at an eighth of it, 137.5 a
    /// second, so the strip is still moving when the tween is done.
    /// </summary>
    public Tween SlowDown(float seconds) => this.Change(FullSpeed, FullSpeed / 8, seconds, value => speed = value, Ease.OutSine);

    public void Update()
    {
        way += speed * Run.Clock.Delta;
        Place();
    }

    void Place()
    {
        const float round = Faces * Pitch;
        // Wraps each face into one round of 1056. With way at 0 the six stand at 0, -176, -352,
        // 528, 352 and 176; as way grows, Y falls towards -528 and then starts again from 528.
        for (var i = 0; i < Strip.Count; i++) Strip[i].Y = round / 2 - (way + round / 2 + i * Pitch) % round;
    }

    sealed record Silhouette(Figure Figure) : Surface(Figure.Width, Figure.Width)
    {
        public override void Draw(SKCanvas canvas) => canvas.Unlit(() => Figure.Draw(canvas));
    }

    /// <summary>The faces come out of the dark and go back into it.</summary>
    sealed record Shade(float Side) : Surface(Side, Side)
    {
        public override void Draw(SKCanvas canvas)
        {
            SKColor dark = 0xFF1F1550;
            using var paint = Brush.Fill(Box.Top, Box.Bottom, dark.Fade(.95f), dark.Fade(0), dark.Fade(0), dark.Fade(.95f));
            canvas.DrawRoundRect(Box, 22, 22, paint);
        }
    }
}
