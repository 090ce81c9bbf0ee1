namespace Gridlume;

/// <summary>Classic levels against the clock. Their special levels take all the time they need.</summary>
public sealed class TimedClassic : ClassicMode
{
    internal static readonly ModeRow Row = new()
    {
        Make = () => new TimedClassic(),
        Face = new("btnClassic", IconKind.Board, 0xFFFFC142, "txtClassic"),
        Level = number => LevelReader.Classic(number, ModesForLevel.WithTimer),
        SpecialLevel = number => LevelReader.ClassicSpecial(number, ModesForLevel.WithTimer),
        BoardSizes = () => [],
        Gift = () => new(Profile.GetRandom_InGameGiftBarAmount(Theme), step => Profile.UpdateRandom_InGameGiftBarAmount(step, Theme), "coin-50"),
        Pay = () => (0, RemoteConfig.instance.classic_lc_key_reward),
        Explored = () => "Classic",
        LeaveCategoryBehind = null,
        Report = null,
        Chooser = "EpisodeScreen",
        Road = null,
    };

    public override bool AllowsPowers => IsSpecial || Screen.Clock.Left >= 2;

    public override bool HasNext => Store.TimedCategories.Current is { isCategoryCompleted: false };

    protected override int NextLevel => UserProfile.LastUnlockLevelClassicWT;

    public override void Prepare()
    {
        base.Prepare();
        if (!IsSpecial) SetInGameTimeDataForClassicWithTimerMode();
    }

    public override void Begin()
    {
        base.Begin();
        Screen.Clock.Begin();
    }

    public override void TimeUp() => Start(Screen.Clock.OpenRescueScreen("RescueForCWT"));

    public override void Rescue() => Screen.Clock.AddTimerAnimation(RescueSeconds, total: RescueSeconds);

    public override void Lose()
    {
        Store.CallUpdateXmlDataForClassicModeForLevelRetryCount();
        Fail("LevelFailOfCWT");
    }

    public override void AddTime(int seconds)
    {
        if (!IsSpecial) Screen.Clock.AddTimerAnimation(seconds, total: Screen.Clock.Left + seconds);
    }

    protected override LevelProgress Advance() => LevelResultForClassicWithTimer();

    static LevelProgress LevelResultForClassicWithTimer()
    {
        Profile.PlayedLevelsList[0]++;
        if (!IsSpecial) Profile.CountWinInTime();
        Profile.DoShow_NeedExtraTimePopup |= ++Profile.Counter_NeedExtraTimePoup > 2;
        UpdateXmlDataForClassicMode(addsToGift: !IsSpecial);
        var isFurther = OpenNextLevel(Store.TimedCategories);
        UserProfile.LastUnlockLevelClassicWT = IsSpecial ? UserProfile.CurrentLevel
            : UserProfile.CurrentLevel < UserProfile.TotalLevelClassicWT ? UserProfile.CurrentLevel + 1
            : 1;
        return new(isFurther, AddsToGift: !IsSpecial);
    }

    void SetInGameTimeDataForClassicWithTimerMode() =>
        Screen.Clock.SetGameplayTimerUI(TimerSlotsManager.GetTimerForClassicMode_withTimer(GamePlayData.thisLevelData!.timerSlot));
}
