using SkiaSharp;

namespace Gridlume;

/// <summary>A word of the list. Once found it is struck through, in the colour of its mark.</summary>
public sealed class TargetLabel(string word, Text text) : Graphic, ITouch
{
    /// <summary>How far the line reaches past the word.</summary>
    const float Beyond = 6;

    Line? line;
    float struck;

    /// <summary>As it stands on the board.</summary>
    public string Word => word;

    public Text Text => text;

    /// <summary>An entry that writes the word as it is spelled: "SEA SLUG".</summary>
    public static TargetLabel Add(Node parent, string word, float size)
    {
        var written = CSVManager.Instance.ClassicCategoryCSVDetails.Words.Spelled(word);
        var node = parent.Add(new Node(word));
        var text = node.Add(new Text(written) { Font = Fonts.Words, Size = size, Color = Palette.Cream });
        return node.Add(new TargetLabel(word, text));
    }

    public float Length { get; private set; } = text.PreferredWidth;

    public event Action? Struck;

    /// <summary>Takes at least so much room.</summary>
    public void Reserve(float length) => Length = Math.Max(Length, length);

    /// <summary>Makes the word smaller, by a share.</summary>
    public void Fit(float share)
    {
        text.Size *= share;
        Length *= share;
    }

    public void Strike(SKColor color, float seconds)
    {
        Struck.Raise();
        Length = text.PreferredWidth;
        color = color.Lit(.25f);
        text.Color = color.Fade(.8f);
        line = new(color);
        if (seconds > 0)
            this.Change(0, 1, seconds, share => Set(ref struck, share), Ease.OutCubic);
        else
            Set(ref struck, 1);
    }

    bool ITouch.ShowsHand => GamePlayData.instance?.Powers?.Tap?.HelpsWith(this) == true;

    void ITouch.TouchDown(Pointer pointer) => GamePlayData.instance?.TapOnTargetWodButtonPressed(this);

    public override void Draw(Painter painter)
    {
        if (line == null || struck == 0)
            return;
        var whole = Length + Beyond * 2;
        var width = Math.Max(line.Size.Width, whole * struck);
        painter.DrawWide(line, width, Line.Thickness, (width - whole) / 2);
    }

    sealed record Line(SKColor Color) : Picture
    {
        public const float Thickness = 3;

        public override SKSize Size => new(Thickness * 4, Thickness);

        public override void Draw(SKCanvas canvas)
        {
            using var bar = Shape.Rect(-Thickness * 2, -Thickness / 2, Thickness * 4, Thickness, Thickness / 2);
            canvas.Flat(bar, Color);
        }
    }
}
