using System.Diagnostics.CodeAnalysis;
using SkiaSharp;

namespace Gridlume;

/// <summary>Something written on a surface. It changes with it, as when a button can't be pressed.</summary>
public interface IWritten
{
    void GroundChanged();
}

/// <summary>Text of this game. Without a colour of its own it is lettering of the slab it stands on, or cream on the open sky.</summary>
public sealed class Label : LocalizeText, IWritten
{
    SKColor? foot;
    float shade, heft, lipDepth = 1.5f;
    SKColor lip;

    /// <param name="value">A text's id, best, so that it follows the language; or the text itself.</param>
    [SetsRequiredMembers]
    public Label(string value, float size, SKColor color = default, Font? font = null) : base(value) =>
        (Size, Color, Font) = (size, color, font ?? Fonts.Display);

    /// <summary>Whole sentences, over several lines if need be.</summary>
    public static Label Reading(string value, SKColor color, float size = 21) => new(value, size, color, Fonts.Reading) { Wraps = true, BoldFont = Fonts.Bold };

    /// <summary>What a player or a stranger has written, letter for letter: it is no text's id and has no styles.</summary>
    public static Label Plain(string value, float size, SKColor color = default, Font? font = null) =>
        new("", size, color, font) { IsPlain = true, Value = value };

    /// <summary>A count that matters, in gold.</summary>
    public static Label Golden(string value, float size) => new(value, size, 0xFFFFE28A) { Foot = Hue.Gold.Main };

    /// <summary>Colour at the letters' feet, if it isn't the same all over.</summary>
    public SKColor? Foot { get => foot; set => Set(ref foot, value); }

    /// <summary>How dark the shadow is that keeps a title readable on the open sky.</summary>
    public float Shade { get => shade; set => Set(ref shade, value); }

    /// <summary>Thickens the letters by this much on every side.</summary>
    public float Heft { get => heft; set => Set(ref heft, value); }

    /// <summary>Colour of the copy just below; that of the slab's lettering comes by itself.</summary>
    public SKColor Lip { get => lip; set => Set(ref lip, value); }

    public float LipDepth { get => lipDepth; set => Set(ref lipDepth, value); }

    /// <summary>Colour of a line around the letters.</summary>
    public SKColor Outline { get; set => Set(ref field, value); }

    void IWritten.GroundChanged() => Changed();

    protected override Picture Picture(string text, Font font, float size, SKColor color)
    {
        var tone = color == default ? Node.GetAbove<SlabSkin>()?.ShownTone : null;
        return new Lettering(text, font, size, color != default ? color : tone?.Ink ?? Palette.Cream)
        {
            Lip = lip.Alpha > 0 ? lip : tone?.Lip ?? default,
            LipDepth = lipDepth,
            Foot = foot,
            Shade = shade,
            Heft = heft,
            Outline = Outline,
        };
    }
}
