/*
 * Edits a string while the stage's Focus is this field, and mirrors it into Label with a blinking
 * caret, or the placeholder when empty. Typed text and keys arrive through events held from enable
 * to disable, and change the string through Value, which redraws and raises Edited. Enter, the
 * selection of another field or disabling end in Leave, which raises Finished.
 */
namespace Gridlume.Engine;

/// <summary>A line of text that the player writes. One field has the focus at a time.</summary>
public sealed class TextField : Component, ITouch, IUpdate
{
    const double Blink = .53;

    string value = "";
    bool caretShown;

    /// <summary>Shows the text. What it shows at first is the placeholder.</summary>
    public required Text Label { get; init; }

    public int MaxLength { get; set; } = 40;

    /// <summary>Refuses characters.</summary>
    public Func<char, bool>? Accepts { get; set; }

    public event Action<string>? Edited;
    public event Action<string>? Finished;

    public string Placeholder { get; private set; } = "";

    public bool HasFocus => Run.Stage.Focus == this;

    public string Value
    {
        get => value;
        set
        {
            if (this.value == value) return;
            this.value = value;
            Show();
            Edited.Raise(value);
        }
    }

    public void Select()
    {
        if (HasFocus) return;
        // The old field leaves first: its Leave clears Focus and turns text input off, which would
        // undo the two lines below if it came later.
        Run.Stage.Focus?.Leave();
        Run.Stage.Focus = this;
        Run.Platform.AcceptText(true);
    }

    public void Leave()
    {
        if (!HasFocus) return;
        Run.Stage.Focus = null;
        Run.Platform.AcceptText(false);
        caretShown = false;
        Show();
        Finished.Raise(value);
    }

    public void TouchDown(Pointer pointer) => Select();

    public void Update()
    {
        // Shown in the first .53 s of each 1.06 s: at 1.2 s the remainder is .14 and the caret
        // shows, at 1.7 s it is .64 and it doesn't.
        var shown = HasFocus && Run.Clock.RealTime % (2 * Blink) < Blink;
        if (shown == caretShown) return;
        caretShown = shown;
        Show();
    }

    protected override void OnWake()
    {
        // Taken before Show writes over the label.
        Placeholder = Label.Value;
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
        var accepted = string.Concat(text.Where(c => !char.IsControl(c) && Accepts?.Invoke(c) != false));
        Value = (value + accepted) is var longer && longer.Length > MaxLength ? longer[..MaxLength] : longer;
    }

    void OnKey(Key key)
    {
        if (!HasFocus) return;
        if (key == Key.Backspace && value.Length > 0) Value = value[..^1];
        if (key == Key.Enter) Leave();
    }

    /// <summary>
    /// Empty with focus, it shows a space while the caret is off, so the placeholder doesn't flash
    /// between blinks.
    /// </summary>
    void Show() => Label.Value = value + (caretShown ? "|" : "") is { Length: > 0 } text ? text : HasFocus ? " " : Placeholder;
}
