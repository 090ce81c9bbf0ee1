/*
 * Builds one tree of nodes, twice the canvas each way, that lays out the game's building parts by
 * section for a single picture. Show clears the root, calls one method per section, and attaches
 * the tree only when it is complete. The sections use the same column edges, Left and Middle, and
 * their places are fixed numbers, so a section that grows has to be given room by hand. The small
 * types at the end draw the ground, the swatches and states that need a finger, such as a held
 * button.
 */
using SkiaSharp;

namespace Gridlume.Gallery;

/// <summary>
/// Every part that screens are built of, alive, in its states. Two canvases wide and high; <c>--size 1280x2272 kit</c> shows each at
/// its size.
/// </summary>
static class Kit
{
    /// <summary>
    /// The right column is 480 wide: 752 + 480 = 1232, which leaves the same 48 at the right edge
    /// as Left does at the left.
    /// </summary>
    const float Width = 1280, Left = 48, Middle = 752;

    public static void Show(Session session)
    {
        var root = session.Run.Root;
        foreach (var screen in root.Children.ToArray())
            screen.Destroy();
        // Halved, 1280 by 2272 units fill the 640 by 1136 canvas; the positions below are in the
        // unhalved units.
        var kit = new Node("Kit") { Scale = new(.5f) }.Sized(Width, 2272);
        kit.Add(new Panel((w, h) => new Ground(w, h)));
        Colours(kit);
        Buttons(kit, 622);
        Controls(kit, 622);
        // Stands in the space left of the clocks, whose row in Controls begins at 622 + 24 + 306 =
        // 952.
        var answer = kit.AddArea("Answer", Middle + 84, 949, 0, AnswerBubble.Height).Add(new AnswerBubble());
        Texts(kit, 1198);
        Icons(kit, 1198);
        Boards(kit, 1702);
        Words(kit, 2040);
        root.Add(kit);
        // Called once the bubble is in the live tree; the second that follows lets it and the held
        // buttons reach their state.
        answer.Show("SQUID");
        session.Wait(1);
    }

    /// <summary>
    /// y is not the top: the box reaches from y - 28 to y + 12, so a section can pass the line on
    /// which its heading sits.
    /// </summary>
    static void Head(Node kit, string text, float x, float y) =>
        kit.AddText("Head", x, y - 28, 400, 40, new(text, 30, Palette.Gold) { Align = Align.Start });

    static void Note(Node kit, string text, float x, float y, float width = 160, Align align = Align.Middle, float size = 16) =>
        kit.AddText("Note", x, y - 12, width, 24, new(text, size, Palette.Haze, Fonts.Reading) { Align = align });

    static void Colours(Node kit)
    {
        kit.AddPicture("Light", 168, 131, new Lamp(205));
        kit.AddPicture("Logo", 168, 105, new Logo(50));
        kit.AddText("Title", 328, 54, 600, 60, new("Lantern light", 56) { Align = Align.Start, Shade = .45f });
        kit.AddText("Note", 330, 120, 900, 32, new("Every part at its size on the 640 x 1136 canvas; lengths in canvas units.", 21, Palette.Haze, Fonts.Reading) { Align = Align.Start });

        Head(kit, "Colour", Left, 228);
        (string Hex, string Role)[] colours =
        [
            ("#140D3A", "Night 1"), ("#261760", "Night 2"), ("#35238A", "Edge"), ("#5940B4", "Dusk 1"), ("#674DC6", "Dusk 2"), ("#7F66DC", "Dusk 3"),
            ("#C6BBF6", "Haze"), ("#FFF8E9", "Paper"), ("#FDF0D8", "Paper 2"), ("#D3AE7E", "Paper edge"), ("#2A1B5C", "Ink"), ("#6E5F9C", "Ink soft"),
            ("#FFF1B8", "Glow"), ("#FFDF7A", "Gold 1"), ("#FFC142", "Gold 2"), ("#FFA629", "Gold 3"), ("#C9660F", "Gold edge"), ("#54240B", "Gold ink"),
            ("#FF7A2E", "Spill"), ("#F2607D", "Rose"), ("#4FC9A0", "Mint"), ("#5BB8F5", "Sky"), ("#8E66E8", "Violet"), ("#A9BDFF", "Moon"),
        ];
        // Twelve columns fill the width between the margins: the last starts at 48 + 11 * 99.5 =
        // 1142.5 and ends at 1232, with gaps of 10.
        const float pitch = 99.5f, width = 89.5f;
        for (var i = 0; i < colours.Length; i++)
        {
            var (x, y) = (Left + i % 12 * pitch, 248 + i / 12 * 108);
            // The hex strings in the list are not read from Palette, so a colour changed there has
            // to be changed here as well.
            var color = SKColor.Parse(colours[i].Hex);
            kit.AddSurface("Colour", x, y, width, 56, (w, h) => new Swatch(w, h, color));
            kit.AddText("Role", x - 4, y + 60, width + 8, 20, new(colours[i].Role, 15, default, Fonts.Bold));
            Note(kit, colours[i].Hex, x, y + 89, width, size: 14);
        }

        Head(kit, "Difficulty", Left, 518);
        (string Name, SKColor Color)[] difficulties =
        [
            ("With timer", Palette.WithTimer), ("Easy", Palette.Easy), ("Medium", Palette.Medium),
            ("Hard", Palette.Hard), ("Extreme", Palette.Extreme), ("Random", Palette.Random),
        ];
        for (var i = 0; i < difficulties.Length; i++)
        {
            kit.AddChip("Difficulty", Left + 200 + i * 166, 484, 154, difficulties[i].Name, difficulties[i].Color, chosen: true);
            // SKColor writes itself with the alpha first, as in #ff4fc9a0; the opaque ff is cut
            // off to give #4FC9A0. Only one # occurs, so a red of ff stays, and a colour that is
            // not opaque would keep its alpha.
            Note(kit, difficulties[i].Color.ToString().Replace("#ff", "#").ToUpperInvariant(), Left + 200 + i * 166, 549, 154);
        }
    }

    static void Buttons(Node kit, float y)
    {
        Head(kit, "Buttons", Left, y);
        (string State, Tone Tone)[] states = [("Primary", Tone.Gold), ("Pressed", Tone.Gold), ("Secondary", Tone.Dusk), ("Pressed", Tone.Dusk), ("Disabled", Tone.Dusk)];
        for (var i = 0; i < states.Length; i++)
        {
            var (state, tone) = states[i];
            var top = y + 24 + i * 100;
            // The three sizes share a middle line: 84 high at top, 64 at top + 10 and 46 at top +
            // 20 are centred at about top + 42, where the note stands too.
            Button[] buttons =
            [
                kit.AddButton("Large", Left, top, 248, 84, tone, state == "Disabled" ? "Locked" : "Next level", 36),
                kit.AddButton("Middle", Left + 272, top + 10, 168, 64, tone, "Collect", 25),
                kit.AddButton("Small", Left + 464, top + 20, 112, 46, tone, "Share", 21),
            ];
            foreach (var button in buttons)
            {
                button.Interactable = state != "Disabled";
                if (state == "Pressed")
                    button.Node.Add(new Held());
            }
            Note(kit, state, Left + 600, top + 42, 100, Align.Start);
        }
    }

    static void Controls(Node kit, float head)
    {
        Head(kit, "Controls", Middle, head);
        var y = head + 24;
        kit.AddSwitch("On", Middle, y + 8).IsOn = true;
        kit.AddSwitch("Off", Middle + 92, y + 8);
        (Tone Tone, GlyphKind Glyph)[] squares = [(Tone.Dusk, GlyphKind.Pause), (Tone.Rose, GlyphKind.Close), (Tone.Gold, GlyphKind.Play), (Tone.Dusk, GlyphKind.Lock)];
        for (var i = 0; i < squares.Length; i++)
            kit.AddButton("Square", Middle + 204 + i * 72, y, 60, squares[i].Tone, squares[i].Glyph).Interactable = i < 3;

        kit.AddTabs("Tabs", Middle, y + 84, 480, 60, ("Calm", new Icon(IconKind.Moon, 30), "No timer"), ("Timed", new Icon(IconKind.Clock, 30), "With timer"));
        kit.AddPurse("Coins", Middle, y + 168, 160, IconKind.Coin, "1,240", "More");
        kit.AddPurse("Lives", Middle + 172, y + 168, 118, IconKind.Heart, "5");
        kit.AddBadge("Count", Middle + 317, y + 190, "3");
        kit.AddBadge("New", Middle + 367, y + 190, "New", 28);
        kit.AddPrice("Price", Middle + 444, y + 190, IconKind.Key, "5");

        kit.AddBar("Bar", Middle, y + 240, 232, share: .62f);
        var paper = kit.AddSheet("Paper", Middle + 248, y + 228, 232, 50, 16, 0).Node;
        paper.AddBar("Bar", 16, 19, 92, 12, .4f, onPaper: true);
        paper.AddBar("Full", 124, 19, 92, 12, 1, onPaper: true).Hue = BarFill.Mint;

        kit.AddClock("Clock", Middle + 182, y + 306, 144, "01:12").Left = .8f;
        var last = kit.AddClock("LastSeconds", Middle + 336, y + 306, 144, "00:08");
        // The text and the share left have to be matched by hand: 8 seconds at .13 fit a clock of
        // about a minute. The colour is changed by a call of its own.
        last.Left = .13f;
        last.colorChangeStatus(isCalm: false);

        kit.AddSurface("Well", Middle, y + 384, 232, 96, (w, h) => new Well(w, h)).Node.AddText("Text", 0, 10, 232, 50, new("Well", 25));
        Note(kit, "holds what is read", Middle, y + 447, 232);
        var sheet = kit.AddSheet("Sheet", Middle + 248, y + 384, 232, 96, 24, 6).Node;
        sheet.AddText("Text", 0, 8, 232, 50, new("Sheet", 25, Palette.Ink));
        sheet.AddText("Note", 0, 48, 232, 24, new("holds content", 16, Palette.QuietOnPaper, Fonts.Reading));
    }

    static void Texts(Node kit, float y)
    {
        Head(kit, "Text", Left, y);
        (string Text, float Size, Face Font, string Use, float Line)[] texts =
        [
            ("Classic", 56, Fonts.Display, "56 hero card, reward", 48), ("Level complete!", 44, Fonts.Display, "44 ribbon, main button", 112),
            ("Settings", 36, Fonts.Display, "36 heading, counter", 165), ("SQUID", 30, Fonts.Answer, "30 answer", 211),
            ("Two players", 25, Fonts.Display, "25 card, row, word", 252), ("Animals", 21, Fonts.Display, "21 tile, chip, number", 290),
            ("Find every word on the board.", 21, Fonts.Reading, "21 reading text", 327), ("Three new puzzles", 18, Fonts.Reading, "18 caption", 364),
            ("12/20", 16, Fonts.Bold, "16 smallest", 397),
        ];
        // line is the middle of a box 70 high, measured from y, so that text of any size here sits
        // level with its note.
        foreach (var (text, size, font, use, line) in texts)
        {
            kit.AddText("Text", Left, y + line - 35, 440, 70, new(text, size, default, font) { Align = Align.Start });
            Note(kit, use, Left + 440, y + line, 200, Align.End);
        }
    }

    static void Icons(Node kit, float y)
    {
        Head(kit, "Icons", Middle, y);
        IconKind[] icons =
        [
            IconKind.Coin, IconKind.Key, IconKind.Heart, IconKind.Video, IconKind.Magnifier, IconKind.Pencil, IconKind.Tap, IconKind.Eye, IconKind.Lock, IconKind.Trophy,
            IconKind.Clock, IconKind.Star, IconKind.Calendar, IconKind.Bolt, IconKind.Rows, IconKind.Cup, IconKind.Puzzle, IconKind.Duo, IconKind.Lantern, IconKind.Moon,
        ];
        for (var i = 0; i < icons.Length; i++)
            kit.AddPicture("Icon", Middle + 44 + i % 5 * 98, y + 62 + i / 5 * 78, new Icon(icons[i], 60));
        // GetValues orders the glyphs by value. The first twenty are shown, ten to a row; a glyph
        // past them is left out, and fewer than twenty would throw.
        for (var i = 0; i < 20; i++)
            kit.AddSign("Glyph", Middle + 22 + i % 10 * 48.4f, y + 382 + i / 10 * 52, Enum.GetValues<GlyphKind>()[i], 36);
    }

    static void Boards(Node kit, float y)
    {
        const float cell = 42, width = 184, height = 192;
        string[] rows = ["GLOW", "RAIN", "IDEA", "DUSK"];
        string[] names = ["Purple", "Green", "Red", "Blue", "White", "Night"];
        Head(kit, "Boards", Left, y);
        // names is matched to this list by place, so a choice added to BoardColor needs a name
        // here, or names[i] runs past its end.
        BoardColor[] colors = [.. BoardColor.Choices, BoardColor.Night];
        for (var i = 0; i < colors.Length; i++)
        {
            var color = colors[i];
            var x = Left + i * 200;
            kit.AddPicture("Glow", x + width / 2, y + 24 + height / 2, new SheetGlow(width, height, 24));
            // At, below, gives the centre of a cell on the board. Columns and rows count from 0
            // and 1.5 is the middle, so At(1, 2) is x = 92 - 21 = 71 and y = 96 - Board.Rise + 21.
            var board = kit.AddPicture("Board", x + width / 2, y + 24 + height / 2, new Board(width, height, color, 4, 4, cell) { Corner = 24 }).Node;
            (float X, float Y) At(float column, float row) => (width / 2 + (column - 1.5f) * cell, height / 2 - Board.Rise + (row - 1.5f) * cell);
            // column and row name the middle of the mark, and way its reach in cells: middle 1.5
            // with (3, 0) runs from column 0 to column 3.
            void Mark(float column, float row, System.Numerics.Vector2 way, SKColor mark) =>
                board.AddPicture("Mark", At(column, row).X, At(column, row).Y, new WordLine(way * cell, cell, mark, color.IsNight));
            Mark(1.5f, 0, new(3, 0), Palette.FoundWords[1]);
            Mark(3, 2, new(0, 2), Palette.FoundWords[0]);
            var light = board.AddArea("Light", At(1, 2).X, At(1, 2).Y, 0, 0);
            light.Rotation = -45;
            // Two cells along the diagonal are 2 * 42 * 1.4142, about 118.8: from the centre of
            // column 0, row 1 to that of column 2, row 3, with At(1, 2) halfway.
            light.Add(new Drag(cell, 2 * cell * 1.4142f));
            for (var letter = 0; letter < 16; letter++)
            {
                var (column, row) = (letter % 4, letter / 4);
                // Picks the three letters under the light, at (0, 1), (1, 2) and (2, 3), so it has
                // to agree with the place and length of Drag.
                var isLit = column == row - 1;
                board.AddPicture("Letter", At(column, row).X, At(column, row).Y, new GridLetter(rows[row][column..(column + 1)], cell * (isLit ? .72f : .66f), isLit ? Palette.WarmInk : color.Ink));
            }
            kit.AddText("Name", x, y + 226, width, 24, new(names[i], 18, default, Fonts.Bold));
        }
    }

    static void Words(Node kit, float y)
    {
        Head(kit, "Found words", Left, y);
        kit.AddWindows("Found", Left + 240, y - 18, 192, 18, 7, 4);
        for (var i = 0; i < Palette.FoundWords.Length; i++)
        {
            var (x, top) = (Left + i % 4 * 108, y + 24 + i / 4 * 74);
            kit.AddSurface("Paper", x, top, 96, 44, (w, h) => new BadgePlate(w - 5, h - 5, Tone.Paper) { OnPaper = true });
            kit.AddPicture("Mark", x + 48, top + 22, new WordLine(new(47, 0), 57, Palette.FoundWords[i]));
            kit.AddText("Word", x, top, 96, 44, new("WORD", 21, Palette.Ink));
        }
        kit.AddArea("Celebration", 654 - 272, y + 76, 544, 10).AddRibbon("Well done!", 250, 68, 36);
        Note(kit, "Ribbon: titles of celebrations", 534, y + 155, 240);
        var tile = kit.AddTile("Current", 846, y - 8, new CategoryPicture(7, 82), "Ocean");
        // The bar and its text are given separately, so .6 has to be kept equal to 12 / 20 by
        // hand.
        tile.ShowProgress(.6f, "12/20");
        tile.IsCurrent = true;
        kit.AddTile("Locked", 1047, y - 8, new CategoryPicture(23, 82), "Travel").ShowPrice(250);
    }

    sealed record Ground(float Width, float Height) : Surface(Width, Height)
    {
        /// <summary>
        /// Holds because Draw paints the whole canvas with colours whose alpha is FF; a see-through
        /// colour there would make it untrue.
        /// </summary>
        public override bool IsOpaque => true;

        public override void Draw(SKCanvas canvas)
        {
            using var paint = Brush.Fill(Box.Top, Box.Bottom, 0xFF1B1148, 0xFF2A1A66, 0xFF3A2279);
            canvas.DrawPaint(paint);
        }
    }

    sealed record Swatch(float Width, float Height, SKColor Color) : Surface(Width, Height)
    {
        public override void Draw(SKCanvas canvas)
        {
            canvas.Flat(Shape.Rect(Box, 16), Color);
            // The thin outline keeps swatches such as Night 1 apart from the ground, which is
            // nearly as dark.
            using var pen = Brush.Pen(Palette.Haze.Fade(.22f), 1.5f);
            canvas.DrawRoundRect(Box, 16, 16, pen);
        }
    }

    /// <summary>The light under a finger that has stopped.</summary>
    sealed class Drag(float cell, float length) : Graphic
    {
        readonly SelectionLight light = new(cell, 45);

        /// <summary>
        /// length runs between the centres of the first and last letter; light.End is added at both
        /// ends so that the light reaches past them.
        /// </summary>
        public override void Draw(Painter painter) => painter.DrawWide(light, length + light.End * 2, light.End);
    }

    /// <summary>Keeps a finger on its button.</summary>
    sealed class Held : Component
    {
        /// <summary>
        /// Has to be on the button's own node, or Get finds none. The press is made on start and no
        /// release follows, so the button stays down for the picture.
        /// </summary>
        protected override void OnStart() => Node.Get<Button>()!.TouchDown(Run.Pointer);
    }
}
