/*
 * Builds a line to write in, with a cross that empties it. AddField puts the label, the TextField
 * and the cross on one node, then adds a FieldState that polls the field at each Update. That
 * shows or hides the cross, sets the text's colour and has the frame drawn while the field has
 * focus.
 */
using SkiaSharp;

namespace Gridlume;

public static partial class Parts
{
    /// <summary>A line to write in: 480 x 76. A gold line marks that it is being written in.</summary>
    public static TextField AddField(this Node parent, string name, float x, float y, float width, string placeholder)
    {
        const float height = 76;
        var node = parent.AddSurface(name, x, y, width, height, (w, h) => new Dent(w, h) { Strength = .75f }).Node;
        // Ends 6 short of the cross's area: at 480 wide the text runs from 28 to 408 and the area
        // starts at 414.
        var text = node.AddText("Text", 28, 0, width - 100, height, new(placeholder, 30, Palette.Ink) { Align = Align.Start });
        var field = node.Add(new TextField { Label = text });
        var clear = node.AddArea("Clear", width - 66, height / 2 - 28, 56, 56);
        clear.Add(new Button(() =>
        {
            // The cross stays until FieldState's next Update finds the value empty.
            field.Value = "";
            field.Select();
        }));
        clear.AddPicture("Cross", 28, 28, new ClearMark());
        node.Add(new FieldState(field, clear));
        return field;
    }

    /// <summary>Shows whether a field is being written in, and whether it holds anything yet.</summary>
    sealed class FieldState(TextField field, Node clear) : Graphic, IUpdate
    {
        bool isLined;

        public void Update()
        {
            Set(ref isLined, field.HasFocus);
            clear.Active = field.Value != "";
            field.Label.Color = clear.Active ? Palette.Ink : Palette.QuietOnPaper;
        }

        public override void Draw(Painter painter)
        {
            if (!isLined)
                return;
            // A stroke is centred on its path, so taking 3 off each side length keeps its outer
            // edge on the node's: 477 + 3 = 480.
            var (width, height) = (Node.Width - 3, Node.Height - 3);
            using var pen = Brush.Pen(Hue.Gold.Main, 3);
            var frame = SKRect.Create(-width / 2, -height / 2, width, height);
            painter.Reaches(frame);
            painter.Canvas.DrawRoundRect(frame, 22.5f, 22.5f, pen);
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
