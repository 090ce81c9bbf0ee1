namespace Gridlume;

/// <summary>A count or a short word on the corner of something. It is as wide as it needs to be and hides when empty.</summary>
public sealed class Badge(Tone tone) : Graphic, IArrange
{
    Label? label;
    BadgePlate? plate;

    public bool OnPaper { get; init; }

    public string Value { get => Label.Value; set => Label.Value = value; }

    public Label Label => label ??= Node.GetBelow<Label>(inactiveToo: true)!;

    public void Arrange()
    {
        var text = Label.Value;
        Node.Width = text.Length == 0 ? 0 : Math.Max(Node.Height, Label.PreferredWidth + Node.Height * .62f);
    }

    public override void Draw(Painter painter)
    {
        var (width, height) = (Node.Width, Node.Height);
        if (width <= 0)
            return;
        if (plate?.Width != width || plate.Height != height)
            plate = new(width, height, tone) { OnPaper = OnPaper };
        painter.Draw(plate, opacity: Opacity);
    }
}

public static partial class Parts
{
    /// <summary>Around a point.</summary>
    public static Badge AddBadge(this Node parent, string name, float x, float y, string text, float height = 30, Tone? tone = null)
    {
        var badge = parent.AddArea(name, x - height / 2, y - height / 2, height, height).Add(new Badge(tone ?? Tone.Rose));
        badge.Node.Add("Text").Fill().Add(new Label(text, height * .64f, (tone ?? Tone.Rose).Ink) { MinSize = height * .64f });
        return badge;
    }

    /// <summary>What something costs, around a point: gold for what is to be pressed next, paper or dusk elsewhere.</summary>
    public static Label AddPrice(this Node parent, string name, float x, float y, IconKind icon, string price, Tone? tone = null)
    {
        var slab = parent.AddSlab(name, x - 40, y - 15.5f, 80, 31, tone ?? Tone.Gold, 14, 3).Node;
        var label = new Label(price, 21);
        slab.AddRow("Row", 2, 0, 76, 28, new Image(new Icon(icon, 24) { Shade = .2f }), label).Gap = 6;
        return label;
    }
}
