namespace Gridlume;

/// <summary>What a won special level brings. It is given in the step that wins, and its screen only shows it.</summary>
static class SpecialReward
{
    /// <summary>For a timed special level that the makers' list doesn't know.</summary>
    const string Otherwise = "coin-25,magnifyer-0,hint-0,eyepower-0";

    /// <returns>What was given: nothing for a level that was won before.</returns>
    public static IReadOnlyList<RewardData> Settle()
    {
        var profile = UserProfile.Instance;
        UserDataManager.instance.UpdateAchievementsProgress(AchievementIds.SpecialLevelsWon);
        LevelFeats.ReportWords(profile.TournamentScore);
        if (UserProfile.CurrentGameMode == GameMode.Casual) CSVManager.Instance.MarkCategoryAsUsedForCasual();
        var rewards = profile.isLevelCompleted ? [] : profile.GetRewardDataFromString(Current);
        foreach (var reward in rewards) profile.UpdateReward(reward);
        return rewards;
    }

    static string Current => (UserProfile.CurrentGameMode, RemoteConfig.instance) switch
    {
        (GameMode.Classic_WithoutTimer, var tuned) => Tier(tuned.cwot_special_level_reward, UserProfile.mode switch
        {
            DifficultyType.Easy => 0,
            DifficultyType.Medium => 1,
            DifficultyType.Hard => 2,
            _ => 3,
        }),
        (GameMode.Classic_WithTimer, var tuned) => SpecialLevels.GetSpecilLevelNo() > 0
            ? Tier(tuned.cwt_special_level_reward, Math.Min(SpecialLevels.GetSpecilLevelNo() - 1, 2))
            : Otherwise,
        (_, var tuned) => tuned.casual_special_level_reward,
    };

    /// <summary>Nothing where the list is too short.</summary>
    static string Tier(string tiers, int tier) => tiers.Split('_').ElementAtOrDefault(tier) ?? "";
}
