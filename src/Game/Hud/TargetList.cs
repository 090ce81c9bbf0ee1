using GamePlayLogic;
using SkiaSharp;

namespace Gridlume;

/// <summary>The words to find, in two or three rows below the board.</summary>
public sealed class TargetList : Component, ITargets
{
    const float Margin = 18, Gap = 30, LargestLetters = 30;

    readonly List<TargetLabel>[] rows = [[], [], []];

    /// <summary>Up to so many words stand in two rows.</summary>
    public int InTwoRows { get; set; } = 8;

    /// <summary>The room that each letter gets at the least, before the list is made to fit.</summary>
    public float LetterPitch { get; set; }

    public IEnumerable<TargetLabel> Labels => rows.SelectMany(row => row);

    public TargetLabel? this[string word] => Labels.FirstOrDefault(label => label.Word == word);

    /// <summary>The list in its well, below the board.</summary>
    public static TargetList Add(Node foot, float x, float width) =>
        foot.AddSurface("TargetwordContainer", x, 880, width, 160, (w, h) => new Well(w, h)).Node.Add<TargetList>();

    public TargetLabel? LabelOf(WORD word) => this[word.Text];

    public WORD? FirstOf(IReadOnlyList<WORD> words) => Labels.SelectMany(label => words.Where(word => word.Text == label.Word)).FirstOrDefault();

    public void Strike(WORD word, SKColor color, float seconds)
    {
        if (LabelOf(word) is not { } label)
            return;
        label.Strike(color, seconds);
        // A match goes on behind a popup.
        if (UserProfile.CurrentGameMode != GameMode.Multiplayer)
            DisplayDictionaryWordApi.Offer(label.Node.Add("Meaning").Sized(label.Length + Gap / 2, 44), label.Text.Value);
    }

    public void Show(IReadOnlyList<WORD> words)
    {
        Clear();
        for (var i = 1; i <= words.Count; i++)
        {
            var row = words.Count <= InTwoRows ? i % 2 : i % 3 == 0 ? 2 : 1 - i % 2;
            rows[row].Add(TargetLabel.Add(Node, words[i - 1].Text, LargestLetters));
        }
        foreach (var label in Labels)
            label.Reserve(label.Word.Length * LetterPitch);
        Arrange();
    }

    /// <summary>The words pop up, one after the other and in no order.</summary>
    public void Enter(float delay)
    {
        TargetLabel[] labels = [.. Labels];
        Run.Ambience.Shuffle(labels);
        foreach (var label in labels)
        {
            label.Node.Scale = default;
            label.Node.ScaleTo(1, .3f, Moves.Settle).After(delay += .06f);
        }
    }

    public void Clear()
    {
        foreach (var label in Labels)
            label.Node.Destroy();
        foreach (var row in rows)
            row.Clear();
    }

    /// <summary>All words in one size, the largest in which every row fits; in columns if there is room, a shorter row in the middle.</summary>
    void Arrange()
    {
        var width = Node.Width - 2 * Margin;
        var used = Array.FindAll(rows, row => row.Count > 0);
        var size = Math.Min(1, used.Min(row => (width - Gap * row.Count) / row.Sum(label => label.Length)));
        var column = width / used.Max(row => row.Count);
        var inColumns = Array.TrueForAll(used, row => row.Max(label => label.Length) * size + Gap <= column);
        var rowHeight = used.Length > 2 ? 46 : 54;
        var y = (used.Length - 1) * rowHeight / 2f;
        foreach (var row in used)
        {
            foreach (var label in row)
                label.Fit(size);
            var gap = (width - row.Sum(label => label.Length)) / row.Count;
            var x = (inColumns ? column * row.Count : width) / -2;
            foreach (var label in row)
            {
                var room = inColumns ? column : label.Length + gap;
                label.Node.Position = new(x + room / 2, y);
                x += room;
            }
            y -= rowHeight;
        }
    }
}
