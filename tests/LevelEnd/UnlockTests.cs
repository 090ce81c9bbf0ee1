using Quillmoor.Controllers;

namespace Gridlume.Tests;

/// <summary>A locked theme is paid for once, and is the player's from then on.</summary>
public sealed class UnlockTests : IDisposable
{
    const int Ocean = 7;

    readonly Session session = new();

    public UnlockTests()
    {
        session.Wait(1);
        UserProfile.Instance.UpdateTotalCoin(250, CoinType.freeCoins);
    }

    static string Top => StackManager.Instance.PeekScreenName();

    static int Price => RemoteConfig.instance.category_unlock_required_coins;

    public void Dispose() => session.Dispose();

    [Theory]
    [InlineData("btnCoins", true)]
    [InlineData("btnClose", false)]
    public void The_next_level_of_a_theme_that_has_locked_costs_its_price(string pressed, bool goesOn)
    {
        session.OpenLevel(GameMode.Classic_WithoutTimer, "Ocean");
        session.WinLevel();
        session.Wait(2);
        session.Tap("btnNextLevel");
        session.Wait(1.5);
        Assert.Equal("ReunlockCategory", Top);

        session.Tap(pressed);
        session.Wait(3);
        Assert.Equal(goesOn, CategoryLocks.IsOpen(Ocean));
        Assert.Equal(goesOn ? 300 - Price : 300, UserProfile.Instance.GetTotalCoin());
        Assert.Equal(goesOn ? "GamePlay" : "EpisodeScreen", Top);
        Assert.Equal(goesOn ? 3 : 2, UserProfile.CurrentLevel);
    }

    [Fact]
    public void After_a_won_level_the_videos_open_it_for_good()
    {
        session.Run.Preferences.SetInt($"VideoCntToUnlockCat_{Ocean}", 2);
        session.OpenLevel(GameMode.Classic_WithoutTimer, "Ocean");
        session.WinLevel();
        session.Wait(2);
        session.ReadyVideo();
        session.Choose("btnNextLevel", "ReunlockCategory");
        Assert.True(session.Sees("2/3"));
        session.Tap("btn_video");
        session.WatchVideo();
        session.WaitForBoard();
        Assert.Equal(3, UserProfile.CurrentLevel);
        Assert.Equal((true, null), (CategoryLocks.IsOpen(Ocean), CategoryLocks.TimeLeft(Ocean)));
    }

    [Fact]
    public void A_theme_that_was_bought_on_the_other_machine_meanwhile_is_not_sold_again_and_no_video_limits_it()
    {
        session.Tap("btnClassic");
        session.Wait(3);
        EpisodeScreen.Instance!.Unlock.Offer(Ocean);
        session.Wait(1);
        CategoryLocks.Open(Ocean);
        session.Tap("btnCoins");
        session.Wait(2);
        CategoryLocks.OpenFor(Ocean, TimeSpan.FromHours(24));
        Assert.Equal(("EpisodeScreen", 300, null), (Top, UserProfile.Instance.GetTotalCoin(), CategoryLocks.TimeLeft(Ocean)));
    }

    [Fact]
    public void A_theme_is_opened_where_themes_are_chosen()
    {
        session.Tap("btnClassic");
        session.Wait(3);
        EpisodeScreen.Instance!.Unlock.Offer(Ocean);
        session.Wait(1);
        session.Tap("btnCoins");
        session.Wait(2);
        Assert.True(CategoryLocks.IsOpen(Ocean));
        Assert.Equal(300 - Price, UserProfile.Instance.GetTotalCoin());
        Assert.Equal("EpisodeScreen", Top);

        session.Close();
        using var again = new Session(session.Folder);
        Assert.True(CategoryLocks.IsOpen(Ocean));
    }

    [Theory]
    [InlineData("btnKeys", 100, true, 300, 10)]
    [InlineData("btnKeys", 111, false, 300, 110)]
    [InlineData("btnCoins", 0, false, 300, 110)]
    [InlineData("btnCoins", -100, false, 300, 110)]
    public void Keys_buy_a_theme_too_and_a_price_of_nothing_buys_none(string pressed, int price, bool opens, int coins, int keys)
    {
        UserProfile.Instance.UpdateTotalKey(100, KeyType.freeKeys);
        session.Tap("btnClassic");
        session.Wait(3);
        (RemoteConfig.instance.category_unlock_required_keys, RemoteConfig.instance.category_unlock_required_coins) = pressed == "btnKeys" ? (price, 1) : (1, price);
        EpisodeScreen.Instance!.Unlock.Offer(Ocean);
        session.Wait(1);
        session.Tap(pressed);
        session.Wait(1);
        Assert.Equal((opens, coins, keys), (CategoryLocks.IsOpen(Ocean), UserProfile.Instance.GetTotalCoin(), UserProfile.Instance.GetTotalKey()));
        Assert.Equal(1, session.Run.Preferences.GetInt("CheckedForCategoryUnlock"));
    }
}
