using System.Numerics;
using SkiaSharp;

namespace Gridlume.Engine;

/// <summary>How particles come, move and go. Lengths in canvas units, angles in degrees counter-clockwise from the right.</summary>
public sealed record Emission
{
    public required IReadOnlyList<Picture> Pictures { get; init; }

    /// <summary>Each particle takes one of these; without any, the pictures keep their own colours.</summary>
    public IReadOnlyList<SKColor> Colors { get; init; } = [];

    /// <summary>So many at once when it starts.</summary>
    public int Burst { get; init; }

    /// <summary>So many a second while it goes on.</summary>
    public float Rate { get; init; }

    /// <summary>Seconds for which new ones come; without end if infinite.</summary>
    public float Duration { get; init; } = float.PositiveInfinity;

    public (float Least, float Most) Life { get; init; } = (.5f, 1);
    public (float Least, float Most) Speed { get; init; } = (80, 200);
    public (float Least, float Most) Angle { get; init; } = (0, 360);
    public (float Least, float Most) Spin { get; init; }
    public (float Least, float Most) Scale { get; init; } = (1, 1);

    /// <summary>Share of its scale that a particle has at its end.</summary>
    public float EndScale { get; init; } = 1;

    /// <summary>New ones appear anywhere in a rectangle of this size.</summary>
    public Vector2 Area { get; init; }

    public float Gravity { get; init; }

    /// <summary>Share of the speed that is left after a second.</summary>
    public float Drag { get; init; } = 1;

    /// <summary>Seconds in which one appears, and the share of its life over which it fades.</summary>
    public float Appears { get; init; }
    public float Fades { get; init; } = .4f;

    public int Limit { get; init; } = 200;
}

/// <summary>Many small pictures in motion. Starts anew each time its node is shown.</summary>
public sealed class Particles(Emission emission) : Graphic, IUpdate
{
    public record struct Particle
    {
        public Vector2 Position;
        public Vector2 Velocity;
        public float Rotation, Spin, Scale, Age, Life;
        public Picture Picture;
        public SKColor? Color;
    }

    Particle[] particles = new Particle[16];
    int count;
    float age, owed;

    public Emission Emission { get; set; } = emission;

    /// <summary>The living ones. They may be moved by whoever attracts them.</summary>
    public Span<Particle> Living => particles.AsSpan(0, count);

    /// <summary>Nothing is left and nothing will come.</summary>
    public bool IsOver => count == 0 && age > Emission.Duration;

    public void Emit(int number)
    {
        for (var i = 0; i < number && count < Emission.Limit; i++) Add();
        Changed();
    }

    public void Update()
    {
        var seconds = Run.Clock.Delta;
        if (age <= Emission.Duration) owed += Emission.Rate * seconds;
        age += seconds;
        if (owed >= 1)
        {
            Emit((int)owed);
            owed %= 1;
        }
        if (count == 0) return;
        var drag = Emission.Drag == 1 ? 1 : MathF.Pow(Emission.Drag, seconds);
        for (var i = count - 1; i >= 0; i--)
        {
            ref var particle = ref particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
            {
                particle = particles[--count];
                continue;
            }
            particle.Velocity = particle.Velocity * drag - new Vector2(0, Emission.Gravity * seconds);
            particle.Position += particle.Velocity * seconds;
            particle.Rotation += particle.Spin * seconds;
        }
        Changed();
    }

    public override void Draw(Painter painter)
    {
        foreach (ref var particle in Living)
        {
            var share = particle.Age / particle.Life;
            var opacity = Math.Min(1, (1 - share) / Math.Max(.001f, Emission.Fades));
            if (particle.Age < Emission.Appears) opacity *= particle.Age / Emission.Appears;
            painter.Canvas.Save();
            painter.Canvas.Translate(particle.Position.X, -particle.Position.Y);
            if (particle.Rotation != 0) painter.Canvas.RotateDegrees(-particle.Rotation);
            var scale = particle.Scale * (1 + (Emission.EndScale - 1) * share);
            painter.Draw(particle.Picture, opacity: opacity * Opacity, tint: particle.Color, scale: scale);
            painter.Canvas.Restore();
        }
    }

    protected override void OnEnable()
    {
        (count, age, owed) = (0, 0, 0);
        Emit(Emission.Burst);
    }

    void Add()
    {
        var random = Run.Ambience;
        float Between((float Least, float Most) range) => range.Least + (range.Most - range.Least) * random.NextSingle();
        if (count == particles.Length) Array.Resize(ref particles, count * 2);
        var (sin, cos) = MathF.SinCos(Between(Emission.Angle) * MathF.PI / 180);
        particles[count++] = new()
        {
            Position = new Vector2(random.NextSingle() - .5f, random.NextSingle() - .5f) * Emission.Area,
            Velocity = new Vector2(cos, sin) * Between(Emission.Speed),
            Spin = Between(Emission.Spin),
            Rotation = Emission.Spin == default ? 0 : random.NextSingle() * 360,
            Scale = Between(Emission.Scale),
            Life = Between(Emission.Life),
            Picture = Emission.Pictures[random.Next(Emission.Pictures.Count)],
            Color = Emission.Colors.Count > 0 ? Emission.Colors[random.Next(Emission.Colors.Count)] : null,
        };
    }
}
