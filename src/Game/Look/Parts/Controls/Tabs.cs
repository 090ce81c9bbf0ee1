namespace Gridlume;

/// <summary>Several buttons in one well, of which one is chosen: a paper tab lies there, and slides to the next.</summary>
public sealed class Tabs : Component
{
    readonly List<(Button Button, Label Label)> tabs = [];
    readonly Node marker;
    int chosen;

    internal Tabs(Node marker) => this.marker = marker;

    public event Action<int>? Chosen;

    public int Count => tabs.Count;

    /// <summary>Setting it raises nothing, and lets the marker slide on if it is on its way there. What is shown may also have no tab.</summary>
    public int Index
    {
        get => chosen;
        set
        {
            if (value != chosen)
                Show(value, 0);
        }
    }

    internal void Add(Button button, Label label)
    {
        var index = tabs.Count;
        tabs.Add((button, label));
        label.Color = index == chosen ? Palette.Ink : Palette.Haze;
        button.Pressed += () =>
        {
            if (index == chosen)
                return;
            Show(index, .2f);
            Chosen.Raise(index);
        };
    }

    void Show(int index, float seconds)
    {
        chosen = index;
        Run.Tweens.Kill(marker);
        Cancel(Paint);
        marker.Active = index < tabs.Count;
        var x = marker.Active ? tabs[index].Button.Node.X : marker.X;
        if (seconds > 0)
        {
            marker.MoveX(x, seconds, Ease.InOutSine);
            After(seconds / 2, Paint);
            return;
        }
        marker.X = x;
        Paint();
    }

    /// <summary>Dark on the paper, light beside it.</summary>
    void Paint()
    {
        for (var i = 0; i < tabs.Count; i++)
            tabs[i].Label.Color = i == chosen ? Palette.Ink : Palette.Haze;
    }
}

public static partial class Parts
{
    /// <summary>Equal tabs, 60 high.</summary>
    public static Tabs AddTabs(
        this Node parent, string name, float x, float y, float width, float height, params (string Name, Picture? Icon, string Text)[] tabs)
    {
        var node = parent.AddSurface(name, x, y, width, height, (w, h) => new Well(w, h, 22)).Node;
        var each = (width - 8) / tabs.Length;
        var marker = node.AddArea("Marker", 4, 4, each, height - 8);
        marker.Add(new SlabSkin(Tone.Paper, 18, 4) { Shade = .25f });
        var group = node.Add(new Tabs(marker));
        for (var i = 0; i < tabs.Length; i++)
        {
            var button = node.AddArea(tabs[i].Name, 4 + i * each, 4, each, height - 8).Add(new Button());
            var label = new Label(tabs[i].Text, 25);
            if (tabs[i].Icon is { } icon)
                button.Node.AddRow("Row", 8, 0, each - 16, height - 12, new Image(icon), label).Gap = 8;
            else
                button.Node.AddText("Text", 8, 0, each - 16, height - 12, label);
            group.Add(button, label);
        }
        return group;
    }
}
