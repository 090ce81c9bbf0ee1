namespace Gridlume;

// What the game tells the player's achievements, and asks of them.
public sealed partial class UserDataManager
{
    AchievementFile Goals => field ??= new AchievementFile().Open(Wallet.CompletedAchievementIds);

    public List<Achievements> achDetails => Goals.All;

    /// <summary>Place of the achievement whose notice waits; -1 when none does.</summary>
    public int achivemnt_index { get; private set; } = -1;

    public void ParseXML_AchievementData() => Goals.Open(collected: "");

    /// <summary>The player did something that an achievement counts. One that is unknown, hidden or finished stays as it is.</summary>
    /// <param name="value">How much of it, or <see cref="Ach_Target.Reset"/>.</param>
    /// <param name="ResetValue">The value is the score itself.</param>
    public void UpdateAchievementsProgress(int id, float value = 1, bool ResetValue = false)
    {
        var reached = Goals.Advance(id, value, ResetValue);
        // In the step that earns it, as everything else.
        saveAchievement();
        if (reached is null) return;
        // The words of the rising rows run along the upper edge, where the notice would hide them.
        if (UserProfile.CurrentGameMode.IsRising) achivemnt_index = achDetails.IndexOf(reached);
        else AchievementNotification.Show(reached);
    }

    /// <summary>Shows the notice that had to wait.</summary>
    public void Upword_Achivement_Notification(int index)
    {
        achivemnt_index = -1;
        if (achDetails.ElementAtOrDefault(index) is { } reached) AchievementNotification.Show(reached);
    }

    /// <summary>The reward of the running target was collected.</summary>
    public void UpdateAchievementsData(int id)
    {
        if (Goals.NextStar(id) is { } item) Wallet.setCompletedAchievementID(item, fromServer: false);
        CountFinishedThemes();
    }

    /// <summary>
    /// A theme can be finished only once, so each star counts all that are: also those that were finished on another machine, or while the
    /// reward of the star before waited.
    /// </summary>
    public void CountFinishedThemes() =>
        Goals.Advance(AchievementIds.UntimedThemesFinished, UntimedCategories.Categories.Count(theme => theme.isCategoryCompleted), replaces: true);

    public void AchievementSaveInXml(string CompletedAchievementIds) => Goals.Restore(CompletedAchievementIds);

    public void DeleteAchievementData() => Goals.Delete();

    public void saveAchievement() => Goals.SaveProgress();
}
