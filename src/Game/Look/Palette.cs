using SkiaSharp;

namespace Gridlume;

/// <summary>Every colour of the look has one role.</summary>
public static class Palette
{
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

    /// <summary>Colours of lines, by their number in the customisation catalogue. In a match, 0 and 5 are the two players.</summary>
    public static readonly SKColor[] Lines =
    [
        0xFFFF7D9C, 0xFFFF86D2, 0xFF42CF9B, 0xFFFFB03E, 0xFFA57BFF, 0xFF56B8FF,
        0xFF34C8CC, 0xFFA9CF45, 0xFFFF8A4C, 0xFF7C8CF5, 0xFFE3698F, 0xFF4FB4A0,
    ];

    /// <summary>Colours of found words, in the order in which a level hands them out.</summary>
    public static readonly SKColor[] FoundWords = [.. new[] { 0, 5, 2, 3, 4, 1, 6, 7 }.Select(id => Lines[id])];

    public static SKColor Mix(SKColor a, SKColor b, float share)
    {
        byte Channel(byte from, byte to) => (byte)(from + (to - from) * share);
        return new(Channel(a.Red, b.Red), Channel(a.Green, b.Green), Channel(a.Blue, b.Blue), Channel(a.Alpha, b.Alpha));
    }

    public static SKColor Fade(this SKColor color, float opacity) => color.WithAlpha((byte)(opacity * 255 + .5f));

    /// <summary>Nearer to lantern light.</summary>
    public static SKColor Lit(this SKColor color, float share) => Mix(color, new SKColor(255, 250, 232, color.Alpha), share);

    /// <summary>Nearer to the night.</summary>
    public static SKColor Dim(this SKColor color, float share) => Mix(color, new SKColor(26, 12, 66, color.Alpha), share);
}
