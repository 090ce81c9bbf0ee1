/*
 * Plays the opening of a tournament gift and offers a video for more of it. OnEnable takes the
 * result, hides everything that is to appear and starts GiftRewardAnim, which opens the box,
 * raises the slots, sends the coins to the purse and only then brings in the buttons. A completed
 * video gives the reward again, multiplied, rewrites the slots and calls ShowButtons once more.
 * Slots and the reward's items run in parallel, so their order must stay the same.
 */
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>A place on the podium: the gift opens under the trophy. What is in it belongs to the player already.</summary>
public sealed partial class Congratulation_Leaderboard : Component
{
    /// <summary>A video brings the reward this many times more.</summary>
    const int VideoTimes = 3;

    /// <summary>
    /// Set by the first completed video; from then on no reward is added and ShowButtons no longer
    /// makes the offer.
    /// </summary>
    bool isVideoTaken;

    public required TournamentRankDetails Result { get; init; }
    public required Node Trophy { get; init; }
    public required Node Beams { get; init; }
    public required Image Box { get; init; }

    /// <summary>One for each kind of thing in the gift, in the order of <see cref="RewardType.Items"/>.</summary>
    public required IReadOnlyList<Node> Slots { get; init; }

    public required GainPurse Purse { get; init; }
    public required Node freeCoin_btn { get; init; }
    public required Node Nothanks_btn_AB { get; init; }
    public required Node btnContinue { get; init; }
    public required Node btnShare { get; init; }

    RewardType Reward => Result.Reward;

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close);

    public void OnContinueButtonPressed() => OnCloseButtonPressed();

    public void OnAddCoinButtonPressed() => this.Press(() => SS_CoinPurchase1.Open());

    public void OnShareButtonPressed() => this.Press(() =>
    {
        if (LocaleManager.Instance.GetTextFromID("txtRewardFbMsgGift") is { Length: > 0 } message) NativeShareController.Instance.ShareWithImage(message, true);
    });

    public void OnVideoDoubleButtonPressed() => this.Press(() => VideoOffer.Show(this, AdPlacement.GiftBarRewardPopup, OnVideoAdCompleted));

    protected override void OnEnable()
    {
        // Layout only peeked at the result; it is taken here, once the popup is enabled.
        TournamentController.Instance.TakeResult();
        UIAudioController.Instance.DisableBGSoundForUI();
        foreach (var node in (Node[])[Beams, Trophy, .. Slots]) node.Opacity = 0;
        freeCoin_btn.Active = Nothanks_btn_AB.Active = btnContinue.Active = btnShare.Active = false;
        Start(GiftRewardAnim);
    }

    protected override void OnDisable()
    {
        if (!Run.IsEnding) UIAudioController.Instance.EnableBGSoundForUI();
    }

    IEnumerator<Wait> GiftRewardAnim()
    {
        // Lasts across all the waits below and is released when the iterator ends or is disposed.
        using var hold = InputController.Hold(this);
        var (sound, color) = (UIAudioController.Instance, RewardPanel.ColorOf(Result.Rank));
        yield return Wait.Seconds(.5f);
        sound.OnPlayAudioOneShot(Clips.giftGreenSound, 0);
        Trophy.Appear();
        Beams.BeamOut();
        yield return Wait.Seconds(.5f);
        yield return Wait.Until(Box.Node.Hop(10));
        if (Result.Rank > 1) sound.OnPlayAudioOneShot(Clips.RewardSound, 0);
        Box.Picture = new GiftBox(color, BoxSide, GiftLid.Ajar);
        yield return Wait.Until(Box.Node.Hop(14));

        sound.OnPlayAudioOneShot(Clips.GiftBoxRewardSound, 0);
        Box.Picture = new GiftBox(color, BoxSide, GiftLid.Open);
        Node.AddConfetti();
        // Three slots start after 0, 0.12 and 0.24 seconds, within the pause of 0.9 that follows,
        // so they are on their way before coins leave the first one.
        foreach (var (index, slot) in Slots.Index()) slot.RiseFrom(Box.Node, index * .12f);
        yield return Wait.Seconds(.9f);
        CollectCoins(Reward.CoinValue);
        btnShare.Active = true;
        ShowButtons();
        foreach (var button in new[] { freeCoin_btn, Nothanks_btn_AB, btnContinue, btnShare }) button.Appear();
    }

    void ShowButtons()
    {
        // Either the video and its refusal are shown, or the continue button alone. Readiness is
        // read at this moment, so a video that loads later doesn't change the choice.
        var offersVideo = !isVideoTaken && VideoOffer.IsReady;
        (freeCoin_btn.Active, Nothanks_btn_AB.Active, btnContinue.Active) = (offersVideo, offersVideo, !offersVideo);
    }

    void OnVideoAdCompleted()
    {
        if (isVideoTaken) return;
        isVideoTaken = true;
        // Comes on top of what the player already has: for 150 coins the video adds 450, which
        // makes 600.
        Reward.Give(VideoTimes);
        Analytics.LogWatchVideoOtherLocationEvent("giftbarrewardpopup");
        foreach (var (slot, (_, count)) in Slots.Zip(Reward.Items))
        {
            slot.GetBelow<Label>()!.Value = $"{count * VideoTimes}";
            slot.Swell(delay: .5f);
        }
        // The purse is told of the coins at once, but they are collected a second later, when the
        // slots have begun to swell with their new counts.
        Purse.Expect(Reward.CoinValue * VideoTimes);
        After(1, () => CollectCoins(Reward.CoinValue * VideoTimes));
        ShowButtons();
    }

    void CollectCoins(int coins)
    {
        // Items puts coins first whenever there are some, so the first slot is theirs. The check
        // also keeps an empty gift, which has no slots, from being indexed.
        if (coins > 0) Purse.Collect(Slots[0], coins);
    }
}
