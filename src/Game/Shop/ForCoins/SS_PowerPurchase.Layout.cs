namespace Gridlume;

public sealed partial class SS_PowerPurchase
{
    public required Label popupTitleTxt { get; init; }
    public required Label popupDescTxt { get; init; }

    /// <summary>Says when free taps come.</summary>
    public required Node fillup_container { get; init; }
    public required Label txt_time { get; init; }
    public required Node FreePower { get; init; }
    public required Node Bundles { get; init; }

    public static Node Layout()
    {
        SS_PowerPurchase shop = null!;
        var screen = new Node("P_PowerPurchase");
        var sheet = ShopSheet.Add(screen, PowerOffer.Untold.Title, () => shop.onCloseBtnPressed());
        sheet.Body.AddWallet(GameDataType.Coin, 452, () => shop.onAddCoinsBtnPressed());
        var description = sheet.Rows.AddText("Text", 0, 0, ShopParts.Width, 32, Label.Reading(PowerOffer.Untold.Description, Palette.QuietOnPaper));
        var refill = sheet.Rows.AddSurface("fillup_container", 0, 0, ShopParts.Width, 60, (w, h) => new Well(w, h) { OnPaper = true }).Node;
        refill.Add<TapPowerTimer_Manager>();
        var time = new Label("txtFreeRefillIn", 25);
        refill.AddRow("img_time", 16, 0, ShopParts.Width - 32, 60, new Image(new Icon(IconKind.Clock, 40)), time);
        var onePower = ShopParts.Title("txt_powerCount").Filled(1);
        var free = sheet.Rows.AddVideoOffer("inapp1", IconKind.Pencil, onePower, () => shop.onVideoBtnPressedPower(), Tone.Gold);
        var bundles = sheet.AddRow("Bundles", 0);
        sheet.Rows.AddVideoOffer("videoButton", IconKind.Coin, ShopParts.Title("txt_coinCount").Filled(Thanking.VideoCoins), () => shop.onVideoBtnPressed());
        shop = screen.Add(new SS_PowerPurchase
        {
            popupTitleTxt = sheet.Title,
            popupDescTxt = description,
            fillup_container = refill,
            txt_time = time,
            FreePower = free,
            Bundles = bundles,
            removeAdBtn = sheet.Rows.AddRemoveAdsOffer(() => shop.onRemoveAdBtnPressed()),
        });
        return screen;
    }

    /// <summary>Four bundles stand two by two, three in one row.</summary>
    void ShowOffer()
    {
        var icon = Prize.IconOf(Offer.Kind);
        popupTitleTxt.setTextWithID(Offer.Title);
        popupDescTxt.setTextWithID(Offer.Description);
        FreePower.Active = VideoOffer.IsReadyOrComing;
        FreePower.Find("Icon")!.Get<Image>()!.Picture = new Icon(icon, 54);

        var numbers = Enumerable.Range(1, Offer.Bundles.Length).Where(number => number != Offer.HiddenBundle).ToArray();
        var (columns, width) = numbers.Length == 3 ? (3, 168) : (2, 258);
        foreach (var tile in Bundles.Children.ToArray()) tile.Destroy();
        Bundles.Height = columns == 3 ? 180 : 372;
        foreach (var (i, number) in numbers.Index())
        {
            var (count, price) = Offer.Bundle(number);
            var amount = ShopParts.Title(count == 1 ? "txt_powerCount" : "txt_powersCount").Filled(count);
            Bundles.AddPack(
                $"inapp{number + 1}", i % columns * (width + 12), i / columns * 192, width, new Bunch(icon, i + 1, 66), amount, price,
                () => onBuyPowerBtnPressed(number));
        }
    }
}
