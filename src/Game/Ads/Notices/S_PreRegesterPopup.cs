using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Thanks a player who signed up before the game was out. The only way on is to take the coins.</summary>
public sealed class S_PreRegesterPopup : Component
{
    const int Coins = 450;

    Node treasure = null!;
    GainPurse purse = null!;
    Hold? gate;
    bool IsTouchAvailable = true;

    public static Node Layout()
    {
        var screen = new Node();
        var popup = screen.Add<S_PreRegesterPopup>();
        var (body, sheet) = screen.AddPopup(328, 480);
        sheet.AddRibbon("txtGiftHere", 440);
        popup.treasure = sheet.AddTreasure("Coins", 80, 152, new Treasure(TreasureKind.Purse, 128), $"+{Coins}");
        sheet.AddText("Text", 40, 244, 464, 72, Label.Reading("txtPreRegisterThanks", Palette.Ink, 25));
        sheet.AddButton("btnOk", 32, 328, 480, 104, Tone.Gold, "txtCollect", 44, popup.onOkBtnPressed);
        popup.purse = GainPurse.Add(body, IconKind.Coin, expected: 0);
        return screen;
    }

    public void onOkBtnPressed()
    {
        if (!IsTouchAvailable) return;
        IsTouchAvailable = false;
        UIAudioController.Instance.PlayButtonTapSound();
        UserProfile.Instance.UpdateTotalCoin(Coins, CoinType.freeCoins);
        Run.Preferences.SetInt("PreRegesterRewardReceived", 1);
        purse.CollectMore(treasure, Coins);
        After(2.5f, Node.DestroyFromStack);
    }

    protected override void OnEnable() => gate = InputController.Hold(this);

    protected override void OnDisable() => gate?.Dispose();
}
