using Quillmoor.Controllers;

namespace Gridlume.Tests;

/// <summary>From the home screen to a classic level and back.</summary>
public sealed class ChooserTests : IDisposable
{
    const int Animals = 1, Nature = 2, Food = 4, Ocean = 7, Summer = 51;

    static readonly DateTimeOffset Noon = Session.FirstDay;

    readonly TemporaryFolder folder = new();

    static UserProfile Profile => UserProfile.Instance;

    static string Top => StackManager.Instance.PeekScreenName();

    static (GameMode, DifficultyType, string, int) Played => (UserProfile.CurrentGameMode, UserProfile.mode, UserProfile.category, UserProfile.CurrentLevel);

    public void Dispose() => folder.Dispose();

    /// <param name="prepare">Makes the player someone who has played before.</param>
    Session Open(Action? prepare = null, DateTimeOffset? now = null)
    {
        var session = new Session(folder.Path, now: now ?? Noon);
        session.Wait(1);
        prepare?.Invoke();
        Tap(session, "btnClassic");
        session.WaitFor("chooser", () => Top == "EpisodeScreen");
        return session;
    }

    /// <summary>As soon as presses count.</summary>
    static void Tap(Session session, string name)
    {
        session.WaitFor("answer to presses", () => InputController.CanInput);
        session.Tap(name);
    }

    /// <summary>Closes the window on a level in which one word is found.</summary>
    void LeaveInTheMiddle()
    {
        using var session = Open();
        Tap(session, "Medium");
        Play(session, Animals);
        session.FindWords(1);
    }

    static void Play(Session session, int theme)
    {
        Tap(session, $"category-{theme}");
        session.WaitForBoard();
    }

    /// <summary>Leaves the level by its pause screen.</summary>
    static void Leave(Session session)
    {
        Tap(session, "PauseButton");
        session.WaitFor("pause", () => Top == "GamePauseScreen");
        Tap(session, "btnHome");
        session.WaitFor("chooser", () => Top == "EpisodeScreen" && InputController.CanInput);
    }

    static string Progress(Session session, int theme) => session.Get($"category-{theme}").Find("Progress/Count")!.Get<Text>()!.Value;

    /// <summary>The key shop sells a thousand at once.</summary>
    [Fact]
    public void A_thousand_keys_have_room_in_their_purse()
    {
        using var session = Open(() => Profile.UpdateTotalKey(1000, KeyType.purchasedKeys));
        var count = session.Get("Keys").GetBelow<Text>()!;
        Assert.Equal("1,010", count.Value);
        Assert.InRange(count.FittedSize / count.Size, .85f, 1);
    }

    [Fact]
    public void A_newcomer_begins_with_an_easy_starter_board_and_finds_the_way_back()
    {
        using var session = Open();
        Play(session, Animals);
        Assert.Equal((GameMode.Classic_WithoutTimer, DifficultyType.Easy, "Animals", 1), Played);
        Assert.True(Profile.isResourceLevel);
        Leave(session);
        session.Back();
        Assert.Equal("MainScreen", Top);
    }

    [Theory]
    [InlineData(3, "GamePlay")]
    [InlineData(6, "ReunlockCategory")]
    public void Of_a_locked_theme_only_the_ready_made_levels_can_be_asked_for(int level, string screen)
    {
        using var session = Open();
        Tap(session, "Easy");
        Assert.False(CategoryLocks.IsOpen(Food));
        EpisodeScreen.Instance!.btn_levels("Food", level, level);
        session.WaitForScreen(screen);
    }

    [Fact]
    public void A_theme_goes_on_where_the_player_is_in_each_difficulty_and_on_each_tab()
    {
        using var session = Open(() =>
        {
            var (timed, untimed) = (Profile.CatDetailsList_WithTimer[Nature - 1], Profile.CatDetailsList_WithoutTimer[Nature - 1]);
            (timed.categoryLastUnlockedLevels, untimed.lastUnlockedLevelHard, untimed.lastUnlockedLevelExtreme) = (9, 21, 3);
            // The two lists may be in different orders.
            Profile.CatDetailsList_WithTimer[Nature - 1].orderId = 60;
        });
        foreach (var (chip, shown, played) in new[]
        {
            ("Extreme", "Level 3", (GameMode.Classic_WithoutTimer, DifficultyType.Extreme, "Nature", 3)),
            ("Random", "Level 9", (GameMode.Classic_WithTimer, DifficultyType.Random, "Nature", 9)),
            // All are won: the last one can be played again.
            ("Hard", "Level 20", (GameMode.Classic_WithoutTimer, DifficultyType.Hard, "Nature", 20)),
        })
        {
            Tap(session, chip);
            session.Wait(.1);
            Assert.Equal(shown, Progress(session, Nature));
            Play(session, Nature);
            Assert.Equal(played, Played);
            Leave(session);
            Assert.Equal(Nature, EpisodeScreen.Instance!.WithoutTimer.Displayed[0]);
        }

        // Who comes back from the clock is on the other tab, and finds his difficulty again.
        Tap(session, "WithTimer");
        session.Wait(.5);
        Play(session, Nature);
        Assert.Equal((GameMode.Classic_WithTimer, DifficultyType.WithTimer, "Nature", 9), Played);
        Leave(session);
        Assert.Equal("Level 20", Progress(session, Nature));
    }

    [Fact]
    public void A_paid_theme_is_the_player_s_at_once()
    {
        using (var session = Open(() => Profile.UpdateTotalCoin(RemoteConfig.instance.category_unlock_required_coins, CoinType.freeCoins)))
        {
            Assert.Equal($"{RemoteConfig.instance.category_unlock_required_coins}", session.Get($"category-{Food}").Find("Price/Row/Text")!.Get<Text>()!.Value);
            Tap(session, $"category-{Food}");
            session.WaitFor("offer", () => Top == "ReunlockCategory");
            Assert.True(session.Sees("Food"));
            Tap(session, "btnCoins");
            session.WaitFor("payment", () => Profile.GetTotalCoin() == 50);
            session.Frame();
        }
        using (var session = Open())
        {
            Play(session, Food);
            Assert.Equal("Food", UserProfile.category);
        }
    }

    [Fact]
    public void A_theme_that_is_open_for_a_time_counts_down_locks_and_is_offered_again()
    {
        using (var session = Open(() =>
        {
            foreach (var theme in new CategoryDetails[] { Profile.CatDetailsList_WithTimer[Ocean - 1], Profile.CatDetailsList_WithoutTimer[Ocean - 1] })
                (theme.isCategoryUnlocked, theme.isUnlockedThroughVideo, theme.unlockTimer) = (true, true, StoredTime.Write(Noon.AddMinutes(2)));
        }))
        {
            // After those that are open for good, before all that are locked.
            var order = EpisodeScreen.Instance!.WithoutTimer.Displayed;
            Assert.Equal(Ocean, order[order.Count(CategoryLocks.IsOpen) - 1]);
            session.WaitFor("countdown", () => session.Sees("00:01:55"));
            session.WaitFor("offer", () => Top == "ReunlockCategory", atMost: 130);
            Assert.True(session.Sees("Ocean"));
            Assert.False(CategoryLocks.IsOpen(Ocean));
        }
    }

    [Fact]
    public void On_the_timed_tab_the_player_sees_where_he_goes_on()
    {
        using var session = Open(() =>
        {
            foreach (var category in Profile.CatDetailsList_WithTimer) category.isCategoryUnlocked = true;
            Run.Current.Preferences.SetString("LastPlayedCategoryWT", "Summer");
        });
        Tap(session, "WithTimer");
        session.Wait(1);
        Play(session, Summer);
    }

    [Fact]
    public void Themes_that_the_makers_switch_off_are_not_shown()
    {
        using var session = Open(() =>
        {
            (RemoteConfig.instance.categories_disabled, RemoteConfig.instance.categories_enabled_country_specific) = ("x,28,29,7", "29,1");
            Profile.DisableCategoriesForAllModes();
        });
        foreach (var list in new[] { EpisodeScreen.Instance!.WithTimer, EpisodeScreen.Instance.WithoutTimer })
        {
            Assert.Equal(Profile.CatDetailsList_WithTimer.Count - 2, list.Displayed.Distinct().Count());
            Assert.DoesNotContain(Ocean, list.Displayed);
            Assert.Contains(29, list.Displayed);
        }
    }

    [Theory]
    [InlineData(640, 1136, false, 0)]
    [InlineData(500, 1136, false, 0)]
    [InlineData(500, 1136, true, 110)]
    [InlineData(1200, 600, false, 0)]
    public void The_list_reaches_the_window_s_edge_or_the_adverts(int width, int height, bool hasAdverts, float above)
    {
        using var session = Open();
        session.Run.Stage.Resize(width, height);
        EpisodeScreen.Instance!.setLayoutForAds(hasAdverts);
        session.Wait(.1);
        var list = EpisodeScreen.Instance.WithoutTimer.Node;
        var edge = -height / session.Run.Stage.Scale / 2;
        Assert.Equal(edge + above, list.CanvasPosition.Y - list.Height, tolerance: .1);
    }

    [Theory]
    [InlineData("btnContinue", 2)]
    [InlineData("btnSkip", 0)]
    [InlineData("btnClose", 2)]
    public void A_level_left_in_the_middle_is_offered_again(string answer, int kept)
    {
        using (var session = Open())
        {
            Tap(session, "Medium");
            Play(session, Animals);
            session.FindWords(2);
        }
        using (var session = Open())
        {
            session.WaitFor("offer", () => Top == "ContinueClassicScreen");
            Tap(session, answer);
            session.Wait(1);
            Assert.Equal(kept, UserDataManager.instance.SavedGame.Classic?.Found.Count ?? 0);
            Assert.Equal(answer == "btnContinue" ? "GamePlay" : "EpisodeScreen", Top);
            if (answer != "btnContinue") return;
            Assert.Equal(2, PuzzlePlay.Grid.filledWords.Count(word => word.isCompleted));
            Assert.Equal((DifficultyType.Medium, "Animals"), (UserProfile.mode, UserProfile.category));
            Leave(session);
            Assert.Equal(DifficultyType.Medium, UserProfile.mode);
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void A_pencil_is_not_spent_for_nothing_when_the_window_is_closed(int found)
    {
        string marked;
        using (var session = Open())
        {
            Tap(session, "Medium");
            Play(session, Animals);
            session.FindWords(found);
            Tap(session, "btnHint");
            session.Frame();
            marked = GamePlayData.instance!.Powers!.Letter.hint_word!.Text;
        }
        using (var session = Open())
        {
            session.WaitFor("offer", () => Top == "ContinueClassicScreen");
            Tap(session, "btnContinue");
            session.WaitForBoard();
            var pencil = GamePlayData.instance!.Powers!.Letter;
            session.WaitFor("mark", () => session.TryGet("hintline") is not null);
            Assert.Equal((marked, 0), (pencil.hint_word!.Text, Profile.GetPowerCount(GameDataType.CharRevealPower)));

            session.DragWord(pencil.hint_word);
            session.Wait(.3);
            Assert.Null(session.TryGet("hintline"));

            GamePlayData.instance.OnRestartButtonPressed();
            session.WaitForBoard();
            Assert.False(UserDataManager.instance.SavedGame.Classic!.CanGoOn);
        }
    }

    [Theory]
    [InlineData("no clock", true)]
    [InlineData("a clock", false)]
    [InlineData("another language", false)]
    public void A_level_left_in_the_middle_waits_for_those_who_want_its_kind(string wish, bool isOffered)
    {
        LeaveInTheMiddle();
        using var session = new Session(folder.Path, now: Noon);
        session.Wait(1);
        if (wish == "another language") session.Run.Preferences.SetString("CurrentLanguageShortFrom", "ES");
        if (wish == "a clock") MainScreen.instance!.OnClassicTimerBtnPressed();
        else MainScreen.instance!.OnClassicNoTimerBtnPressed();
        session.Wait(2);
        Assert.Equal(isOffered ? "ContinueClassicScreen" : "EpisodeScreen", Top);
        Assert.Equal(isOffered, UserDataManager.instance.SavedGame.Classic is not null);
    }

    [Fact]
    public void Home_no_longer_offers_a_level_that_the_daily_puzzle_has_replaced()
    {
        LeaveInTheMiddle();
        using var session = new Session(folder.Path, now: Noon);
        session.Wait(1);
        var offer = MainScreen.instance!.classicText;
        Assert.Contains("Animals", offer.Value);
        session.Choose("btnDailyPuzzle", "DailyPuzzleEpisode");
        session.Choose("Play", "GamePlay");
        session.LeaveLevel("DailyPuzzleEpisode");
        session.Choose("btnClose", "MainScreen");
        session.Wait(1);
        Assert.DoesNotContain("Animals", offer.Value);
    }

    [Theory]
    [InlineData(6, false), InlineData(7, true)]
    public void A_special_level_opens_when_the_one_before_it_is_won(int unlocked, bool starts)
    {
        using var session = new Session();
        session.Wait(1);
        UserProfile.Instance.CatDetailsList_WithoutTimer[0].lastUnlockedLevelHard = unlocked;
        session.Tap("btnClassic");
        session.Wait(3);
        session.Tap("Hard");
        session.Wait(1);
        EpisodeScreen.Instance!.OnSpecialLevels_WithoutTimer(new Node("special-6"));
        session.Wait(3);
        Assert.Equal(starts, UserDataManager.instance.GetSpecialLevelStatus("Animals", DifficultyType.Hard, 7));
    }
}
