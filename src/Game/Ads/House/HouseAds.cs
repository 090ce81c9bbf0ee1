namespace Gridlume;

/// <summary>The game's own ad network. It shows cards about the game itself; nothing comes from outside, and nothing leaves.</summary>
public sealed class HouseAds : Singleton<HouseAds>, IAdNetwork
{
    /// <summary>What can go wrong with a real network, for seeing how the game takes it.</summary>
    public enum Trouble { None, FailsToStart, Empty, Blocked, FailsToShow, ConsentUnreachable }

    readonly HouseDeck deck = new();
    bool doNotSell;
    int loaded;

    public Trouble Fault { get; set; }

    /// <summary>Seconds until it answers.</summary>
    public float Delay { get; set; }

    public IAdConsent Consent => field ??= new HouseConsent(this);

    public void Start(Action<bool> started) => Answer(() => started(Fault != Trouble.FailsToStart));

    public void SetDoNotSell(bool doNotSell) => this.doNotSell = doNotSell;

    public void Load(AdType type, AdRequest request, Action<IAd?, AdError?> answered) => Answer(() =>
    {
        if (Fault is Trouble.Empty or Trouble.Blocked)
        {
            answered(null, new("house", (int)Fault, Fault == Trouble.Empty ? "No card to show." : "The JavascriptEngine is blocked."));
            return;
        }
        var id = $"card-{++loaded}";
        answered(
            type == AdType.BannerAd ? new HouseBanner(this, id, NextCard, renewed: ad => answered(ad, null)) : new HouseAd(this, id, NextCard, type),
            null);

        HouseCard NextCard() => deck.Draw(IsTailored(request));
    });

    internal void Answer(Action answer) => After(Delay, answer);

    /// <summary>Who wants no tailored ads any more gets none from that moment on, also where one was asked for before.</summary>
    bool IsTailored(AdRequest request) =>
        !doNotSell && request.Extras.GetValueOrDefault("npa") != "1" && GDPRController.UserGDPR_Data.ads_personalized_status;
}
