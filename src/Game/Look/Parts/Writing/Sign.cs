/*
 * Draws one glyph in a given colour or, without one, in the ink and lip of the slab above it. The
 * picture is made at the first Draw and kept until Kind or the ground changes.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>A glyph among the lettering of a slab.</summary>
public sealed class Sign(GlyphKind kind, float size, SKColor color = default) : Graphic, IWritten
{
    GlyphKind kind = kind;
    Picture? picture;

    public float Size => size;

    public GlyphKind Kind
    {
        get => kind;
        set
        {
            kind = value;
            picture = null;
            Changed();
        }
    }

    public override void Draw(Painter painter) => painter.Draw(picture ??= MakePicture(), opacity: Opacity);

    /// <summary>
    /// The kept glyph holds the tone found when it was made, so a new tone needs a new glyph.
    /// </summary>
    void IWritten.GroundChanged()
    {
        picture = null;
        Changed();
    }

    Glyph MakePicture()
    {
        if (color != default)
            return new(kind, size, color);
        // Off a slab there is no tone: cream ink, and the default lip.
        var tone = Node.GetAbove<SlabSkin>()?.ShownTone;
        return new(kind, size, tone?.Ink ?? Palette.Cream) { Lip = tone?.Lip ?? default };
    }
}

public static partial class Parts
{
    public static Sign AddSign(this Node parent, string name, float x, float y, GlyphKind kind, float size, SKColor color = default) =>
        parent.AddArea(name, x - size / 2, y - size / 2, size, size).Add(new Sign(kind, size, color));
}
