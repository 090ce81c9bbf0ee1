namespace Gridlume;

/// <summary>A card that fills the window, once.</summary>
class HouseAd(HouseAds network, string id, Func<HouseCard> nextCard, AdType type) : IAd
{
    public event Action? Opened, Closed, FailedToShow;

    public string ResponseId => id;

    public string Adapter => "house";

    public bool CanShow { get; private set; } = true;

    protected HouseAds Network => network;

    public virtual void Show(Action? earned = null)
    {
        if (!CanShow) return;
        CanShow = false;
        if (network.Fault == HouseAds.Trouble.FailsToShow) network.Answer(() => FailedToShow.Raise());
        else Play(NextCard(), earned);
    }

    public virtual void Hide() { }

    public virtual void Dispose() => CanShow = false;

    protected HouseCard NextCard() => nextCard();

    protected void Play(HouseCard card, Action? earned = null)
    {
        AdPlayer.Play(card, type, isEarned =>
        {
            if (isEarned) earned.Raise();
            Closed.Raise();
        });
        Opened.Raise();
    }
}
