/*
 * Builds a popup that flies a reward's coins into a purse and can pay the same amount again after
 * a video. Layout makes the nodes and picks which of two buttons shows; OnStart then runs
 * ShowCoins. An earned video leads to Double, which credits the coins, swaps the buttons and runs
 * ShowCoins again. Closing goes back, and disabling tells the achievement screen.
 */
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Shows the coins of a collected star, which are the player's already, and offers as many again for a video.</summary>
public sealed class AchievementCollectVideo : Component
{
    const float UntilFlight = .5f, Flight = 1.2f;

    Tween? pulse;

    /// <summary>Set by the opener.</summary>
    public int rewardValue { get; set; } = 5;

    public required Label TitleText { get; init; }
    public required Node Coins { get; init; }
    public required Label CoinVal { get; init; }
    public required GainPurse Purse { get; init; }
    public required Node glowPar { get; init; }
    public required Node WatchVideoBtn { get; init; }
    public required Node GreatVideoBtn { get; init; }

    public static Node Layout()
    {
        const float top = 348;
        var isEnglish = LocaleManager.Instance.currentLocale.languageLocale == "EN";
        // Declared ahead because the buttons' handlers capture it before the component exists;
        // they read it only when pressed.
        AchievementCollectVideo popup = null!;
        var screen = new Node("AchievementCollectVideo");
        var (body, sheet) = screen.AddPopup(top, 428);
        var beams = body.AddPicture("Beams", 320, top + 140, new Beams(620)).Node;
        beams.ToBack();
        var promise = isEnglish ? "txt_CollectDouble" : "txtDoubleRewards";
        var title = sheet.AddRibbon(VideoOffer.IsReadyOrComing ? promise : "txtYourReward");
        body.AddButton("btnClose", 556, 20, 60, Tone.Rose, GlyphKind.Close, () => popup.OnBackBtnPressed());
        var coins = sheet.AddTreasure("Reward", 84, 168, new Icon(IconKind.Coins, 116) { Shade = .3f }, "");
        var offer = new Label(isEnglish ? "txtGet2XRewards" : "btnClaim", 44);
        var video = sheet.AddVideoButton("btnWatchVideo", 32, 276, 480, 104, Tone.Gold, offer, () => popup.OnDoubleVideoButtonPressed()).Node;
        popup = screen.Add(new AchievementCollectVideo
        {
            TitleText = title,
            Coins = coins,
            CoinVal = coins.Parent!.GetBelow<Label>()!,
            Purse = GainPurse.Add(body, IconKind.Coin, 0),
            glowPar = beams,
            WatchVideoBtn = video,
            GreatVideoBtn = sheet.AddButton("btnGreat", 32, 276, 480, 104, Tone.Gold, "txtGreatBtn", 44, () => popup.OnBackBtnPressed()).Node,
        });
        popup.Offer(VideoOffer.IsReadyOrComing);
        return screen;
    }

    public void OnDoubleVideoButtonPressed() => this.Press(OnVideoButton);

    public void OnBackBtnPressed() => this.Press(this.GoBack, Tap.Close);

    protected override void OnStart()
    {
        glowPar.BeamOut();
        // The amount is read from here on, not in Layout, because the opener can set rewardValue
        // only once Layout has returned.
        Start(ShowCoins());
    }

    protected override void OnDisable()
    {
        // The achievement screen may not be there, and is not called when the whole run is ending.
        if (!Run.IsEnding) StackManager.Instance.Find<AchievementScreen>()?.OnReawrdVideoScreenBack();
    }

    /// <summary>
    /// Both buttons fill the same rectangle, so just one of them is active at a time.
    /// </summary>
    void Offer(bool video) => (WatchVideoBtn.Active, GreatVideoBtn.Active) = (video, !video);

    void OnVideoButton() => VideoOffer.Show(this, AdPlacement.Achievement, earned: Double);

    void Double()
    {
        // Only the second helping is credited here: with a reward of 5, this adds 5 to the 5 the
        // player already has.
        UserProfile.Instance.UpdateTotalCoin(rewardValue, CoinType.freeCoins);
        // The pulse loops, so it would go on under the second flight if it weren't ended.
        pulse?.Kill();
        TitleText.setTextWithID("txtCongratulations");
        // Hiding the video button also keeps ShowCoins from starting a new pulse, as it checks
        // that button at its end.
        Offer(video: false);
        Start(ShowCoins());
    }

    IEnumerator<Wait> ShowCoins()
    {
        CoinVal.Value = $"+{rewardValue}";
        Purse.Expect(rewardValue);
        yield return Wait.Seconds(UntilFlight);
        Purse.Collect(Coins, rewardValue);
        yield return Wait.Seconds(Flight);
        // Reached 1.7 s after the start, .5 before the flight and 1.2 for it; the coins pulse only
        // while the video is still on offer.
        if (WatchVideoBtn.Active) pulse = Coins.Parent!.ScaleTo(1.12f, .5f, Ease.InOutSine).Loop();
    }
}
