using System.Globalization;
using System.Numerics;

namespace Gridlume.Engine;

/// <summary>
/// Text that the player writes, in one line or several. One field has the focus at a time. What doesn't fit is out of sight, and
/// comes back with the caret.
/// </summary>
public sealed class TextField : Component, ITouch
{
    string value = "";
    int caret;

    /// <summary>The first letter of a single line, or the first of several rows, that is in sight.</summary>
    int first;

    /// <summary>The stretches of the text that are in sight, one for each row.</summary>
    List<Range> shown = [0..0];

    /// <summary>Shows the text, from its upper left corner. What it shows at first is the placeholder.</summary>
    public required Text Label { get; init; }

    public int MaxLength { get; set; } = 40;

    /// <summary>The text wraps, and Enter begins a new line instead of ending the writing.</summary>
    public bool IsMultiline { get; init; }

    public Func<char, bool>? Accepts { get; set; }

    /// <summary>The text was only suggested, and is marked as a whole: what is typed takes its place. It ends with the first change.</summary>
    public bool IsSuggestion { get; set; }

    /// <summary>Where the tab key leads.</summary>
    public TextField? Next { get; set; }

    public event Action<string>? Edited;
    public event Action<string>? Finished;

    /// <summary>Enter was pressed in a field of one line.</summary>
    public event Action? Submitted;

    /// <summary>Some of what was typed or pasted found no room.</summary>
    public event Action? Overflowed;

    /// <summary>Some of it has characters that aren't taken here.</summary>
    public event Action? Refused;

    public string Placeholder { get; private set; } = "";
    public bool HasFocus => Run.Stage.Focus == this;

    /// <summary>Once the player writes, a press only moves the caret.</summary>
    bool ITouch.ShowsHand => !HasFocus;

    /// <summary>The middle of the caret, from the label's left and from the top of its first row, downwards.</summary>
    public Vector2 CaretPlace { get; private set; }

    public string Value
    {
        get => value;
        set => Change(value, value.Length);
    }

    float RowHeight => Label.Size * Label.Font.LineHeight;
    float Room => Label.Node.Width > 0 ? Label.Node.Width : float.MaxValue;

    // A letter with its accents is one step.
    int Before => caret == 0 || IsSuggestion ? 0 : StringInfo.ParseCombiningCharacters(value[..caret])[^1];
    int Behind => caret + StringInfo.GetNextTextElementLength(value, caret);

    public void Select()
    {
        if (HasFocus) return;
        Run.Stage.Focus?.Leave();
        Run.Stage.Focus = this;
        Run.Platform.AcceptText(true);
    }

    public void Leave()
    {
        if (!HasFocus) return;
        Run.Stage.Focus = null;
        Run.Platform.AcceptText(false);
        Finished.Raise(value);
    }

    public void TouchDown(Pointer pointer)
    {
        var staysMarked = IsSuggestion && !HasFocus;
        Select();
        if (staysMarked) return;
        var point = Label.Node.FromCanvas(pointer.Position) + Label.Node.Size * Label.Node.Pivot;
        var row = (int)((Label.Node.Height - point.Y) / RowHeight);
        Change(value, Nearest(shown[Math.Clamp(row, 0, shown.Count - 1)], point.X));
    }

    protected override void OnWake()
    {
        (Placeholder, Label.IsPlain) = (Label.Value, true);
        Show();
    }

    protected override void OnEnable()
    {
        Run.TextTyped += Write;
        Run.KeyPressed += OnKey;
    }

    protected override void OnDisable()
    {
        Leave();
        Run.TextTyped -= Write;
        Run.KeyPressed -= OnKey;
    }

    void Write(string text)
    {
        if (!HasFocus) return;
        var typed = string.Concat(text.ReplaceLineEndings(IsMultiline ? "\n" : " ").Where(c => c == '\n' || !char.IsControl(c)));
        var accepted = string.Concat(typed.Where(c => Accepts?.Invoke(c) != false));
        if (accepted != "") Insert(accepted);
        if (accepted.Length < typed.Length) Refused.Raise();
    }

    void Insert(string text)
    {
        if (IsSuggestion) (value, caret) = ("", 0);
        var length = Math.Clamp(MaxLength - value.Length, 0, text.Length);
        if (length > 0 && char.IsHighSurrogate(text[length - 1])) length--;
        Change(value.Insert(caret, text[..length]), caret + length);
        if (length < text.Length) Overflowed.Raise();
    }

    void OnKey(Key key)
    {
        if (!HasFocus) return;
        switch (key)
        {
            case Key.Delete when IsSuggestion:
            case Key.Backspace: Change(value[..Before] + value[caret..], Before); break;
            case Key.Delete: Change(value[..caret] + value[Behind..], caret); break;
            case Key.Left: Change(value, Before); break;
            case Key.Right: Change(value, Behind); break;
            case Key.Up: StepRow(-1); break;
            case Key.Down: StepRow(1); break;
            case Key.Home: Change(value, 0); break;
            case Key.End: Change(value, value.Length); break;
            case Key.Enter when IsMultiline: Write("\n"); break;
            case Key.Enter:
                Leave();
                Submitted.Raise();
                break;
            // Later, or the next field would hear the same key and hand the focus on again.
            case Key.Tab when Next is not null: After(0, Next.Select); break;
        }
    }

    void StepRow(int step)
    {
        if (!IsMultiline) return;
        var rows = Wrap();
        Change(value, Nearest(rows[Math.Clamp(CaretRow(rows) + step, 0, rows.Count - 1)], CaretPlace.X));
    }

    void Change(string text, int place)
    {
        var isEdit = text != value;
        (value, caret, IsSuggestion) = (text, place, false);
        if (Node.IsRunning) Show();
        if (isEdit) Edited.Raise(text);
    }

    void Show()
    {
        shown = IsMultiline ? RowsInSight() : [LettersInSight()];
        var row = CaretRow(shown);
        CaretPlace = new(Measure(shown[row].Start..caret), (row + .5f) * RowHeight);
        Label.Value = value == "" ? Placeholder : string.Join('\n', shown.Select(range => value[range]));
    }

    Range LettersInSight()
    {
        first = Math.Min(first, caret);
        while (first > 0 && Measure((first - 1)..) <= Room) first--;
        while (Measure(first..caret) > Room) first++;
        return first..Fitting(first, value.Length);
    }

    List<Range> RowsInSight()
    {
        var rows = Wrap();
        var count = Math.Clamp((int)(Label.Node.Height / RowHeight), 1, rows.Count);
        var row = CaretRow(rows);
        first = Math.Min(Math.Clamp(first, row - count + 1, row), rows.Count - count);
        return rows.GetRange(first, count);
    }

    /// <summary>Breaks after blanks, and within a word only when that is longer than a row.</summary>
    List<Range> Wrap()
    {
        List<Range> rows = [];
        foreach (var line in value.AsSpan().Split('\n'))
        {
            var (start, lineEnd) = (line.Start.Value, line.End.Value);
            do
            {
                var end = Math.Min(lineEnd, Math.Max(start + 1, Fitting(start, lineEnd)));
                if (end < lineEnd && value.LastIndexOf(' ', end, end - start) is >= 0 and var blank) end = blank + 1;
                rows.Add(start..end);
                start = end;
            }
            while (start < lineEnd);
        }
        return rows;
    }

    /// <summary>How far the text gets in one row.</summary>
    int Fitting(int start, int limit)
    {
        var end = start;
        while (end < limit && Measure(start..(end + 1)) <= Room) end++;
        return end;
    }

    int CaretRow(List<Range> rows) => rows.FindLastIndex(row => row.Start.Value <= caret);

    /// <summary>The gap between two letters of a row that is nearest to a distance from its left.</summary>
    int Nearest(Range row, float x) => StringInfo.ParseCombiningCharacters(value[row])
        .Select(offset => row.Start.Value + offset)
        .Append(row.End.Value)
        .MinBy(place => Math.Abs(Measure(row.Start..place) - x));

    float Measure(Range range) => Label.Font.Measure(value[range], Label.Size);
}
