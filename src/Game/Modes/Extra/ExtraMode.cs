using GamePlayLogic;

namespace Gridlume;

/// <summary>Three endless roads of levels, each with a twist of its own and ever another theme.</summary>
public sealed class ExtraMode : PuzzleMode
{
    internal static readonly ModeRow Row = new()
    {
        Make = () => new ExtraMode(),
        Face = new("btnExtraMode", IconKind.Puzzle, 0xFF42B4FF, "txtExtra"),
        Level = number => LevelReader.Untwisted(LevelSlotsManager.Instance.GetLevelDetailsForExtraMode(number, LevelTwist)),
        SpecialLevel = number => LevelReader.Twisted(LevelSlotsManager.Instance.GetLevelDetailsForExtraMode(number, LevelTwist), LevelTwist),
        BoardSizes = () => UserProfile.CurrentSpecialMode switch
        {
            "FillInTheBlanks" => ["6X6", "7X7", "8X8"],
            "FindTheWord" => ["5X5", "6X6", "7X7"],
            "UpperLower" => ["7X7", "8X8", "9X9"],
            _ => [],
        },
        Gift = () => new(Profile.Extramode_InGameGiftBarAmount, Profile.UpdateExtramode_InGameGiftBarAmount, "coin-50,hint-1"),
        Pay = () => default,
        Explored = () => UserProfile.CurrentSpecialMode switch
        {
            "UpperLower" => "ExtraUL",
            "FillInTheBlanks" => "ExtraFTB",
            "FindTheWord" => "ExtraFTW",
            _ => null,
        },
        LeaveCategoryBehind = null,
        Report = new("extramode", "Mode"),
        Chooser = "EpisodeExtraMode",
        Road = null,
    };

    public override ModeFacts Facts => new() { Icon = IconKind.Puzzle, ShowsLevel = false };

    protected override bool HasTwist => true;

    static SubExtraMode LevelTwist => Enum.TryParse(UserProfile.CurrentSpecialMode, ignoreCase: true, out SubExtraMode twist) ? twist : default;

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
