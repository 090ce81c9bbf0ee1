using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The power shop: bundles of one power for coins, and for a video one of it, or some coins.</summary>
public sealed partial class SS_PowerPurchase : CoinPricedShop, IPaged
{
    PowerOffer? offer;

    PowerOffer Offer => offer ?? PowerOffer.Untold;

    protected override Origin Origin => Offer.Origin;

    /// <param name="powertype">1 the magnifier, 2 the hint, 3 the tap.</param>
    public static void Open(int powertype) => StackManager.Instance.SpawnUIScreen("P_PowerPurchase")!.Get<SS_PowerPurchase>()!.setPopupData(powertype);

    /// <inheritdoc cref="Open"/>
    public void setPopupData(int powertype)
    {
        offer = PowerOffer.Of(powertype);
        ShowOffer();
        var refills = GamePlayData.instance is not { Mode.Facts.Powers.RefillsTaps: false };
        fillup_container.Active = refills && offer == PowerOffer.Tap && UserProfile.Instance.GetPowerCount(offer.Kind) <= 0;
        if (fillup_container.Active) StartTimer();
    }

    void IPaged.ShowPage(int page) => setPopupData(page);

    public void onBuyPowerBtnPressed(int bundle) => this.Press(() => Buy(bundle));

    public void onVideoBtnPressed() => this.Press(onVideoBtn);

    public void onVideoBtnPressedPower() => this.Press(onVideoBtnPower);

    /// <summary>Counts down to the free taps.</summary>
    public void StartTimer()
    {
        Cancel(tapPower24HoursTimer1);
        tapPower24HoursTimer1();
        Every(1, tapPower24HoursTimer1, first: 1);
    }

    protected override void OnStart()
    {
        if (offer is null) setPopupData(0);
    }

    /// <summary>The free taps may come while the shop is open. Then it has nothing more to count down to.</summary>
    void tapPower24HoursTimer1()
    {
        GamePlayData.instance?.tapPower_Display();
        if (UserProfile.Instance.GetPowerCount(GameDataType.TapRevealPower) <= 0) txt_time.Fill(UserProfile.Instance.TapPower_Timer());
        else fillup_container.Active = false;
    }

    void Buy(int bundle)
    {
        var (count, price) = Offer.Bundle(bundle);
        if (!Charge(price)) return;
        Give(count);
        Leave();
    }

    void onVideoBtn() => VideoOffer.Show(this, AdPlacement.FreePower, OnVideoAdCompleted);

    void onVideoBtnPower() => VideoOffer.Show(this, Offer.Placement, OnVideoAdCompletedPower);

    void OnVideoAdCompleted() => this.RewardVideo(Thanks.PowerShopVideoCoins, Thanking.VideoCoins, "free_coins_powerpurchase");

    void OnVideoAdCompletedPower()
    {
        Give(1);
        this.AfterVideo(Offer.VideoLocation, Leave);
    }

    void Give(int count)
    {
        UserProfile.Instance.UpdatePowerCount(Offer.Kind, count);
        if (Offer == PowerOffer.Tap) TapPowerWait.End();
    }

    /// <summary>Back to the level, where the power's button shows what it has got.</summary>
    void Leave()
    {
        this.CloseItself();
        if (Offer.Kind == GameDataType.WordRevealPower) GamePlayData.instance?.Megnify_Anim_Enable();
        if (Offer.Kind == GameDataType.CharRevealPower) GamePlayData.instance?.Hint_Anim_Enable();
    }
}
