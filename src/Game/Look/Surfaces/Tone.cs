using SkiaSharp;

namespace Gridlume;

/// <summary>What a slab is made of: the paint of its face, the colour of its edge, and that of the letters on it.</summary>
/// <param name="Gloss">How much of the light from above its face gives back.</param>
public sealed record Tone(Hue Face, SKColor Edge, SKColor Ink, float Gloss)
{
    /// <summary>The one next step.</summary>
    public static readonly Tone Gold = new(new("#FFDF7A", "#FFC142", "#FFA629"), 0xFFC9660F, Palette.WarmInk, .85f) { IsLit = true };

    /// <summary>Any other action.</summary>
    public static readonly Tone Dusk = new(new("#7F66DC", "#674DC6", "#5940B4"), 0xFF35238A, Palette.Cream, .42f);

    /// <summary>What is open or chosen.</summary>
    public static readonly Tone Paper = new(new("#FFFDF6", "#FFF6E4", "#FBEACB"), 0xFFD6B283, Palette.Ink, 1) { IsLit = true };

    /// <summary>Closes, counts, celebrates.</summary>
    public static readonly Tone Rose = new(new("#FB7F96", "#EC5277", "#DC3E66"), 0xFF9C2048, SKColors.White, .6f);

    public static readonly Tone Disabled = new(new("#4A3D87", "#43367E", "#3E3177"), 0xFF2A1F5C, 0xFF9A8DCB, .12f) { Lip = SKColor.Empty };

    /// <summary>A window without light: locked or still to come.</summary>
    public static readonly Tone Unlit = new(new("#5340A4", "#4A3797", "#422F8A"), 0xFF281965, 0xFF9786DA, .26f) { Lip = SKColor.Empty };

    /// <summary>Done.</summary>
    public static readonly Tone Mint = new(new("#8FE6BC", "#58CC96", "#3DB883"), 0xFF1E7F5C, 0xFF0D3F33, .7f) { IsLit = true };

    /// <summary>The player's own side in a match; the other side is rose.</summary>
    public static readonly Tone Blue = new(new("#8CCBFF", "#4C9DF0", "#3A86E0"), 0xFF1D4F9E, SKColors.White, .6f);

    public static readonly Tone Silver = new(new("#F4F6FF", "#CFD8F4", "#B3C0E6"), 0xFF7D8CC0, 0xFF2E3A6E, .9f) { IsLit = true };
    public static readonly Tone Bronze = new(new("#FFC79A", "#EE9A62", "#DA7F45"), 0xFF9C4F22, 0xFF5A2610, .7f) { IsLit = true };

    /// <summary>The lane of light in the game's name.</summary>
    public static readonly Tone Light = new(new("#FFF3B8", "#FFCF52", "#FFA629"), 0xFFC9600C, 0xFF54200C, 1) { IsLit = true };

    /// <summary>Letters on it are dark and have a light lip.</summary>
    public bool IsLit { get; init; }

    /// <summary>Colour of the copy just below a letter, which sets it into the face.</summary>
    public SKColor? Lip
    {
        get => field ?? (IsLit ? new SKColor(255, 250, 225, 153) : Edge.Dim(.2f).Fade(.8f));
        init;
    }

    /// <summary>A bright slab of any colour, such as that of a difficulty.</summary>
    public static Tone Of(SKColor color) =>
        new(new(color.Lit(.3f), color, color.Dim(.06f)), color.Dim(.42f), color.Dim(.86f), .7f) { IsLit = true };
}
