/*
 * Paints the faces, hands and drinks of the match chat in a box of 48 units with its origin in the
 * centre and y growing downward. Figure.Draw scales that box to the wanted width and calls Paint,
 * which picks one drawing by Kind and runs it. Later strokes cover earlier ones, so a face starts
 * with its head and a hand with its cuff. The drawings keep no state and can be repeated on any
 * canvas.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>What players say to each other in a match.</summary>
public sealed record Emoji(EmojiKind Kind, float Width) : Figure(Width)
{
    protected override float Box => 48;

    protected override void Paint(SKCanvas canvas) => Drawing(Kind)(canvas);

    /// <summary>
    /// There is no default arm: a value without one, such as 6, throws a SwitchExpressionException
    /// when the picture is painted. A new kind therefore needs both a number in the enum and an arm
    /// here.
    /// </summary>
    static Action<SKCanvas> Drawing(EmojiKind kind) => kind switch
    {
        EmojiKind.Laughing => Laughing,
        EmojiKind.Cool => Cool,
        EmojiKind.Angry => Angry,
        EmojiKind.Teasing => Teasing,
        EmojiKind.Crying => Crying,
        EmojiKind.Like => Like,
        EmojiKind.Love => Love,
        EmojiKind.Victory => Victory,
        EmojiKind.Rich => Rich,
        EmojiKind.Boss => Boss,
        EmojiKind.Bottle => Bottle,
        EmojiKind.Glasses => Glasses,
    };

    static readonly SKColor Line = Palette.WarmInk;

    /// <summary>
    /// A radius of 21.5 leaves 2.5 units to each side of the box. Crying clips its tears to the
    /// same circle, so change both together.
    /// </summary>
    static void Head(SKCanvas canvas, Hue hue) => canvas.Solid(Shape.Circle(0, 0, 21.5f), hue, 2.4f, .75f, .3f);

    /// <summary>
    /// The shape must be a closed outline, since it is also the clip for what lies inside. The
    /// tongue is given by the y of its centre: a larger number sinks it further behind the lower
    /// lip.
    /// </summary>
    static void Mouth(SKCanvas canvas, string shape, float tongue)
    {
        var mouth = Shape.Svg(shape).Soft(1.6f);
        canvas.Flat(mouth, Hue.Rose.Deep.Dim(.6f));
        canvas.Within(mouth, () =>
        {
            canvas.Flat(Shape.Oval(0, tongue, 6.4f, 4.6f), Hue.Rose.Light);
            // The teeth hang from the real top of the curve, whatever mouth is passed in. They
            // start 2 above it and are 4.4 high, so the clip leaves a strip of about 2.4.
            canvas.Flat(Shape.Rect(-12, mouth.TightBounds.Top - 2, 24, 4.4f), SKColors.White);
        });
    }

    static void Laughing(SKCanvas canvas)
    {
        Head(canvas, Hue.Sun);
        canvas.Trace("M-13-5Q-9-10.4-5-5M5-5Q9-10.4 13-5", Line, 3.2f);
        Mouth(canvas, "M-12.4 1H12.4Q11 15 0 15T-12.4 1Z", 13);
    }

    static void Cool(SKCanvas canvas)
    {
        Head(canvas, Hue.Sun);
        canvas.Solid(Shape.Svg("M-16.5-8.4H16.5L15 1Q13.6 4 9 4Q3.6 4 2.4-2.4H-2.4Q-3.6 4-9 4Q-13.6 4-15 1Z").Soft(1.6f), Hue.Plum, 1.2f, .3f, .1f);
        canvas.Trace("M-12-4.4L-8.6-1M6.6-4.4L10-1", SKColors.White.Fade(.85f), 2);
        canvas.Trace("M-6 10.4Q2 14.4 8 8.4", Line, 3.2f);
    }

    static void Angry(SKCanvas canvas)
    {
        Head(canvas, new Hue("#FFA37E", "#F8734F", "#DE4636"));
        canvas.Trace("M-13.4-8.4L-5.4-4M13.4-8.4L5.4-4M-7.4 12.4Q0 6 7.4 12.4", Line, 3.3f);
        // These segments have no length, so only the ends of the stroke show: two spots about 5.8
        // wide that serve as eyes.
        canvas.Trace("M-8 .2V.2M8 .2V.2", Line, 5.8f);
    }

    static void Teasing(SKCanvas canvas)
    {
        Head(canvas, Hue.Sun);
        canvas.Dot(-8, -4, 3.2f, Line);
        canvas.Trace("M4.6-4H12.4M-10 5Q0 12.4 10 5", Line, 3.2f);
        // Painted after the smile, so the tongue hides the part of the line that it hangs from.
        canvas.Solid(Shape.Rect(-1.6f, 7.4f, 10, 11.4f, 4.8f).Turned(-8, 3, 12), Hue.Rose, 1.2f, .4f, .2f);
        canvas.Trace("M3.4 9.6L4 14", Hue.Rose.Deep, 1.4f);
    }

    static void Crying(SKCanvas canvas)
    {
        Head(canvas, Hue.Sun);
        canvas.Trace("M-13.4-5.4Q-9-8.6-5.4-9.6M13.4-5.4Q9-8.6 5.4-9.6M-12.4-1Q-8.6 2-5-1M12.4-1Q8.6 2 5-1", Line, 2.9f);
        // The streams run from y 2.4 down to 28.4, well past the chin at 21.5. The clip to the
        // head's circle ends them on its edge.
        canvas.Within(Shape.Circle(0, 0, 21.5f), () => canvas.Flat(Shape.Rect(5.4f, 2.4f, 7.2f, 26, 3.6f).Mirrored(), Hue.Snow.Main, Hue.Sky.Main));
        canvas.Flat(Shape.Oval(0, 10.6f, 4.6f, 4), Hue.Rose.Deep.Dim(.6f));
    }

    static void Like(SKCanvas canvas)
    {
        // Palm, thumb and top finger are joined into one outline before painting, so light and
        // shade run around the whole hand and no seams show between its parts.
        var hand = Shape.Rect(-7, -2, 24, 21, 6).Or(Shape.Line("M-1 2L6-15.4", 9.6f)).Or(Shape.Rect(2, -5, 17, 8.4f, 4.2f));
        canvas.Solid(Shape.Rect(-20.5f, -2.4f, 12, 22.4f, 3.6f), Hue.Rose, 1.6f, .45f);
        canvas.Solid(hand.Soft(1.6f, 1.6f), Hue.Sun, 2, .75f);
        canvas.Trace("M8.4 4.4H15.4M8.4 9.4H15M8.4 14.2H14", Palette.GoldDeep, 1.6f);
    }

    static void Love(SKCanvas canvas)
    {
        Head(canvas, Hue.Sun);
        canvas.Solid(Shape.Heart(8.6f, -4, .36f).Mirrored(), Hue.Rose, 1, .5f, .2f);
        Mouth(canvas, "M-10 5H10Q8.6 15.4 0 15.4T-10 5Z", 14.4f);
    }

    static void Victory(SKCanvas canvas)
    {
        canvas.Solid(Shape.Rect(-9.4f, 14.4f, 18.8f, 8, 3), Hue.Rose, 1.4f, .4f, .3f);
        canvas.Solid(Shape.Line("M4 2L10.4-17", 8.4f).Mirrored().Or(Shape.Rect(-11, -1, 22, 18, 7.4f)).Soft(1.2f, 1), Hue.Sun, 2, .75f);
        canvas.Solid(Shape.Line("M-8 8.4L6 5.4", 7.6f), Hue.Sun, 1.2f, .75f, .3f);
        canvas.Trace("M0-17V-22M-17.4-20L-20-23M17.4-20L20-23", Hue.Sun.Main, 3);
    }

    static void Rich(SKCanvas canvas)
    {
        Head(canvas, Hue.Sun);
        foreach (var x in new[] { -8.8f, 8.8f })
        {
            // Inside this block the units are those of the coin's own box. The dark disc of 24.4
            // thus becomes about 9 on the face (24.4 x .37) and shows as a rim around the coin.
            canvas.Placed(x, -4.4f, .37f, 0, () =>
            {
                canvas.Dot(0, 0, 24.4f, Hue.Gold.Deep.Dim(.25f));
                Valuables.Coin(canvas);
            });
        }
        Mouth(canvas, "M-10 6H10Q8.6 15.4 0 15.4T-10 6Z", 14.6f);
    }

    static void Boss(SKCanvas canvas)
    {
        // The head shrinks to .9 and moves down by 4, so its top comes to about -15.4 and leaves
        // room for the crown.
        canvas.Placed(0, 4, .9f, 0, () =>
        {
            Head(canvas, Hue.Sun);
            canvas.Trace("M-7.6-1V-1M7.6-1V-1", Line, 6);
            canvas.Trace("M-12-7L-4.6-6M4.6-8Q8.4-11 12-8.4M-6.4 9.4Q1.6 13 7.4 7.4", Line, 3);
        });
        // The crown's lower edge, 15 in its own box, lands at -15 + 15 x .62 = -5.7, on the
        // forehead. Its top passes the box at -24, which the Spill of Figure allows for.
        canvas.Placed(0, -15, .62f, 0, () => Honours.Crown(canvas));
    }

    static void Bottle(SKCanvas canvas)
    {
        // The bottle is drawn upright and turned as a whole. The flying cork outside this block
        // repeats the 32 degrees to stay in line with the neck.
        canvas.Placed(0, 0, 1, 32, () =>
        {
            var bottle = Shape.Svg("M-3.4-18H3.4L3.8-7Q9-2 9 4V22H-9V4Q-9-2-3.8-7Z").Soft(2);
            canvas.Solid(bottle, Hue.Leaf.Shaded, 2, .5f, .28f);
            canvas.Flat(Shape.Rect(-9, 6, 18, 9), Hue.Cream.Main);
            canvas.Solid(Shape.Rect(-4.4f, -19, 8.8f, 6.4f, 2), Hue.Gold, 1, .5f, .2f);
        });
        canvas.Solid(Shape.Rect(15, -24, 6, 5, 1.6f).Turned(32, 18, -21), Hue.Bread, .8f, .4f, .2f);
        canvas.Trace("M13.6-19V-19M18.4-14V-14M7-21.6V-21.6", Hue.Sun.Light, 4.4f);
    }

    static void Glasses(SKCanvas canvas)
    {
        // Just one glass is described; mirroring adds its partner. The wine is cut to the glass,
        // so its rectangle need only set the level, y -9, and may be wider than the bowl.
        canvas.Mirrored(() => canvas.Placed(10.4f, 1, 1, 14, () =>
        {
            canvas.Trace("M0 5V16M-5 17H5", Hue.Silver.Deep, 3);
            var glass = Shape.Svg("M-7-17H7Q8 5 0 6.4Q-8 5-7-17Z").Soft(1.4f);
            canvas.Solid(glass, Hue.Silver, 1.4f, .8f, .2f);
            canvas.Within(glass, () => canvas.Flat(Shape.Rect(-9, -9, 18, 16), Hue.Sun.Light, Hue.Gold.Main));
            canvas.Trace("M-2-4V-4M2 0V0", SKColors.White, 2.2f);
        }));
        canvas.Trace("M0-16V-21M-6-18L-8.4-22M6-18L8.4-22", Hue.Sun.Main, 2.8f);
    }
}

/// <summary>The numbers are those that players send to each other.</summary>
public enum EmojiKind
{
    /// <summary>
    /// The numbers are written out, so the order of names is free, but changing a number would turn
    /// one player's message into another picture for the other. 6, 9 and 10 have no name.
    /// </summary>
    Laughing = 1, Cool = 2, Angry = 3, Teasing = 4, Crying = 5, Like = 7, Love = 8,
    Victory = 11, Rich = 12, Boss = 13, Bottle = 14, Glasses = 15,
}
