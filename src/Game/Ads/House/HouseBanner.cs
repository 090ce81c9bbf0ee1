using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>A card as a strip. It stands quite still beside the letters, changes once a minute, and grows to its full size at a tap.</summary>
sealed class HouseBanner : HouseAd
{
    const float RenewedEvery = 60, Width = Stage.Width - 48 - Bannerad_Bg_Manage.ButtonRoom, Height = GamePlayLayoutSetter.BannerHeight - 20;

    readonly Node strip;
    readonly Action<IAd> renewed;
    HouseCard card;

    public HouseBanner(HouseAds network, string id, Func<HouseCard> nextCard, Action<IAd> renewed) : base(network, id, nextCard, AdType.BannerAd)
    {
        this.renewed = renewed;
        strip = network.Node.Add(new Node("AdBanner") { Active = false }.Place(24, Stage.Height - Height - 16, Width, Height));
        strip.Add(new Button(Enlarge));
        Dress(card = NextCard());
        network.Every(RenewedEvery, Renew, first: RenewedEvery);
    }

    public override void Show(Action? earned = null) => strip.Active = true;

    public override void Hide() => strip.Active = false;

    public override void Dispose()
    {
        base.Dispose();
        Network.Cancel(Renew);
        strip.Destroy();
    }

    void Dress(HouseCard card)
    {
        strip.Find("Card")?.Destroy();
        strip.Add("Card", face =>
        {
            const float left = 94, mark = 84;
            face.Place(0, 0, Width, Height);
            face.AddPicture("Picture", 46, Height / 2, new Scene(card.Figure with { Width = 52 }, 72, 60));
            face.AddText("Title", left, 8, Width - left - mark - 8, 32, new(card.Title, 21) { Align = Align.Start });
            face.AddText("Text", left, 40, Width - left - 8, 28, new(card.Text, 18, Palette.QuietOnDusk, Fonts.Reading) { Align = Align.Start });
            face.AddText("Mark", Width - mark - 4, 12, mark, 24, new("txtAdMark", 16, Palette.Haze, Fonts.Reading) { Align = Align.End });
        });
    }

    void Renew()
    {
        Dress(card = NextCard());
        renewed(this);
    }

    /// <summary>A match waits for nobody, so nothing may cover it.</summary>
    void Enlarge()
    {
        if (InputController.CanInput && UserProfile.CurrentGameMode != GameMode.Multiplayer) Play(card);
    }
}
