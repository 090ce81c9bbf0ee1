using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>A choice from a list that unfolds below it. The first entry only asks for a choice, and isn't offered.</summary>
public sealed class Dropdown : Component
{
    const float Pitch = 64, Padding = 10;

    /// <summary>A longer list scrolls. Half a row shows that it does.</summary>
    const float MostRows = 7.5f;

    public required IReadOnlyList<string> Options { get; init; }

    /// <summary>Shows what is chosen. If it is plain, the options are names and no texts' ids.</summary>
    public required Label Caption { get; init; }

    public event Action<int>? Chosen;

    public int Index { get; private set; }

    public void Unfold()
    {
        UIAudioController.Instance.PlayButtonTapSound();
        Node.Add("List", list =>
        {
            list.Fill().Layer = 2;
            list.Add<Folding>();
            // A touch anywhere else folds it.
            list.Add("Outside").Sized(3 * Stage.Width, 3 * Stage.Height).Add<TouchShield>().Touched += list.Destroy;
            var (length, height) = ((Options.Count - 1) * Pitch, Math.Min(Options.Count - 1, MostRows) * Pitch);
            var sheet = list.AddSheet("Sheet", 0, Node.Height + 6, Node.Width, height + 2 * Padding + 6, 24, 6).Node;
            var rows = length > height
                ? sheet.AddScroll("Rows", 0, Padding, Node.Width, height, length).Content
                : sheet.AddArea("Rows", 0, Padding, Node.Width, height);
            for (var i = 1; i < Options.Count; i++) AddOption(rows, i);
            sheet.Appear();
        });
    }

    /// <summary>Makes an option the chosen one, without a word.</summary>
    public void Show(int index)
    {
        Index = index;
        if (Caption.IsPlain) Caption.Value = Options[index];
        else Caption.setTextWithID(Options[index]);
        Caption.Color = Palette.Ink;
    }

    /// <summary>The back key folds the list, and leaves the screen with all that was written on it.</summary>
    sealed class Folding : Component, IBackVeto
    {
        bool IBackVeto.AllowsBack()
        {
            Node.Destroy();
            return false;
        }
    }

    void AddOption(Node rows, int index)
    {
        var row = rows.AddArea($"Option-{index}", Padding, (index - 1) * Pitch, rows.Width - 2 * Padding, Pitch);
        if (index == Index) row.Add(new Panel((w, h) => new Highlight(w, h)));
        var text = Caption.IsPlain ? Label.Plain(Options[index], 25, Palette.Ink, Fonts.Reading) : new(Options[index], 25, Palette.Ink, Fonts.Reading);
        row.AddText("Text", 18, 0, row.Width - 36, Pitch, text).Align = Align.Start;
        row.Add(new Button(() => Choose(index)));
    }

    void Choose(int index)
    {
        UIAudioController.Instance.PlaySoundClip(Clips.Button_Swap);
        Node.Find("List")?.Destroy();
        Show(index);
        Chosen.Raise(index);
    }
}

public static partial class Parts
{
    /// <summary>As high as a line to write in.</summary>
    /// <param name="options">Ids of texts.</param>
    public static Dropdown AddChoice(this Node parent, string name, float x, float y, float width, IReadOnlyList<string> options)
    {
        const float height = 76;
        var node = parent.AddDent(name, x, y, width, height);
        var first = new Label(options[0], 25, Palette.QuietOnPaper, Fonts.Reading) { Align = Align.Start };
        var caption = node.AddText("Text", 28, 0, width - 100, height, first);
        node.AddSign("Arrow", width - 38, height / 2, GlyphKind.Down, 28, 0xFFB39B78);
        var dropdown = node.Add(new Dropdown { Options = options, Caption = caption });
        node.Add(new Button(dropdown.Unfold));
        return dropdown;
    }
}
