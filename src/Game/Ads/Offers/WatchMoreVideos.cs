using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Some coins for each video, for as long as the player likes. Nothing opens it.</summary>
public sealed class WatchMoreVideos : Component
{
    Node coins = null!;
    GainPurse purse = null!;

    public static Node Layout()
    {
        var screen = new Node();
        var offer = screen.Add<WatchMoreVideos>();
        var (body, sheet) = screen.AddPopup(300, 540);
        sheet.AddTitle("txtCoinsForVideos");
        offer.coins = sheet.AddTreasure("coinContent", 72, 152, new Icon(IconKind.Coins, 108) { Shade = .3f }, $"+{Constants.WatchVideoCoins}");
        sheet.AddText("alertContent", 40, 236, 464, 60, Label.Reading("txtCoinsForEachVideo", Palette.Ink, 25));
        sheet.AddVideoButton("btnVideo", 32, 308, 480, 104, Tone.Gold, new("txtWatch", 44), offer.OnWatchVideoButtonPressed);
        sheet.AddButton("btnOk", 32, 428, 480, 72, Tone.Dusk, "txtOk", 30, offer.OnOkButtonPressed);
        offer.purse = GainPurse.Add(body, IconKind.Coin, expected: 0);
        offer.purse.CoinSound = Clips.CoinCollect;
        return screen;
    }

    public void OnWatchVideoButtonPressed() => this.Press(OnWatchVideoButton, Tap.Close);

    public void OnOkButtonPressed() => this.Press(this.GoBack);

    void OnWatchVideoButton() => VideoOffer.Show(this, AdPlacement.FreeCoins, OnVideoAdCompleted);

    void OnVideoAdCompleted()
    {
        UserProfile.Instance.UpdateTotalCoin(Constants.WatchVideoCoins, CoinType.freeCoins);
        Analytics.LogWatchVideoOtherLocationEvent("free_coins_purchaseScreen");
        InputController.Instance.DisableInputForDelay(2);
        purse.CollectMore(coins, Constants.WatchVideoCoins);
    }
}
