namespace Gridlume;

/// <summary>Sells the removal of ads: as a popup that follows an ad, and as a note that the shops open.</summary>
public sealed class RemoveAds : Component
{
    /// <summary>The note makes way for the shop below as soon as the player buys.</summary>
    public required bool inNoteScreen { get; init; }

    public static Node PopupLayout() => Layout("RemoveAds", isNote: false);

    public static Node NoteLayout() => Layout("RemoveAdsNote", isNote: true);

    public void OnRemoveAdsButtonPressed() => this.Press(OnRemoveAdsButton, closedFor: 1);

    public void onCloseBtnPressed() => this.Press(this.GoBack, Tap.Close);

    protected override void OnEnable() => InAppDataManager.OnPurchaseCompleted += InAppPurchaseStatus;

    protected override void OnDisable() => InAppDataManager.OnPurchaseCompleted -= InAppPurchaseStatus;

    static Node Layout(string name, bool isNote)
    {
        var screen = new Node(name);
        var offer = screen.Add(new RemoveAds { inNoteScreen = isNote });
        var sheet = screen.AddPopup(276, 584).Sheet;
        sheet.AddTitle("txtProduct_RemoveAds");
        sheet.AddClose("btnClose", offer.onCloseBtnPressed);
        var field = sheet.AddSurface("Field", 32, 68, 480, 204, (w, h) => Field.Warm(w, h)).Node;
        var coins = RemoteConfig.instance.remove_ads_CoinValue;
        Graphic[] gains =
        [
            new Image(new Icon(IconKind.NoAds, 148)),
            new Sign(GlyphKind.Plus, 44, Palette.GoldDeep),
            new Image(new Treasure(TreasureKind.Stacks, 140)),
        ];
        field.AddRow("Gains", 0, 0, 480, 204, coins > 0 ? gains : gains[..1]).Gap = 28;
        sheet.AddText("Text", 32, 286, 480, 68, Label.Reading("txtRemoveAdsDesc", Palette.Ink, 25));
        var bonus = isNote ? Label.Reading("txt_RemoteAdsNote", Palette.QuietOnPaper) : new("txt_addCoin", 36, Palette.GoldDeep);
        if (coins > 0) sheet.AddText("CoinValue", 32, 360, 480, 64, bonus).Fill(coins);
        sheet.AddButton("btnBuy", 32, 440, 480, 104, Tone.Gold, Selling.PriceOf(ProductIds.RemoveAds), 44, offer.OnRemoveAdsButtonPressed);
        return screen;
    }

    void OnRemoveAdsButton()
    {
        if (!this.IsOnline()) return;
        if (inNoteScreen) this.GoBack();
        InAppDataManager.instance.PurchaseProduct(ProductIds.RemoveAds);
    }

    void InAppPurchaseStatus(string productId, bool success)
    {
        if (!inNoteScreen) this.CloseItself();
    }
}
