using Quillmoor.Controllers;

namespace Gridlume.Tests;

public sealed class AchievementScreenTests : IDisposable
{
    readonly Session session = new();

    static UserDataManager Store => UserDataManager.instance;
    static int Coins => UserProfile.Instance.GetTotalCoin();

    public void Dispose() => session.Dispose();

    /// <param name="awards">Numbers of <see cref="AchievementIds"/>.</param>
    /// <param name="milestones">Numbers of <see cref="FeatIds"/>.</param>
    [Theory]
    [InlineData(GameMode.Casual, "1 4 8", "1 2 5 9 12")]
    [InlineData(GameMode.Classic_WithTimer, "1 8", "1 2 5 9")]
    [InlineData(GameMode.ExtraMode, "1 8 6", "1 2 5 9 19")]
    [InlineData(GameMode.RushMode, "1 8 6 9 10", "1 2 5 9 19 20")]
    [InlineData(GameMode.UpWord_Timer, "1 11 14", "1 2 9 11")]
    public void A_won_level_counts_for_all_that_it_is_and_nothing_else(GameMode mode, string awards, string milestones)
    {
        session.Sync();
        session.OpenLevel(mode);
        ModeGift.Current?.Add(95);
        var words = PuzzlePlay.Mode.Goal;
        session.WinLevel();
        var counted = Store.achDetails.Where(a => a.Current.currentScore > 0).ToList();
        Assert.Equal((awards, words), (string.Join(" ", counted.Select(a => a.id)), counted[0].Current.currentScore));
        Assert.Equal(milestones, string.Join(" ", Feat.All.Where(feat => feat.Progress > 0).Select(feat => feat.Number)));
        Assert.All(Feat.All, feat => Assert.Contains(feat.Progress, new[] { 0, 1, words }));
    }

    [Fact]
    public void A_level_that_is_won_with_a_power_is_none_of_the_four_without()
    {
        session.Sync();
        for (var won = 0; won < 5; won++)
        {
            Assert.False(Feat.Find(FeatIds.LevelsWonWithoutPower)!.IsUnlocked);
            session.OpenLevel(GameMode.Casual);
            if (won == 0) session.Tap("btnMagnify");
            session.WinLevel();
        }
        Assert.True(Feat.Find(FeatIds.LevelsWonWithoutPower)!.IsUnlocked);
    }

    [Fact]
    public void The_last_level_of_a_theme_without_a_timer_earns_its_star_once()
    {
        session.Wait(1);
        var theme = UserProfile.Instance.CatDetailsList_WithoutTimer[0];
        (theme.lastUnlockedLevelEasy, theme.lastUnlockedLevelMedium, theme.lastUnlockedLevelHard, theme.lastUnlockedLevelExtreme) = (21, 20, 21, 21);
        for (var time = 0; time < 2; time++)
        {
            session.OpenLevel(GameMode.Classic_WithoutTimer, theme.categoryName, level: 20);
            session.WinLevel();
        }
        Assert.True(Store.achDetails.Single(achievement => achievement.id == "3").HasReward);
        // Else each further win would pay for the whole theme again.
        Assert.False(UserProfile.Instance.isCategoryComplete);
    }

    [Theory]
    [InlineData(12, 2)]
    [InlineData(40, 40)]
    public void Finished_themes_bring_all_their_stars_once_however_seldom_the_awards_are_looked_at(int themes, int betweenLooks)
    {
        session.Wait(4);
        var before = Coins;
        foreach (var (index, theme) in Store.UntimedCategories.Categories.Take(themes).Index())
        {
            Finish(theme);
            Store.UpdateAchievementsProgress(AchievementIds.UntimedThemesFinished);
            if ((index + 1) % betweenLooks == 0) CollectAll();
        }
        Assert.Equal((before + 500, true), (Coins, Themes.completed));
    }

    [Fact]
    public void Who_had_run_out_of_themes_finds_the_reward_on_the_home_screen_and_the_next_right_behind_it()
    {
        Store.AchievementSaveInXml("3_1_0");
        Store.UpdateAchievementsProgress(AchievementIds.UntimedThemesFinished, 2);
        Store.UntimedCategories.Categories.Take(12).ToList().ForEach(Finish);
        Store.UntimedCategories.Save();
        session.Close();

        using var again = new Session(session.Folder);
        again.Wait(1);
        Assert.Equal((true, 1), (Themes.HasReward, MainScreen.instance!.notificationStatus));
        Store.UpdateAchievementsData(3);
        Assert.Equal((2, true), (Themes.star, Themes.HasReward));
    }

    [Fact]
    public void A_reward_is_paid_once_though_the_game_is_closed_at_once()
    {
        OpenWithReward();
        var before = Coins;
        session.Tap("btn-collect");
        session.Frame();
        session.Close();

        using var again = new Session(session.Folder);
        Assert.Equal(before + 20, Coins);
        Assert.DoesNotContain(Store.achDetails, achievement => achievement.HasReward);
    }

    [Fact]
    public void A_collected_star_leads_to_the_next_target_and_a_video_doubles_its_coins()
    {
        session.ReadyVideo();
        OpenWithReward();
        Assert.Equal("ach-6", session.Get("Entries").Children[0].Name);
        var before = Coins;
        session.Run.Preferences.SetInt("CollectFreeCoinsCount", 4);
        Press("btn-collect");
        Assert.True(session.Sees("+20"));
        session.Tap("btnWatchVideo");
        session.WatchVideo();
        session.Wait(3);
        Assert.Null(session.TryGet("btnWatchVideo"));
        Press("btnGreat");

        Assert.Equal((before + 40, 0), (Coins, session.Run.Preferences.GetInt("CollectFreeCoinsCount")));
        Assert.True(session.Sees($"{before + 40}") && session.Sees("Win 30 Extra or Rush levels") && session.Sees("0/30"));
        Assert.Null(session.TryGet("btn-collect"));
        Press("btnClose");
        Assert.Null(session.TryGet("achievementNotification"));
    }

    [Fact]
    public void The_last_star_leaves_a_check_mark()
    {
        Store.AchievementSaveInXml("6_2_0");
        OpenWithReward();
        Press("btn-collect");
        session.Back();
        session.Wait(2);
        var tile = session.Get("ach-6");
        Assert.Equal((true, false), (tile.Find("img-checkmark")!.Active, tile.Find("reward-content")!.Active));
        Assert.True(tile.Find("stars-content/star-3/enable-star")!.Active && session.Get("Achievements").Get<ScrollView>()!.Enabled);
    }

    [Fact]
    public void Home_counts_the_rewards_and_points_at_them_twice()
    {
        Store.UpdateAchievementsProgress(4, 99);
        Store.UpdateAchievementsProgress(8, 99);
        session.Wait(4);
        List<bool> hints = [];
        for (var i = 0; i < 3; i++)
        {
            hints.Add(session.TryGet("ach-help-container") is not null);
            Press("btnAchievement");
            Press("btnClose");
        }
        Assert.Equal([true, true, false], hints);
        Assert.Equal("2", session.Get("achievementNotification").Get<Badge>()!.Value);
    }

    void OpenWithReward()
    {
        Store.UpdateAchievementsProgress(AchievementIds.ExtraAndRushLevelsWon, 999);
        session.Wait(4);
        Press("btnAchievement");
        Assert.Equal("AchievementScreen", StackManager.Instance.PeekScreenName());
    }

    static Achievements Themes => Store.achDetails.Single(achievement => achievement.id == "3");

    static void Finish(CategoryDetails_WithoutTimer theme)
    {
        foreach (var difficulty in CategoryDetails_WithoutTimer.Difficulties) theme.RaiseTo(difficulty, theme.LevelsOfDifficulty + 1, theme.LevelsOfDifficulty);
    }

    void CollectAll()
    {
        Press("btnAchievement");
        while (session.TryGet("btn-collect") is not null)
        {
            Press("btn-collect");
            session.Back();
            session.Wait(2);
        }
        Press("btnClose");
    }

    void Press(string button)
    {
        session.Tap(button);
        session.Wait(1.5);
    }
}
