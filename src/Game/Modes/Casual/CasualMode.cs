namespace Gridlume;

/// <summary>One long road of levels without a clock, each with the words of another theme.</summary>
public sealed class CasualMode : PuzzleMode
{
    /// <summary>The preference that holds the last open level.</summary>
    public const string Unlocked = "CasualLastUnlockedLevel";

    const string NextTwist = "ExtraModeToLoad_Casual";

    public override ModeFacts Facts => new() { Icon = IconKind.Cup, HasSpecialLevels = true };

    public override bool HasNext => UserProfile.CurrentLevel < Constants.CasualEpisodeTotalLevels;

    protected override bool IsReplay => Store.CheckIfLevelCompleted_casual(UserProfile.CurrentLevel, LevelProgress.CurrentType);

    public override void Next() => Profile.LoadCasualLevel(UserProfile.LastUnlockLevelCasual, isFromLevelComplete: true, isNormalLevel: false);

    protected override LevelProgress Advance() => LevelResultForCasual();

    static LevelProgress LevelResultForCasual()
    {
        Profile.PlayedLevelsList[2]++;
        var addsToGift = !IsSpecial && UserProfile.CurrentLevel >= Stored.GetInt(Unlocked, 1);
        UpdateXmlDataForCasualMode(addsToGift);
        if (IsSpecial && !Profile.isLevelCompleted) Stored.SetInt(NextTwist, 1 - Stored.GetInt(NextTwist));
        UserProfile.LastUnlockLevelCasual = IsSpecial ? UserProfile.CurrentLevel : Math.Min(UserProfile.CurrentLevel + 1, UserProfile.TotalCasualLevels);
        return new(LevelProgress.Unlock(Unlocked, UserProfile.LastUnlockLevelCasual), addsToGift);
    }

    static void UpdateXmlDataForCasualMode(bool addsToGift) =>
        LevelProgress.Record(Store.GetCasualLevelData(UserProfile.CurrentLevel, LevelProgress.CurrentType), Store.UpdateXMlDataforCasualLevelData, addsToGift);
}
