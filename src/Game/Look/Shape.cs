using System.Diagnostics;
using SkiaSharp;

namespace Gridlume;

/// <summary>Outlines, made and combined in one expression each. The caller owns what it gets.</summary>
public static class Shape
{
    /// <summary>Shapes are noted in small units and drawn much larger: curves are followed this many times finer than a unit.</summary>
    const float Finesse = 4;

    /// <summary>An outline written as SVG path data, which is how the pictures of this game are noted down.</summary>
    public static SKPath Svg(string data) => SKPath.ParseSvgPathData(data) ?? throw new FormatException(data);

    /// <summary>An open line turned into a solid with round ends.</summary>
    public static SKPath Line(string data, float width)
    {
        using var line = Svg(data);
        return line.Outlined(width);
    }

    public static SKPath Rect(float x, float y, float width, float height, float corner = 0) =>
        Rect(SKRect.Create(x, y, width, height), corner);

    public static SKPath Rect(SKRect rect, float corner = 0) => Make(path => path.AddRoundRect(rect, corner, corner));

    public static SKPath Circle(float x, float y, float radius) => Make(path => path.AddCircle(x, y, radius));

    public static SKPath Oval(float x, float y, float radiusX, float radiusY) =>
        Make(path => path.AddOval(new SKRect(x - radiusX, y - radiusY, x + radiusX, y + radiusY)));

    public static SKPath Ring(float x, float y, float outer, float inner) => Circle(x, y, outer).Minus(Circle(x, y, inner));

    /// <summary>A star with one point up. The waist is the share of the radius at which its inner corners lie.</summary>
    public static SKPath Star(float x, float y, float radius, float waist = .56f, float soft = 0, int points = 5)
    {
        var corners = Enumerable.Range(0, points * 2).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / points);
            var r = i % 2 == 0 ? radius : radius * waist;
            return new SKPoint(x + sin * r, y - cos * r);
        });
        var star = Make(path => path.AddPoly(corners.ToArray(), true));
        return soft > 0 ? star.Soft(soft, soft * .6f) : star;
    }

    public static SKPath Heart(float x, float y, float scale) =>
        Svg("M0 20C-5 16.5-21 7-21-6c0-8 5.5-12.5 10.5-12.5S-1.5-15.5 0-12C1.5-15.5 5.5-18.5 10.5-18.5S21-14 21-6C21 7 5 16.5 0 20Z")
            .Soft(3).Changed(SKMatrix.CreateScaleTranslation(scale, scale, x, y));

    /// <summary>Rounds the outer corners, and the inner ones where asked.</summary>
    public static SKPath Soft(this SKPath path, float corner, float inner = 0)
    {
        var soft = (inner > 0 ? path.Grown(inner) : path).Shrunk(corner + inner).Grown(corner);
        Debug.Assert(!soft.IsEmpty, "Too much was rounded away.");
        return soft;
    }

    public static SKPath Grown(this SKPath path, float by) => path.Or(path.Outlined(by * 2));
    public static SKPath Shrunk(this SKPath path, float by) => path.Minus(path.Outlined(by * 2));

    public static SKPath Moved(this SKPath path, float x, float y) => path.Changed(SKMatrix.CreateTranslation(x, y));

    public static SKPath Turned(this SKPath path, float degrees, float x = 0, float y = 0) =>
        path.Changed(SKMatrix.CreateRotationDegrees(degrees, x, y));

    /// <summary>The shape together with its mirror image on the other side of the middle.</summary>
    public static SKPath Mirrored(this SKPath path) => path.Or(path.Changed(SKMatrix.CreateScale(-1, 1)));

    public static SKPath Changed(this SKPath path, SKMatrix matrix)
    {
        var changed = new SKPath(path);
        changed.Transform(in matrix);
        return changed;
    }

    public static SKPath Or(this SKPath a, SKPath b) => a.Op(b, SKPathOp.Union);
    public static SKPath Minus(this SKPath a, SKPath b) => a.Op(b, SKPathOp.Difference);
    public static SKPath And(this SKPath a, SKPath b) => a.Op(b, SKPathOp.Intersect);

    static SKPath Outlined(this SKPath path, float width)
    {
        using var pen = Brush.Pen(SKColors.White, width);
        return pen.GetFillPath(path, Finesse)!;
    }

    static SKPath Make(Action<SKPathBuilder> draw)
    {
        using var builder = new SKPathBuilder();
        draw(builder);
        return builder.Detach();
    }
}
