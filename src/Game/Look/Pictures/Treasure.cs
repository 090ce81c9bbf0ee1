/*
 * Paints one of eight coin pictures, chosen by Kind. Paint picks the scene and the helpers build
 * it from back to front, so coins handed over early end up behind a chest front, a wrapper or
 * other coins. Coins and Stacks are the common building blocks; Hoard and the grand present reuse
 * the plainer scenes with the heaped flag and add sparkles. The helpers are static and take all
 * they need as arguments, so each scene depends only on the kind.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>Coins as the shop shows them: the more, the grander.</summary>
public sealed record Treasure(TreasureKind Kind, float Width) : Figure(Width), IScenic
{
    protected override float Box => 100;

    public Daylight Daylight => Daylight.Lilac;

    protected override void Paint(SKCanvas canvas)
    {
        switch (Kind)
        {
            case TreasureKind.Handful:
                // The order of the list is the order of painting: the larger middle coin comes
                // last and lies in front.
                Coins(canvas, (-17, -6, 46, -10), (17, -6, 46, 10), (0, 12, 52, 0));
                break;
            case TreasureKind.Stacks:
                Stacks(canvas, 32, 34, (-13, 7), (22, 4));
                Coins(canvas, (-30, 19, 32, -12), (8, 21, 36, 8));
                break;
            case TreasureKind.Towers:
                Stacks(canvas, 30, 34, (0, 8), (-32, 5), (32, 6));
                Coins(canvas, (-15, 21, 36, -8), (17, 23, 33, 10));
                break;
            case TreasureKind.Purse:
                Purse(canvas);
                break;
            case TreasureKind.Chest:
                Chest(canvas, false);
                break;
            case TreasureKind.Hoard:
                // The stacks in Hoard reach 41 + 14 = 55 from the middle; scaled by .9 that is
                // 49.5, just within half of the 100 box.
                canvas.Placed(0, 0, .9f, 0, () => Hoard(canvas));
                break;
            case TreasureKind.Present:
                Present(canvas, Hue.Rose, false);
                break;
            case TreasureKind.GrandPresent:
                Present(canvas, Hue.Mint, true);
                Sparkles(canvas, -38, -28, 38, -32);
                break;
        }
    }

    /// <summary>
    /// Paints coins in the order given, each with its centre, width and turn in degrees.
    /// </summary>
    static void Coins(SKCanvas canvas, params (float X, float Y, float Width, float Turn)[] coins)
    {
        foreach (var (x, y, width, turn) in coins)
        {
            // A width of 48 means no scaling, so a coin of 24 is drawn at half size. The shadow is
            // inside the block and shrinks and turns with its coin.
            canvas.Placed(x, y, width / 48, turn, () =>
            {
                canvas.Shadow(Shape.Circle(0, 2, 21), 0, 1.6f, .34f);
                Valuables.Coin(canvas);
            });
        }
    }

    /// <summary>Coins lying on each other, seen from the side; the top one shows its face.</summary>
    static void Stacks(SKCanvas canvas, float ground, float width, params (float X, int Count)[] stacks)
    {
        const float thickness = 8;
        foreach (var (x, count) in stacks)
        {
            // Built from the ground up. Each coin is .6 taller than the step of 8, which lets it
            // overlap the one below and leaves no gap.
            for (var i = 0; i < count; i++)
            {
                // Shifts coins sideways by at most 1.5 for an uneven look without randomness: the
                // first five move by -1.5, 1, 0, -1 and 1.5, and the pattern repeats after seven.
                var left = x - width / 2 + (i * 5 % 7 - 3) * .5f;
                var coin = Shape.Rect(left, ground - (i + 1) * thickness, width, thickness + .6f, 3.4f);
                using (var side = Brush.Fill(SKColors.White))
                {
                    SKColor[] round = [Hue.Gold.Deep, Hue.Gold.Light, Hue.Sun.Main, Palette.GoldDeep];
                    // The shader supplies the colours in place of the white, which only keeps the
                    // fill opaque. It spans this coin's own left and right edges, so each shifted
                    // coin needs a new one.
                    side.Shader = SKShader.CreateLinearGradient(new(left, 0), new(left + width, 0), round, [0, .3f, .6f, 1], SKShaderTileMode.Clamp);
                    canvas.DrawPath(coin, side);
                }
                canvas.Crescents(coin, 1.5f, Palette.GoldDeep.Dim(.45f).Fade(.42f), Palette.Light.Fade(.5f));
            }
            // The face lies .6 below the top edge of the highest coin: seven coins on ground 32
            // give 32 - 56 + .6 = -23.4. It is centred on x, not on the shifted coin.
            var top = ground - count * thickness + .6f;
            canvas.Flat(Shape.Oval(x, top, width / 2 - .6f, 4.6f), Hue.Sun.Light, Hue.Sun.Main);
            canvas.Flat(Shape.Oval(x, top, width / 2 - 5, 2.7f), Hue.Gold.Main);
        }
    }

    static void Purse(SKCanvas canvas)
    {
        // These coins go first so that the bag and its clasp hide their lower parts.
        Coins(canvas, (-12, -24, 30, -14), (13, -25, 30, 12), (0, -29, 32, 0));
        canvas.Solid(Shape.Svg("M-17-20C-14-12-34 0-35 20C-36 36-22 40 0 40S36 36 35 20C34 0 14-12 17-20C8-15-8-15-17-20Z").Soft(4), Hue.Rose, 3.6f, .45f);
        canvas.Solid(Shape.Rect(-18, -14, 36, 8.4f, 4.2f), Hue.Gold, 1.8f, .7f);
        // Turned while still at the origin, then moved; the other way round, the turn would swing
        // the stamp away from the middle.
        var stamp = Shape.Rect(-9.5f, -9.5f, 19, 19, 5.4f).Turned(45).Moved(0, 16);
        // A darker copy 1.6 lower gives the stamp a raised edge.
        canvas.Flat(stamp.Moved(0, 1.6f), Hue.Rose.Deep.Dim(.3f));
        canvas.Flat(stamp, Hue.Sun.Light, Hue.Sun.Main);
        Coins(canvas, (31, 28, 30, 10));
    }

    /// <summary>
    /// With heaped set, three more coins lie on top; the rest of the chest stays the same.
    /// </summary>
    static void Chest(SKCanvas canvas, bool heaped)
    {
        canvas.Solid(Shape.Svg("M-34-8L-38-24C-36-40 36-40 38-24L34-8Z").Soft(4), Hue.Bark, 2.4f, .35f);
        // The dark inside must come before the coins, and the front of the chest after them, so
        // the coins seem to rise out of it.
        canvas.Flat(Shape.Svg("M-30-8L-33-22C-30-33 30-33 33-22L30-8Z").Soft(3), Hue.Bark.Deep.Dim(.25f));
        Coins(canvas, (-22, -9, 27, -14), (22, -9, 27, 14), (-8, -15, 29, -6), (10, -16, 29, 8), (0, -8, 30, 0), (-28, -3, 20, -20), (28, -3, 20, 20));
        if (heaped)
            Coins(canvas, (0, -24, 27, 4), (-17, -21, 24, -12), (18, -22, 24, 12));
        canvas.Solid(Shape.Rect(-37, 0, 74, 36, 7), Hue.Wood, 3.2f, .4f);
        canvas.Flat(Shape.Rect(19, 6, 8, 30, 1).Mirrored(), Hue.Sun.Main, Hue.Gold.Deep);
        canvas.Solid(Shape.Rect(-39, -3, 78, 10, 4.4f), Hue.Gold, 2, .7f, .3f);
        canvas.Solid(Shape.Rect(-8.5f, 1, 17, 18, 5.4f), Hue.Sun, 1.8f, .7f, .3f);
        canvas.Flat(Shape.Circle(0, 8.4f, 2.9f).Or(Shape.Rect(-1.5f, 8.4f, 3, 6, 1.5f)), Palette.WarmInk);
    }

    static void Hoard(SKCanvas canvas)
    {
        // The stacks are painted before the chest so that they stand behind it, while the loose
        // coins below come after it and lie in front.
        Stacks(canvas, 36, 28, (-41, 5), (41, 6));
        canvas.Placed(0, 1, .94f, 0, () => Chest(canvas, true));
        Coins(canvas, (-30, 31, 29, -10), (31, 32, 27, 12));
        Sparkles(canvas, -37, -29, 38, -30);
    }

    static void Present(SKCanvas canvas, Hue paper, bool heaped)
    {
        // The back of the open box; coins go over it and the paper front then covers their lower
        // halves.
        canvas.Flat(Shape.Rect(-33, -6, 66, 20, 4), paper.Deep.Dim(.35f));
        // The extra coins come before the usual ones because they are the higher, farther row.
        if (heaped)
            Coins(canvas, (-15, -27, 27, -10), (14, -28, 27, 10), (0, -32, 28, 2));
        Coins(canvas, (-21, -10, 28, -14), (21, -10, 28, 14), (-8, -16, 30, -6), (10, -15, 30, 8), (0, -6, 30, 0));
        canvas.Solid(Shape.Rect(-33, 1, 66, 39, 7), paper, 3.2f, .4f);
        canvas.Flat(Shape.Rect(-7.5f, 1, 15, 39), Hue.Sun.Main, Hue.Gold.Deep);
        // A copy of the paper hue with a lighter main colour sets the rim off from the box; the
        // hue passed in is left unchanged.
        canvas.Solid(Shape.Rect(-37, -3, 74, 11, 4.6f), paper with { Main = paper.Light }, 2, .6f);
        canvas.Placed(0, 16, 1.36f, 0, () => Gift.Bow(canvas));
    }

    static void Sparkles(SKCanvas canvas, float x1, float y1, float x2, float y2) =>
        canvas.Flat(Shape.Star(x1, y1, 8, .38f, .6f, 4).Or(Shape.Star(x2, y2, 6, .38f, .5f, 4)), Palette.Light);
}

/// <summary>
/// A new member needs its own case in Treasure.Paint, whose switch has no default and would leave
/// the picture empty.
/// </summary>
public enum TreasureKind { Handful, Stacks, Towers, Purse, Chest, Hoard, Present, GrandPresent }
