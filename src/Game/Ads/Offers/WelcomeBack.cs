namespace Gridlume;

/// <summary>Greets a player who was away for long, with some coins or without. Nothing opens it.</summary>
public sealed class WelcomeBack : Component
{
    Node giftContent = null!, coinContent = null!;

    public bool isWithGift { get; set; } = true;

    static int Coins => RemoteConfig.instance.welcomback_coin;

    public static Node Layout()
    {
        var screen = new Node();
        var welcome = screen.Add<WelcomeBack>();
        var (body, sheet) = screen.AddPopup(332, 472);
        sheet.AddRibbon("txtWelcomeBack");
        welcome.giftContent = sheet.Add("giftContent").Fill();
        welcome.coinContent = sheet.Add("coinContent").Fill();
        welcome.giftContent.AddTreasure("Coins", 80, 152, new Icon(IconKind.Coins, 108) { Shade = .3f }, $"+{Coins}");
        welcome.giftContent.AddButton("btnClaim", 32, 320, 480, 104, Tone.Gold, "btnClaim", 44, welcome.OnClaimButtonPressed);
        welcome.coinContent.AddPicture("Picture", 272, 156, new Scene(new Icon(IconKind.Lantern, 120), 480, 152) { Corner = 24 });
        welcome.coinContent.AddButton("btnOk", 32, 320, 480, 104, Tone.Gold, "txt_continue", 44, welcome.OnClaimButtonPressed);
        sheet.AddText("Text", 40, 244, 464, 64, Label.Reading("txtWelcomeBackDesc", Palette.Ink, 25));
        body.AddCoins();
        return screen;
    }

    public void OnClaimButtonPressed() => this.Press(OnClaimButton);

    protected override void OnStart() => (giftContent.Active, coinContent.Active) = (isWithGift, !isWithGift);

    void OnClaimButton()
    {
        if (isWithGift) UserProfile.Instance.UpdateReward(new(GameDataType.Coin, Coins));
        this.GoBack();
    }
}
