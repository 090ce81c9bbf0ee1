/*
 * Shows a closed gift box and opens it on request. Layout puts both buttons in the same place, and
 * OnEnable makes the light, the prizes and the second button transparent. Claiming, by button or
 * by going back, hands out the reward and starts the opening animation, which reveals them in
 * turn. The second button then leaves the screen. Whether btnClaim is active is the record of
 * whether the gift is still unopened.
 */
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>A gift in the middle of a level, which the player opens. It comes in that level only, so no key closes it unopened.</summary>
public sealed class InGameReviewRewards : Component, IBackVeto
{
    const float BoxY = 640, BoxSide = 270, PrizeY = 380, Between = 200;

    public required ReviewReward Reward { get; init; }
    public required Label txtDescText { get; init; }
    public required Image AnimObj { get; init; }
    public required Node Light { get; init; }
    public required IReadOnlyList<Node> Prizes { get; init; }
    public required Node btnClaim { get; init; }
    public required Node btnGreat { get; init; }

    public static Node Layout()
    {
        // The button actions below capture this variable before the component exists; they read it
        // when pressed, by which time it is assigned.
        InGameReviewRewards popup = null!;
        var reward = ReviewReward.Current;
        var content = reward.Content;
        var screen = new Node("InGameReviewRewards");
        var body = screen.AddPopupBody(night: .6f);
        screen.HideBoard();
        var light = body.AddPicture("Beams", 320, BoxY - 60, new Beams(760, 16)).Node;
        body.AddPicture("Lamp", 320, BoxY - 20, new Lamp(400, .7f));
        // Prizes are centred on 320 whatever their number: two stand at 220 and 420, three at 120,
        // 320 and 520.
        popup = screen.Add(new InGameReviewRewards
        {
            Reward = reward,
            Light = light,
            txtDescText = body.AddArea("Head", 48, 172, 544, 10).AddRibbon("txtGiftHere"),
            AnimObj = body.AddPicture("Box", 320, BoxY, new GiftBox(GiftColor.Rose, BoxSide)),
            Prizes = [.. content.Select((prize, i) => body.AddPrize(320 + (i - (content.Count - 1) / 2f) * Between, PrizeY, prize))],
            btnClaim = body.AddButton("btnClaim", 80, 852, 480, 104, Tone.Gold, "btnClaim", 44, () => popup.OnClaimButtonPressed()).Node,
            btnGreat = body.AddButton("btnGreat", 80, 852, 480, 104, Tone.Gold, "txtGreatBtn", 44, () => popup.OnGreatButtonPressed()).Node,
        });
        return screen;
    }

    public void OnClaimButtonPressed() => this.Press(OnClaimButton);

    public void OnGreatButtonPressed() => this.Press(this.GoBack);

    /// <summary>Whoever wants to be past it opens it first.</summary>
    bool IBackVeto.AllowsBack()
    {
        // Going back with the gift unopened claims it and is refused once; from then on it is
        // allowed, even while the animation runs.
        if (!btnClaim.Active) return true;
        OnClaimButton();
        return false;
    }

    protected override void OnEnable()
    {
        foreach (var node in (Node[])[Light, btnGreat, .. Prizes]) node.Opacity = 0;
        UIAudioController.Instance.OnPlayAudioOneShot(Clips.GiftBounceSound, .1f);
        AnimObj.Node.Swing();
    }

    void OnClaimButton()
    {
        // Deactivated first, so that neither the button nor going back can claim twice. The reward
        // is handed out before the animation, so leaving halfway doesn't lose it.
        btnClaim.Active = false;
        Reward.Claim();
        Start(StartAnimation);
    }

    IEnumerator<Wait> StartAnimation()
    {
        UIAudioController.Instance.OnPlayAudioOneShot(Clips.BoxOpenSound, 0);
        AnimObj.Picture = new GiftBox(GiftColor.Rose, BoxSide, GiftLid.Ajar);
        // The lid stays ajar until the hop has ended, and only then is the open box shown.
        yield return Wait.Until(AnimObj.Node.Hop(14));
        AnimObj.Picture = new GiftBox(GiftColor.Rose, BoxSide, GiftLid.Open);
        AnimObj.Node.Parent!.AddSpray(Spray.Popper, 320, BoxY - 40);
        txtDescText.setTextWithID("txt_enjoyReward");
        Light.BeamOut();
        foreach (var (i, prize) in Prizes.Index()) prize.Kindle(i * .15f);
        yield return Wait.Seconds(.8f);
        btnGreat.Appear();
    }
}
