using System.Numerics;
using SkiaSharp;

namespace Gridlume;

/// <summary>The mark of a found word, from its first letter to its last. The letters shine through.</summary>
/// <param name="Way">From the middle of the first letter to that of the last, y downwards.</param>
/// <param name="Cell">Distance between two letters in a row.</param>
public sealed record WordLine(Vector2 Way, float Cell, SKColor Color, bool OnNight = false) : Picture
{
    const float Thick = .76f, Beyond = .08f;

    public LinePattern Pattern { get; init; }

    public override SKSize Size => new(Math.Abs(Way.X) + Cell, Math.Abs(Way.Y) + Cell);
    public override float Spill => OnNight ? Cell * .25f : 0;

    public override void Draw(SKCanvas canvas)
    {
        var rim = Math.Max(2.4f, Cell * .062f);
        using var whole = Capsule(Way, Cell * Thick, Cell * Beyond);
        if (OnNight)
            canvas.Haze(whole, Color.Fade(.3f), Cell * .12f);
        // At night it is dark rather than thin: else pale letters are lost where two words cross, or the colours are.
        canvas.Flat(whole, OnNight ? Color.Dim(.4f).Fade(.65f) : Color.Fade(.5f));
        if (Pattern != LinePattern.Plain)
        {
            var length = Way.Length() + Cell;
            canvas.Within(whole, () => canvas.Placed(0, 0, 1, Degrees(Way), () => canvas.Pattern(Pattern, length, Cell * Thick, OnNight ? .2f : .6f)));
        }
        canvas.Flat(whole.Minus(Capsule(Way, Cell * Thick - rim, Cell * Beyond)), Color.Fade(.75f));
    }

    /// <summary>A line with round ends that reach a little beyond its letters.</summary>
    static SKPath Capsule(Vector2 way, float width, float beyond)
    {
        var end = way / 2 + (way == default ? default : Vector2.Normalize(way) * beyond);
        var length = end.Length() * 2;
        return Shape.Rect(-(length + width) / 2, -width / 2, length + width, width, width / 2)
            .Turned(Degrees(way));
    }

    static float Degrees(Vector2 way) => MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
}
