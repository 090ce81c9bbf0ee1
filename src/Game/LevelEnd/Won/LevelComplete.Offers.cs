using Quillmoor.Controllers;

namespace Gridlume;

// What a won level offers beside the next one: coins for a video, and gifts.
public sealed partial class LevelComplete
{
    const float VideoHeight = 88;

    Button? WatchVideoBtn;
    Node? RewardedAdsRewardsContainer;
    HugeGiftHandler HugeGiftButton = null!;

    static bool IsDaily => UserProfile.CurrentGameMode == GameMode.DailyPuzzle;

    static bool OffersVideo => VideoOffer.IsReady && VideoCoins > 0;

    static int VideoCoins => IsDaily
        ? DPCoinUpdateInLevelComplete() * (dailypuzzle_gameplay.instance?.CurrentTotalOfFindWord ?? 0) * 3
        : RemoteConfig.instance.casual_levelcomplete_reward * 5;

    public void On2xkeyButtonPressed() => this.Press(() => VideoOffer.Show(this, AdPlacement.FreeCoins, OnVideoAdCompleted));

    public void OnRewardedAdsRewardsButtonPressed() => this.Press(OnRewardedAdsRewardsButton);

    public void OnGiftBoxInfoBtnPressed() => this.Press(() => this.Open("GiftBoxInfo"), delay: 0);

    /// <summary>What a word of the daily puzzle is worth.</summary>
    static int DPCoinUpdateInLevelComplete() => UserProfile.mode - DifficultyType.Easy is >= 0 and < 3 and var place
        ? RemoteConfig.instance.dailypuzzle_gameplay_perword_reward.Amount(place, 3 + 2 * place)
        : 0;

    void AddVideo(Node sheet, float y)
    {
        WatchVideoBtn = sheet.AddVideoButton("WatchVideoBtn", 32, y, 480, 76, Tone.Dusk, new(IsDaily ? "txtGet3xRewards" : "txtGet5xRewards", 25),
            On2xkeyButtonPressed, new Image(new Icon(IconKind.Coin, 38)), new Label($"+{VideoCoins}", 30));
        WatchVideoBtn.Node.Opacity = 0;
    }

    void AddMultiGift(Node body, float y)
    {
        RewardedAdsRewardsContainer = body.AddButton("RewardedAdsRewardsContainer", 112, y, 416, 96, Tone.Paper, OnRewardedAdsRewardsButtonPressed).Node;
        RewardedAdsRewardsContainer.AddPicture("Gift", 56, 44, new Gift(GiftColor.Blue, 76));
        RewardedAdsRewardsContainer.AddText("Title", 108, 10, 256, 40, new("txtGiftHere", 25) { Align = Align.Start });
        RewardedAdsRewardsContainer.AddText("Info", 108, 48, 256, 28, new("txtVideoGiftInfo", 18, Palette.QuietOnPaper, Fonts.Reading) { Align = Align.Start });
        RewardedAdsRewardsContainer.AddSign("Sign", 384, 45, GlyphKind.Next, 30);
    }

    void BeginOffers()
    {
        AdsManager.isRewardScreenOnLC = Gift is { Progress.IsFull: true } || RewardedAdsRewardsContainer is not null;
        if (Gift is null && !BannerAdListener.Instance.isBannerAdLoaded) GoogleAdMobController.Instance.RequestBannerAd();
        SessionManager.OnSessionChangedEvent += HugeGiftButton.OnSessionChanged;
        BannerAdListener.OnAdBannerShowing += OnAdBannerShowing;
        After(1, HugeGiftButton.Refresh);
    }

    void EndOffers()
    {
        SessionManager.OnSessionChangedEvent -= HugeGiftButton.OnSessionChanged;
        if (!Run.IsEnding) BannerAdListener.OnAdBannerShowing -= OnAdBannerShowing;
    }

    void OnVideoAdCompleted()
    {
        UserProfile.Instance.isAdSeenOnRescue = true;
        WatchVideoBtn!.Interactable = false;
        S_ThankYou.Give(Thanks.VideoCoins, VideoCoins).isFromLevelComplete = true;
    }

    void OnRewardedAdsRewardsButton()
    {
        StackManager.Instance.SpawnUIScreen("HugeGiftRewardsScreen")!.Get<HugeGiftRewardsScreen>()!.IsFromRewardedAdsRewards = true;
        RewardedAdsRewardsContainer!.Active = false;
    }
}
