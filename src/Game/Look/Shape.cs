using SkiaSharp;

namespace Gridlume;

/// <summary>Outlines, made and combined in one expression each. The caller owns what it gets.</summary>
public static class Shape
{
    /// <summary>An outline written as SVG path data, which is how the pictures of this game are noted down.</summary>
    public static SKPath Svg(string data) => SKPath.ParseSvgPathData(data) ?? throw new FormatException(data);

    /// <summary>An open line turned into a solid with round ends.</summary>
    public static SKPath Line(string data, float width)
    {
        using var pen = Brush.Pen(SKColors.White, width);
        using var line = Svg(data);
        return pen.GetFillPath(line)!;
    }

    public static SKPath Rect(float x, float y, float width, float height, float corner = 0) =>
        Rect(SKRect.Create(x, y, width, height), corner);

    public static SKPath Rect(SKRect rect, float corner = 0) => Make(path => path.AddRoundRect(rect, corner, corner));

    public static SKPath Circle(float x, float y, float radius) => Make(path => path.AddCircle(x, y, radius));

    public static SKPath Oval(float x, float y, float radiusX, float radiusY) =>
        Make(path => path.AddOval(new SKRect(x - radiusX, y - radiusY, x + radiusX, y + radiusY)));

    public static SKPath Moved(this SKPath path, float x, float y) => path.Changed(SKMatrix.CreateTranslation(x, y));

    public static SKPath Turned(this SKPath path, float degrees, float x = 0, float y = 0) =>
        path.Changed(SKMatrix.CreateRotationDegrees(degrees, x, y));

    public static SKPath Changed(this SKPath path, SKMatrix matrix)
    {
        var changed = new SKPath(path);
        changed.Transform(in matrix);
        return changed;
    }

    public static SKPath Or(this SKPath a, SKPath b) => a.Op(b, SKPathOp.Union);
    public static SKPath Minus(this SKPath a, SKPath b) => a.Op(b, SKPathOp.Difference);
    public static SKPath And(this SKPath a, SKPath b) => a.Op(b, SKPathOp.Intersect);

    static SKPath Make(Action<SKPathBuilder> draw)
    {
        using var builder = new SKPathBuilder();
        draw(builder);
        return builder.Detach();
    }
}
