/*
 * Paints a gold cup with a star on its bowl and the place number on its foot. Paint works from
 * back to front: handles and stem, then the bowl, then rim, star and base, with the number last.
 * Bowl adds the metallic sheen on top of the ordinary shading.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>The trophy of a tournament, for the middle of a screen. The place is engraved on its foot.</summary>
public sealed record TrophyCup(int Place, float Width) : Figure(Width)
{
    protected override float Box => 100;

    protected override void Paint(SKCanvas canvas)
    {
        // One handle is described and mirrored. It goes first so the bowl covers the ends where it
        // joins.
        canvas.Mirrored(() => canvas.Solid(Shape.Line("M28-35C54-38 50-4 20 1", 6.4f), Hue.Gold with { Deep = Palette.GoldDeep }, 1.3f, .6f, .32f));
        canvas.Solid(Shape.Svg("M-5 8H5L8.5 26H-8.5Z"), Hue.Gold.Shaded, 1, .3f, .3f);
        canvas.Solid(Shape.Rect(-10, 12.4f, 20, 5.4f, 2.7f), Hue.Gold, 1, .7f, .3f);
        Bowl(canvas);
        canvas.Solid(Shape.Rect(-34, -49, 68, 9.4f, 4.7f), Hue.Sun, 1.3f, .85f, .3f);
        // A dark star 1.3 lower acts as the shadow of the white one.
        canvas.Flat(Shape.Star(0, -15.7f, 14.5f, .54f, 2.2f), Palette.GoldDeep.Dim(.2f).Fade(.5f));
        canvas.Flat(Shape.Star(0, -17, 14.5f, .54f, 2.2f), SKColors.White, Hue.Sun.Light);
        canvas.Solid(Shape.Rect(-19, 24.4f, 38, 7.4f, 3), Hue.Gold, 1.2f, .7f, .3f);
        canvas.Solid(Shape.Rect(-28, 30.4f, 56, 19, 5.4f), Hue.Rose, 1.5f, .5f, .32f);
        canvas.Flat(Shape.Rect(-17, 33.6f, 34, 12.4f, 4), Palette.Light, Hue.Gold.Light);
        // The height 39.8 is the middle of the plate, 33.6 + 12.4 / 2.
        canvas.Draw(new GridLetter("#" + Place, 10.4f, Palette.WarmInk), 0, 39.8f);
    }

    static void Bowl(SKCanvas canvas)
    {
        var bowl = Shape.Svg("M-30-44H30C31-13 21 8 0 12C-21 8-31-13-30-44Z").Soft(2);
        canvas.Solid(bowl, Hue.Gold, 2, .5f, .28f);
        var (shade, shine) = (Palette.GoldDeep.Dim(.3f), Palette.Light);
        using var polish = Brush.Fill(SKColors.White);
        // These six colours pair with the six stops below, so both lists must keep the same
        // length. Both entries around the middle are faded to 0, which leaves the gold plain from
        // .38 to .7.
        SKColor[] colors = [shade.Fade(.35f), shade.Fade(0), shine.Fade(.85f), shine.Fade(0), shade.Fade(0), shade.Fade(.45f)];
        // The gradient runs from -31 to 31, just past the bowl's sides; the shine at .24 therefore
        // peaks near x -16.
        polish.Shader = SKShader.CreateLinearGradient(new(-31, 0), new(31, 0), colors, [0, .12f, .24f, .38f, .7f, 1], SKShaderTileMode.Clamp);
        canvas.DrawPath(bowl, polish);
    }
}
