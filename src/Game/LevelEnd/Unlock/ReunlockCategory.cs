using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Opens a locked theme for coins, keys or videos.</summary>
public sealed partial class ReunlockCategory : Component, IBackVeto
{
    bool isPaid;

    public int categoryIndex { get; set; }
    public bool isTimerCompleted { get; set; }

    /// <summary>The player comes from a won level, and goes on with the next one when he has paid.</summary>
    public bool isFromLevelComplete { get; set; }

    public required Label Title { get; init; }
    public required Label Category { get; init; }
    public required Image Picture { get; init; }

    static RemoteConfig Prices => RemoteConfig.instance;

    public void OnCoinsButtonPressed() => this.Press(() => Buy(Prices.category_unlock_required_coins, GameDataType.Coin));

    public void OnKeysButtonPressed() => this.Press(() => Buy(Prices.category_unlock_required_keys, GameDataType.Key));

    /// <summary>The limited price. It counts as a video would.</summary>
    public void OnKeysButtonPressed_Other() => this.Press(() => Buy(Prices.category_unlock24hour_required_coins, GameDataType.Coin, isFromVideo: true));

    public void onAddCoinsBtnPressed() => this.Press(() => this.Open("P_CoinPurchase1"));

    public void OnKeyPlusButtonPressed() => this.Press(() => this.Open("P_KeyPurchase1"));

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close);

    public bool AllowsBack()
    {
        if (isFromLevelComplete) NextLevel.LeaveUnlockOffer(isPaid);
        return true;
    }

    protected override void OnStart()
    {
        Run.Preferences.SetInt("CheckedForCategoryUnlock", 1);
        if (isFromLevelComplete || isTimerCompleted) Title.setTextWithID("txt_keepPlayingCaps");
        Category.setTextWithID($"Category_Name_{categoryIndex}");
        Picture.Picture = new Scene(new CategoryPicture(categoryIndex, 150), 288, 172);
        setVideoCount();
    }

    /// <summary>A price of nothing, or less, is a mistake and buys nothing. What was bought on the other machine isn't sold again.</summary>
    void Buy(int price, GameDataType currency, bool isFromVideo = false)
    {
        if (CategoryLocks.IsOpenForGood(categoryIndex) || price > 0 && this.Pay(price, currency)) Unlock(isFromVideo);
    }

    void Unlock(bool isFromVideo)
    {
        isPaid = true;
        if (isFromLevelComplete)
        {
            CategoryLocks.Open(categoryIndex);
            this.GoBack();
        }
        else
        {
            EpisodeScreen.Instance?.CallCategoryUnlock(isFromVideo);
        }
    }
}
