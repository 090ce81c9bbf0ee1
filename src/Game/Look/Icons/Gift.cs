/*
 * Draws a present in layers from back to front: the box, its ribbon, the lid that overlaps the top
 * of the box, the lid's ribbon and last the bow. The bow is open to other drawings that use the
 * same units.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>A wrapped box with a golden bow.</summary>
public sealed record Gift(GiftColor Color, float Width) : Figure(Width)
{
    protected override float Box => 48;

    /// <summary>
    /// White has no arm of its own and gets Cream through the default, as would any value outside
    /// the enum.
    /// </summary>
    internal static Hue Paper(GiftColor color) => color switch
    {
        GiftColor.Rose => Hue.Rose,
        GiftColor.Blue => Hue.Blue,
        GiftColor.Green => Hue.Mint,
        GiftColor.Orange => Hue.Orange,
        GiftColor.Violet => Hue.Violet,
        _ => Hue.Cream,
    };

    protected override void Paint(SKCanvas canvas)
    {
        var paper = Paper(Color);
        // The box takes the main tone as its light one, so it stays duller than the lid in the
        // same paper.
        canvas.Solid(Shape.Rect(-17.5f, -4, 35, 25.5f, 5), paper with { Light = paper.Main }, 2.2f, .3f, .3f);
        canvas.Flat(Shape.Rect(-4, -4, 8, 25.5f), Hue.Gold.Light, Hue.Gold.Deep);
        canvas.Solid(Shape.Rect(-20.5f, -9.5f, 41, 10.5f, 4), paper, 1.8f);
        canvas.Flat(Shape.Rect(-4.5f, -9.5f, 9, 10.5f), Hue.Gold.Light, Hue.Gold.Main);
        Bow(canvas);
    }

    /// <summary>The bow sits on y -9.</summary>
    public static void Bow(SKCanvas canvas)
    {
        canvas.Mirrored(() =>
        {
            canvas.Solid(Shape.Svg("M0-9C3-18 11-24 16-20.5C20-17 15-9.5 0-9Z").Soft(1.5f), Hue.Gold, 1.2f, .6f);
            canvas.Flat(Shape.Svg("M4.6-11.5C7-15.5 10.8-18.2 13-16.8C14.6-15 11-12 4.6-11.5Z").Soft(.6f), Hue.Bark.Main);
        });
        // The knot comes last to hide the point at y -9 where the two loops meet.
        canvas.Solid(Shape.Rect(-4.2f, -13.5f, 8.4f, 7.4f, 3), Hue.Sun, 1, .6f);
    }
}

public enum GiftColor { Rose, Blue, Green, Orange, Violet, White }
