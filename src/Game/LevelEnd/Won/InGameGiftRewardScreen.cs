using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The gift that levels have filled is opened. What is in it belongs to the player already.</summary>
public sealed class InGameGiftRewardScreen : Component
{
    const float BoxY = 672, PrizeY = 376, Between = 216, Apart = .12f;

    public required Image Box { get; init; }
    public required Node Light { get; init; }
    public required IReadOnlyList<Node> Prizes { get; init; }
    public required GainPurse Purse { get; init; }
    public required Node Wish { get; init; }
    public required Node Continue { get; init; }

    public static Node Layout()
    {
        var content = LevelGains.Last.Gift?.Content ?? [];
        InGameGiftRewardScreen screen = null!;
        var root = new Node("InGameGiftReward");
        var body = root.AddPopupBody(night: .6f);
        var light = body.Add("Light").Fill();
        light.AddPicture("Beams", 320, BoxY - 60, new Beams(780, 16));
        light.AddPicture("Lamp", 320, BoxY - 40, new Lamp(470, .9f));
        light.AddPicture("Shine", 320, BoxY - 18, new Lamp(250, 1)).Node.Scale = new(.62f, 1.2f);
        body.AddArea("Head", 320 - 272, 152, 544, 10).AddRibbon("txtGiftHere", 440);
        body.AddButton("btnClose", 556, 20, 60, Tone.Rose, GlyphKind.Close, () => screen.OnCloseButtonPressed());
        var purse = GainPurse.Add(body, IconKind.Coin, LevelGains.Last.GiftCoins);
        var box = body.AddPicture("GiftContent", 320, BoxY, new GiftBox(GiftColor.Rose, 290));
        screen = root.Add(new InGameGiftRewardScreen
        {
            Light = light,
            Box = box,
            Purse = purse,
            Prizes = [.. content.Select((reward, i) => body.AddPrize(320 + (i - (content.Count - 1) / 2f) * Between, PrizeY, reward))],
            Wish = body.AddText("enjoyReward", 40, 842, 560, 40, new("txt_enjoyReward", 30) { Shade = .45f }).Node,
            Continue = body.AddButton("btnContinue", 80, 892, 480, 104, Tone.Gold, "txt_continue", 44, () => screen.OnContinueButtonPressed()).Node,
        });
        return root;
    }

    public void OnContinueButtonPressed() => this.Press(GoOn);

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close);

    protected override void OnEnable()
    {
        foreach (var node in (Node[])[Light, .. Prizes, Wish, Continue]) node.Opacity = 0;
        Start(Open);
    }

    IEnumerator<Wait> Open()
    {
        var sound = UIAudioController.Instance;
        sound.OnPlayAudioOneShot(Clips.GiftBounceSound, .1f);
        Box.Node.Scale = new(.4f);
        yield return Wait.Until(Box.Node.ScaleTo(1, .4f, Ease.OutBack));
        sound.OnPlayAudioOneShot(Clips.BoxOpenSound, 0);
        Box.Picture = new GiftBox(GiftColor.Rose, 290, GiftLid.Ajar);
        yield return Wait.Until(Box.Node.Hop(14));
        Box.Picture = new GiftBox(GiftColor.Rose, 290, GiftLid.Open);
        Light.FadeTo(1, .3f);
        Light.Find("Beams")!.BeamOut();
        Node.Find("MainContent")!.AddSpray(Spray.Popper, 320, BoxY - 40);
        foreach (var (i, prize) in Prizes.Index()) prize.RiseFrom(Box.Node, i * Apart);
        yield return Wait.Seconds(.6f + Prizes.Count * Apart);
        sound.OnPlayAudioOneShot(Clips.Purchased_popup_Magic, 0);
        if (Node.FindBelow($"{(int)GameDataType.Coin}") is { } coins) Purse.Collect(coins, LevelGains.Last.GiftCoins);
        Wish.FadeTo(1, .2f);
        Continue.Appear();
        InputController.Instance.EnableInput();
    }

    void GoOn()
    {
        this.GoBack();
        StackManager.Instance.PeekScreen()?.GetBelow<LevelComplete>()?.CallNextFrom3xRewards();
    }
}
