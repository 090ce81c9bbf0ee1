using GamePlayLogic;

namespace Gridlume;

/// <summary>Three endless roads of levels, each with a twist of its own and ever another theme.</summary>
public sealed class ExtraMode : PuzzleMode
{
    public override ModeFacts Facts => new() { Icon = IconKind.Puzzle, ShowsLevel = false };

    protected override bool HasTwist => true;

    protected override Grid? MakeGrid() => LevelSetup.LayOut(() => LevelReader.GetLevelData_Special(UserProfile.CurrentLevel));

    protected override LevelProgress Advance() => LevelResultForExtraMode();

    static LevelProgress LevelResultForExtraMode()
    {
        Profile.PlayedLevelsList[3]++;
        Stored.SetInt("Ext_Mode_" + UserProfile.CurrentSpecialMode, ++UserProfile.CurrentLevel);
        LeaveThemeBehind(CSVManager.Instance.ExtraModeCategories);
        UserProfile.category = CSVManager.Instance.GetExtraModeCategory();
        return new(IsFurther: false, AddsToGift: true);
    }
}
