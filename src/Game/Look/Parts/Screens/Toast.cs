namespace Gridlume;

/// <summary>
/// A short notice that comes down from the upper edge, and goes by itself or when touched. Everything else goes on. Notices wait for
/// their turn; one about the same matter as another only rewrites that one.
/// </summary>
public class Toast : Component
{
    const float Left = 24, Top = 12, Width = 592, Height = 98;

    /// <summary>The one that is shown, then those that wait.</summary>
    sealed class Line
    {
        public readonly List<Toast> Toasts = [];
    }

    string matter = "";
    float secondsToRead;
    bool isLeaving, isAtFoot;

    /// <summary>From its place to beyond its edge of the window, which may change while it stands.</summary>
    float WayOut => (isAtFoot ? -1 : 1) * (Top + Height + 60 + ExtraTallDeviceController.Overhang);

    public Label Title { get; private set; } = null!;
    public Label Message { get; private set; } = null!;

    /// <summary>Asked when its turn comes. It then comes up from the lower edge instead, and leaves the screen's head free.</summary>
    protected virtual bool PrefersFoot => false;

    static List<Toast> Queue => Run.Current.State<Line>().Toasts;

    /// <param name="title">A whole sentence needs none, and has all the room then.</param>
    /// <param name="value">Stands for the "###" of the text.</param>
    /// <param name="name">Of its node. Notices with a name of their own are all about one matter, others when their titles are the same.</param>
    public static Toast Show(Picture icon, string? title, string text, object? value = null, string name = nameof(Toast)) =>
        Show<Toast>(name, icon, title, text, value);

    /// <summary>It has left the screen.</summary>
    public void OnComplete() => Node.Destroy(.1f);

    protected static T Show<T>(string name, Picture icon, string? title, string text, object? value = null) where T : Toast, new()
    {
        var matter = name == nameof(Toast) ? title ?? text : name;
        Queue.RemoveAll(toast => !toast.Node.IsAlive);
        var toast = Queue.OfType<T>().FirstOrDefault(other => other.matter == matter && !other.isLeaving) ?? Enqueue(new T { matter = matter }, name);
        toast.Write(icon, title, text, value);
        Queue[0].Node.Active = true;
        return toast;
    }

    /// <summary>The one of a kind that is shown or waits.</summary>
    protected static T? Find<T>() where T : Toast => Queue.OfType<T>().FirstOrDefault().Live();

    // Not in OnStart: where its turn comes late in a frame, that one would already show it at its place.
    protected override void OnEnable()
    {
        isAtFoot = PrefersFoot;
        if (isAtFoot) Node.Y -= Stage.Height - Height - 2 * Top;
        var rest = Node.Position;
        Node.Y += WayOut;
        Node.MoveTo(rest, .32f, Moves.Settle);
        StayForReading();
    }

    protected override void OnDestroy()
    {
        Queue.Remove(this);
        if (Queue is [var next, ..] && !Run.IsEnding) next.Node.Active = true;
    }

    static T Enqueue<T>(T toast, string name) where T : Toast
    {
        Run.Current.Root.Add(name, node =>
        {
            node.Active = false;
            node.Place(Left, Top, Width, Height).Layer = 100;
            node.AddPicture("Glow", Width / 2, Height / 2, new Aura(Width, Height, 32, 9));
            node.AddSurface("Plate", 0, 0, Width, Height, (w, h) => new ToastPlate(w, h));
            node.Add(toast);
            node.Add<TouchShield>().Touched += toast.Leave;
        });
        Queue.Add(toast);
        return toast;
    }

    void Write(Picture icon, string? title, string text, object? value)
    {
        Node.Find("Content")?.Destroy();
        var content = Node.AddArea("Content", 0, 0, Width, Height);
        content.AddPicture("Icon", 58, Height / 2, icon is GlyphTile tile ? tile with { Width = 60, Height = 60 } : icon);
        Title = content.AddText("Title", 120, 14, Width - 144, 34, new(title ?? "", 25, Palette.Cream) { Align = Align.Start });
        var (top, color) = title is null ? (14, Palette.Cream) : (45, Palette.QuietOnDusk);
        Message = content.AddText("Text", 120, top, Width - 144, 85 - top, Label.Reading(text, color));
        Message.Align = Align.Start;
        if (value is not null) Message.Fill(value);
        var words = $"{Title.Value} {Message.Value}".Split(' ', StringSplitOptions.RemoveEmptyEntries).Length;
        secondsToRead = Math.Max(2.6f, 1.3f + .35f * words);
        if (Node.IsRunning) StayForReading();
    }

    void StayForReading()
    {
        Cancel(Leave);
        After(secondsToRead, Leave);
    }

    void Leave()
    {
        Cancel(Leave);
        (isLeaving, Node.Touchable) = (true, false);
        Run.Tweens.Kill(Node);
        Node.MoveY(Node.Y + WayOut, .2f, Ease.InSine).OnEnd(OnComplete);
    }
}
