using SkiaSharp;

namespace Gridlume;

/// <summary>A line of a list on paper: a coloured square with a glyph, and what it stands for. 76 from one to the next.</summary>
public static partial class Parts
{
    public const float RowPitch = 76;

    /// <summary>What follows the name is added to the row; its right edge is the row's.</summary>
    public static Node AddListRow(this Node parent, string name, float y, GlyphKind glyph, SKColor color, string text, bool line = true)
    {
        const float width = 480;
        var row = parent.AddArea(name, 32, y, width, 64);
        row.AddPicture("Icon", 22, 32, new GlyphTile(glyph, color));
        row.AddText("Text", 62, 0, width - 62 - 90, 64, new(text, 25, Palette.Ink, Fonts.Bold) { Align = Align.Start });
        if (line)
            row.AddSurface("Line", 0, 69, width, 2, (w, h) => new Divider(w));
        return row;
    }

    /// <summary>A row that is switched on and off, wherever it is pressed.</summary>
    public static Toggle AddSwitchRow(this Node parent, string name, float y, GlyphKind glyph, SKColor color, string text, bool line = true)
    {
        var row = parent.AddListRow(name + "Row", y, glyph, color, text, line);
        var toggle = row.AddSwitch(name, 404, 11);
        toggle.Reach = row;
        return toggle;
    }

    /// <summary>A row that leads somewhere.</summary>
    public static Button AddLinkRow(this Node parent, string name, float y, GlyphKind glyph, SKColor color, string text, bool line = true)
    {
        var row = parent.AddListRow(name, y, glyph, color, text, line);
        row.AddSign("Next", 470, 32, GlyphKind.Next, 26, 0xFFB39B78);
        return row.Add(new Button());
    }
}

/// <summary>A small coloured square that carries a white glyph.</summary>
public sealed record GlyphTile(GlyphKind Glyph, SKColor Color) : Surface(44, 44)
{
    public override void Draw(SKCanvas canvas)
    {
        using var shape = Shape.Rect(Box, Width * .32f);
        canvas.Solid(shape, new Hue(Color.Lit(.25f), Color, Color.Dim(.05f)), 1.8f, .5f, .25f);
        canvas.Draw(new Glyph(Glyph, Width * .64f, SKColors.White));
    }
}

/// <summary>The line between two rows on paper.</summary>
public sealed record Divider(float Width) : Surface(Width, 2)
{
    public override void Draw(SKCanvas canvas) => canvas.Flat(Shape.Rect(Box, 1), 0xFFEBD7B2);
}
