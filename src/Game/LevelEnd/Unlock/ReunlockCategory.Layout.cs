namespace Gridlume;

public sealed partial class ReunlockCategory
{
    public static Node Layout()
    {
        ReunlockCategory offer = null!;
        var screen = new Node("ReunlockCategory");
        var (body, sheet) = screen.AddPopup(232, 640);
        var title = sheet.AddTitle("txt_unlockCategory");
        sheet.AddClose("btnClose", () => offer.OnCloseButtonPressed());
        sheet.AddSlab("Frame", 120, 68, 304, 194, Tone.Paper, 24, 6);
        var blind = sheet.Add("Blind");
        (blind.Pivot, blind.Clips) = (new(.5f, 1), true);
        var picture = blind.Place(128, 76, 288, 172).AddArea("catImage", 0, 0, 288, 172).Add(new Image());
        var padlock = sheet.AddPicture("Lock", 410, 240, new Icon(IconKind.Lock, 68)).Node;
        var name = sheet.AddText("catName", 32, 284, 480, 48, new("", 36, Palette.Ink));
        sheet.AddText("txtToSet", 32, 332, 480, 36, Label.Reading(OffersVideo ? "txtUnlockWithCoinsAd" : "txtUnlockWithCoinsOnly", Palette.QuietOnPaper));

        var coins = sheet.AddButton("btnCoins", 32, 392, 480, 104, Tone.Gold, () => offer.OnCoinsButtonPressed());
        coins.AddPriced("txtUnlock", Prices.category_unlock_required_coins);
        var keys = sheet.AddButton("btnKeys", 32, 512, OffersVideo ? 232 : 480, 84, Tone.Dusk, () => offer.OnKeysButtonPressed());
        keys.AddPriced("txtUnlock", Prices.category_unlock_required_keys, 30, IconKind.Key);
        // A price for one day, which the makers don't offer at present.
        var limited = sheet.AddButton("btn_24hourTimer", 32, 512, 480, 84, Tone.Dusk, () => offer.OnKeysButtonPressed_Other());
        limited.AddPriced("txtUnlock", Prices.category_unlock24hour_required_coins, 30);
        limited.Node.Active = false;

        body.AddWallet(GameDataType.Coin, 312, () => offer.onAddCoinsBtnPressed());
        body.AddWallet(GameDataType.Key, 488, () => offer.OnKeyPlusButtonPressed(), width: 128);
        offer = screen.Add(new ReunlockCategory { Title = title, Category = name, Picture = picture });
        screen.Add<AudioSource>();
        screen.Add(new PopUpTrasitionAnim
        {
            MainContent = body,
            MainContentAnimFrom = 0,
            delayForMContent = 0,
            WhiteImageToStretch = blind,
            TopContentAnim = padlock,
            WatchVideoBtn = OffersVideo ? [offer.AddVideo(sheet, 280, 512, 232)] : [],
            ScaleBendList = [coins.Node, keys.Node],
            introSound = Clips.Screen_Intro,
        });
        return screen;
    }
}
