using SkiaSharp;

namespace Gridlume;

/// <summary>The frame of a popup. Content is placed on its sheet, from the sheet's upper left corner; padding is 32.</summary>
/// <param name="Body">Fills the canvas, for what stands beside the sheet.</param>
public sealed record Popup(Node Body, Node Sheet)
{
    public const float Width = 544;
}

/// <summary>Paper with its glow and shadow.</summary>
public sealed class SheetSkin(float corner = 32, float depth = 8) : Graphic
{
    Sheet? sheet;
    SheetGlow? glow;

    /// <summary>How dark its shadow is.</summary>
    public float Shade { get; init; } = .5f;

    public override void Draw(Painter painter)
    {
        var size = Node.Size;
        if (sheet is null || sheet.Width != size.X || sheet.Height != size.Y)
        {
            sheet = new(size.X, size.Y, corner, depth);
            glow = new(size.X, size.Y, corner) { Shade = Shade };
        }
        painter.Draw(glow!, opacity: Opacity);
        painter.Draw(sheet, opacity: Opacity);
    }
}

public static partial class Parts
{
    /// <summary>
    /// Turns a screen into a popup: what was there before sinks into the night, and a sheet lies over it. The children
    /// "BlackBg" and "MainContent" are those that screens come and go by.
    /// </summary>
    /// <param name="top">The sheet's upper edge on the canvas.</param>
    public static Popup AddPopup(this Node screen, float top, float height, float night = .5f)
    {
        const float margin = 24;
        var body = screen.AddPopupBody(night);
        body.Add(new UIPopup { PortraitScale = Math.Min(1, (Stage.Height - 2 * margin) / height), LandscapeScale = Stage.Width / Stage.Height });
        return new(body, body.AddSheet("Sheet", (Stage.Width - Popup.Width) / 2, top, Popup.Width, height).Node);
    }

    /// <summary>The same without a sheet.</summary>
    public static Node AddPopupBody(this Node screen, float night = .5f)
    {
        screen.Fill().Add("BlackBg", behind =>
        {
            behind.Fill().Add(new Surroundings(night));
            behind.Add<FadeObjectAnim>();
            behind.Add<TouchShield>();
        });
        var body = screen.Add("MainContent").Fill();
        body.Add<ScaleObjectAnim>();
        return body;
    }

    /// <summary>For a popup under which a level's clock stands: nothing behind it can be read.</summary>
    public static void HideBoard(this Node screen) => screen.GetBelow<Surroundings>()!.Blur = 30;

    public static SheetSkin AddSheet(this Node parent, string name, float x, float y, float width, float height, float corner = 32, float depth = 8) =>
        parent.AddArea(name, x, y, width, height).Add(new SheetSkin(corner, depth));

    /// <summary>The plate on a sheet's upper edge, as wide as its title needs.</summary>
    public static Label AddTitle(this Node sheet, string text, float size = 36, float height = 78, Picture? icon = null)
    {
        var plate = sheet.AddSlab("Title", 0, -height / 2 + 3, 320, height, Tone.Dusk, 24, 6).Node;
        var title = new Label(text, size);
        var row = icon is null ? plate.AddRow("Row", 0, 0, 320, height - 6, title) : plate.AddRow("Row", 0, 0, 320, height - 6, new Image(icon), title);
        row.Gap = 14;
        plate.Add(new TitleFitter(row));
        return title;
    }

    /// <summary>The cross on a sheet's upper right corner.</summary>
    public static Button AddClose(this Node sheet, string name, Action? pressed = null) =>
        sheet.AddButton(name, sheet.Width - 42, -22, 60, Tone.Rose, GlyphKind.Close, pressed);

    /// <summary>The ribbon across a sheet's upper edge, for great moments only: a win, a gift, the end of the time.</summary>
    public static Label AddRibbon(this Node sheet, string text, float width = 496, float height = 84, float size = 44)
    {
        var ribbon = sheet.AddPicture("Ribbon", sheet.Width / 2, height / 2 - 36, new Ribbon(width, height)).Node;
        return ribbon.AddText("Text", 24, 0, width - 48, height, new(text, size, SKColors.White) { Lip = 0xFF8E1F48, LipDepth = 3, Heft = .4f });
    }
}

/// <summary>Makes a title's plate as wide as the title, within the sheet.</summary>
sealed class TitleFitter(Row row) : Component, IArrange
{
    const float Narrowest = 320, Margin = 48;

    public void Arrange()
    {
        var needed = row.Node.Children.Sum(item => item.Get<Label>()?.PreferredWidth ?? item.Width + row.Gap) + 2 * Margin;
        // The close button's place stays free.
        var room = Node.Parent!.Width - 100;
        var width = Math.Clamp(MathF.Ceiling(needed / 8) * 8, Narrowest, Math.Max(Narrowest, room));
        var height = Node.Height;
        Node.Place((Node.Parent.Width - width) / 2, -height / 2 + 3, width, height);
        row.Node.Place(Margin / 2, 0, width - Margin, height - 6);
        row.Arrange();
    }
}
