using Quillmoor.Controllers;

namespace Gridlume.Tests.Awards;

public sealed class AchievementScreenTests : IDisposable
{
    readonly Session session = new();

    static UserDataManager Store => UserDataManager.instance;
    static int Coins => UserProfile.Instance.GetTotalCoin();

    public void Dispose() => session.Dispose();

    [Fact]
    public void Playing_counts_words_levels_and_gifts()
    {
        session.Wait(1);
        GiftBar.Casual.Add(95);
        session.OpenLevel(GameMode.Casual);
        var words = PuzzlePlay.Grid.filledWords.Count;
        session.WinLevel();
        Assert.Equal([("1", words), ("4", 1), ("8", 1)], Store.achDetails.Where(a => a.Current.currentScore > 0).Select(a => (a.id, (int)a.Current.currentScore)));
    }

    [Fact]
    public void The_last_level_of_a_theme_without_a_timer_earns_its_star()
    {
        session.Wait(1);
        var theme = UserProfile.Instance.CatDetailsList_WithoutTimer[0];
        (theme.lastUnlockedLevelEasy, theme.lastUnlockedLevelMedium, theme.lastUnlockedLevelHard, theme.lastUnlockedLevelExtreme) = (21, 20, 21, 21);
        session.OpenLevel(GameMode.Classic_WithoutTimer, theme.categoryName, level: 20);
        session.FindWords();
        Assert.True(Store.achDetails.Single(achievement => achievement.id == "3").HasReward);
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

    void Press(string button)
    {
        session.Tap(button);
        session.Wait(1.5);
    }
}
