/*
 * Lets the player pick one text from a sheet that opens below a field. AddChoice builds the field
 * and a button that runs Unfold, which adds a node named List with a row per offered option. A
 * row's button runs Choose, which removes that node, stores the index, rewrites the caption and
 * raises Chosen. Index stays 0, the prompt's place, until something is chosen.
 */
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>A choice from a list that unfolds below it. The first entry only asks for a choice, and isn't offered.</summary>
public sealed class Dropdown : Component
{
    const float Pitch = 64, Padding = 10;

    public required IReadOnlyList<string> Options { get; init; }

    /// <summary>Shows what is chosen.</summary>
    public required Label Caption { get; init; }

    public event Action<int>? Chosen;

    public int Index { get; private set; }

    public void Unfold()
    {
        UIAudioController.Instance.PlayButtonTapSound();
        Node.Add("List", list =>
        {
            list.Fill().Layer = 2;
            // A touch anywhere else folds it.
            list.Add("Outside").Sized(3 * Stage.Width, 3 * Stage.Height).Add<TouchShield>().Touched += list.Destroy;
            // Room for the rows, the padding at both ends and 6 more: four options give 3 * 64 + 2
            // * 10 + 6 = 218.
            var sheet = list.AddSheet("Sheet", 0, Node.Height + 6, Node.Width, (Options.Count - 1) * Pitch + 2 * Padding + 6, 24, 6).Node;
            for (var i = 1; i < Options.Count; i++) AddOption(sheet, i);
            sheet.Appear();
        });
    }

    /// <summary>
    /// As a parameter, index is separate for each row, so its button keeps its own number; a lambda
    /// over the loop's i would see the final value in every row.
    /// </summary>
    void AddOption(Node sheet, int index)
    {
        var row = sheet.AddArea($"Option-{index}", Padding, Padding + (index - 1) * Pitch, sheet.Width - 2 * Padding, Pitch);
        if (index == Index) row.Add(new Panel((w, h) => new Highlight(w, h)));
        row.AddText("Text", 18, 0, row.Width - 36, Pitch, new(Options[index], 25, Palette.Ink, Fonts.Reading) { Align = Align.Start });
        row.Add(new Button(() => Choose(index)));
    }

    void Choose(int index)
    {
        UIAudioController.Instance.PlaySoundClip(Clips.Button_Swap);
        Node.Find("List")?.Destroy();
        // Index and caption are set before Chosen is raised, so handlers already read the new
        // choice. Picking the current option again raises it too.
        Index = index;
        Caption.setTextWithID(Options[index]);
        Caption.Color = Palette.Ink;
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
        var caption = node.AddText("Text", 28, 0, width - 100, height, new(options[0], 25, Palette.QuietOnPaper.Fade(.75f), Fonts.Reading) { Align = Align.Start });
        node.AddSign("Arrow", width - 38, height / 2, GlyphKind.Down, 28, 0xFFB39B78);
        var dropdown = node.Add(new Dropdown { Options = options, Caption = caption });
        node.Add(new Button(dropdown.Unfold));
        return dropdown;
    }
}
