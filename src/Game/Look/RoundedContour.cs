using System.Numerics;
using SkiaSharp;

namespace Gridlume;

/// <summary>
/// Rounds the outer corners of letters as if each were cut out with a round blade. All else stays as the typeface has it, so that no
/// fine stroke and no hole can get lost, however a platform's font engine hands the outline over.
/// </summary>
sealed class RoundedContour
{
    /// <summary>An outline that turns by less on one unit is bent there. That takes letters of a hundred units and more.</summary>
    const float Bend = .35f;

    readonly SKPathMeasure contour;
    readonly float radius;

    /// <summary>1 where the outline has the ink on its right, as typefaces do; -1 where an operation has turned it round.</summary>
    readonly int direction;

    readonly List<Corner> corners = [];

    /// <summary>The blunt end of an accent is one corner, though it turns twice.</summary>
    /// <param name="Start">Where along the contour it begins to turn.</param>
    /// <param name="Reach">How much of the contour gives way to the arc, on either side.</param>
    readonly record struct Corner(float Start, float End, float Reach = 0);

    RoundedContour(SKPathMeasure contour, float radius, int direction)
    {
        (this.contour, this.radius, this.direction) = (contour, radius, direction);
        FindCorners();
        ShareRoom();
    }

    float Length => contour.Length;

    public static SKPath Round(SKPath letter, float radius)
    {
        using var rounded = new SKPathBuilder();
        using var contour = new SKPathMeasure(letter, forceClosed: true);
        var direction = MathF.Sign(AreaOf(letter));
        do
            new RoundedContour(contour, radius, direction).AddTo(rounded);
        while (contour.NextContour());
        return rounded.Detach();
    }

    static float AreaOf(SKPath letter)
    {
        const float step = 5;
        var area = 0f;
        using var contour = new SKPathMeasure(letter, forceClosed: true);
        do
        {
            var last = contour.GetPosition(0);
            for (var at = step; at < contour.Length + step; at += step)
            {
                var next = contour.GetPosition(at);
                area += last.X * next.Y - last.Y * next.X;
                last = next;
            }
        }
        while (contour.NextContour());
        return area;
    }

    void FindCorners()
    {
        var steps = (int)MathF.Ceiling(Length);
        for (var i = 0; i < steps; i++)
        {
            var (start, end) = (i * Length / steps, (i + 1) * Length / steps);
            if (TurnBetween(start, end) < Bend)
                continue;
            if (corners.Count > 0 && IsOne(corners[^1], start))
                corners[^1] = corners[^1] with { End = end };
            else
                corners.Add(new(start, end));
        }
        if (corners.Count > 1 && IsOne(corners[^1], corners[0].Start + Length))
        {
            corners[^1] = corners[^1] with { End = corners[0].End + Length };
            corners.RemoveAt(0);
        }
    }

    bool IsOne(Corner corner, float next) => next - corner.End < radius / 2;

    /// <summary>Where two corners are too near to each other for both arcs, both become smaller.</summary>
    void ShareRoom()
    {
        float[] wanted = [.. corners.Select(corner => radius * MathF.Tan(TurnBetween(corner.Start, corner.End) / 2))];
        for (var i = 0; i < wanted.Length; i++)
        {
            var (last, next) = ((i + wanted.Length - 1) % wanted.Length, (i + 1) % wanted.Length);
            corners[i] = corners[i] with { Reach = wanted[i] * Math.Min(1, Math.Min(Room(last, i), Room(i, next))) };
        }

        float Room(int a, int b) => (corners[b].Start - corners[a].End + (b <= a ? Length : 0)) / (wanted[a] + wanted[b]);
    }

    void AddTo(SKPathBuilder rounded)
    {
        if (corners.Count == 0)
            contour.GetSegment(0, Length, rounded, startWithMoveTo: true);
        for (var i = 0; i < corners.Count; i++)
        {
            var isLast = i == corners.Count - 1;
            var next = corners[isLast ? 0 : i + 1];
            Copy(corners[i].End + corners[i].Reach, next.Start - next.Reach + (isLast ? Length : 0), rounded, isFirst: i == 0);
            AddArc(next, rounded);
        }
        rounded.Close();
    }

    void Copy(float from, float to, SKPathBuilder rounded, bool isFirst)
    {
        if (from >= Length)
            (from, to) = (from - Length, to - Length);
        contour.GetSegment(from, Math.Clamp(to, from, Length), rounded, isFirst);
        if (to > Length)
            contour.GetSegment(0, to - Length, rounded, startWithMoveTo: false);
    }

    void AddArc(Corner corner, SKPathBuilder rounded)
    {
        var (start, end) = (corner.Start - corner.Reach, corner.End + corner.Reach);
        var (from, to) = (At(start), At(end));
        var handle = Vector2.Distance(from, to) / 3 / MathF.Pow(MathF.Cos(TurnBetween(start, end) / 4), 2);
        rounded.CubicTo(from + Along(start) * handle, to - Along(end) * handle, to);
    }

    /// <summary>More than nothing at the ink's outer corners, and less at its inner ones.</summary>
    float TurnBetween(float start, float end)
    {
        var (a, b) = (Along(start), Along(end));
        return MathF.Atan2(a.X * b.Y - a.Y * b.X, Vector2.Dot(a, b)) * direction;
    }

    Vector2 At(float distance) => contour.GetPosition(Wrapped(distance));

    Vector2 Along(float distance) => contour.GetTangent(Wrapped(distance));

    float Wrapped(float distance) => (distance + Length) % Length;
}
