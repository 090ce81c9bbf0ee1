using System.Numerics;
using SkiaSharp;

namespace Gridlume;

/// <summary>How a handful of small things flies. Speeds are canvas units a second.</summary>
public sealed record Spray(params Picture[] Grains)
{
    public int Count { get; init; } = 14;

    /// <summary>The time in which they come; 0 for all at once.</summary>
    public float Seconds { get; init; }

    /// <summary>Goes on for ever, <see cref="Count"/> in every <see cref="Seconds"/>.</summary>
    public bool Endless { get; init; }

    /// <summary>How long each is seen.</summary>
    public float Life { get; init; } = .7f;

    public float Speed { get; init; }

    /// <summary>Degrees; 90 is up.</summary>
    public float Direction { get; init; } = 90;

    /// <summary>Degrees to both sides of the direction.</summary>
    public float Spread { get; init; } = 180;

    public float Gravity { get; init; }

    /// <summary>Share of its speed that a grain loses in a second.</summary>
    public float Drag { get; init; }

    /// <summary>Degrees a second, either way.</summary>
    public float Spin { get; init; }

    /// <summary>Falls like a leaf: turns over and swings from side to side.</summary>
    public bool Flutters { get; init; }

    /// <summary>Grows out of nothing and shrinks again instead of fading.</summary>
    public bool Twinkles { get; init; }

    /// <summary>The smallest, as a share of the picture's size; the largest has it all.</summary>
    public float Smallest { get; init; } = .5f;

    static readonly SKColor[] Paper = [0xFFFFDD78, 0xFFFFA928, 0xFFFF7D9C, 0xFF56B8FF, 0xFF42CF9B, 0xFFFFF6E4, 0xFFFF86D2];

    /// <summary>Something was found or reached: sparks and cells fly off a point.</summary>
    public static readonly Spray Burst = Bursting(0xFFFFC142);

    /// <summary>Glints that come and go on something precious.</summary>
    public static readonly Spray Glints = new(new Spark(13), new Spark(8))
    {
        Count = 5,
        Seconds = 1.6f,
        Life = .8f,
        Endless = true,
        Twinkles = true,
        Smallest = .6f,
    };

    /// <summary>Glints for once, as when something was added.</summary>
    public static readonly Spray Sparkle = Glints with { Count = 9, Seconds = .5f, Endless = false };

    /// <summary>Scraps of paper from above, for celebrations.</summary>
    public static readonly Spray Confetti = new([.. Paper.SelectMany(color => new[] { new Scrap(15, 9, color), new Scrap(10, 10, color) })])
    {
        Count = 110,
        Seconds = 1.4f,
        Life = 4.2f,
        Speed = 130,
        Direction = -90,
        Spread = 40,
        Gravity = 60,
        Drag = .3f,
        Spin = 160,
        Flutters = true,
        Smallest = .55f,
    };

    /// <summary>Scraps out of a point, as from a popper.</summary>
    public static readonly Spray Popper = Confetti with
    {
        Count = 46,
        Seconds = .08f,
        Life = 2.2f,
        Speed = 720,
        Direction = 90,
        Spread = 55,
        Gravity = 520,
        Drag = .8f,
    };

    /// <summary>Embers that stay behind something that moves.</summary>
    public static readonly Spray Trail = Trailing(0xFFFFB03E);

    public static Spray Bursting(SKColor color) => new(new Mote(9, color), new Scrap(9, 9, color), new Scrap(6, 6, color.Lit(.5f)))
    {
        Count = 16,
        Life = .65f,
        Speed = 300,
        Drag = .92f,
        Gravity = 240,
        Spin = 240,
    };

    public static Spray Trailing(SKColor color) => new(new Mote(12, color), new Mote(7, color.Lit(.5f)))
    {
        Count = 40,
        Seconds = 1,
        Endless = true,
        Life = .5f,
        Speed = 26,
        Gravity = -30,
        Twinkles = true,
    };
}

/// <summary>A scrap of coloured paper.</summary>
public sealed record Scrap(float Width, float Height, SKColor Color) : Surface(Width, Height)
{
    public override void Draw(SKCanvas canvas) => canvas.Flat(Shape.Rect(Box, 2.4f), Color.Lit(.3f), Color.Dim(.12f));
}

/// <summary>A point of light.</summary>
public sealed record Mote(float Radius, SKColor Color) : Picture
{
    public override SKSize Size => new(Radius * 2, Radius * 2);

    public override void Draw(SKCanvas canvas)
    {
        canvas.Glow(0, 0, Radius, Color.Fade(.9f), Color.Fade(.28f), Color.Fade(0));
        canvas.Dot(0, 0, Radius * .28f, Color.Lit(.75f));
    }
}
