using Quillmoor.Controllers;

namespace Gridlume;

// The daily card and the huge gift.
public sealed partial class MainScreen
{
    const string DailyCard = "P_DailyReward";

    /// <summary>Who puts the card away unturned isn't shown it again in that session.</summary>
    int cardShownInSession;

    /// <summary>The popup that greets the player after the launch has had its turn.</summary>
    bool hasGreeted;

    /// <summary>The card is about to be offered, and goes before anything that is for sale.</summary>
    public bool IsDailyCardDue =>
        DailyRewardManager.Instance.isDailyRewardAvailable && Career.Sessions is >= 2 and var session && session != cardShownInSession;

    HugeGiftHandler HugeGiftButton => field ??= Node.GetBelow<HugeGiftHandler>(inactiveToo: true)!;

    public void CheckForHugeGift()
    {
        HugeGiftButton.Refresh();
        SpotAdShow();
    }

    void FollowGifts()
    {
        StackManager.OnScreenStatusChangedEvent += WatchForDailyCard;
        After(1, CheckForHugeGift);
    }

    void LeaveGifts()
    {
        StackManager.OnScreenStatusChangedEvent -= WatchForDailyCard;
        HugeGiftButton.Node.Active = false;
    }

    void OnSessionChanged(SessionInfo session)
    {
        if (GDPRController.IsPopupAccepted) HugeGiftButton.OnSessionChanged(session);
        OfferDailyCardSoon();
    }

    /// <summary>A quick player is gone before the greeting, and gets the card on coming back.</summary>
    void WatchForDailyCard(string screen, bool opened)
    {
        if (opened && screen == DailyCard) cardShownInSession = Career.Sessions;
        else OfferDailyCardSoon();
    }

    void OfferDailyCardSoon()
    {
        Cancel(OfferDailyCard);
        if (hasGreeted) After(1, OfferDailyCard);
    }

    void OfferDailyCard()
    {
        if (!IsDailyCardDue || !this.IsOnTop()) return;
        if (InputController.MayInterrupt && !TournamentController.Instance.IsResultComing) StackManager.Instance.SpawnUIScreen(DailyCard);
        else OfferDailyCardSoon();
    }
}
