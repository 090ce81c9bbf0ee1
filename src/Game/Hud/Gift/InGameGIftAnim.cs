namespace Gridlume;

/// <summary>
/// A countdown around the gift of a level without a clock, which offers more seconds once, shortly before its end. No mode adds it: the
/// gift is given whatever it says, so its seconds would be worth nothing.
/// </summary>
public sealed class InGameGIftAnim : Component, IUpdate
{
    internal const string LeftKey = "InGameGift_FocusLossTime";

    GiftWell well = null!;
    TimeOffer offer = null!;
    float time;
    bool hasOffered;

    static RemoteConfig Config => RemoteConfig.instance;

    static TimerController Timer => TimerController.Instance;

    static DifficultyType Difficulty => UserProfile.GetDifficultyType(UserProfile.Instance.CurrentGridSize);

    /// <summary>The clock's seconds, its gift, and what the reports call its video.</summary>
    static (int Seconds, GiftColor Color, string Location) Kind => UserProfile.CurrentGameMode switch
    {
        GameMode.ExtraMode => (TimerSlotsManager.GetTimerForClassicMode_ExtraMode(), GiftColor.Violet, "ingamegiftrescue_extramode"),
        GameMode.Casual => (TimerSlotsManager.GetTimerForClassicMode_Casual(), ColorOfDifficulty, "ingamegiftrescue_casual"),
        _ => (TimerSlotsManager.GetTimerForClassicMode_withoutTimer(), ColorOfDifficulty, "ingamegiftrescue_classic_withoutTimer"),
    };

    static GiftColor ColorOfDifficulty => Difficulty switch
    {
        DifficultyType.Easy => GiftColor.Green,
        DifficultyType.Medium => GiftColor.Blue,
        DifficultyType.Hard => GiftColor.Orange,
        DifficultyType.Extreme => GiftColor.Rose,
        _ => GiftColor.White,
    };

    /// <summary>Shows it and starts it, with the seconds that were left of it in a level that is taken up again.</summary>
    public static InGameGIftAnim Add(PuzzleMode mode)
    {
        var (seconds, color, _) = Kind;
        var clock = new InGameGIftAnim { well = GiftWell.Add(mode, "InGameGift", color) };
        clock.offer = TimeOffer.Add(mode.Slots.Head, clock.OnInGameGiftWatchVideoBtnPressed, clock.OnInGameGiftCoinBtnPressed);
        clock.well.Node.Add(clock);
        clock.well.Node.Add(new Button(() => GamePlayUI.Instance?.OnGiftBarPressed()));
        clock.ResetAndStart(Run.Current.Preferences.GetFloat(LeftKey) is > 0 and var left ? left : seconds);
        return clock;
    }

    public static int ingamegiftCoinValue_Classic() => Difficulty switch
    {
        DifficultyType.Easy => Config.ingame_gift_coin_value.Amount(0, 5),
        DifficultyType.Medium => Config.ingame_gift_coin_value.Amount(1, 5),
        DifficultyType.Hard => Config.ingame_gift_coin_value.Amount(2, 10),
        DifficultyType.Extreme => Config.ingame_gift_coin_value.Amount(3, 10),
        _ => 0,
    };

    public void OnInGameGiftWatchVideoBtnPressed() => this.Press(() => VideoOffer.Show(this, AdPlacement.InGameGiftRescue, () =>
    {
        Analytics.LogWatchVideoOtherLocationEvent(Kind.Location);
        UpdateInGameGift();
    }, lost: offer.Hide));

    public void OnInGameGiftCoinBtnPressed() => this.Press(() =>
    {
        if (this.Pay(ingamegiftCoinValue_Classic())) UpdateInGameGift();
    }, delay: 0);

    public void Update()
    {
        var left = Timer.RemainingTime;
        var isNearEnd = left < Config.ingamegift_watchvideo_btnshow_time;
        well.Ring.Share = left / time;
        well.Text.Color = isNearEnd ? 0xFFFF8FA3 : Palette.Cream;
        if (isNearEnd) OnNearToFinishTimer();
        if (left > 0) return;
        offer.Hide();
        Node.Active = false;
    }

    protected override void OnEnable()
    {
        TimerController.TimerUpdateEvent += ShowTime;
        Run.Paused += InGameGiftTimeSaveInXML;
    }

    protected override void OnDisable()
    {
        TimerController.TimerUpdateEvent -= ShowTime;
        Run.Paused -= InGameGiftTimeSaveInXML;
        InGameGiftTimeSaveInXML(isLeft: true);
    }

    void ResetAndStart(float seconds)
    {
        Timer.CurrentTimerFor = TimerFor.InGameGift;
        Timer.Set(time = seconds);
        Timer.StartTimer();
    }

    void ShowTime(string text) => well.Text.Value = text;

    void OnNearToFinishTimer()
    {
        if (hasOffered) return;
        hasOffered = true;
        offer.Show(Config.ingamegift_watchvideo_rewarded_time, VideoOffer.IsReady ? null : ingamegiftCoinValue_Classic());
    }

    void UpdateInGameGift()
    {
        GamePlayData.instance?.DisableHelpWithOutTap();
        offer.Hide();
        var seconds = Config.ingamegift_watchvideo_rewarded_time;
        GamePlayData.instance?.Clock.FlySeconds(seconds, Node, () =>
        {
            ResetAndStart(Timer.RemainingTime + seconds + 1);
            Node.Swell();
        });
    }

    void InGameGiftTimeSaveInXML(bool isLeft)
    {
        if (isLeft && UserDataManager.instance.SavedGame.InGameGiftTimeSaveInXML(Timer.RemainingTime)) Run.Preferences.SetFloat(LeftKey, Timer.RemainingTime);
    }
}
