/*
 * Runs the daily card from the first tap to the closing of the popup. Pick draws the reward,
 * credits it and records the day's claim, and only then does TurnOver play the animation.
 * Afterwards coins get the offer to double them if a video is ready; otherwise "OK" appears, and
 * OfferLater waits to replace it. OnDoubled credits the same reward a second time. The field
 * rewardData ties these steps together and lets only one card be picked.
 */
using System.Numerics;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>One card a day: the player turns it over and keeps what is on it. Coins can be doubled by a video.</summary>
public sealed partial class SS_DailyReward : Component
{
    const float HalfTurn = .18f;

    /// <summary>
    /// Null until a card is picked. It then blocks a second pick, holds the amount that a video
    /// doubles, and tells OnDisable that a reward was taken.
    /// </summary>
    RewardData? rewardData;

    /// <param name="number">1 to 100.</param>
    public RewardData getGameDataTypeFromRandomNumber(int number) => number switch
    {
        >= 1 and <= 60 => new(GameDataType.Coin, Run.Random.Next(5, 15)),
        >= 61 and <= 90 => new(GameDataType.CharRevealPower, 1),
        >= 91 and <= 100 => new(GameDataType.WordRevealPower, 1),
        _ => new(GameDataType.Coin, 1),
    };

    public void onCardSelected(Node picked) => this.Press(() => Pick(picked), delay: 0);

    public void onDoubleRewardBtnPressed() => this.Press(onDoubleRewardBtn);

    public void onOkBtnPressed() => this.Press(this.GoBack);

    public void onCloseBtnPressed() => this.Press(this.GoBack, Tap.Close);

    public void EnableBackButton() => backBtn.Active = true;

    /// <summary>Credits a reward and writes it on the card.</summary>
    public void giveRewardData(RewardData reward)
    {
        UserProfile.Instance.UpdateReward(reward);
        picture.Picture = new Icon(Prize.IconOf(reward.RewardType), 132);
        var words = reward.RewardType switch { GameDataType.Coin => "txt_coinCount", GameDataType.Key => "txt_keysCount", _ => "txt_powerCount" };
        rewadTxt.setTextWithID(words, new TextFormation("###", reward.Value));
    }

    protected override void OnEnable()
    {
        // The backs appear one after another, the first after .1 seconds and the ninth after .42.
        foreach (var (i, back) in cards.Children.Index()) back.Appear(.1f + i * .04f);
        UIAudioController.Instance.OnPlayAudioOneShot(Clips.popupOpenSound, 0);
    }

    protected override void OnDisable()
    {
        if (rewardData is not null && !Run.IsEnding) MainScreen.instance?.CallRateUsFromOtherScreens();
    }

    /// <summary>
    /// The reward is drawn on the tap and doesn't depend on which card was touched. It is credited
    /// before the animation starts, so leaving midway doesn't lose it.
    /// </summary>
    void Pick(Node picked)
    {
        if (rewardData is not null) return;
        // The upper bound is exclusive, so the number is 1 to 100: 60 in 100 give 5 to 14 coins,
        // 30 a letter power and 10 a word power.
        var reward = getGameDataTypeFromRandomNumber(Run.Random.Next(1, 101));
        rewardData = reward;
        giveRewardData(reward);
        purse.Expect(CoinsOf(reward));
        DailyRewardManager.Instance.DailyRewardCollected();
        Run.Preferences.Increment(RateUs_Manage.DailyCardsKey);
        GPGSHelper.Instance.UpdateAchievementsProgress(FeatIds.DailyRewardsPicked, 1);
        Start(TurnOver(picked, CoinsOf(reward)));
    }

    static int CoinsOf(RewardData reward) => reward.RewardType == GameDataType.Coin ? reward.Value : 0;

    IEnumerator<Wait> TurnOver(Node picked, int coins)
    {
        using var hold = InputController.Hold(this);
        cards.Touchable = false;
        prompt.FadeTo(0, HalfTurn);
        UIAudioController.Instance.OnPlayAudioOneShot(Clips.cardFlipSound, 0);
        yield return Wait.Until(picked.ScaleTo(new Vector2(0, 1.06f), HalfTurn, Ease.InSine));

        // Kept before the open card is moved onto the picked one, since this is where it has to
        // return.
        var middle = card.Position;
        // The open card takes over where its back has turned edgewise, and at that size.
        card.Active = true;
        card.CanvasPosition = picked.CanvasPosition;
        // The heights meet at the edgewise moment: 292 * .74 is about 216, as is 204 * 1.06 for
        // the back.
        card.Scale = new(0, .74f);
        cardAnimBlackBg.Change(0, .6f, .4f, depth => cardAnimBlackBg.Opacity = depth);
        card.MoveTo(middle, .45f, Ease.OutCubic);
        yield return Wait.Until(card.ScaleTo(1, .45f, Moves.Settle));

        Shine(coins);
        EnableBackButton();
        if (coins > 0 && VideoOffer.IsReady)
        {
            OfferToDouble();
            yield break;
        }
        okBtn.Active = true;
        okBtn.Appear();
        // A coroutine of its own, because waiting for a video in here would keep the hold on the
        // input.
        if (coins > 0) Start(OfferLater());
    }

    void Shine(int coins)
    {
        yellowRays.Active = true;
        yellowRays.BeamOut();
        card.AddSpray(Spray.Sparkle, -20, -20, card.Width + 40, card.Height + 40);
        if (coins > 0) purse.Collect(picture.Node, coins);
        else UIAudioController.Instance.OnPlayAudioOneShot(Clips.powerAddSound, 0);
    }

    void OfferToDouble()
    {
        (doubleRewardBtn.Active, okBtn.Active) = (true, false);
        doubleRewardBtn.Appear();
    }

    /// <summary>
    /// The card comes early after the launch, often before the first video has. The offer then takes the place of "OK", which may be under
    /// a finger, or one may be on its way there.
    /// </summary>
    IEnumerator<Wait> OfferLater()
    {
        yield return Wait.Until(() => InputController.MayInterrupt && VideoOffer.IsReady);
        OfferToDouble();
        // For half a second the new button ignores touches, so a tap meant for "OK" doesn't start
        // a video.
        doubleRewardBtn.Touchable = false;
        yield return Wait.Seconds(.5f);
        doubleRewardBtn.Touchable = true;
    }

    void onDoubleRewardBtn() => VideoOffer.Show(this, AdPlacement.Customise, OnDoubled);

    void OnDoubled()
    {
        // Never null here: the offer is made only after a pick that brought coins. A card of 8
        // coins credits 8 more, 16 in all.
        var reward = rewardData!.Value;
        giveRewardData(reward);
        purse.Expect(reward.Value);
        Analytics.LogWatchVideoOtherLocationEvent("daily_reward_double");
        doubleRewardBtn.Active = backBtn.Active = false;
        okBtn.Active = true;
        UIAudioController.Instance.OnPlayAudioOneShot(Clips.doubleRewardSound, .1f);
        card.Swell(1.1f, delay: .15f);
        Shine(reward.Value);
    }
}
