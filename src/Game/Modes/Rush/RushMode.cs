using GamePlayLogic;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>A road of levels that are played word by word. Missed words can be rescued as often as the player likes.</summary>
public sealed class RushMode : WordByWordMode
{
    internal static readonly ModeRow Row = new()
    {
        Make = () => new RushMode(),
        Face = new("btnRush", IconKind.Bolt, 0xFFFFA23A, "txtRush"),
        Level = number => LevelReader.OnRoad(LevelSlotsManager.Instance.GetLevelDetailsForRushMode(number)),
        SpecialLevel = null,
        BoardSizes = () => ["5X5", "6X6", "7X7", "8X8"],
        Gift = ExtraMode.Row.Gift,
        Pay = () => default,
        Explored = () => "Rush",
        LeaveCategoryBehind = () => CSVManager.Instance.MarkCategoryAsUsedForRushMode(),
        Report = new("rushmode", "Level") { Counter = "RushModeLevelLogged_" },
        Chooser = "EpisodeExtraMode",
        Road = ModeLevel.Rush,
    };

    /// <summary>The preference that is 1 once the player has tried it.</summary>
    public const string Played = "played_rushmode";

    /// <summary>The preference that holds the last open level.</summary>
    public const string Unlocked = "RushLastUnlockedLevel";

    /// <summary>Added time never quite fills the bar.</summary>
    const float Fullest = 630f / 640;

    /// <summary>Sounds when the last word's time runs out.</summary>
    readonly AudioSource lastChance = new();

    public override int WordSeconds => (int)Profile.rushModeGrid_Timer;

    public override bool AllowsPowers => Left >= 1;

    public override bool HasNext => UserProfile.CurrentLevel < UserProfile.TotalRushLevels;

    public override bool IsReplay => Store.CheckIfLevelCompleted_RushMode(UserProfile.CurrentLevel);

    protected override int OfferedSeconds => Config.rushmode_ingamewatchvideo_reward_sec.Item(Slot - 1, 10);

    protected override int LastSeconds => Config.rushmode_ingame_enable_watchvideo_button;

    protected override float Rest => 2;

    protected override Clip WordSound => Clips.RM_WordChange;

    static RemoteConfig Config => RemoteConfig.instance;

    int Slot => TimerSlotsManager.RushMode_GridValue(Board.Grid.cols);

    public override void Prepare()
    {
        Profile.rushModeGrid_Timer = TimerSlotsManager.RushMode_Timer_Manage(Slot);
        Node.Add(lastChance);
        base.Prepare();
    }

    public override bool Claim(WORD word, Finder by) => CheckAnsRushMode(word);

    public override void Found(WORD word, Finder by)
    {
        Store.UpdateAchievementsProgress(AchievementIds.RushWordsFound);
        base.Found(word, by);
    }

    public override void Lose()
    {
        Store.UpdateXmlDataForRushModeForLevelRetryCount();
        Fail("LevelFail");
    }

    public override void Next() => Profile.LoadRushModeLevel(UserProfile.LastUnlockLevelRushMode, isFromLevelComplete: true);

    public void OnRushMode_InGame_WatchVideoButtonPressed()
    {
        if (Left > 1) WatchForTime(AdPlacement.RushMode, "ingametimer_rushmode");
    }

    public void RushMode_InGameCoinButtonPressed()
    {
        if (Left > 1) PayForTime(Config.rushmode_ingamecoin_value.Amount(0, 5));
    }

    protected override void OnVideoButtonPressed() => OnRushMode_InGame_WatchVideoButtonPressed();

    protected override void OnCoinButtonPressed() => RushMode_InGameCoinButtonPressed();

    protected override bool MakeOffer()
    {
        if (!VideoOffer.IsReady) return false;
        if (Goal - Profile.CompleteLevelSpelCnt == 1 && AudioManager.isSoundEnable) AudioManager.audio_play(lastChance, Clips.RM_Timer);
        Offer.Show(OfferedSeconds, price: null);
        return true;
    }

    protected override float Extended(float seconds) => seconds < WordSeconds ? seconds : WordSeconds * Fullest;

    protected override LevelProgress Advance() => LevelResultForRushMode();

    bool CheckAnsRushMode(WORD word)
    {
        if (!TakeInTurn(word)) return false;
        ManageTimerRescueSound_RM();
        return true;
    }

    /// <summary>A word that is found at the last moment cuts the warning short.</summary>
    void ManageTimerRescueSound_RM() => lastChance.Stop();

    static LevelProgress LevelResultForRushMode()
    {
        Store.UpdateAchievementsProgress(AchievementIds.RushLevelsWon);
        LevelProgress.Record(Store.GetRushModeLevelData(UserProfile.CurrentLevel), Store.UpdateXMlDataforRushModeLevelData, addsToGift: false);
        UserProfile.LastUnlockLevelRushMode = Math.Min(UserProfile.CurrentLevel + 1, UserProfile.TotalRushLevels);
        return new(LevelProgress.Unlock(Unlocked, UserProfile.LastUnlockLevelRushMode), AddsToGift: true);
    }
}
