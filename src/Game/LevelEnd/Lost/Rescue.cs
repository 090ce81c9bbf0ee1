using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The time is up and some words are left: a video or coins buy more of it. Who declines has lost the level.</summary>
public abstract partial class Rescue : Component
{
    protected const int UsualPrice = 75;

    /// <summary>Set once the first rescue of a level was paid with coins: the others then offer no video.</summary>
    public const string PaidKey = "RescueWithPlayOn";

    /// <summary>So many rescues of a level can be had for a video.</summary>
    const int ForVideos = 2;

    bool isRescueUserd;

    /// <summary>What the video brings besides the time.</summary>
    RewardData extra;

    protected virtual int coinVal => UsualPrice;

    /// <summary>What the reports call this screen.</summary>
    protected abstract string Location { get; }

    static UserProfile Profile => UserProfile.Instance;

    static PuzzleMode? Mode => GamePlayData.instance?.Mode;

    /// <summary>Of the rescue that opens next.</summary>
    static bool OffersVideo => Profile.RescueCount < ForVideos && Run.Current.Preferences.GetInt(PaidKey) != 1 && VideoOffer.IsReady;

    static RewardData Extra => Profile.RescueCount == 0
        ? new(GameDataType.CharRevealPower, Profile.GetPowerCount(GameDataType.CharRevealPower) == 0 ? 1 : 0)
        : new(GameDataType.Coin, RemoteConfig.instance.cwt_rescue_count2_reward_coins_onwatchvideo);

    public void OnWatchVideoBtnPressed() => this.Press(() => VideoOffer.Show(this, AdPlacement.RescueForCWT, OnVideoAdCompleted));

    public void OnCoinBtnPressed() => this.Press(OnCoinBtn);

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close);

    protected override void OnEnable()
    {
        GamePlayData.instance?.OnHelp_PauseClose();
        Profile.RescueCount++;
        InputController.Instance.DisableInputForDelay(.5f);
        StackManager.OnScreenStatusChangedEvent += OnScreenStatusChanged;
    }

    protected override void OnDisable() => StackManager.OnScreenStatusChangedEvent -= OnScreenStatusChanged;

    /// <summary>Gives the level what was paid for.</summary>
    protected abstract void GoOn(GamePlay puzzle);

    void OnVideoAdCompleted()
    {
        Profile.isAdSeenOnRescue = true;
        Profile.UpdateReward(extra);
        if (Mode is TimedClassic) Profile.CountRescue();
        Analytics.LogWatchVideoOtherLocationEvent(Location);
        if (Mode is not RisingMode) Analytics.LogWatchVideo_Rescue($"{UserProfile.CurrentGameMode}");
        GotReward();
    }

    void OnCoinBtn()
    {
        if (!this.Pay(coinVal)) return;
        if (Profile.RescueCount == 1) Run.Preferences.SetInt(PaidKey, 1);
        GotReward();
    }

    void GotReward()
    {
        isRescueUserd = true;
        if (GamePlayData.instance is { } puzzle) GoOn(puzzle);
        this.GoBack();
    }

    /// <summary>Closed by whatever key or button.</summary>
    void OnScreenStatusChanged(string name, bool opened)
    {
        if (opened || name != Node.Name) return;
        // Still on its way out when the next one opens, it must not answer for that.
        Enabled = false;
        if (!isRescueUserd) Mode?.Lose();
    }
}
