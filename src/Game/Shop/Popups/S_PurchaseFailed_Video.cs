using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Says that nothing was bought, and offers some coins for a video instead.</summary>
public sealed class S_PurchaseFailed_Video : Component
{
    public static Node Layout()
    {
        var screen = new Node("P_PurchaeFailed_Video");
        var offer = screen.Add<S_PurchaseFailed_Video>();
        var sheet = screen.AddPopup(280, 580).Sheet;
        sheet.AddTitle("txtPurchaseFailedTitle");
        sheet.AddText("Text", 32, 60, 480, 72, Label.Reading("txtPurchaseFailed", Palette.QuietOnPaper, 25));
        sheet.AddTreasure("txtCoinValue", 144, 140, new Treasure(TreasureKind.Handful, 124), $"+{Thanking.VideoCoins}");
        sheet.AddText("txtDesc", 32, 292, 480, 48, Label.Reading("txtInappVideo", Palette.QuietOnPaper)).Fill(Thanking.VideoCoins);
        var video = sheet.AddButton("btnVideo", 32, 348, 480, 104, Tone.Gold, offer.onVideoBtnPressed);
        video.Node.AddRow("Row", 16, 0, 448, 96, new Image(new Icon(IconKind.Video, 60)), new Label("txtWatch", 44));
        sheet.AddButton("btnOk", 32, 468, 480, 72, Tone.Dusk, "txtOk", 25, offer.onOkBtnPressed);
        return screen;
    }

    public void onOkBtnPressed() => this.Press(this.GoBack);

    public void onVideoBtnPressed() => this.Press(() => VideoOffer.Show(this, AdPlacement.InAppFailVideo, Reward));

    void Reward()
    {
        Analytics.LogWatchVideoOtherLocationEvent("free_coins_purchaseScreen");
        this.CloseItself();
        InputController.Instance.DisableInputForDelay(2);
        S_ThankYou.Give(Thanks.VideoCoins, Thanking.VideoCoins);
    }
}
