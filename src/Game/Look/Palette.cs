/*
 * Holds the colours shared by all drawing code, and the arithmetic that derives others from them.
 * Lit and Dim go through Mix towards a fixed warm or dark colour; they give that colour the alpha
 * of their input, so transparency stays as it was. Fade does the reverse and changes alpha alone.
 * Each returns a new value, so chains such as Dim(.4f).Fade(.2f) leave the fields untouched.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>Every colour of the look has one role.</summary>
public static class Palette
{
    /// <summary>
    /// Six digits give an opaque colour; where one has to be translucent, Fade is applied at the
    /// place of use.
    /// </summary>
    public static readonly SKColor Shadow = SKColor.Parse("#0D0826");
    public static readonly SKColor Track = SKColor.Parse("#150E38");
    public static readonly SKColor Cream = SKColor.Parse("#FFF8E9");
    public static readonly SKColor Haze = SKColor.Parse("#C6BBF6");
    public static readonly SKColor QuietOnDusk = SKColor.Parse("#E4DDFF");
    public static readonly SKColor QuietOnPaper = SKColor.Parse("#6E5F9C");
    public static readonly SKColor Ink = SKColor.Parse("#2A1B5C");
    public static readonly SKColor WarmInk = SKColor.Parse("#54240B");
    public static readonly SKColor Light = SKColor.Parse("#FFFDF0");

    public static readonly SKColor Gold = SKColor.Parse("#FFC142");
    public static readonly SKColor GoldDeep = SKColor.Parse("#E87F12");
    public static readonly SKColor Rose = SKColor.Parse("#EC5277");
    public static readonly SKColor Dusk = SKColor.Parse("#674DC6");

    public static readonly SKColor WithTimer = SKColor.Parse("#38B6C9");
    public static readonly SKColor Easy = SKColor.Parse("#4FC287");
    public static readonly SKColor Medium = SKColor.Parse("#4A9BF0");
    public static readonly SKColor Hard = SKColor.Parse("#FF9A3D");
    public static readonly SKColor Extreme = SKColor.Parse("#F2557A");
    public static readonly SKColor Random = SKColor.Parse("#A273F2");

    /// <summary>Colours of found words that every player begins with. content/customise.txt has them all.</summary>
    public static readonly SKColor[] FoundWords =
        [0xFFFF7D9C, 0xFF56B8FF, 0xFF42CF9B, 0xFFFFB03E, 0xFFA57BFF, 0xFFFF86D2, 0xFF34C8CC, 0xFFA9CF45];

    /// <summary>
    /// Blends all four channels in a straight line: a share of 0 gives a, 1 gives b. Keep the share
    /// within 0 to 1, since nothing here clamps it.
    /// </summary>
    public static SKColor Mix(SKColor a, SKColor b, float share)
    {
        // The cast cuts off the fraction: from 255 to 26 with a share of .3 is 186.3, which
        // becomes 186.
        byte Channel(byte from, byte to) => (byte)(from + (to - from) * share);
        return new(Channel(a.Red, b.Red), Channel(a.Green, b.Green), Channel(a.Blue, b.Blue), Channel(a.Alpha, b.Alpha));
    }

    /// <summary>
    /// Sets the alpha and does not multiply it, so fading a colour twice keeps only the last
    /// opacity. Adding .5 rounds to the nearest step: .5 gives 128, and 1 still gives 255.
    /// </summary>
    public static SKColor Fade(this SKColor color, float opacity) => color.WithAlpha((byte)(opacity * 255 + .5f));

    /// <summary>Nearer to lantern light.</summary>
    public static SKColor Lit(this SKColor color, float share) => Mix(color, new SKColor(255, 250, 232, color.Alpha), share);

    /// <summary>Nearer to the night.</summary>
    public static SKColor Dim(this SKColor color, float share) => Mix(color, new SKColor(26, 12, 66, color.Alpha), share);
}
