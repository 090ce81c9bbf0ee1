namespace Gridlume;

/// <summary>One of several boards to choose from, across a page: its picture, its name with room for a line below, and a button at its end.</summary>
public sealed record BoardRow(Node Node, SlabSkin Skin, Image Window, Image Board, Label Title)
{
    public const float Width = 592, Height = 196, Pitch = 212, TextLeft = 198, ButtonX = 508, Middle = 95, WindowSide = 158;

    public static BoardRow Add(Node parent, string name, float y, string title, Daylight light, MiniBoard board)
    {
        var skin = parent.AddSlab(name, 24, y, Width, Height, Tone.Paper, 24, 6);
        var row = skin.Node;
        return new(row, skin,
            row.AddPicture("Window", Middle, Middle, new Field(WindowSide, WindowSide, light.Top, light.Bottom)),
            row.AddPicture("Board", Middle, Middle, board),
            row.AddText("Title", TextLeft, 50, 240, 52, new(title, 36) { Align = Align.Start }));
    }

    /// <param name="row">All of it can be pressed.</param>
    public static Button AddPlay(Node row, string name, Tone tone, Action pressed)
    {
        var button = row.AddButton(name, ButtonX - 60, Middle - 50, 120, 104, tone, pressed, 32, 8);
        button.Reach = row;
        button.Node.AddSign("Sign", 61, 48, GlyphKind.Play, 58);
        return button;
    }
}
