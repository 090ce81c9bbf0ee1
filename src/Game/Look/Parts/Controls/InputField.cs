/*
 * Builds the fields that a player writes in and draws the signs of writing around them. AddField
 * and AddNote each set a label into a dent, give it to a TextField, and add a FieldState to the
 * same node. FieldState reads the field's focus, caret and value on every Update and keeps what
 * Draw needs for frame and caret. Overflowed and Refused reach it as events, held only while it is
 * enabled.
 */
using System.Numerics;
using SkiaSharp;

namespace Gridlume;

public static partial class Parts
{
    /// <summary>A line to write in: 480 x 76. A gold line marks that it is being written in.</summary>
    /// <param name="clear">What the cross at its end does; by itself it empties the line.</param>
    public static TextField AddField(this Node parent, string name, float x, float y, float width, string placeholder, float size = 30, Action? clear = null)
    {
        const float height = 76;
        var node = parent.AddDent(name, x, y, width, height);
        var label = new Label(placeholder, size, Palette.Ink, size < 30 ? Fonts.Reading : Fonts.Display) { Align = Align.Start };
        var row = size * label.Font.LineHeight;
        // The text box is one line high and centred. At a width of 480 it runs from 28 to 408,
        // which leaves 6 before the cross's area at 414.
        var field = node.Add(new TextField { Label = node.AddText("Text", 28, (height - row) / 2, width - 100, row, label) });
        var cross = node.AddArea("Clear", width - 66, height / 2 - 28, 56, 56);
        // A given action replaces Empty altogether, so it has to empty the field itself if that is
        // wanted.
        cross.Add(new Button(clear ?? Empty));
        cross.AddPicture("Cross", 28, 28, new ClearMark());
        node.Add(new FieldState(field, cross));
        return field;

        void Empty()
        {
            field.Value = "";
            field.Select();
        }
    }

    /// <summary>Several lines to write in.</summary>
    public static TextField AddNote(this Node parent, string name, float x, float y, float width, float height, string placeholder)
    {
        var node = parent.AddDent(name, x, y, width, height);
        var label = new Label(placeholder, 23, Palette.Ink, Fonts.Reading) { Align = Align.Start, VerticalAlign = Align.Start };
        var field = node.Add(new TextField { Label = node.AddText("Text", 28, 18, width - 56, height - 30, label), IsMultiline = true, MaxLength = 1000 });
        node.Add(new FieldState(field, null));
        return field;
    }

    static Node AddDent(this Node parent, string name, float x, float y, float width, float height) =>
        parent.AddSurface(name, x, y, width, height, (w, h) => new Dent(w, h) { Strength = .75f }).Node;

    /// <summary>Shows whether a field is being written in and where, and whether it holds anything yet.</summary>
    sealed class FieldState(TextField field, Node? cross) : Graphic, IUpdate
    {
        const double Blink = .53;

        bool isLined, isCaretLit, isMarked;
        Vector2 caret;
        /// <summary>
        /// Start of the blink cycle: renewed while the caret moves or the field has no focus, so
        /// the caret is lit on gaining focus.
        /// </summary>
        double movedAt;

        public void Update()
        {
            // It doesn't blink while the player types.
            if (caret != field.CaretPlace || !isLined) movedAt = Run.Clock.RealTime;
            // Must follow the comparison above, which needs the caret's place from the previous
            // update.
            Set(ref caret, field.CaretPlace);
            Set(ref isLined, field.HasFocus);
            // Lit for the first .53 s of each 1.06 s: .6 s after the last move it is dark, after
            // 1.1 s lit again.
            Set(ref isCaretLit, isLined && (Run.Clock.RealTime - movedAt) % (2 * Blink) < Blink);
            Set(ref isMarked, isLined && field.IsSuggestion);
            cross?.Active = field.Value != "";
            field.Label.Color = field.Value != "" ? Palette.Ink : Palette.QuietOnPaper;
        }

        public override void Draw(Painter painter)
        {
            if (!isLined)
                return;
            // The pen is 3 wide and centred on its path, so a frame smaller by 3 keeps the outer
            // edge of the line on the node's edge.
            var (width, height) = (Node.Width - 3, Node.Height - 3);
            using var pen = Brush.Pen(Hue.Gold.Main, 3);
            var frame = SKRect.Create(-width / 2, -height / 2, width, height);
            painter.Reaches(frame);
            painter.Canvas.DrawRoundRect(frame, 22.5f, 22.5f, pen);
            if (isCaretLit || isMarked)
                DrawCaret(painter.Canvas);
        }

        protected override void OnEnable()
        {
            field.Overflowed += Refuse;
            field.Refused += Refuse;
        }

        protected override void OnDisable()
        {
            field.Overflowed -= Refuse;
            field.Refused -= Refuse;
        }

        void Refuse() => Node.Refuse(5);

        /// <summary>Or, behind a text that the next letter replaces, a mark as long as that.</summary>
        void DrawCaret(SKCanvas canvas)
        {
            var text = field.Label.Node;
            // The text's top left corner in this node's space, where y points up; the canvas
            // counts y downwards, hence the subtraction of corner.Y below.
            var corner = Node.FromCanvas(text.ToCanvas(new(-text.Width / 2, text.Height / 2)));
            // The caret stops at the right edge of the text box, however long the text. At size 30
            // half is 16.5, so the caret is 33 high.
            var (x, y, half) = (corner.X + Math.Min(caret.X, text.Width), caret.Y - corner.Y, field.Label.Size * .55f);
            if (isMarked)
            {
                using var mark = Brush.Fill(Hue.Gold.Main.Fade(.45f));
                canvas.DrawRoundRect(new(corner.X - 4, y - half, x + 4, y + half), 8, 8, mark);
                return;
            }
            using var pen = Brush.Pen(0xFFF08A17, 2.6f);
            canvas.DrawLine(x, y - half, x, y + half, pen);
        }
    }

    sealed record ClearMark() : Surface(34, 34)
    {
        public override void Draw(SKCanvas canvas)
        {
            canvas.Dot(0, 0, 17, 0xFFC4A46E);
            canvas.Draw(new Glyph(GlyphKind.Close, 22, Palette.Cream));
        }
    }
}
