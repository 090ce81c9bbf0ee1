using System.Numerics;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Shows what the player has gained, and sends it into the purse.</summary>
public sealed class S_ThankYou : Component
{
    const float FieldWidth = 480, FieldHeight = 232;

    bool enableOk;

    public required Popup Popup { get; init; }
    public required Label title { get; init; }
    public required Label disc { get; init; }

    /// <summary>Holds the picture and the number.</summary>
    public required Node rewardRoot { get; init; }

    /// <summary>The reward was for a won level: OK goes on to the next one.</summary>
    public bool isFromLevelComplete { get; set; }

    /// <summary>OK closes the screen below as well.</summary>
    public bool isFromPurchaseFail { get; set; }

    /// <summary>Without it, no bundle is shown.</summary>
    public bool isFromSale { get; set; }

    public static bool IsOpen => StackManager.Instance.Find<S_ThankYou>() is not null;

    public static Node Layout()
    {
        var screen = new Node("P_ThankYou");
        var body = screen.AddPopupBody(night: .6f);
        body.AddPicture("Beams", 320, 500, new Beams(640));
        body.AddPicture("Lamp", 320, 470, new Lamp(420, .8f));
        var sheet = body.AddSheet("Sheet", 48, 332, Popup.Width, 512).Node;
        var field = sheet.AddSurface("Field", 32, 80, FieldWidth, FieldHeight, (w, h) => Field.Warm(w, h)).Node;
        var thanks = screen.Add(new S_ThankYou
        {
            Popup = new(body, sheet),
            title = sheet.AddRibbon("txt_thanks", 440),
            disc = sheet.AddText("Text", 32, 314, 480, 52, Label.Reading("txt_purchaseSuccess", Palette.QuietOnPaper)),
            rewardRoot = field.Add("Reward").Fill(),
        });
        sheet.AddButton("btnOk", 32, 368, 480, 104, Tone.Gold, "txt_continue", 44, thanks.onOkBtnPressed);
        return screen;
    }

    /// <summary>Credits a reward and opens the popup for it.</summary>
    public static S_ThankYou Give(Thanks reason, int amount)
    {
        var popup = Open("P_ThankYou");
        popup.setPopupData(reason, amount);
        return popup;
    }

    /// <summary>Opens the popup for a reward that the player has already.</summary>
    public static S_ThankYou Show(Thanks reason, int amount)
    {
        var popup = Open("P_ThankYou");
        popup.Present(reason, amount);
        return popup;
    }

    public static void ShowPurchase(string productId, Grant grant)
    {
        if (productId == ProductIds.RemoveAds || productId.StartsWith(ProductIds.Of("coin")))
        {
            Show(productId == ProductIds.RemoveAds ? Thanks.NoAds : Thanks.BoughtCoins, grant.Coins);
            return;
        }
        var popup = Open("P_ThankYou_Sale");
        popup.isFromSale = true;
        if (grant.Eyes == grant.Hints) popup.SetSaleReward(grant.Coins, grant.Hints);
        else popup.SetFestivalSaleReward(grant.Coins, grant.Hints, grant.Eyes);
    }

    /// <summary>Credits a reward, unless it was bought for money, and shows it.</summary>
    public void setPopupData(Thanks popupType, int rewardValue)
    {
        popupType.Credit(rewardValue);
        Present(popupType, popupType == Thanks.NoAds ? RemoteConfig.instance.remove_ads_CoinValue : rewardValue);
    }

    /// <summary>For a bundle with as many of each power.</summary>
    public void SetSaleReward(int coins, int powerCount) => SetFestivalSaleReward(coins, powerCount, powerCount);

    /// <summary>Shows a bundle, which the purchase manager has credited.</summary>
    public void SetFestivalSaleReward(int coins, int powerCount, int eyeCount)
    {
        if (!isFromSale) return;
        var powers = powerCount > 0 ? new Grant(coins, powerCount, powerCount, eyeCount).Offered.ToArray() : [];
        var x = powers.Length > 0 ? 150 : FieldWidth / 2;
        rewardRoot.AddPicture("Picture", x, 86, ShopParts.TreasureOf(coins, 148));
        rewardRoot.AddText("Value", x - 130, 152, 260, 68, Amount(coins, 50));
        foreach (var (i, (kind, count)) in powers.Index())
        {
            var y = FieldHeight / 2 + (i - powers.Length / 2f) * 66;
            rewardRoot.AddRow($"{kind}", 296, y, 168, 66, new Image(new Icon(Prize.IconOf(kind), 58)), Amount(count, 36)).Align = Align.Start;
        }
        Start(Reveal(IconKind.Coin, coins));
    }

    public void onOkBtnPressed()
    {
        if (enableOk) this.Press(onOkBtn);
    }

    protected override void OnEnable()
    {
        UIAudioController.Instance.OnPlayAudioOneShot(Clips.IntroSound, 0);
        Popup.Body.Find("Beams")!.BeamOut();
    }

    static S_ThankYou Open(string screen) => StackManager.Instance.SpawnUIScreen(screen)!.Get<S_ThankYou>()!;

    static Label Amount(int amount, float size) => new($"+ {amount.Grouped()}", size, Palette.WarmInk) { Lip = Tone.Gold.Lip!.Value };

    static string TextOf(Thanks reason, int amount) => reason switch
    {
        Thanks.VideoCoins or Thanks.PowerShopVideoCoins => "txt_coinsCredited",
        Thanks.VideoKeys => amount == 1 ? "txt_keyCredited" : "txt_keysCredited",
        Thanks.BoughtCoins or Thanks.BoughtKeys => "txt_purchaseSuccess",
        Thanks.NoAds => amount > 0 ? "txtRemoveAdsSuccess" : "txtRemoveAdsDesc",
        Thanks.FreeCoins => "txtYouGotFreeCoins",
        Thanks.AlreadyClaimed => "txtRewardAlreadyClaimed",
    };

    static Picture PictureOf(Thanks reason, int amount) => reason switch
    {
        Thanks.VideoKeys or Thanks.BoughtKeys => new Icon(IconKind.Key, 128),
        Thanks.NoAds => new Icon(IconKind.NoAds, 168),
        _ => ShopParts.TreasureOf(amount, 156),
    };

    void Present(Thanks reason, int amount)
    {
        if (!Enum.IsDefined(reason)) return;
        var isKeys = reason is Thanks.VideoKeys or Thanks.BoughtKeys;
        var hasValue = reason is not (Thanks.NoAds or Thanks.AlreadyClaimed);
        var isForVideo = reason is Thanks.VideoCoins or Thanks.PowerShopVideoCoins or Thanks.VideoKeys;
        title.setTextWithID(isForVideo ? "txt_thanksVideo" : "txt_thanks");
        title.Node.Parent!.Active = reason != Thanks.AlreadyClaimed;
        disc.setTextWithID(TextOf(reason, amount), new TextFormation("###", amount));
        rewardRoot.AddPicture("Picture", FieldWidth / 2, hasValue ? 84 : FieldHeight / 2, PictureOf(reason, amount));
        if (hasValue) rewardRoot.AddText("Value", 16, 152, FieldWidth - 32, 72, Amount(amount, 56));
        Start(Reveal(isKeys ? IconKind.Key : IconKind.Coin, reason == Thanks.AlreadyClaimed ? 0 : amount));
    }

    IEnumerator<Wait> Reveal(IconKind kind, int amount)
    {
        var purse = GainPurse.Add(Popup.Body, kind, amount);
        purse.CoinSound = Clips.CoinCollect;
        rewardRoot.Scale = Vector2.Zero;
        yield return Wait.Seconds(.3f);
        rewardRoot.Parent!.AddSpray(Spray.Sparkle, 40, 20, FieldWidth - 80, FieldHeight - 40);
        yield return Wait.Until(rewardRoot.ScaleTo(1, .3f, Ease.OutBack));
        if (amount > 0) purse.Collect(rewardRoot.Find("Picture")!, amount);
        yield return Wait.Seconds(.4f);
        enableOk = true;
    }

    void onOkBtn()
    {
        this.GoBack();
        if (isFromPurchaseFail) this.GoBack();
        if (isFromLevelComplete) StackManager.Instance.PeekScreen()?.GetBelow<LevelComplete>()?.CallNextFrom3xRewards();
    }
}
