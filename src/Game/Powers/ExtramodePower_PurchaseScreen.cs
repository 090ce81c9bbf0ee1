namespace Gridlume;

/// <summary>Sells one more look of the eye.</summary>
public sealed class ExtramodePower_PurchaseScreen : Component
{
    static int Price => RemoteConfig.instance.eyepower_coinvalue;

    public static Node Layout()
    {
        var screen = new Node(nameof(ExtramodePower_PurchaseScreen));
        var panel = screen.Add<ExtramodePower_PurchaseScreen>();
        var (body, sheet) = screen.AddPopup(330, 452);
        screen.GetBelow<TouchShield>()!.Touched += panel.EyePowerBGButtonClick;
        sheet.Add<TouchShield>();
        sheet.AddTitle("txtOneMoreLook");
        sheet.AddClose("btnClose", panel.EyePowerNoButton);
        sheet.AddTreasure("Eye", 72, 144, new Icon(IconKind.Eye, 100) { Shade = .3f }, "+1");
        sheet.AddText("Text", 32, 228, 480, 60, Label.Reading("txtOneMoreLookInfo", Palette.QuietOnPaper));
        sheet.AddButton("btnBuy", 32, 304, 480, 104, Tone.Gold, panel.EyePowerPurchaseYesButtonPress).AddPriced("txtGetEye", Price);
        body.AddCoins(more: panel.EyePowerPurchaseCoinButtonPress);
        return screen;
    }

    public void EyePowerPurchaseYesButtonPress() => this.Press(Buy, closedFor: 1, delay: 0);

    public void EyePowerPurchaseCoinButtonPress() => this.Press(() => SS_CoinPurchase1.Open(), closedFor: 1);

    public void EyePowerBGButtonClick() => this.Press(this.GoBack);

    public void EyePowerNoButton() => this.Press(this.GoBack, Tap.Close);

    void Buy()
    {
        if (!this.Pay(Price)) return;
        UserProfile.Instance.UpdatePowerCount(GameDataType.EyePower, 1);
        this.GoBack();
    }
}
