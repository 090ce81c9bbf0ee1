using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>A gift is opened. What is in it belongs to the player before the lid lifts, and one video makes it more.</summary>
public abstract partial class GiftRewardScreen : Component
{
    const float Apart = .12f;

    bool videoSeenCurruntly, isOpen;

    /// <summary>What came out of the box.</summary>
    protected IReadOnlyList<RewardData> RewardList { get; private set; } = [];

    protected int Coins => RewardList.FirstOrDefault(reward => reward.RewardType == GameDataType.Coin).Value;

    /// <summary>The coins that the video adds.</summary>
    protected abstract int VideoCoins { get; }

    /// <summary>"Continue" starts the next level, if a won one lies below.</summary>
    protected abstract bool LeadsToNextLevel { get; }

    protected static UserProfile Profile => UserProfile.Instance;

    protected static bool IsTimedClassic => UserProfile.CurrentGameMode == GameMode.Classic_WithTimer;

    public void OnContinueButtonPressed() => this.Press(OnContinueButton);

    public void OnCloseButtonPressed() => this.Press(this.GoBack, delay: 0);

    public void OnWatchVideoButtonPressed() => this.Press(OnVideoButton);

    /// <summary>The box answers a tap, but has nothing more to give.</summary>
    public void OnGiftBtnPressed()
    {
        if (!isOpen) return;
        box.Node.Hop(10);
        body.AddSpray(Spray.Sparkle, 220, BoxY - 110, 200, 120);
    }

    public void OnShareBtnPressed() => this.Press(OnShareButton);

    public void OnRemoveAdsBtnPressed() => this.Press(onRemoveAdBtn);

    public void OnRateusBtnPressed() => this.Press(OnRateusBtn);

    /// <summary>Says what is in the box, and credits whatever of it isn't the player's yet. Called once.</summary>
    protected abstract IReadOnlyList<RewardData> Unwrap();

    /// <summary>Credits what the video adds. Called once at the most.</summary>
    protected abstract void OnVideoAdCompleted();

    protected virtual Picture? PictureOf(RewardData reward) => null;

    protected virtual void OnOpened() { }

    protected override void OnStart()
    {
        RewardList = Unwrap();
        AddContent();
        Start(StartGiftBoxAnim);
    }

    /// <summary>Shows that a prize has grown, and sends more coins on their way.</summary>
    /// <param name="shown">The number on its badge from now on.</param>
    protected void ShowMore(GameDataType kind, int shown, int coins = 0)
    {
        if (prizes.Find($"{(int)kind}") is not { } prize) return;
        prize.GetBelow<Label>()!.Value = $"+{shown}";
        prize.Swell(1.15f, delay: .2f);
        prize.AddSpray(Spray.Sparkle, 0, 0, prize.Width, prize.Height);
        if (coins > 0) purse.CollectMore(prize, coins);
    }

    IEnumerator<Wait> StartGiftBoxAnim()
    {
        using var hold = InputController.Hold(this);
        var sound = UIAudioController.Instance;
        sound.OnPlayAudioOneShot(Clips.GiftBounceSound, .1f);
        yield return Wait.Until(box.Node.ScaleTo(1, .4f, Ease.OutBack));
        sound.OnPlayAudioOneShot(Clips.BoxOpenSound, 0);
        SetLid(GiftLid.Ajar);
        yield return Wait.Until(box.Node.Hop(14));
        SetLid(GiftLid.Open);
        light.FadeTo(1, .3f);
        light.Find("Beams")!.BeamOut();
        body.AddSpray(Spray.Popper, 320, BoxY - 40);
        foreach (var (i, prize) in prizes.Children.Index()) prize.RiseFrom(box.Node, i * Apart);
        yield return Wait.Seconds(.6f + RewardList.Count * Apart);
        sound.OnPlayAudioOneShot(Clips.Purchased_popup_Magic, 0);
        if (prizes.Find($"{(int)GameDataType.Coin}") is { } coins) purse.Collect(coins, Coins);
        enjoyReward.FadeTo(1, .2f);
        btnContinue.Appear();
        isOpen = true;
        var video = Node.Get<VideoButton>()!;
        video.Refresh();
        video.Button.Appear(.08f);
        OnOpened();
    }

    void SetLid(GiftLid lid) => box.Picture = (GiftBox)box.Picture! with { Lid = lid };

    void OnShareButton()
    {
        var text = Run.Ambience.Next(2) == 0 ? "txtShare_BarCompleteRewards" : "txtShare_GiftBarCommpleted";
        NativeShareController.Instance.ShareWithImage(text.GetTextFromID());
    }

    void onRemoveAdBtn() => this.Sell(ProductIds.RemoveAds);

    void OnRateusBtn()
    {
        Profile.OnRateus();
        RateUsBtn.Active = false;
    }

    void OnVideoButton() => VideoOffer.Show(this, AdPlacement.Category, OnVideoEarned);

    void OnVideoEarned()
    {
        videoSeenCurruntly = Profile.isAdSeenOnRescue = true;
        Node.Get<VideoButton>()!.Refresh();
        UIAudioController.Instance.OnPlayAudioOneShot(Clips.doubleRewardSound, .1f);
        light.Find("Beams")!.BeamOut();
        OnVideoAdCompleted();
    }

    void OnContinueButton()
    {
        this.GoBack();
        if (LeadsToNextLevel) StackManager.Instance.PeekScreen()?.GetBelow<LevelComplete>()?.CallNextFrom3xRewards();
    }
}
