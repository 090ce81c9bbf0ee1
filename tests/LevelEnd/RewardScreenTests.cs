using Quillmoor.Controllers;

namespace Gridlume.Tests;

/// <summary>Special levels from their star to their reward, and the screens that end a theme or lead on from a won level.</summary>
public sealed class RewardScreenTests : IDisposable
{
    const string Chooser = "EpisodeScreen";

    readonly Session game = new();

    public RewardScreenTests() => game.Wait(1);

    static UserProfile Profile => UserProfile.Instance;

    static int Coins => Profile.GetTotalCoin();

    static string Top => StackManager.Instance.PeekScreenName();

    static string Stack => string.Join(" ", StackManager.Instance.GameWindowStack.Select(screen => screen.Name));

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("Easy", 3, 15)]
    [InlineData("Extreme", 13, 35)]
    [InlineData("WithTimer", 9, 50)]
    [InlineData("WithTimer", 38, 75)]
    public void A_special_level_pays_in_the_step_that_wins_it_and_only_once(string tab, int after, int reward)
    {
        var untimed = Profile.CatDetailsList_WithoutTimer[0];
        untimed.lastUnlockedLevelEasy = untimed.lastUnlockedLevelExtreme = Profile.CatDetailsList_WithTimer[0].categoryLastUnlockedLevels = after + 1;
        game.Choose("btnClassic", Chooser);
        game.Choose(tab, Chooser);
        game.Wait(.5);
        var before = Coins;
        game.Choose($"special-{after}", "SpecialLevelNotification");
        Assert.True(game.Sees("extra gift"));
        game.WaitForScreen("GamePlay");
        // It has no clock, and isn't kept: it would be taken up as the ordinary level of its number.
        Assert.Equal((false, null), (GamePlayData.instance!.Clock.Node.Active, UserDataManager.instance.SavedGame.Classic));
        game.FindWords();
        Assert.Equal(before + reward, Coins);
        Assert.Equal(4, SecondsUntilPressesCount("SpecialLevelComplete"), .1);
        Assert.True(game.Sees($"+{reward}"));

        game.Choose("btnClose", Chooser);
        game.Choose(tab, Chooser);
        game.Wait(.5);
        Assert.True(game.Get($"special-{after}").Find("img-checkmark-bg")!.Active);
        game.Choose($"special-{after}", "SpecialLevelNotification");
        Assert.False(game.Sees("extra gift"));
        game.WaitForScreen("GamePlay");
        game.WinLevel();
        Assert.Equal(("SpecialLevelCompleteWOR", before + reward), (Top, Coins));
        Assert.InRange(SecondsUntilPressesCount(Top), 0, 1.1);
    }

    [Fact]
    public void A_special_casual_level_has_a_video_that_pays_once_and_leads_to_the_ordinary_level()
    {
        game.OpenMapWithStars(lastUnlocked: 5);
        var before = Coins;
        game.PlaySpecial("sp-level-5");
        game.WaitForScreen("SpecialLevelComplete");
        game.ReadyVideo();
        game.Wait(.5);
        game.Tap("WatchVideoBtn");
        game.WatchVideo();
        Assert.Equal(before + 15 + 25, Coins);
        game.WaitForScreen("P_ThankYou");
        game.Back();
        Assert.False(game.Get("WatchVideoBtn").Get<Button>()!.Interactable);

        var theme = UserProfile.category;
        game.Choose("btnNextLevel", "GamePlay");
        game.Wait(1);
        Assert.NotEqual(theme, UserProfile.category);
        Assert.Equal((5, false, before + 40), (UserProfile.CurrentLevel, Profile.IsCurrentSpecialLevel, Coins));

        // It has been won, and pays no more.
        game.LeaveLevel("EpisodeScreenCasual");
        game.OpenMapWithStars(lastUnlocked: 5);
        game.PlaySpecial("sp-level-5");
        Assert.Equal(("SpecialLevelCompleteWOR", before + 40), (Top, Coins));
    }

    [Fact]
    public void The_stores_question_comes_after_a_special_levels_coins_and_before_any_press()
    {
        Settings.Set("storePage", "https://store.example/gridlume");
        RemoteConfig.instance.nativereview_google_enabled = 1;
        game.OpenMapWithStars(lastUnlocked: 5);
        game.PlaySpecial("sp-level-5");
        game.WaitFor("open gate", () => InputController.CanInput);
        Assert.Equal(StoreSheet.Review, Top);
        game.Back();
        game.WaitForScreen("SpecialLevelComplete");
    }

    [Theory]
    [InlineData("CategoryCompleteOfClassic", GameMode.Classic_WithTimer, 150, 1, 4)]
    [InlineData("CategoryCompleteScreen", GameMode.Classic_WithoutTimer, 40, 0, 4)]
    [InlineData("ModeCompleteScreen", GameMode.Classic_WithoutTimer, 40, 0, 5)]
    public void A_finished_theme_pays_as_its_screen_opens(string screen, GameMode mode, int coins, int magnifiers, double closedFor)
    {
        StackManager.Instance.DeSpawnUIScreen();
        game.OpenLevel(mode, "Animals");
        var before = (Coins, Magnifiers: Profile.GetPowerCount(GameDataType.WordRevealPower));
        StackManager.Instance.Prepare(screen);
        StackManager.Instance.SpawnUIScreen(screen);
        Assert.Equal((before.Coins + coins, before.Magnifiers + magnifiers), (Coins, Profile.GetPowerCount(GameDataType.WordRevealPower)));
        Assert.Equal(closedFor, SecondsUntilPressesCount(screen), .1);
        Assert.Equal($"{Coins}", game.Get("TotalCoins").Find("Text")!.Get<Text>()!.Value);
        game.Choose("btnClose", Chooser);
        Assert.Equal(Chooser, Stack);
    }

    [Theory]
    [InlineData("Casual", "EpisodeScreenCasual")]
    [InlineData("RushMode", "EpisodeExtraMode")]
    [InlineData("UpWord", "MainScreen")]
    [InlineData("DailyPuzzle", "MainScreen DailyPuzzleEpisode")]
    public void A_choice_among_the_other_modes_leaves_the_won_level_for_that_mode(string entry, string stack)
    {
        OpenOtherModes();
        Assert.Null(game.TryGet("Classic"));
        game.Choose(entry, stack.Split(' ')[^1]);
        Assert.Equal(stack, Stack);
    }

    [Fact]
    public void A_match_that_cant_begin_leaves_the_won_level_where_it_is()
    {
        OpenOtherModes();
        Settings.Set("offline", "true");
        game.Choose("Multiplayer", "NoInternetAvaliable");
        game.Choose("btnOk", "PlayOtherMode");
        game.Choose("btnClose", "LevelComplete");
    }

    [Fact]
    public void A_locked_theme_opens_for_a_day_with_a_video_and_for_good_with_enough_keys()
    {
        const int ocean = 7;
        game.OpenLevel(GameMode.Classic_WithoutTimer, "Ocean");
        game.WinLevel();
        game.WaitForScreen("LevelComplete");
        StackManager.Instance.SpawnUIScreen("CategoryLocked")!.Get<CategoryLocked>()!.isFromLevelComplete = true;
        game.Choose("btnKeys", "P_KeyPurchase1");
        game.Back();
        game.ReadyVideo();
        game.Wait(1);
        game.Tap("btnWatchVideo");
        game.WatchVideo();
        game.WaitForBoard();
        Assert.Equal((3, 24), (UserProfile.CurrentLevel, Math.Round(CategoryLocks.TimeLeft(ocean)!.Value.TotalHours)));

        Profile.UpdateTotalKey(RemoteConfig.instance.category_unlock_required_keys - Profile.GetTotalKey(), KeyType.freeKeys);
        StackManager.Instance.SpawnUIScreen("CategoryLocked");
        game.Choose("btnKeys", "GamePlay");
        Assert.Equal((0, true, null), (Profile.GetTotalKey(), CategoryLocks.IsOpen(ocean), CategoryLocks.TimeLeft(ocean)));
    }

    double SecondsUntilPressesCount(string screen)
    {
        game.WaitFor(screen, () => Top == screen);
        var shown = game.Run.Clock.RealTime;
        game.WaitForScreen(screen);
        return game.Run.Clock.RealTime - shown;
    }

    void OpenOtherModes()
    {
        game.HasWon(2);
        game.Choose("btnClassic", Chooser);
        game.Choose("category-1", "GamePlay");
        game.WinLevel();
        game.Choose("btnOtherModes", "PlayOtherMode");
    }
}
