using GamePlayLogic;
using SkiaSharp;

namespace Gridlume;

/// <summary>The words to find, in two or three rows below the board.</summary>
public sealed class TargetList : Component, ITargets
{
    const float Margin = 16, Gap = 32, WidestGap = 110, LargestLetters = 23;

    readonly List<TargetLabel>[] rows = [[], [], []];

    /// <summary>Up to so many words stand in two rows.</summary>
    public int InTwoRows { get; set; } = 8;

    /// <summary>The room that each letter gets at the least, before the list is made to fit.</summary>
    public float LetterPitch { get; set; }

    public IEnumerable<TargetLabel> Labels => rows.SelectMany(row => row);

    public TargetLabel? this[string word] => Labels.FirstOrDefault(label => label.Word == word);

    float Room => Node.Width - 2 * Margin;

    /// <summary>The list in its well, below the board.</summary>
    public static TargetList Add(Node foot, float x, float width) =>
        foot.AddSurface("TargetwordContainer", x, 880, width, 120, (w, h) => new Well(w, h)).Node.Add<TargetList>();

    /// <summary>Counted as words are dealt to them, from 0; on the screen the fullest stands first.</summary>
    public IReadOnlyList<TargetLabel> Row(int index) => rows[index];

    public TargetLabel? LabelOf(WORD word) => this[word.Text];

    public WORD? FirstOf(IReadOnlyList<WORD> words) => Labels.SelectMany(label => words.Where(word => word.Text == label.Word)).FirstOrDefault();

    public void Strike(WORD word, SKColor color, float seconds)
    {
        if (LabelOf(word) is not { } label)
            return;
        label.Strike(color, seconds);
        // A tap on the word tells its meaning, but not where the level would go on behind that popup.
        if (GamePlayData.instance?.Mode.Facts.Waits == true)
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
        foreach (var word in words.Where(word => word.isCompleted))
            MoveToEndOfRow(LabelOf(word)!);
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

    /// <summary>In a level that is taken up again, the words that are left come first.</summary>
    void MoveToEndOfRow(TargetLabel label)
    {
        foreach (var row in rows)
            if (row.Remove(label)) row.Add(label);
    }

    /// <summary>
    /// Rows with equally many words form a table, and each table stands in the middle. Only words too long for that make the letters
    /// smaller, in all rows alike.
    /// </summary>
    void Arrange()
    {
        // The fullest row on top, so that the list ends as a text does.
        List<TargetLabel>[] used = [.. rows.Where(row => row.Count > 0).OrderByDescending(row => row.Count)];
        if (used.Length == 0) return;
        var tables = used.GroupBy(row => row.Count).ToDictionary(table => table.Key, ColumnsOf);
        var share = tables.Values.Min(columns => Math.Min(1, (Room - Gap * (columns.Length - 1)) / columns.Sum()));
        var rowHeight = Node.Height / (used.Length + .4f);
        foreach (var (line, row) in used.Index())
            Place(row, tables[row.Count], share, ((used.Length - 1) / 2f - line) * rowHeight, rowHeight);
    }

    /// <summary>Each column is as wide as its longest word.</summary>
    static float[] ColumnsOf(IGrouping<int, List<TargetLabel>> table) =>
        [.. Enumerable.Range(0, table.Key).Select(column => table.Max(row => row[column].Length))];

    /// <summary>The room that the columns leave is shared out between them.</summary>
    void Place(List<TargetLabel> row, float[] columns, float share, float y, float height)
    {
        var length = columns.Sum() * share;
        var gap = Math.Clamp((Room - length) / columns.Length, Gap, WidestGap);
        var x = -(length + gap * (columns.Length - 1)) / 2;
        foreach (var (label, column) in row.Zip(columns))
        {
            label.Fit(share);
            label.Node.Size = new(column * share + Gap, height);
            label.Node.Position = new(x + column * share / 2, y);
            x += column * share + gap;
        }
    }
}
