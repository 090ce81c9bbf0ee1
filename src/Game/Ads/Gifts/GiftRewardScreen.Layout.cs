/*
 * Builds the nodes of a gift screen in their state before the gift is opened. Build creates the
 * box, the light, the buttons and an empty prize area, and keeps the nodes that change later in
 * fields. AddContent then fills in what depends on RewardList, Coins and VideoCoins, so it needs
 * both Build to have run and those values to be known.
 */
namespace Gridlume;

public abstract partial class GiftRewardScreen
{
    const float BoxY = 672, PrizeY = 376;

    /// <summary>
    /// Null until Build has run; nothing that touches these may be called earlier.
    /// </summary>
    Node body = null!, light = null!, prizes = null!, enjoyReward = null!, btnContinue = null!;
    Image box = null!;
    GainPurse purse = null!;

    protected Node RateUsBtn { get; private set; } = null!;

    /// <param name="videoButton">The name of that button.</param>
    protected Node Build(GiftColor color, string title, string videoButton)
    {
        var screen = new Node();
        screen.Add(this);
        body = screen.AddPopupBody(night: .6f);
        light = body.Add("Light").Fill();
        light.AddPicture("Beams", 320, BoxY - 60, new Beams(780, 16));
        light.AddPicture("Lamp", 320, BoxY - 40, new Lamp(470, .9f));
        light.AddPicture("Shine", 320, BoxY - 18, new Lamp(250, 1)).Node.Scale = new(.62f, 1.2f);
        body.AddArea("Head", 320 - 272, 152, 544, 10).AddRibbon(title, 440);
        box = body.AddPicture("GiftContent", 320, BoxY, new GiftBox(color, 290));
        box.Node.Add(new Button(OnGiftBtnPressed));
        // The box starts small, and the light, the closing line and the continue button start
        // invisible.
        box.Node.Scale = new(.4f);
        prizes = body.AddArea("RewardContainer", 0, PrizeY - 100, Stage.Width, 200);
        enjoyReward = body.AddText("enjoyReward", 40, 836, 560, 40, new("txt_enjoyReward", 30) { Shade = .45f }).Node;
        btnContinue = body.AddButton("btnContinue", 80, 892, 480, 104, Tone.Gold, "txt_continue", 44, OnContinueButtonPressed).Node;
        light.Opacity = enjoyReward.Opacity = btnContinue.Opacity = 0;
        AddSideButtons();

        var video = body.AddVideoButton(videoButton, 80, 1012, 480, 80, Tone.Dusk, new("txtWatch", 30), OnWatchVideoButtonPressed,
            new Image(new Icon(IconKind.Coin, 42)), new Label("", 30));
        video.Node.Active = false;
        // The condition is a function, so it can be asked again as the state changes: the box must
        // be open, no video seen yet, and there must be coins to offer.
        screen.Add(new VideoButton { Button = video.Node, IsOffered = () => isOpen && !videoSeenCurruntly && VideoCoins > 0 });
        return screen;
    }

    /// <summary>Of the offers, only the rating is ever shown.</summary>
    void AddSideButtons()
    {
        body.AddButton("btnClose", 556, 20, 60, Tone.Rose, GlyphKind.Close, OnCloseButtonPressed);
        RateUsBtn = body.AddButton("RateUsBtn", 480, 20, 60, Tone.Dusk, GlyphKind.Star, OnRateusBtnPressed).Node;
        RateUsBtn.Active = false;
        body.AddButton("shareBtn", 404, 20, 60, Tone.Dusk, GlyphKind.Share, OnShareBtnPressed).Node.Active = false;
        body.AddButton("RemoveAdBtn", 328, 20, 60, Tone.Dusk, GlyphKind.Cart, OnRemoveAdsBtnPressed).Node.Active = false;
    }

    /// <summary>Three prizes fit side by side; more of them become smaller.</summary>
    void AddContent()
    {
        // Centres lie evenly around 320: two prizes stand at 212 and 428, three at 124, 320 and
        // 516.
        var between = RewardList.Count < 3 ? 216 : 196;
        // Up to three prizes keep full size and four shrink to .75. The inner Max avoids a
        // division by zero when there is no reward.
        prizes.Scale = new(Math.Min(1, 3f / Math.Max(1, RewardList.Count)));
        foreach (var (i, reward) in RewardList.Index())
            prizes.AddPrize(320 + (i - (RewardList.Count - 1) / 2f) * between, 100, reward, PictureOf(reward)).Opacity = 0;
        purse = GainPurse.Add(body, IconKind.Coin, Coins);
        // Fills the label that Build left empty, which was passed last. The button is still
        // inactive then, so the search has to include inactive nodes.
        Node.Get<VideoButton>()!.Button.GetAllBelow<Label>(inactiveToo: true).Last().Value = $"+{VideoCoins}";
    }
}
