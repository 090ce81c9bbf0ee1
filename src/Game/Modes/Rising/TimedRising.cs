using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>A road of rising boards, each with a number of words to catch before the time is up.</summary>
public sealed class TimedRising : RisingMode
{
    internal static readonly ModeRow Row = new()
    {
        Make = () => new TimedRising(),
        Face = new("btnUpwords", IconKind.Rows, 0xFF3AD0A0, "txtRisingRows"),
        Level = number => LevelReader.OnRoad(LevelSlotsManager.Instance.GetLevelDetailsForUpwordMode(number)),
        SpecialLevel = null,
        BoardSizes = () => ["5X7", "7X9", "9X11"],
        Gift = null,
        Pay = () => (Profile.isLevelCompleted ? 0 : FirstWinCoins, 0),
        Explored = () => "UpWord",
        LeaveCategoryBehind = () => CSVManager.Instance.MarkCategoryAsUsedForUpwordMode(),
        Report = new("upword_timer", "Level") { Counter = "UpwordTimerLevelLogged_" },
        Chooser = "MainScreen",
        Road = ModeLevel.Rising,
    };

    public const string Unlocked = "UpwordTimerLastUnlockedLevel";

    const int FirstGoal = 15, Rescues = 3, FirstWinCoins = 5;

    /// <summary>The seconds that the clock last began with. Added time counts from these, not from what is left.</summary>
    float Time_Upword;

    public override ModeFacts Facts => base.Facts with
    {
        AllowsBanner = UserProfile.CurrentLevel > 1,
        Powers = base.Facts.Powers with { HasTap = false, ComboBringsTime = true },
    };

    public override int Goal => UserProfile.CurrentLevel == 1 ? FirstGoal : Size.TimedGoal;

    public override bool AllowsPowers => Screen.Clock.Left > 3;

    public override bool AllowsPause => Screen.Clock.Left > 1;

    public override int RescueSeconds => 26;

    public override bool HasNext => UserProfile.CurrentLevel < UserProfile.TotalUpWardTimerLevels;

    public override bool IsReplay => Store.CheckIfLevelCompleted_UpWordTimer(UserProfile.CurrentLevel);

    protected override bool IsLesson => base.IsLesson || Constants.isHelpshow && Lesson.RisingClock.IsDue;

    protected override bool Moves => base.Moves && Screen.Clock.Left > 0;

    public override void Prepare()
    {
        base.Prepare();
        Screen.Clock.SetGameplayTimerUI(Time_Upword = Size.Seconds);
    }

    public override void Begin()
    {
        base.Begin();
        Screen.Clock.Begin();
        if (!CheckForLevelFailExtraTime()) NeedExtraTimePopUpCall_Upword();
    }

    public override void TimeUp()
    {
        var isLost = Profile.RescueCount >= Rescues;
        if (isLost) Screen.SpentTime.EndLevelSpendTime();
        Start(Screen.Clock.OpenRescueScreen(isLost ? "LevelFail" : "RescueForCWT"));
    }

    public override void Rescue() => AddTimerAnimationForUpWordTimer(RescueSeconds, total: RescueSeconds);

    public override void Lose()
    {
        Store.UpdateXmlDataForUpWordTimerForLevelRetryCount();
        Fail("LevelFail");
    }

    public override void AddTime(int seconds) => AddTimerAnimationForUpWordTimer(seconds, total: Time_Upword + seconds);

    public override void Next() => Profile.LoadUpWord_TimerLevel(UserProfile.LastUnlockLevelUpWord_Timer, isFromLevelComplete: true);

    protected override RisingSize ChooseSize() => RisingSize.Named(LevelSlotsManager.Instance.GetLevelDetailsForUpwordMode(UserProfile.CurrentLevel)?.Grid);

    void AddTimerAnimationForUpWordTimer(int seconds, float total)
    {
        Time_Upword = total;
        Screen.Clock.AddTimerAnimation(seconds, total);
    }

    /// <summary>The player has watched a video to replay this level with more time.</summary>
    bool CheckForLevelFailExtraTime()
    {
        if (!Profile.isAdSeenOnLevelFail) return false;
        Profile.isAdSeenOnLevelFail = false;
        AddTime(RemoteConfig.instance.level_fail_video_timer);
        return true;
    }

    static void NeedExtraTimePopUpCall_Upword()
    {
        var isDue = Profile.DoShow_NeedExtraTimePopup_Upword && UserProfile.CurrentLevel >= RemoteConfig.instance.needextratime_level_to_start;
        if (!isDue || !PlayTime.Passes || !VideoOffer.IsReady) return;
        Profile.Counter_NeedExtraTimePoup_Upword = 0;
        StackManager.Instance.SpawnUIScreen("NeedExtraTime");
    }

    protected override LevelProgress Advance() => LevelResultForUpWord_Timer();

    static LevelProgress LevelResultForUpWord_Timer()
    {
        Store.UpdateAchievementsProgress(AchievementIds.RisingLevelsWon);
        Profile.DoShow_NeedExtraTimePopup_Upword |= ++Profile.Counter_NeedExtraTimePoup_Upword > 2;
        LevelProgress.Record(Store.GetUpWordTimerLevelData(UserProfile.CurrentLevel), Store.UpdateXMlDataforUpWordTimerLevelData, addsToGift: false);
        UserProfile.LastUnlockLevelUpWord_Timer = Math.Min(UserProfile.CurrentLevel + 1, UserProfile.TotalUpWardTimerLevels);
        return new(LevelProgress.Unlock(Unlocked, UserProfile.LastUnlockLevelUpWord_Timer), AddsToGift: false);
    }
}
