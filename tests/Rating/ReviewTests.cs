using Quillmoor.Controllers;

namespace Gridlume.Tests;

public sealed class ReviewTests : IDisposable
{
    readonly Session session = new();

    public ReviewTests() => session.Wait(1);

    static string Top => StackManager.Instance.PeekScreenName();
    static (int Coins, int Hints) Wallet => (UserProfile.Instance.GetTotalCoin(), UserProfile.Instance.GetPowerCount(GameDataType.CharRevealPower));
    Preferences Stored => session.Run.Preferences;

    public void Dispose() => session.Dispose();

    [Theory]
    [InlineData(6, "isFirstRewardClaimed", 0)]
    [InlineData(29, "isSecondRewardClaimed", 1)]
    public void The_gift_of_a_level_is_given_once_though_the_game_is_closed_while_it_opens(int won, string claimed, int hints)
    {
        Stored.SetInt("TotalCompletedLevelsForReview", won);
        var before = Wallet;
        session.OpenLevel(GameMode.Casual);
        session.WaitFor("gift", () => Top == "InGameReviewRewards");
        session.Wait(.5);
        session.Tap("btnClaim");
        session.Wait(.3);
        session.Close();

        using var again = new Session(session.Folder);
        again.Wait(1);
        again.OpenLevel(GameMode.Casual);
        again.Wait(4);
        Assert.Equal(("GamePlay", (before.Coins + 20, before.Hints + hints)), (Top, Wallet));
        Assert.Equal([claimed], ((string[])["isFirstRewardClaimed", "isSecondRewardClaimed"]).Where(again.Run.Preferences.Has));
    }

    [Fact]
    public void The_back_key_opens_a_gift_and_the_second_comes_also_without_a_new_start()
    {
        var before = Wallet;
        foreach (var won in new[] { 6, 29 })
        {
            Stored.SetInt("TotalCompletedLevelsForReview", won);
            session.OpenLevel(GameMode.Casual);
            session.WaitFor("gift", () => Top == "InGameReviewRewards");
            session.Wait(1);
            session.Back();
            Assert.Equal("InGameReviewRewards", Top);
            session.Wait(2);
            session.Back();
            session.Wait(1);
            Assert.Equal("GamePlay", Top);
        }
        Assert.Equal((before.Coins + 40, before.Hints + 1), Wallet);
    }

    [Fact]
    public void A_gift_list_forgives_its_faults() => Assert.Equal(
        [new(GameDataType.Coin, 10), new(GameDataType.WordRevealPower, 1), new RewardData(GameDataType.CharRevealPower, 3)],
        new ReviewReward("", "Coin_many,Magnify,Gems_4,Coin_-5,,Hint_3").Content);

    [Theory]
    [InlineData("https://store.example/gridlume", StoreSheet.Review, 5)]
    [InlineData("", "LevelComplete", 0)]
    public void The_store_asks_after_the_seventh_level_if_it_has_a_page(string page, string top, int askedIn)
    {
        Settings.Set("storePage", page);
        RemoteConfig.instance.nativereview_google_enabled = 1;
        session.OpenLevel(GameMode.Casual, level: 7);
        session.WinLevel();
        Stored.SetInt("currentSessionCount", 5);
        session.Wait(3);
        Assert.Equal(top, Top);
        session.Back();
        session.Wait(1);
        Assert.Equal(askedIn, Stored.GetInt("NativeFlowLaunchedSession"));
    }

    [Fact]
    public void A_question_after_a_level_waits_for_the_celebration_and_its_gift()
    {
        Settings.Set("storePage", "https://store.example/gridlume");
        GiftBar.Casual.Add(95);
        session.OpenLevel(GameMode.Casual);
        session.FindWords();
        session.WaitFor("result", () => Top == "LevelComplete");
        Stored.SetInt("currentSessionCount", 5);
        RateUs_Manage.Instance.CallPOpupOnFrequency(StackManager.Instance.PeekScreen());
        session.WaitFor("popup", () => Top != "LevelComplete");
        Assert.Equal("InGameGiftReward", Top);
        session.Wait(5);
        session.Back();
        session.WaitFor("question", () => Top == "LikeTheGame");
    }
}
