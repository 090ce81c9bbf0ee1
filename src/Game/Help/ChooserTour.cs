namespace Gridlume;

/// <summary>
/// A hand that taps some parts of the classic chooser, one after the other. Unlike the other helps it is part of that screen, and what
/// it shows is pressed for real.
/// </summary>
public sealed class ChooserTour : Component
{
    const float Gliding = 1, HandRoom = 72;

    Spotlight light = null!;
    Node content = null!;

    /// <summary>A press on the night around the stops.</summary>
    public event Action? Declined;

    /// <param name="dims">Night falls on all but the stops, and only they can be pressed.</param>
    public static ChooserTour Begin(Node screen, string name, string text, IReadOnlyList<Node> stops, bool dims)
    {
        var node = new Node(name).Fill();
        var tour = node.Add<ChooserTour>();
        tour.light = node.Add(new Spotlight { Dims = dims, Opacity = 0, Spots = [.. stops.Select(stop => Spot.Of(stop)).OfType<Spot>()] });
        if (dims) node.Add<TouchShield>().Touched += () => tour.Declined.Raise();
        tour.content = node.Add(new Node("Content") { Layer = 2 }.Fill());
        screen.Add(node);
        tour.content.AddBubble(text, BelowAll(tour.light.Spots), paper: dims ? null : BoardColor.Night, gap: dims ? 0 : HandRoom).Appear(.15f);
        return tour;
    }

    public void End()
    {
        Node.Touchable = false;
        light.FadeTo(0, .14f);
        content.Vanish();
        Node.Destroy(.14f);
    }

    protected override void OnStart()
    {
        light.FadeTo(1, .3f);
        Start(Tap(content.AddHand(turn: -20)));
    }

    /// <summary>The last row of stops, drawn up to the top: a bubble that points at it finds room only below.</summary>
    static Spot BelowAll(IReadOnlyList<Spot> spots)
    {
        var last = spots[^1].Box;
        var middle = spots.Where(spot => spot.Box.Top == last.Top).Average(spot => spot.Box.MidX);
        return new(new(middle - Stage.Width, 0, middle + Stage.Width, last.Bottom), 0);
    }

    IEnumerator<Wait> Tap(Node hand)
    {
        (hand.Position, hand.Opacity) = (light.Spots[0].Fingertip(isMirrored: false), 0);
        hand.FadeTo(1, .2f);
        for (var next = 1; ; next++)
        {
            yield return Wait.Until(Start(HelpParts.TapOnce(hand)));
            yield return Wait.Until(hand.MoveTo(light.Spots[next % light.Spots.Count].Fingertip(isMirrored: false), Gliding, Ease.InOutSine));
        }
    }
}
