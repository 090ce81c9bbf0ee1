/*
 * Draws flat signs of one colour. Outline builds the sign as a single path in a box of 48, and
 * Draw scales it to the width and fills it, with an optional copy below. In Outline the order of
 * steps counts: Minus cuts from all that was joined before it, while an Or after it fills in
 * again. Since holes are real gaps in the path, the surface behind shows through them, and one
 * colour is enough.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>A sign in one colour, part of the lettering of the surface it stands on.</summary>
public sealed record Glyph(GlyphKind Kind, float Width, SKColor Color) : Picture
{
    /// <summary>Colour of a copy just below, which sets the sign into its surface: dark on dusk, light on gold.</summary>
    public SKColor Lip { get; init; }

    /// <summary>
    /// The box is square for all signs, whatever their outline, so signs of equal width line up and
    /// can replace each other without moving the layout.
    /// </summary>
    public override SKSize Size => new(Width, Width);
    /// <summary>
    /// Room for the lip, which reaches 1.6 below the sign.
    /// </summary>
    public override float Spill => 2;

    public override void Draw(SKCanvas canvas)
    {
        // Scaling the path rather than the canvas keeps the lip's offset out of it: the copy lies
        // 1.6 below the sign at a width of 24 as well as at 96. Outline builds its path anew for
        // each call, so a caller may change or dispose of what it gets.
        using var sign = Outline(Kind).Changed(SKMatrix.CreateScale(Width / 48, Width / 48));
        // A Lip that was never set has alpha 0, and the copy is skipped. It must be filled before
        // the sign, which then covers all but its lower rim.
        if (Lip.Alpha > 0)
            canvas.Flat(sign.Moved(0, 1.6f), Lip);
        canvas.Flat(sign, Color);
    }

    /// <summary>The sign in a box of 48 around 0: lines 7 wide with round ends, thinner only where several meet.</summary>
    public static SKPath Outline(GlyphKind kind) => kind switch
    {
        GlyphKind.Play => Shape.Svg("M-10-16L17 0L-10 16Z").Soft(3.6f),
        GlyphKind.Pause => Shape.Rect(3.4f, -15, 8.6f, 30, 3.4f).Mirrored(),
        GlyphKind.Close => Shape.Line("M-11.5-11.5L11.5 11.5M11.5-11.5L-11.5 11.5", 7.4f),
        GlyphKind.Check => Shape.Line("M-13 1L-4.5 9.5L13-9", 7.4f),
        GlyphKind.Plus => Shape.Line("M-12 0H12M0-12V12", 7.4f),
        GlyphKind.Minus => Shape.Line("M-12 0H12", 7.4f),
        GlyphKind.Back => Shape.Line("M6-13.5L-7.5 0L6 13.5", 7.4f),
        GlyphKind.Next => Shape.Line("M-6-13.5L7.5 0L-6 13.5", 7.4f),
        GlyphKind.Up => Shape.Line("M-13 6.5L0-6.5L13 6.5", 7.4f),
        GlyphKind.Down => Shape.Line("M-13-6.5L0 6.5L13-6.5", 7.4f),
        GlyphKind.Home => Shape.Svg("M0-19L21 0H14.5V17.5H-14.5V0H-21Z").Soft(2.6f).Minus(Shape.Rect(-4.6f, 5, 9.2f, 16, 3)),
        GlyphKind.Replay => Shape.Line("M11.6-9.6A15 15 0 1 0 15 1.6", 6.4f).Or(Shape.Svg("M18.4-20.5V-2.6L1.5-5Z").Soft(1.8f)),
        GlyphKind.Share => Shape.Circle(11, -13, 6.4f).Or(Shape.Circle(-12.5f, 0, 6.4f)).Or(Shape.Circle(11, 13, 6.4f)).Or(Shape.Line("M11-13L-12.5 0L11 13", 4.4f)),
        GlyphKind.Gear => Gear(),
        GlyphKind.Lock => Shape.Line("M-7.5-2V-8.5A7.5 7.5 0 0 1 7.5-8.5V-2", 5.2f).Or(Shape.Rect(-14, -4, 28, 22, 6)).Minus(Shape.Rect(-2.2f, 3, 4.4f, 8.4f, 2.2f)),
        GlyphKind.Sound => Shape.Svg("M-19-6.5H-11L0-16V16L-11 6.5H-19Z").Soft(2.2f).Or(Shape.Line("M7.5-7A9.5 9.5 0 0 1 7.5 7M13.5-13A17.5 17.5 0 0 1 13.5 13", 4.6f)),
        GlyphKind.Music => Shape.Circle(-9.5f, 12, 6.6f).Or(Shape.Circle(10, 8.6f, 6.6f)).Or(Shape.Line("M-5 12V-11.5L14.4-15V8", 4.4f)).Or(Shape.Svg("M-7.2-13.8L16.6-17.8V-9L-7.2-5Z")),
        GlyphKind.Vibration => Shape.Rect(-8.5f, -17, 17, 34, 5).Minus(Shape.Rect(-3.2f, 9.6f, 6.4f, 3.2f, 1.6f)).Or(Shape.Line("M15-8V8", 4.2f).Mirrored()),
        GlyphKind.Moon => Shape.Circle(0, 0, 17.5f).Minus(Shape.Circle(8.5f, -6, 14.6f)).Soft(1.8f),
        GlyphKind.Cells => Shape.Rect(1.5f, -17.5f, 16, 16, 4.6f).Or(Shape.Rect(1.5f, 1.5f, 16, 16, 4.6f)).Mirrored(),
        GlyphKind.Globe => Shape.Circle(0, 0, 20).Minus(Shape.Line("M0-20C-11.5-20-11.5 20 0 20S11.5-20 0-20M-24-6.8H24M-24 6.8H24", 3.6f)),
        GlyphKind.Help => Shape.Circle(0, 0, 20).Minus(Shape.Line("M-6.2-5.4A6.4 6.4 0 1 1 2.2.4Q0 1.4 0 4.2", 5.6f)).Minus(Shape.Circle(0, 11.6f, 3.3f)),
        GlyphKind.Info => Shape.Circle(0, 0, 20).Minus(Shape.Circle(0, -9.6f, 3.6f)).Minus(Shape.Rect(-3.2f, -3, 6.4f, 14.6f, 3.2f)),
        GlyphKind.Shield => Shape.Svg("M0-20L16.5-14V-1C16.5 10 8.5 16.5 0 20C-8.5 16.5-16.5 10-16.5-1V-14Z").Soft(2.4f).Minus(Shape.Line("M-6.4-.5L-1.6 4.6L7-5", 4.6f)),
        GlyphKind.Mail => Shape.Rect(-19, -14, 38, 28, 6).Minus(Shape.Line("M-12.5-6.4L0 3.6L12.5-6.4", 3.8f)),
        GlyphKind.Cart => Shape.Line("M-20-15H-14.5L-9.5 6.5H11.5L15.5-7.5H-11", 4.8f).Or(Shape.Svg("M-12-8H16L12 6.5H-9Z").Soft(1.4f)).Or(Shape.Circle(-6, 15, 4.2f)).Or(Shape.Circle(8.5f, 15, 4.2f)),
        GlyphKind.Video => Shape.Rect(-20, -15.5f, 40, 31, 8).Minus(Shape.Svg("M-6.5-9L9.5 0L-6.5 9Z").Soft(2)),
        GlyphKind.Chart => Shape.Rect(-18, 1, 9.6f, 16, 3).Or(Shape.Rect(-4.8f, -8, 9.6f, 25, 3)).Or(Shape.Rect(8.4f, -17, 9.6f, 34, 3)),
        GlyphKind.Person => Shape.Circle(0, -8.4f, 9.4f).Or(Shape.Svg("M-17 19C-17 6-9 4 0 4S17 6 17 19Z").Soft(3)),
        GlyphKind.Edit => Shape.Svg("M-4.6-19H4.6V10L0 19.5L-4.6 10Z").Soft(1.8f).Minus(Shape.Rect(-8, -13.4f, 16, 3)).Turned(45),
        GlyphKind.Letters => Shape.Line("M-19.5 12.5L-9.5-13L.5 12.5M-15.5 4.2H-3.5M18.6-1V12.5", 6).Or(Shape.Ring(12.6f, 5.6f, 8.9f, 3.4f)),
        GlyphKind.Star => Shape.Star(0, 2, 25, .55f, 3.2f),
        GlyphKind.Smile => Shape.Circle(0, 0, 20).Minus(Shape.Line("M-7.4-6V-3.4M7.4-6V-3.4", 5)).Minus(Shape.Line("M-9.6 5.4Q0 14.6 9.6 5.4", 4.6f)),
        GlyphKind.Copy => Shape.Rect(-17, -18, 24, 26, 6).Minus(Shape.Rect(-8.6f, -10, 30, 32, 8)).Or(Shape.Rect(-4.6f, -6, 22, 24, 6)),
        GlyphKind.Restore => Shape.Line("M0-17V4M-8.6-4L0 4.6L8.6-4M-16 7V16H16V7", 6.4f),
        GlyphKind.Gamepad => Gamepad(),
    };

    static SKPath Gamepad()
    {
        // The body is one closed curve, symmetrical about x 0, and is softened before anything is
        // cut, so that the small holes keep their exact shape.
        var pad = Shape.Svg("M-11-12H11C19-12 21 2 22 10C22.6 17 14 18 11 12L8 7H-8L-11 12C-14 18-22.6 17-22 10C-21 2-19-12-11-12Z").Soft(2, 2);
        // The cross and the two buttons are cut out, not painted. The cross has its centre at
        // (-10.4, -2.4), and each arm is 4 long before the stroke's width is added.
        return pad.Minus(Shape.Line("M-14.4-2.4H-6.4M-10.4-6.4V1.6", 3.4f)).Minus(Shape.Circle(8, .6f, 2.5f)).Minus(Shape.Circle(13.4f, -4.6f, 2.5f));
    }

    static SKPath Gear()
    {
        // The disc of radius 14.2 reaches over the foot of each tooth: the corners of the foot at
        // (6.4, -10) are about 11.9 from the centre, so the union leaves no slits.
        var gear = Shape.Circle(0, 0, 14.2f);
        // Eight teeth stand 45 degrees apart. The half step of 22.5 puts a gap at the top instead
        // of a tooth: the first stands at 22.5 degrees, the last at 337.5.
        for (var tooth = 0; tooth < 8; tooth++)
            gear = gear.Or(Shape.Svg("M-5-20.5H5L6.4-10H-6.4Z").Turned(tooth * 45 + 22.5f));
        // Softening comes before the hole is cut, so it rounds the teeth and the notches between
        // them but leaves the hole a true circle of 6.4.
        return gear.Soft(1.9f, 1.2f).Minus(Shape.Circle(0, 0, 6.4f));
    }
}

/// <summary>
/// Each kind needs an arm in Outline, which has no default and throws for a value it does not know.
/// For overlapping parts follow Copy: it cuts the back sheet with a rectangle that starts 4 units
/// before the front one on both axes, then adds the front sheet, which leaves a gap of 4 between
/// the two.
/// </summary>
public enum GlyphKind
{
    Play, Pause, Close, Check, Plus, Minus, Back, Next, Up, Down,
    Home, Replay, Share, Gear, Lock, Sound, Music, Vibration, Moon, Cells,
    Globe, Help, Info, Shield, Mail, Cart, Video, Chart, Person, Edit, Letters,
    Star, Smile, Copy, Restore, Gamepad,
}
