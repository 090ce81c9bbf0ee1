using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Celebrates more than an ordinary level. It shows a reward that is the player's already, and offers more coins for a video.</summary>
public abstract partial class RewardScreen : Component
{
    const float UntilCoins = 2.2f, UntilMusic = 5;

    Button? WatchVideoBtn;
    GainPurse purse = null!;
    Node? RewardContainer;

    /// <summary>Empty for a level that was won before.</summary>
    protected abstract IReadOnlyList<RewardData> RewardList { get; }

    protected abstract Clip Sound { get; }

    /// <summary>Seconds in which the reward has the screen to itself: no press counts yet.</summary>
    protected abstract float Celebration { get; }

    /// <summary>What the video is called in the statistics.</summary>
    protected virtual string? VideoLocation => null;

    protected static UserProfile Profile => UserProfile.Instance;

    protected static Preferences Stored => Run.Current.Preferences;

    static int coinVal => RemoteConfig.instance.completescreen_watchvideo_rewards_coins;

    int Coins => RewardList.Where(reward => reward.RewardType == GameDataType.Coin).Sum(reward => reward.Value);

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close, delay: 0);

    public void OnDoubleVideoButtonPressed() => this.Press(() => VideoOffer.Show(this, AdPlacement.Category, OnVideoAdCompleted));

    /// <summary>Starts the level that follows. Where there is none, the player chooses.</summary>
    protected void GoOn()
    {
        if (NextLevel.Exists) NextLevel.Start();
        this.GoBack();
    }

    /// <summary>The celebration is over, and the coins are in the purse.</summary>
    protected virtual void OnCoinsArrived() { }

    protected override void OnEnable()
    {
        Profile.isOpenNextlevel = Profile.isModeComplete = Profile.isCategoryComplete = Profile.isLevelCompleteOfDailyPuzzle = false;
        purse.Expect(Coins);
        Start(Celebrate);
    }

    IEnumerator<Wait> Celebrate()
    {
        UIAudioController.Instance.OnPlayAudioOneShot(Sound, StarLanterns.Arrival);
        var buttons = WaitingButtons.Dim(Body);
        foreach (var wait in ShowReward()) yield return wait;
        buttons.Light();
        InputController.Instance.EnableInput();
        if (Coins > 0) OnCoinsArrived();
        yield return Wait.Seconds(Math.Max(0, UntilMusic - Celebration));
        UIAudioController.Instance.StartGameBGMusic();
    }

    IEnumerable<Wait> ShowReward()
    {
        if (Celebration == 0) yield break;
        using var hold = InputController.Hold(this);
        Node.AddConfetti();
        yield return Wait.Seconds(UntilCoins);
        coinAddAnim();
        yield return Wait.Seconds(Celebration - UntilCoins);
    }

    void coinAddAnim()
    {
        if (RewardContainer?.Find($"{(int)GameDataType.Coin}") is { } coins) purse.Collect(coins, Coins);
    }

    void OnVideoAdCompleted()
    {
        WatchVideoBtn?.Interactable = false;
        Thanks.VideoCoins.Credit(coinVal);
        this.AfterVideo(VideoLocation, () => S_ThankYou.Show(Thanks.VideoCoins, coinVal));
    }
}
