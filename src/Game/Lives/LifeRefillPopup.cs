/*
 * Runs the popup that sells or gives lives. While enabled it follows the count and countdown of
 * LifeController and redraws itself from them. Video and coins both go through Give and then
 * Thank, which swaps this popup for ThanksForLife. If the lives fill up in any other way,
 * CloseIfFull closes it, at once or after the screen above it has gone.
 */
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Lives are missing: a video brings some, coins bring all.</summary>
public sealed partial class LifeRefillPopup : Component
{
    const int energy_refill_Video_Value = 3;

    /// <summary>
    /// Read once for each popup, so the price on the button is the one that is paid.
    /// </summary>
    readonly int coinValue = RemoteConfig.instance.energy_refill_coin;

    /// <summary>What was paid for is being given: that it fills the lives closes nothing.</summary>
    bool isGiving;

    public required Label EnergyTitleText { get; init; }
    public required Label YouHaveText { get; init; }
    public required Label NextLife { get; init; }
    public required IReadOnlyList<Image> Hearts { get; init; }

    /// <summary>How many lives a video brings now. None without a video.</summary>
    public Label? VideoLives { get; set; }

    static LifeController Lives => LifeController.instance;

    public void OnGetItFreeButtonPressed() => this.Press(OnGetItFreeButton);

    public void OnPlayOnButtonPressed() => this.Press(OnPlayOnButton);

    public void OnAddCoinButtonPressed() => this.Press(OnAddCoinButton);

    public void OnCloseButtonPressed() => this.Press(OnCloseButton, Tap.Close);

    protected override void OnEnable()
    {
        LifeController.OnLifeCountUpdatedEvent += OnCountChanged;
        LifeController.OnLifeTimerUpdateEvent += ShowTime;
        StackManager.OnScreenStatusChangedEvent += OnScreenChanged;
        Show(Lives.livesCount);
        ShowTime(Lives.Countdown);
    }

    protected override void OnDisable()
    {
        LifeController.OnLifeCountUpdatedEvent -= OnCountChanged;
        LifeController.OnLifeTimerUpdateEvent -= ShowTime;
        StackManager.OnScreenStatusChangedEvent -= OnScreenChanged;
    }

    void OnAddCoinButton() => this.Open("P_CoinPurchase1");

    void OnCloseButton() => this.GoBack();

    void OnGetItFreeButton() => VideoOffer.Show(this, AdPlacement.LifeRefill, earned: OnVideoAdCompleted);

    /// <summary>
    /// The lives are given at once and only the thanks wait half a second. Input is off meanwhile,
    /// so that no tap changes the screens before Thank goes back.
    /// </summary>
    void OnVideoAdCompleted()
    {
        var added = Give(energy_refill_Video_Value);
        InputController.Instance.DisableInputForDelay(2);
        After(.5f, () => Thank(added));
    }

    void OnPlayOnButton()
    {
        // Fullness is asked first, so no coins are taken when there is no room for a life.
        if (!Lives.IsFull && this.Pay(coinValue)) OnBuyCompleted();
    }

    void OnBuyCompleted() => Thank(Give(Lives.maxLivesCount));

    /// <returns>How many of them there was room for.</returns>
    int Give(int count)
    {
        var before = Lives.livesCount;
        // Must be set before the refill, which raises the count event and so reaches CloseIfFull;
        // Thank would then go back a second time. It stays set, as Thank ends this popup.
        isGiving = true;
        Lives.OnLifeRefilled(count, true);
        // The count is capped when read: with 4 of 5 lives, a video's 3 make 5, and 1 is returned.
        return Lives.livesCount - before;
    }

    void Thank(int added)
    {
        this.GoBack();
        this.Open("ThanksForLife")?.Get<ThanksForLife>()?.LifeRefillValue = added;
    }

    void OnCountChanged(int count, bool isFull)
    {
        Show(count);
        ShowTime(Lives.Countdown);
        CloseIfFull();
    }

    /// <summary>The last life may have come while the player was in the coin shop.</summary>
    void OnScreenChanged(string name, bool opened)
    {
        // This popup's own closing is passed over, and the check is put off until the event has
        // been dealt with.
        if (!opened && name != Node.Name) After(0, CloseIfFull);
    }

    void CloseIfFull()
    {
        // Only the top screen may go back, or the coin shop above would be closed instead.
        if (Lives.IsFull && !isGiving && this.IsOnTop()) this.GoBack();
    }

    void Show(int count)
    {
        EnergyTitleText.setTextWithID(count > 0 ? "txtneedenergy" : "txt_outenergy");
        // Promises no more than there is room for: +3 at 0 of 5, +1 at 4 of 5, and never less than
        // +1.
        VideoLives?.Value = $"+{Math.Clamp(Lives.maxLivesCount - count, 1, energy_refill_Video_Value)}";
        YouHaveText.setTextWithID(count > 0 ? "txtyouHave" : "txtNoLives", new TextFormation("###", count));
        foreach (var (place, heart) in Hearts.Index())
            heart.Picture = place < count ? new Icon(IconKind.Heart, heart.Node.Width) : new Icon(IconKind.HeartSpent, heart.Node.Width) { Shade = 0 };
    }

    void ShowTime(string time) => NextLife.Fill(time);
}
