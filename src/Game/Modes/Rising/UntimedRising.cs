using GamePlayLogic;

namespace Gridlume;

/// <summary>Rising rows without a clock: three sections, each faster than the one before. The level ends when its last word has passed.</summary>
public sealed class UntimedRising : RisingMode
{
    internal static readonly ModeRow Row = new()
    {
        Make = () => new UntimedRising(),
        Face = TimedRising.Row.Face,
        Level = _ => LevelReader.GetBoard("5x7", ModesForLevel.Medium),
        SpecialLevel = null,
        BoardSizes = TimedRising.Row.BoardSizes,
        Gift = () => new(Profile.UPNoTimer_InGameGiftBarAmount, Profile.UpdateUPNoTimer_InGameGiftBarAmount, "coin-50"),
        Pay = () => default,
        Explored = () => null,
        LeaveCategoryBehind = TimedRising.Row.LeaveCategoryBehind,
        Report = null,
        Chooser = TimedRising.Row.Chooser,
        Road = ModeLevel.UntimedRising,
    };

    public const string Completed = "UpWordNoTimerCompleteLevelNo";

    /// <summary>So many words may pass unfound.</summary>
    const int Forgiven = 2;

    int wordsPassed;
    InGameGIftAnim_UPNoTimer gift = null!;

    public override ModeFacts Facts => base.Facts with { ShowsLevel = false };

    public override int Goal => Sections.Sum() - Forgiven;

    protected override IReadOnlyList<int> Sections => [10, 9, 13];

    bool HasReachedGoal => Profile.CompleteLevelSpelCnt >= Goal;

    public override void Prepare()
    {
        base.Prepare();
        Rows.SectionReached += SpeedUP_UpwordNoTimer;
        gift = new(this);
        gift.ResetBar();
    }

    public override void Found(WORD word, Finder by)
    {
        gift.UpdateBar(Profile.CompleteLevelSpelCnt);
        base.Found(word, by);
    }

    public override LevelResult Settle() => base.Settle() with { Celebrates = HasReachedGoal };

    public override void Next() => UserProfile.category = CSVManager.Instance.Getpword_witoutTimerCategory();

    protected override RisingSize ChooseSize() => RisingSize.Numbered(Profile.upword_wot_grid_id);

    protected override void OnWordLeft(WORD word)
    {
        base.OnWordLeft(word);
        if (++wordsPassed == Sections.Sum()) Screen.LevelResult();
    }

    protected override LevelProgress Advance() => LevelResultForUpWordNoTimer();

    LevelProgress LevelResultForUpWordNoTimer()
    {
        if (HasReachedGoal) Store.UpdateAchievementsProgress(AchievementIds.RisingLevelsWon);
        Stored.Increment(Completed);
        UserProfile.CurrentLevel++;
        LeaveThemeBehind(CSVManager.Instance.UpwordWOCategories);
        return new(IsFurther: false, AddsToGift: HasReachedGoal);
    }

    void SpeedUP_UpwordNoTimer(int section) => currentTimeScale = Size.Pace + .5f * (section - 1);
}
