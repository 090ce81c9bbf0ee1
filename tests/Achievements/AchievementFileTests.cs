using System.Xml.Linq;

namespace Gridlume.Tests;

public sealed class AchievementFileTests : IDisposable
{
    const string FileName = "AchievementData.xml";

    readonly Session session = new();

    static UserDataManager Store => UserDataManager.instance;

    public void Dispose() => session.Dispose();

    [Fact]
    public void A_target_is_announced_once_and_its_progress_outlives_the_game()
    {
        Store.UpdateAchievementsProgress(4, 4);
        Assert.Null(AchievementNotification.Instance);
        Store.UpdateAchievementsProgress(4);
        session.Wait(1);
        Assert.True(session.Sees("Win 5 casual levels"));

        Store.UpdateAchievementsProgress(8, 2);
        session.Wait(1);
        Assert.Equal((true, false), (session.Sees("Fill the gift bar 2 times"), session.Sees("casual levels")));

        session.Wait(4);
        Store.UpdateAchievementsProgress(4);
        Store.UpdateAchievementsProgress(1, 7);
        Assert.Null(AchievementNotification.Instance);

        session.Close();
        using var again = new Session(session.Folder);
        Assert.Equal((5, true), (Get(4).Current.currentScore, Get(4).HasReward));
        Assert.Equal(7, Get(1).Current.currentScore);
    }

    [Fact]
    public void The_rising_rows_keep_their_notice_for_later()
    {
        UserProfile.CurrentGameMode = GameMode.UpWord_Timer;
        Store.UpdateAchievementsProgress(11, 3);
        Assert.Null(AchievementNotification.Instance);
        Store.Upword_Achivement_Notification(Store.achivemnt_index);
        Assert.Equal((-1, "High tide"), (Store.achivemnt_index, AchievementNotification.Instance!.titelText.Value));
    }

    [Fact]
    public void The_wallet_notes_each_star_and_none_beyond_the_last()
    {
        for (var i = 0; i < 4; i++) Store.UpdateAchievementsData(7);
        Assert.Equal("7_1_0;7_2_0;7_3_1", Store.Wallet.CompletedAchievementIds);
        Assert.True(Get(7).completed);
    }

    [Theory]
    [InlineData("7_2_0", 2)]
    [InlineData("7_0_0", 1)]
    [InlineData("7_9_1", 3)]
    [InlineData("99_2_0;7;7_x_0;;7_2_0;7_1_0", 2)]
    public void The_cloud_adds_stars_but_takes_none_back(string collected, int stars)
    {
        Store.Wallet.setCompletedAchievementID("7_1_0", fromServer: true);
        Store.Wallet.setCompletedAchievementID(collected, fromServer: true);
        Assert.Equal(stars, Get(7).star);
        Assert.Equal(stars, Get(7).target.Count(target => target is { rewardCollected: true, IsReached: true }));

        session.Close();
        using var again = new Session(session.Folder);
        Assert.Equal(stars, Get(7).star);
    }

    [Fact]
    public void An_older_file_keeps_its_progress_and_takes_the_new_goals()
    {
        Load("""<Achievement id="1" title="txtAwardWords" star="0" completed="false" targetCount="1" isShow="TRUE"><target id="1" desc="txtAwardWordsGoal" totalScore="9" currentScore="2.5" rewardType="Gems" rewardValue="1" /></Achievement>""" +
            """<Achievement id="5" title="txtAwardWords" star="0" targetCount="1" isShow="True"><target id="1" desc="txtAwardWordsGoal" totalScore="9" currentScore="0" rewardValue="1" /></Achievement>""", edition: 1);
        Store.UpdateAchievementsProgress(5);

        var words = Get(1).Current;
        Assert.Equal((2.5f, 25, new RewardData(GameDataType.Coin, 20)), (words.currentScore, words.totalScore, words.completionRewards[0]));
        Assert.Equal((false, 0), (Get(5).isShow, Get(5).Current.currentScore));
        Assert.Equal(["14", "4", "1", "5"], [Store.achDetails[0].id, .. Store.achDetails[^3..].Select(achievement => achievement.id)]);
    }

    [Fact]
    public void A_daily_part_moves_the_score_once()
    {
        Load("""<Achievement id="7" title="txtAwardDaily" star="0" targetCount="1" isShow="True" toDayDone="False"><target id="1" desc="txtAwardDailyGoal" totalScore="2" currentScore="0" subTotalScore="3" subCurrentScore="0" rewardValue="1" /></Achievement>""");
        List<(float, float)> scores = [];
        foreach (var value in (float[])[1, Ach_Target.Reset, 1, 1, 1, 1])
        {
            Store.UpdateAchievementsProgress(7, value);
            scores.Add((Get(7).Current.subCurrentScore, Get(7).Current.currentScore));
        }
        Assert.Equal([(1, 0), (0, 0), (1, 0), (2, 0), (0, 1), (0, 1)], scores);
    }

    [Theory]
    [InlineData(null), InlineData("nonsense")]
    public void A_file_that_is_lost_begins_anew_and_does_not_pay_its_stars_again(string? damage)
    {
        Store.UpdateAchievementsData(1);
        session.Close();
        foreach (var copy in new[] { FileName, $".before/{FileName}" }.Select(copy => Path.Combine(session.Folder, copy)))
        {
            File.Delete(copy);
            if (damage is not null) File.WriteAllText(copy, damage);
        }
        using (new Session(session.Folder)) Store.UpdateAchievementsProgress(4, 2);
        using var again = new Session(session.Folder);
        Assert.Equal((1, 2), (Get(1).star, Get(4).Current.currentScore));
    }

    static Achievements Get(int id) => Store.achDetails.Single(achievement => achievement.id == $"{id}");

    void Load(string achievements, int edition = 2)
    {
        XMLParser.SaveXML(XDocument.Parse($"<Any>{achievements}</Any>"), FileName, doEncrypt: true);
        session.Run.Preferences.SetInt("AchievementDataUpdated", edition);
        Store.ParseXML_AchievementData();
    }
}
