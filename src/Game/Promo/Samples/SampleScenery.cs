/*
 * Paints the backgrounds of the sample games and the tag that marks them as samples. World lays
 * sky, light and clouds and then what belongs to the game's world, each layer over the one before.
 * Details are sized by the box's shorter side, so they keep their proportions on icons and banners
 * alike. Several shapes run over the box's edges and nothing here clips them; that is left to the
 * caller or the edge of its canvas.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>What icons and banners of the sample games share.</summary>
static class SampleScenery
{
    static readonly Hue Far = new("#9FE3B4", "#84D7A4", "#6CCB95"), Near = new("#6BD093", "#50BB83", "#37A673");

    /// <summary>The game's world, filling a box, with the light behind the place of its hero.</summary>
    public static void World(this SKCanvas canvas, SampleGame game, SKRect box, SKPoint hero)
    {
        var size = Math.Min(box.Width, box.Height);
        // For a banner of 576 by 240 around (0, 0), the size is 240 and the horizon lies at 120 -
        // 57.6 = 62.4, with y growing downwards.
        var horizon = box.Bottom - size * .24f;
        var isOpenAir = game.World is not (SampleWorld.Fair or SampleWorld.Night);
        SKColor[] sky = isOpenAir ? [game.Sky.Main, game.Sky.Light, game.Sky.Light.Lit(.7f)] : [game.Sky.Light, game.Sky.Deep];
        using (var air = Brush.Fill(box.Top, box.Bottom, sky))
            canvas.DrawRect(box, air);
        canvas.Spot(hero.X, hero.Y, size * .62f, SKColors.White, game.World == SampleWorld.Night ? .3f : .55f);
        if (isOpenAir) canvas.Clouds(box, size);
        switch (game.World)
        {
            case SampleWorld.Fair:
                canvas.Rays(hero, box.Width + box.Height);
                break;
            case SampleWorld.Night:
                canvas.Stars(box, size);
                break;
            case SampleWorld.Road:
                canvas.Road(box, horizon, size);
                break;
            case SampleWorld.Sea:
                canvas.Waves(box, horizon, size * .2f, Hue.Blue, Hue.Sky);
                break;
            default:
                var isSnow = game.World == SampleWorld.Snow;
                canvas.Waves(box, horizon, size * .8f, isSnow ? Hue.Silver : Far, isSnow ? Hue.Snow : Near);
                break;
        }
    }

    /// <summary>Says that there is no such game.</summary>
    public static void SampleTag(this SKCanvas canvas, float x, float y, float height)
    {
        var word = new Lettering("Sample", Fonts.Bold, height * .68f, Palette.Cream);
        var width = word.Size.Width + height * .8f;
        canvas.Flat(Shape.Rect(x - width / 2, y - height / 2, width, height, height / 2), Hue.Plum.Light);
        canvas.Draw(word, x, y - height * .03f);
    }

    static void Clouds(this SKCanvas canvas, SKRect box, float size)
    {
        using var cloud = Shape.Circle(-32, 6, 17).Or(Shape.Circle(-6, -6, 25)).Or(Shape.Circle(24, 2, 18)).Or(Shape.Rect(-50, 3, 100, 21, 10));
        foreach (var (across, down, scale) in (ReadOnlySpan<(float, float, float)>)[(.07f, .14f, .7f), (.55f, .1f, .45f), (.97f, .34f, .85f)])
        {
            var (x, y) = (box.Left + box.Width * across, box.Top + box.Height * down);
            // The shape is 100 wide, so at a size of 240 the first cloud comes out 70 wide.
            canvas.Placed(x, y, scale * size / 240, 0, () => canvas.Flat(cloud, SKColors.White, Hue.Snow.Main));
        }
    }

    static void Rays(this SKCanvas canvas, SKPoint from, float length)
    {
        // Points up from its tip at (0, 0) and is 100 long, so a scale of length / 100 gives the
        // length asked for. Ten of them are turned around the tip, from 9 to 333 degrees.
        using var ray = Shape.Svg("M0 0L-14-100H14Z");
        for (var degrees = 9; degrees < 360; degrees += 36)
            canvas.Placed(from.X, from.Y, length / 100, degrees, () => canvas.Flat(ray, SKColors.White.Fade(.16f)));
    }

    static void Stars(this SKCanvas canvas, SKRect box, float size)
    {
        // The fixed seed puts the stars in the same places on each draw. One more or one fewer
        // call of NextSingle would move the stars after it.
        var random = new Random(4);
        // The number follows the area: 20 for a square, 48 for 576 by 240.
        for (var i = 0; i < 20 * box.Width * box.Height / (size * size); i++)
        {
            var (x, y) = (box.Left + random.NextSingle() * box.Width, box.Top + random.NextSingle() * box.Height);
            if (i % 7 == 0) canvas.Flat(Shape.Star(x, y, size * .036f, .34f, points: 4), Hue.Sun.Light);
            else canvas.Dot(x, y, size * (.004f + random.NextSingle() * .007f), SKColors.White.Fade(.75f));
        }
    }

    static void Road(this SKCanvas canvas, SKRect box, float horizon, float size)
    {
        var top = horizon - size * .08f;
        canvas.Flat(Shape.Rect(box with { Top = top }), Hue.Plum.Light, Hue.Plum.Main);
        for (var x = box.Left - size * .04f; x < box.Right; x += size * .24f)
            canvas.Flat(Shape.Rect(x, top + size * .15f, size * .13f, size * .03f, size * .015f), Hue.Sun.Light);
    }

    /// <summary>Two rolling lines, one before the other: water when they are short, land when they are long.</summary>
    static void Waves(this SKCanvas canvas, SKRect box, float horizon, float half, Hue far, Hue near)
    {
        var depth = box.Bottom - horizon;
        // Each repeat is a crest and a mirrored trough, 2 * half long. At a width of 576 and a
        // half of 48 there are 14, or 1344 in all, so the line passes the right edge although it
        // starts left of the box.
        var rolls = string.Concat(Enumerable.Repeat($"q{half / 2} {-depth * .34f} {half} 0t{half} 0", (int)(box.Width / half) + 2));
        canvas.Solid(Shape.Svg($"M{box.Left - half * .3f} {horizon}{rolls}V{box.Bottom + 9}H{box.Left - half}Z"), far, depth * .05f, .4f, 0);
        // Lower by .45 of the depth and shifted by .9 of half, so its crests don't fall on those
        // behind; drawn second, it covers the lower part of the far one.
        canvas.Solid(Shape.Svg($"M{box.Left - half * 1.2f} {horizon + depth * .45f}{rolls}V{box.Bottom + 9}H{box.Left - 2 * half}Z"), near, depth * .05f, .4f, 0);
    }
}
