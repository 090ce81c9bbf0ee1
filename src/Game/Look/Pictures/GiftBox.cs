/*
 * Paints a gift box in one of three states from the same few pieces, with the order of painting
 * giving the depth. Paint takes the paper's hue from the colour and picks the order by Lid; Body,
 * Cover and Inside each paint one piece at fixed coordinates in a box of 100. Cover is drawn where
 * a closed lid sits, so the other states move and turn the canvas around it. Nothing is kept
 * between calls.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>A gift for the middle of a screen: closed, with its lid lifting, or open and lit from within.</summary>
public sealed record GiftBox(GiftColor Color, float Width, GiftLid Lid = GiftLid.Closed) : Figure(Width)
{
    /// <summary>The open lid leans far out.</summary>
    public override float Spill => Width * .5f;

    protected override float Box => 100;

    protected override void Paint(SKCanvas canvas)
    {
        var paper = Gift.Paper(Color);
        switch (Lid)
        {
            case GiftLid.Closed:
                Body(canvas, paper, 6);
                Cover(canvas, paper);
                break;
            case GiftLid.Ajar:
                // The back wall reaches down to 6 and the body starts at -8, so the body has to
                // come later to hide the wall's foot.
                Inside(canvas, paper);
                Body(canvas, paper, 0);
                canvas.Placed(3, -11, 1, 9, () => Cover(canvas, paper));
                break;
            default:
                // Here the lid comes first and ends up behind the box. In the other two states it
                // is painted after the body and overlaps its top edge.
                canvas.Placed(43, -4, 1, 38, () => Cover(canvas, paper));
                Inside(canvas, paper);
                Body(canvas, paper, 0);
                canvas.Solid(Shape.Rect(-36, -10, 72, 8, 4), paper with { Main = paper.Light, Deep = paper.Main }, 1.5f, .6f);
                break;
        }
    }

    /// <param name="shadow">How far that of the lid falls.</param>
    static void Body(SKCanvas canvas, Hue paper, float shadow)
    {
        var body = Shape.Rect(-33, -8, 66, 52, 6);
        canvas.Solid(body, paper with { Light = paper.Main }, 1.8f, .35f, .3f);
        canvas.Within(body, () =>
        {
            // The columns leave the middle free for the ribbon, which covers -7.4 to 7.4; the
            // inner dots end at -13.4 and begin again at 13.4.
            foreach (var x in new[] { -26f, -15.4f, 15.4f, 26f })
            {
                for (var row = 0; row < 4; row++)
                    canvas.Flat(Shape.Rect(x - 2, 5 + row * 10.2f, 4, 4, 1.3f), paper.Light.Fade(.5f));
            }
            Ribbon(canvas, -8, 52);
            // The shade fades out at shadow + 4, just where the rectangle below ends: at 10 for a
            // shadow of 6, at 4 for none.
            using var shade = Brush.Fill(-2, shadow + 4, paper.Deep.Dim(.5f).Fade(.5f), paper.Deep.Dim(.5f).Fade(0));
            canvas.DrawRect(-33, -2, 66, shadow + 6, shade);
        });
    }

    static void Ribbon(SKCanvas canvas, float top, float height)
    {
        canvas.Flat(Shape.Rect(-7.4f, top, 14.8f, height), Hue.Gold.Light, Hue.Gold.Deep);
        canvas.Flat(Shape.Rect(-5.4f, top, 1.6f, height), Palette.Light.Fade(.6f));
    }

    static void Cover(SKCanvas canvas, Hue paper)
    {
        var lid = Shape.Rect(-38, -18, 76, 17, 5.4f);
        canvas.Solid(lid, paper, 1.7f, .6f, .28f);
        canvas.Within(lid, () => Ribbon(canvas, -18, 17));
        canvas.Mirrored(() =>
        {
            canvas.Solid(Shape.Svg("M1-18C10-16 17-10 22-2L15.4-2.6L13.4 3.4C9-5 5-11-1-15Z").Soft(1), Hue.Gold.Shaded with { Light = Hue.Sun.Main }, .9f, .5f, .28f);
            canvas.Solid(Shape.Svg("M0-18C5-34 19-45 28.4-38.6C36-32 26.6-18.6 0-18Z").Soft(2), Hue.Gold, 1.4f, .7f, .28f);
            canvas.Flat(Shape.Svg("M8-22C12.6-30 20.4-35.6 24.4-32.6C27.4-29.4 20-23 8-22Z").Soft(1), Hue.Bark.Main, Palette.GoldDeep);
        });
        // The knot comes last because it covers the inner ends of both loops.
        canvas.Solid(Shape.Rect(-7.4f, -25.4f, 14.8f, 13, 4.6f), Hue.Sun, 1.3f, .75f, .3f);
    }

    /// <summary>The back wall, and the light of what lies in front of it.</summary>
    static void Inside(SKCanvas canvas, Hue paper)
    {
        var wall = Shape.Rect(-33, -20, 66, 26, 5);
        canvas.Flat(wall, paper.Deep.Dim(.4f), paper.Deep);
        canvas.Within(wall, () =>
        {
            canvas.Outside(wall, 1.4f, paper.Light.Fade(.8f));
            canvas.Placed(0, -7, 1, 0, () =>
            {
                // Stretches the glow sideways only, from a radius of 27 to about 36, to reach past
                // the wall's half width of 33. The enclosing Placed keeps the scale from whatever
                // is drawn later.
                canvas.Scale(1.35f, 1);
                canvas.Glow(0, 0, 27, Palette.Light, Hue.Sun.Light.Fade(.95f), Hue.Sun.Main.Fade(.6f), Hue.Orange.Main.Fade(0));
            });
        });
    }
}

public enum GiftLid { Closed, Ajar, Open }
