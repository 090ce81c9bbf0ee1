namespace Gridlume;

/// <summary>The overlay of all helps that explain a part of a screen: night around it, a bubble, perhaps a hand. Each says only what it explains.</summary>
public abstract class SpotHelp : HelpOverlay
{
    const float Dusk = .3f, Dawn = .14f;

    Spotlight light = null!;
    Node content = null!;
    Action? touchedBeside;
    bool speaks;

    /// <summary>Asked again and again: what is explained may move, or go.</summary>
    protected abstract Explanation Explanation { get; }

    /// <summary>Seconds for which the screen below is seen as it is.</summary>
    protected virtual float Delay => .2f;

    /// <summary>Seconds until the bubble comes.</summary>
    protected virtual float UntilText => Delay;

    /// <summary>A tip leaves the screen lit.</summary>
    protected virtual bool IsTip => false;

    /// <summary>Kept free for the hand between what is explained and a bubble below it.</summary>
    protected virtual float HandRoom => 0;

    /// <summary>What the press below the hand does.</summary>
    protected handAnimation Hand { get; private set; } = null!;

    /// <summary>Keeps touches from the screen below.</summary>
    protected TouchShield Shield { get; private set; } = null!;

    protected override void Furnish(Node screen)
    {
        Hand = screen.Add(new handAnimation(this));
        var backdrop = screen.Add("black-bg").Fill();
        light = backdrop.Add(new Spotlight { Dims = !IsTip, Opacity = 0 });
        Shield = backdrop.Add<TouchShield>();
        Shield.Touched += OnTouchedBeside;
        content = screen.Add("MainContent").Fill();
        content.Add<ScaleObjectAnim>();
    }

    protected override void OnStart()
    {
        Every(.1f, Follow, first: Delay);
        After(UntilText, Speak);
    }

    protected override void OnClosed()
    {
        Cancel(Follow);
        Cancel(Speak);
        light.FadeTo(0, Dawn);
    }

    /// <summary>Adds what a help has besides its bubble.</summary>
    protected virtual void Decorate(Node content, Explanation shown) { }

    /// <summary>There is nothing to explain on the screen. A help without a way out must not stay.</summary>
    protected virtual void GiveUp() => Close();

    protected void OnTouchedBeside()
    {
        if (touchedBeside is not null) touchedBeside();
        else content.Find("img_TextContainer")?.Swell(1.05f);
    }

    void Follow()
    {
        if (!IsOpen) return;
        var shown = Explanation;
        if (shown.Lit is not [{ } first, ..])
        {
            GiveUp();
            return;
        }
        Spot[] spots = [.. shown.Lit.OfType<Spot>()];
        if (spots.SequenceEqual(light.Spots)) return;
        light.Spots = spots;
        light.FadeTo(1, Dusk);
        Show(shown, first);
    }

    void Speak()
    {
        speaks = true;
        if (light.Spots is [var first, ..]) AddBubble(Explanation, first);
    }

    void Show(Explanation shown, Spot spot)
    {
        foreach (var old in content.Children.ToArray()) old.Destroy();
        if (speaks) AddBubble(shown, spot);
        if (shown.Pressed is { } pressed) AddHandButton(spot, pressed);
        Decorate(content, shown);
    }

    void AddBubble(Explanation shown, Spot spot)
    {
        touchedBeside = shown.Confirmed;
        BubbleButton? answer = shown.Confirmed is { } ok ? new("btnOk", "txtOk", shown.Pressed is null ? Tone.Gold : Tone.Dusk, ok)
            : shown.Skipped is { } skip ? new("btnSkip", "txtSkip", Tone.Dusk, skip)
            : null;
        // A tip has no night around it, so it is dark on a light board.
        var paper = IsTip && !UserProfile.Instance.isNightMode ? BoardColor.Night : BoardColor.White;
        var bubble = content.AddBubble(shown.Text, spot, answer, paper, HandRoom);
        bubble.ToBack();
        bubble.Appear(IsTip ? 0 : Dusk / 2);
    }

    void AddHandButton(Spot spot, Action pressed)
    {
        content.AddArea("HandButton", spot.Box.Left, spot.Box.Top, spot.Box.Width, spot.Box.Height).Add(new Button(pressed));
        var hand = content.AddHand(isMirrored: spot.IsOnTheRight);
        (hand.Position, hand.Opacity) = (spot.Fingertip(spot.IsOnTheRight), 0);
        hand.FadeTo(1, .2f).After(Dusk);
        Start(KeepTapping(hand));
    }

    IEnumerator<Wait> KeepTapping(Node hand)
    {
        while (hand.IsAlive)
            yield return Wait.Until(Start(HelpParts.TapOnce(hand)));
    }
}
