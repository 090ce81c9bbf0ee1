/*
 * Paints a sample game's banner at a given size, with the figures placed by shares of width and
 * height from a middle at (0, 0). Draw picks one of two arrangements by the proportions; each
 * paints the world first, then the figures, the name and the sample tag over it.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>A sample game's hero and name in its world: side by side on a wide banner, one above the other on any other.</summary>
public sealed record SampleBanner(SampleGame Game, float Width = 576, float Height = 240) : Surface(Width, Height)
{
    public override void Draw(SKCanvas canvas)
    {
        // Clouds, rays and waves reach past the box, so everything is drawn inside a clip that
        // Restore lifts again.
        canvas.Save();
        canvas.ClipRect(Box);
        // 576 by 240 is wide, since 576 exceeds 480; exactly two to one still counts as upright.
        if (Width > 2 * Height) DrawWide(canvas);
        else DrawUpright(canvas);
        canvas.Restore();
    }

    void DrawWide(SKCanvas canvas)
    {
        var hero = new SKPoint(Width * .27f, Height * -.02f);
        var isStrip = Width > 4 * Height;
        canvas.World(Game, Box, hero);
        canvas.Draw(Game.Prop with { Width = Height * .36f, Turn = -9, Shade = .22f }, hero.X - Height * .6f, Height * .24f);
        canvas.Draw(Game.Prop with { Width = Height * .22f, Turn = 12, Shade = .22f }, hero.X + Height * (isStrip ? .66f : .41f), Height * .3f);
        canvas.Draw(Game.Hero with { Width = Height * .86f, Shade = .3f }, hero.X, hero.Y);
        DrawName(canvas, Width * -.2f, Height * (isStrip ? -.16f : -.13f), Width * .5f, Math.Min(52, Height * .42f));
        canvas.SampleTag(Width * -.2f, isStrip ? 28 : 32, isStrip ? 22 : 28);
    }

    void DrawUpright(SKCanvas canvas)
    {
        var hero = new SKPoint(0, Height * .02f);
        canvas.World(Game, Box, hero);
        canvas.Draw(Game.Hero with { Width = Math.Min(Width * .9f, Height * .46f), Shade = .3f }, hero.X, hero.Y);
        DrawName(canvas, 0, Height * -.36f, Width * .84f, Width * .16f);
        canvas.SampleTag(0, Height * -.36f + Width * .15f, Width * .1f);
    }

    void DrawName(SKCanvas canvas, float x, float y, float room, float largest)
    {
        // Shrinks a name too long for its room, as text width grows with size: 360 wide at 52 with
        // room for 288 gives 41.6. A short name stays at the largest size.
        var size = Math.Min(largest, largest * room / Fonts.Display.Measure(Game.Name, largest));
        var letters = new Lettering(Game.Name, Fonts.Display, size, SKColors.White);
        // The heavy layer in the game's ink goes first; drawn second, it would cover the white
        // letters.
        canvas.Draw(letters with { Color = Game.Ink, Heft = size * .12f, Lip = Game.Ink.Dim(.35f), LipDepth = size * .1f }, x, y);
        canvas.Draw(letters with { Foot = 0xFFFFE6A6, Heft = size * .01f }, x, y);
    }
}
