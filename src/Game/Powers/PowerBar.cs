namespace Gridlume;

/// <summary>The powers of one level, side by side below its words. A power that the level doesn't have isn't there.</summary>
public sealed class PowerBar : Component
{
    const float Height = 84, Gap = 16, Widest = 186.7f;

    /// <summary>A level can open before the first video is there. The combo that needs one is looked for once more then.</summary>
    const float VideoPatience = 3;

    public RevealPower Reveal { get; private set; } = null!;
    public LetterPower Letter { get; private set; } = null!;
    public TapPower? Tap { get; private set; }
    public EyePower? Eye { get; private set; }

    /// <summary>Until it is used.</summary>
    public PowerComboHandler? Combo { get; private set; }

    public static PowerBar Add(PuzzleMode mode)
    {
        var offer = mode.Facts.Powers;
        var hasTap = offer.HasTap && RemoteConfig.instance.quickhint_enable == 1;
        var hasCombo = offer.HasCombo && PowerComboHandler.CheckForPowerCombo() && PowerComboHandler.MayBePaid;
        var count = 2 + (hasTap && offer.HasTapButton ? 1 : 0) + (hasCombo ? 1 : 0);
        var width = Math.Min(Widest, (592 + Gap) / count - Gap);
        var node = new Node("Hint_Container").Place(24, 1020, 592, Height);
        var bar = node.Add<PowerBar>();

        var magnifier = AddButton(node, "btnMagnify", width, IconKind.Magnifier);
        var pencil = AddButton(node, "btnHint", width, IconKind.Pencil);
        bar.Reveal = Equip(magnifier, new RevealPower { Mode = mode }, mode.Screen.OnSelectedWordHintButtonPressed);
        bar.Letter = Equip(pencil, new LetterPower { Mode = mode }, mode.Screen.OnOneLetterRevealHintPressed);
        bar.Reveal.Node.Find("Icon")!.Add(new PowerHighlight(first: 10) { Enabled = false });
        bar.Letter.Node.Find("Icon")!.Add(new PowerHighlight(first: 10.2f) { Enabled = false });
        if (hasTap) bar.AddTap(mode, width);
        if (hasCombo && PowerComboHandler.IsPayable) bar.AddCombo(width, offer.ComboBringsTime);
        else if (hasCombo) bar.After(VideoPatience, () => bar.BringCombo(width, offer.ComboBringsTime));
        foreach (var (button, x) in bar.Places())
            button.X = x;
        mode.Slots.Foot.Add(node);
        if (mode.Twist is FindTheWordTwist twist) bar.AddEye(mode, twist);
        return bar;
    }

    /// <param name="foot">Where the picture ends, from the button's upper edge.</param>
    static Button AddButton(Node parent, string name, float width, IconKind icon, float size = 62, float foot = 70)
    {
        var button = parent.AddButton(name, 0, 0, width, Height, Tone.Dusk, null, 24, 6);
        button.Node.AddPicture("Light", width / 2, 39, new Gleam(width, Height - 6, 24, 0xFFFFB45A, Palette.Dusk, width / 2, 39, 72, .35f));
        button.Node.AddPicture("Icon", width / 2, foot - size / 2, new Icon(icon, size));
        return button;
    }

    static T Equip<T>(Button button, T power, Action pressed) where T : Power
    {
        button.Pressed += pressed;
        PowerBadge.Add(button.Node, power.Kind, hasVideo: power is EyePower);
        return button.Node.Add(power);
    }

    void AddTap(PuzzleMode mode, float width)
    {
        if (!mode.Facts.Powers.HasTapButton)
        {
            Tap = Node.Add(new TapPower { Mode = mode });
            return;
        }
        var button = AddButton(Node, "btnTap", width, IconKind.Tap);
        var clock = button.Node.AddBadge("Timer_container", width / 2, Height - 6, "", 26, Tone.Paper);
        Tap = Equip(button, new TapPower { Mode = mode, Clock = clock }, mode.Screen.OnTapPowerButton_Click);
    }

    void AddCombo(float width, bool bringsTime)
    {
        // The seconds lie over the button's lower edge.
        var button = AddButton(Node, "btnPowerCombo", width, IconKind.Combo, size: 52, foot: bringsTime ? 65 : 70);
        var tag = button.Node.AddSurface("Tag", width - 104, -14, 104, 30, (w, h) => new BadgePlate(w, h, Tone.Rose)).Node;
        var free = new Label("txtComboFree", 19);
        tag.AddRow("Row", 8, 0, 88, 30, PowerComboHandler.IsFree ? [free] : [new Sign(GlyphKind.Video, 24), free]).Gap = 5;
        if (bringsTime)
        {
            var seconds = button.Node.AddBadge("txt-timer", width / 2, Height - 6, "txtAddSeconds", 26, Tone.Paper);
            seconds.Label.Fill(RemoteConfig.instance.power_combo_timer);
        }
        Combo = button.Node.Add(new PowerComboHandler { Reveal = Reveal });
        button.Pressed += Combo.OnPowerComboBtnPressed;
        Combo.Used += () => RemoveCombo(button.Node);
    }

    /// <summary>Once the other buttons have made room for it.</summary>
    void BringCombo(float width, bool bringsTime)
    {
        if (!PowerComboHandler.CheckForPowerCombo() || !PowerComboHandler.IsPayable) return;
        AddCombo(width, bringsTime);
        var button = Combo!.Node;
        button.X = Places().Last().X;
        CloseUp();
        button.Appear(delay: .2f);
    }

    /// <summary>The other buttons close the gap.</summary>
    void RemoveCombo(Node button)
    {
        (Combo, button.Touchable) = (null, false);
        button.Vanish().OnEnd(() =>
        {
            button.Active = false;
            CloseUp();
        });
    }

    void CloseUp()
    {
        foreach (var (button, x) in Places())
            button.MoveX(x, .3f, Ease.InOutSine);
    }

    /// <summary>Beside the list that it opens.</summary>
    void AddEye(PuzzleMode mode, FindTheWordTwist twist)
    {
        var button = mode.Slots.Foot.AddButton("btnEyePower", 24, 880, FindTheWordTwist.EyeRoom - Gap, 120, Tone.Dusk, null, 24, 6);
        var ring = button.Node.AddArea("icon_bg_blue", 68, 57, 0, 0).Add(new Ring(49, 8) { Track = Palette.Shadow.Fade(.4f) });
        button.Node.AddPicture("Icon", 68, 57, new Icon(IconKind.Eye, 66));
        Eye = Equip(button, new EyePower { Mode = mode, Twist = twist, Ring = ring }, mode.Screen.EyePowerButtonClicked);
    }

    /// <summary>Where each button stands when all are in the middle together.</summary>
    IEnumerable<(Node Button, float X)> Places()
    {
        Node[] buttons = [.. Node.Children.Where(button => button.Active)];
        return buttons.Select((button, i) => (button, Node.Width / 2 + (i - (buttons.Length - 1) / 2f) * (button.Width + Gap)));
    }
}
