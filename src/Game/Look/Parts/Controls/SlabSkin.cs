namespace Gridlume;

/// <summary>
/// The slab that a node is. If the node is a button, the slab shines under the pointer, sinks under the finger and greys when it can't be
/// pressed.
/// </summary>
public sealed class SlabSkin(Tone tone, float corner, float depth) : Graphic
{
    const float PressTime = .08f, ReleaseTime = .16f;

    Tone tone = tone;
    Button? button;
    SlabFoot? foot;
    SlabFace? face, pressedFace;
    Sheen? sheen;
    float pressed;
    bool isHovered;

    public Tone Tone
    {
        get => tone;
        set
        {
            if (tone == value)
                return;
            tone = value;
            ToneChanged();
        }
    }

    /// <summary>The tone that is seen: a button that can't be pressed has none of its own.</summary>
    public Tone ShownTone => (button ?? Node.Get<Button>()) is { Interactable: false } ? Tone.Disabled : tone;

    /// <summary>How dark its shadow is.</summary>
    public float Shade { get; init; } = .42f;

    /// <summary>0 up, 1 down.</summary>
    float Pressed
    {
        get => pressed;
        set
        {
            pressed = value;
            Node.Shift = new(0, -Sunk);
        }
    }

    float Sunk => (depth - 2) * pressed;

    /// <summary>Corner and edge that suit a button of some size.</summary>
    public static (float Corner, float Depth) Fit(float width, float height) => Math.Min(width, height) switch
    {
        >= 100 when width > 2 * height => (32, 8),
        > 64 => (24, 6),
        > 54 => (18, 4),
        var side => (Math.Min(24, (side - 4) / 2), 4),
    };

    public override void Draw(Painter painter)
    {
        var size = Node.Size;
        if (foot is null || foot.Width != size.X || foot.Height != size.Y)
        {
            var slab = new Slab(size.X, size.Y, ShownTone, corner, depth) { Shade = Shade };
            (foot, face, pressedFace) = (slab.Foot, slab.Face, slab.Face with { Pressed = true });
            sheen = new(size.X, size.Y - depth, corner);
        }
        // The node has sunk with all that stands on it; only the foot stays. When the node hops, that comes along.
        painter.Draw(foot, y: -Sunk, opacity: Opacity);
        painter.Draw(face!, y: -depth / 2, opacity: Opacity);
        painter.Draw(pressedFace!, y: -depth / 2, opacity: Opacity * pressed);
        if (isHovered)
            painter.Draw(sheen!, y: -depth / 2, opacity: Opacity * Math.Clamp(1 - pressed, 0, 1));
    }

    protected override void OnEnable()
    {
        button = Node.Get<Button>();
        if (button is null)
            return;
        button.StateChanged += ButtonChanged;
        button.HoverChanged += Shine;
        ToneChanged();
    }

    protected override void OnDisable()
    {
        button?.StateChanged -= ButtonChanged;
        button?.HoverChanged -= Shine;
        Run.Tweens.Kill(this);
        (Pressed, isHovered) = (0, false);
    }

    void ButtonChanged()
    {
        if (foot?.Tone != ShownTone)
            ToneChanged();
        var down = button!.IsDown;
        Run.Tweens.Kill(this);
        this.Change(pressed, down ? 1 : 0, down ? PressTime : ReleaseTime, value => Pressed = value, down ? Ease.OutSine : Ease.Back(1.2f));
    }

    void Shine() => Set(ref isHovered, button!.IsHovered);

    void ToneChanged()
    {
        foot = null;
        foreach (var written in Node.GetAllBelow<IWritten>(inactiveToo: true))
            written.GroundChanged();
        Changed();
    }
}

public static partial class Parts
{
    /// <summary>A slab that only carries things.</summary>
    public static SlabSkin AddSlab(
        this Node parent, string name, float x, float y, float width, float height, Tone tone, float? corner = null, float? depth = null)
    {
        var fit = SlabSkin.Fit(width, height);
        return parent.AddArea(name, x, y, width, height).Add(new SlabSkin(tone, corner ?? fit.Corner, depth ?? fit.Depth));
    }

    /// <summary>A slab to press. What stands on it is added to its node; see <see cref="AddRow"/> for an icon beside a word.</summary>
    public static Button AddButton(
        this Node parent, string name, float x, float y, float width, float height,
        Tone tone, Action? pressed = null, float? corner = null, float? depth = null)
    {
        var fit = SlabSkin.Fit(width, height);
        var button = parent.AddArea(name, x, y, width, height).Add(new Button(pressed));
        button.Node.Add(new SlabSkin(tone, corner ?? fit.Corner, depth ?? fit.Depth));
        return button;
    }

    /// <summary>A button with one word.</summary>
    public static Button AddButton(
        this Node parent, string name, float x, float y, float width, float height, Tone tone, string text, float size, Action? pressed = null)
    {
        var button = parent.AddButton(name, x, y, width, height, tone, pressed);
        var margin = Math.Min(24, width * .08f);
        button.Node.AddText("Text", margin, 0, width - 2 * margin, height - SlabSkin.Fit(width, height).Depth, new(text, size));
        return button;
    }

    /// <summary>Words below a button that has only a picture.</summary>
    public static void AddCaption(this Button button, string text, float width)
    {
        var node = button.Node;
        var label = new Label(text, 18, Palette.QuietOnDusk, Fonts.Bold);
        button.Reach = node.AddText("Caption", (node.Width - width) / 2, node.Height + 6, width, 26, label).Node;
    }

    /// <summary>A square button with one glyph: 56 or 60 in headers, 80 below sheets.</summary>
    public static Button AddButton(this Node parent, string name, float x, float y, float side, Tone tone, GlyphKind glyph, Action? pressed = null)
    {
        var button = parent.AddButton(name, x, y, side, side, tone, pressed);
        button.Node.AddSign("Sign", side / 2, (side - SlabSkin.Fit(side, side).Depth) / 2, glyph, side > 64 ? side * .575f : 34);
        return button;
    }
}
