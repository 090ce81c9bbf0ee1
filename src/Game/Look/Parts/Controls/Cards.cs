using SkiaSharp;

namespace Gridlume;

/// <summary>What stands on the card of a mode.</summary>
public sealed record ModeCard(Button Button, Label Title, Label? Info);

public static partial class Parts
{
    /// <summary>A way to play: its icon in its own light, its name, and a line about it. 288 x 120 on the home screen, 264 x 96 below a sheet.</summary>
    public static ModeCard AddModeCard(
        this Node parent, string name, float x, float y, float width, float height,
        IconKind icon, SKColor light, string title, string? info = null, Action? pressed = null)
    {
        const float depth = 6;
        var button = parent.AddButton(name, x, y, width, height, Tone.Dusk, pressed, 24, depth);
        var (card, face) = (button.Node, height - depth);
        var isLarge = height > 100;
        var (middle, left) = isLarge ? (56, 104) : (48, 90);
        card.AddPicture("Light", width / 2, face / 2, new Gleam(width, face, 24, light, Palette.Dusk, middle, face / 2, isLarge ? 104 : 88, .6f));
        var cells = isLarge ? new CellSteps() : new CellSteps(18, .14f);
        card.AddPicture("Cells", width - 14 - cells.Width / 2, face - 14 - cells.Height / 2, cells);
        card.AddPicture("Icon", middle, face / 2, new Icon(icon, isLarge ? 68 : 56));
        var titleAt = info is null ? face / 2 : face / 2 - 13;
        var label = card.AddText("Title", left, titleAt - 18, width - left - 12, 36, new(title, 25) { Align = Align.Start });
        if (info is null)
            return new(button, label, null);
        var line = new Label(info, 18, Palette.QuietOnDusk, Fonts.Reading) { Align = Align.Start };
        return new(button, label, card.AddText("Info", left, face / 2 + 5, width - left - 12, 26, line));
    }

    /// <summary>A paper tag on a button's upper edge: an extra that comes with the press.</summary>
    /// <param name="right">Where it ends.</param>
    public static Label AddTag(this Node parent, string name, float right, float y, Picture icon, string text, float width = 84)
    {
        const float height = 40;
        var tag = parent.AddArea(name, right - width, y - height / 2, width, height);
        tag.Add(new SlabSkin(Tone.Paper, 18, 3) { Shade = .35f });
        var label = new Label(text, 21);
        tag.AddRow("Row", 8, 0, width - 16, height - 3, new Image(icon), label).Gap = 6;
        return label;
    }

    /// <summary>One thing that the player gains, around a point: its picture and how many. Stands on a warm field.</summary>
    public static Label AddGain(this Node parent, string name, float x, float y, Picture picture, string count)
    {
        var side = picture.Size.Height;
        var node = parent.AddArea(name, x - side / 2, y - side / 2, side, side);
        node.AddPicture("Picture", side / 2, side * .22f, picture);
        return node.AddText("Text", -16, side * .96f - 20, side + 32, 40, new(count, 25, Palette.WarmInk) { Lip = Tone.Gold.Lip!.Value });
    }

    /// <summary>What the player gains, or has to lose, large on a warm field across a sheet.</summary>
    /// <returns>The picture.</returns>
    public static Node AddTreasure(this Node sheet, string name, float y, float height, Picture picture, string count, string note = "")
    {
        const float noteHeight = 32;
        var field = sheet.AddSurface(name, 32, y, sheet.Width - 64, height, (w, h) => Field.Warm(w, h)).Node;
        var image = new Image(picture);
        var room = note == "" ? height : height - noteHeight;
        if (note != "") field.AddText("Note", 16, room - 14, field.Width - 32, noteHeight, new(note, 21, 0xFF8A4A12, Fonts.Reading));
        field.AddRow("Row", 0, 0, field.Width, room, image, new Label(count, 56, Palette.WarmInk) { Lip = Tone.Gold.Lip!.Value }).Gap = 18;
        return image.Node;
    }
}
