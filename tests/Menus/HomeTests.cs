using Quillmoor.Controllers;

namespace Gridlume.Tests;

/// <summary>The first minute: what is loaded, what is asked, and where the home screen leads.</summary>
public sealed class HomeTests : IDisposable
{
    static readonly DateTimeOffset Noon = Session.FirstDay;

    readonly TemporaryFolder folder = new();

    static string Stack => string.Join(" ", StackManager.Instance.GameWindowStack.Select(s => s.Name));

    /// <summary>Classic levels without a timer are behind the classic card.</summary>
    [Fact]
    public void Every_mode_has_a_card_on_home()
    {
        using var game = new Session(folder.Path);
        game.Wait(1);
        foreach (var mode in Enum.GetValues<GameMode>().Except([GameMode.Classic_WithoutTimer, GameMode.Other]))
            Assert.NotNull(game.TryGet(PuzzleModes.Of(mode).Face.Name));
    }

    [Theory]
    [InlineData("btnNo", false), InlineData("btnYes", true)]
    public void The_back_key_at_home_ends_the_game_only_when_the_player_says_so(string answer, bool ends)
    {
        var machine = new RecordingPlatform();
        using var game = machine.Start(folder.Path);
        game.Wait(1);
        game.Back();
        Assert.False(machine.HasQuit);
        game.Choose(answer, "MainScreen");
        Assert.Equal(ends, machine.HasQuit);
    }

    [Fact]
    public void A_newcomer_is_asked_about_privacy_and_then_shown_where_to_begin()
    {
        using (var game = new Session(folder.Path, Launch.Start))
        {
            game.WaitFor("privacy popup", () => game.Sees("Your privacy"), atMost: 4);
            game.Wait(1);
            game.Back();
            Assert.Equal("MainScreen GDPRPopup", Stack);

            game.Tap("btnOptions");
            game.Wait(1.8);
            game.Tap("btnOff");
            game.Wait(1);
            game.Tap("btnAgree");
            game.Wait(1.2);
            Assert.Equal("MainScreen GDPRPopup", Stack);
            game.Tap("btnAccept");
            game.Wait(1.8);
            Assert.Equal("MainScreen", Stack);
            var consent = GDPRController.UserGDPR_Data;
            Assert.Equal((true, false, "1.0.0"), (consent.ConsentReceived, consent.ads_personalized_status, consent.PrivacyPolicyVersion));
            game.WaitFor("hand", () => game.TryGet("help_anim") is not null, atMost: 2);
            game.Tap("BlackBg");
            game.Frame();
            Assert.Null(game.TryGet("help_anim"));
        }
        using (var game = new Session(folder.Path, Launch.Start))
        {
            game.WaitFor("main scene", () => MainScreen.instance is not null);
            Assert.False(game.Run.Focus.IsNeeded);
            game.WaitFor("end of the bar", () => LoadingScene.Leaves, atMost: .1);
            game.WaitFor("home screen that answers", () => LoadingScene.Leaves && InputController.CanInput && game.TryGet("btnMultiplayer")?.Scale.X == 1, atMost: 2);
            Assert.Equal("MainScreen", Stack);
            Assert.False(GDPRController.UserGDPR_Data.ads_personalized_status);
            game.Wait(3);
            Assert.Null(game.TryGet("help_anim"));
            Assert.True(game.Run.Focus.IsNeeded);
        }
    }

    [Theory]
    [InlineData("btnClassic", "EpisodeScreen")]
    [InlineData("btnRush", "EpisodeScreenRush")]
    [InlineData("btnExtraMode", "EpisodeExtraMode")]
    [InlineData("btnDailyPuzzle", "MainScreen DailyPuzzleEpisode")]
    [InlineData("btnUpwordChooser", "UpWordScreen")]
    [InlineData("btnSettings", "MainScreen SettingsScreen")]
    public void A_button_opens_its_screen_and_the_back_key_leads_home(string button, string stack)
    {
        using var game = new Session();
        game.Wait(1);
        game.Tap(button);
        game.Wait(1.5);
        Assert.Equal(stack, Stack);
        game.Back();
        Assert.Equal("MainScreen", Stack);
    }

    [Fact]
    public void The_words_below_a_button_belong_to_it_and_a_double_click_acts_once()
    {
        using var game = new Session();
        game.Wait(1);
        var awards = game.Get("btnAchievement");
        var words = awards.Find("Text")!;
        game.Touch(TouchKind.Move, words.Middle());
        game.Frame();
        Assert.True(awards.Get<Button>()!.IsHovered);
        game.Tap(words);
        game.Tap(words);
        game.Wait(1.5);
        Assert.Equal("MainScreen AchievementScreen", Stack);
    }

    [Theory]
    [InlineData(7)]
    [InlineData(UserProfile.TotalCasualLevels - 1)]
    public void Casual_goes_on_with_its_next_level(int level)
    {
        using var game = new Session();
        game.Run.Preferences.SetInt("CasualLastUnlockedLevel", level);
        game.Wait(1);
        Assert.True(game.Sees($"Level {level}"));
        game.Tap("btnCasual");
        game.Wait(1);
        Assert.Equal(("GamePlay", GameMode.Casual, level), (Stack, UserProfile.CurrentGameMode, UserProfile.CurrentLevel));
    }

    [Fact]
    public void Who_has_come_to_the_last_casual_level_chooses_also_after_a_restart()
    {
        using var game = new Session();
        game.Run.Preferences.SetInt("CasualLastUnlockedLevel", UserProfile.TotalCasualLevels);
        game.Wait(1);
        game.Tap("btnCasual");
        game.Wait(1);
        Assert.Equal("EpisodeScreenCasual", Stack);
    }

    [Theory]
    [InlineData(UserProfile.TotalUpWardTimerLevels, "Level 300", false)]
    [InlineData(UserProfile.TotalUpWardTimerLevels + 1, "Level 1", true)]
    public void The_rising_rows_begin_anew_after_the_last(int level, string shown, bool isReplay)
    {
        using var game = new Session();
        game.Run.Preferences.SetInt("played_upwordmode", 1);
        game.Run.Preferences.SetInt("UpwordTimerLastUnlockedLevel", level);
        game.Wait(1);
        Assert.Equal((shown, isReplay), (game.Get("btnUpwords").Find("Info")!.Get<Text>()!.Value, game.TryGet("Replay") is not null));
    }

    [Fact]
    public void Who_plays_without_being_saved_is_told_again_and_again()
    {
        const string notice = "Your progress isn't being saved";
        // A folder in the way of every save.
        Directory.CreateDirectory(folder.File(".next"));
        using var game = new Session(folder.Path);
        game.Run.Files.Flush();
        game.WaitFor("notice", () => game.Sees(notice), atMost: 2);
        game.WaitFor("way on", () => !game.Sees(notice), atMost: 8);
        game.WaitFor("reminder", () => game.Sees(notice), atMost: 65);
    }

    [Fact]
    public void A_second_window_says_so_and_ends()
    {
        var machine = new Ending();
        using var first = new Session(folder.Path);
        using var second = new Session(folder.Path, options => Launch.Start(options with { Platform = machine }));
        second.WaitFor("notice", () => second.Sees("already open in another window"), atMost: 1);
        second.WaitFor("end", () => machine.HasEnded);
    }

    [Fact]
    public void Nobody_plays_on_a_wallet_that_could_not_be_read()
    {
        using (new Session(folder.Path))
            UserProfile.Instance.UpdateTotalCoin(100, CoinType.freeCoins);
        using (File.Open(folder.File("UserData.xml"), FileMode.Open, FileAccess.Read, FileShare.None))
        using (File.Open(Path.Combine(folder.Path, ".before", "UserData.xml"), FileMode.Open, FileAccess.Read, FileShare.None))
        using (var game = new Session(folder.Path, Launch.Start))
            game.WaitFor("notice", () => game.Sees("Your progress can't be read") && game.Sees("UserData.xml"));
        using (new Session(folder.Path))
            Assert.Equal(150, UserProfile.Instance.GetTotalCoin());
    }

    /// <summary>The folder lies on a drive that is plugged in when the game already runs.</summary>
    [Fact]
    public void Nobody_plays_on_as_a_newcomer_when_his_saves_are_there()
    {
        var (place, drive, pocket) = (folder.File("place"), folder.File("drive"), folder.File("pocket"));
        using (new Session(pocket))
            UserProfile.Instance.UpdateTotalCoin(100, CoinType.freeCoins);
        Directory.CreateSymbolicLink(place, drive);
        using (var game = new Session(place))
        {
            game.WaitFor("notice", () => game.Sees("Your progress isn't being saved"));
            UserProfile.Instance.UpdateTotalCoin(10, CoinType.freeCoins);
            Directory.Move(pocket, drive);
            game.WaitFor("stop", () => game.Sees("Your progress can't be read") && game.Sees("Try again"));
        }
        using (new Session(place))
            Assert.Equal(150, UserProfile.Instance.GetTotalCoin());
    }

    sealed class Ending : Platform
    {
        public bool HasEnded;

        public override void Quit() => HasEnded = true;
    }

    [Fact]
    public void A_finished_daily_puzzle_ends_in_a_window_that_stays_open()
    {
        using var game = new Session();
        game.Wait(1);
        game.Run.Preferences.SetString("DailyPuzzleLastPlayedMode", "Complete");
        game.Run.FollowDate(game.Run.Clock.Now.AddHours(25));
        game.Tap("btnDailyPuzzle");
        game.Wait(.5);
        Assert.False(DailyPuzzleDay.IsComplete);
    }

    [Fact]
    public void A_hint_that_was_cut_off_by_closing_the_game_comes_again()
    {
        using var game = new Session(start: options =>
        {
            var run = Launch.Prepare(options);
            foreach (var key in new[] { "GDPRPopup", "PersionalizeEnabled", "HandHelp_MainScreen" }) run.Preferences.SetInt(key, 1);
            run.Scenes.Load("MainScene");
            return run;
        });
        game.WaitFor("hand", () => game.TryGet("help_anim") is not null);
    }

    [Fact]
    public void Counters_follow_the_wallet()
    {
        using var game = new Session();
        game.Wait(1);
        string Shown(string purse) => game.Get(purse).Find("Text")!.Get<Text>()!.Value;
        Assert.Equal("50", Shown("Coins"));
        UserProfile.Instance.UpdateTotalCoin(1190, CoinType.freeCoins);
        UserProfile.Instance.UpdateTotalKey(5, KeyType.freeKeys);
        Assert.Equal(("1,240", "15", "1"), (Shown("Coins"), Shown("Keys"), Shown("Magnifiers")));
    }

    [Fact]
    public void A_power_that_is_there_again_shows_its_number_in_place_of_the_offers()
    {
        using var game = new Session();
        var power = game.Run.Root.Add("power");
        var (count, more, video) = (power.Add("badgeCount"), power.Add("badgeAdd"), power.Add("badgeVideo"));
        count.Active = false;
        var text = count.AddText("Text", 0, 0, 40, 40, new("", 20));
        power.Add(new TextStatusUpdater { curruntDataType = GameDataType.EyePower, curruntText = text, badgeCount = count, badgeAdd = more, badgeVideo = video });
        UserProfile.Instance.UpdatePowerCount(GameDataType.CharRevealPower, 1, false);
        Assert.Equal((false, true, true), (count.Active, more.Active, video.Active));
        UserProfile.Instance.UpdatePowerCount(GameDataType.EyePower, 1, false);
        Assert.Equal((true, false, false), (count.Active, more.Active, video.Active));
        Assert.Equal($"{UserProfile.Instance.GetPowerCount(GameDataType.EyePower)}", text.Value);
    }

    [Fact]
    public void The_daily_puzzle_has_days_of_24_hours()
    {
        using (var game = new Session(folder.Path, now: Noon))
        {
            game.Wait(1);
            Assert.True(DailyPuzzleDay.IsNew);
            Assert.Contains("New", game.Texts);
            Assert.StartsWith("2026-06-01 12:00:0", game.Run.Preferences.GetString("Dailypuzzle_Timer"));
            game.Run.Preferences.SetString("DailyPuzzleLastPlayedMode", "Complete");
            game.Run.Frame(86_398);
            Assert.False(DailyPuzzleDay.Check());
            game.Run.Frame(3);
            Assert.True(DailyPuzzleDay.Check());
            Assert.False(DailyPuzzleDay.IsComplete);
            var theme = game.Run.Preferences.GetString("DailyPuzzleCategory");
            Assert.Contains(CSVManager.Instance.AllFilesData, t => t.Name == theme && t.IsUsedForExtraMode);
        }
        using (var game = new Session(folder.Path, now: Noon.AddDays(2)))
        {
            // As an older version wrote it, in a language that puts the day first.
            game.Run.Preferences.SetString("Dailypuzzle_Timer", "31/12/2025 23:10:05");
            Assert.True(DailyPuzzleDay.Check());
            Assert.False(game.Run.Preferences.Has("Dailypuzzle_Timer"));
            game.Run.Preferences.SetString("Dailypuzzle_Timer", "yesterday");
            Assert.True(DailyPuzzleDay.Check());
            Assert.StartsWith("2026-06-03", game.Run.Preferences.GetString("Dailypuzzle_Timer"));
        }
    }

    [Theory]
    [InlineData(23, false)]
    [InlineData(25, true)]
    public void A_new_daily_puzzle_is_marked_at_the_first_look_at_home(int hoursLater, bool isMarked)
    {
        using (var game = new Session(folder.Path, now: Noon)) game.Choose("btnDailyPuzzle", "DailyPuzzleEpisode");
        using (var game = new Session(folder.Path, now: Noon.AddHours(hoursLater)))
        {
            game.Wait(1);
            Assert.Equal(isMarked, game.TryGet("New") is not null);
        }
    }

    [Theory]
    [InlineData(23, false)]
    [InlineData(25, true)]
    public void A_window_that_is_left_open_marks_the_new_daily_puzzle_too(int hoursLater, bool isMarked)
    {
        using var game = new Session(folder.Path, now: Noon);
        game.Choose("btnDailyPuzzle", "DailyPuzzleEpisode");
        game.Back();
        game.WaitForScreen("MainScreen");
        game.Run.FollowDate(Noon.AddHours(hoursLater));
        new Visitor(game).GoHome();
        game.Wait(2);
        Assert.Equal(isMarked, game.TryGet("New") is not null);
    }

    [Fact]
    public void A_date_that_was_wrong_once_keeps_no_daily_puzzle_away()
    {
        foreach (var now in new[] { Noon.AddYears(74), Noon, Noon.AddMinutes(5) })
        {
            using var game = new Session(folder.Path, now: now);
            game.Wait(1);
            Assert.InRange(DailyPuzzleDay.TimeLeft, TimeSpan.FromHours(23), TimeSpan.FromHours(24));
            Assert.Equal(now > Noon.AddYears(1), !game.Run.Preferences.Has("ClockTurnedBack"));
        }
        using (var game = new Session(folder.Path))
        {
            game.Run.Preferences.SetString("LatestTime", $"{long.MaxValue}");
            // As an older version wrote it.
            game.Run.Preferences.SetInt("ClockTurnedBack", 3600);
        }
        using (var game = new Session(folder.Path)) Assert.Equal(game.Run.Clock.Now.AddHours(1), TrustedClock.UtcNow);
    }

    /// <summary>An earlier version added a decade at each start, and left that behind.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void A_clock_without_a_battery_brings_one_daily_puzzle_a_day(int decadesAhead)
    {
        using (var game = new Session(folder.Path, now: Noon.AddDays(-1)))
            game.Run.Preferences.SetString("ClockTurnedBack", $"{decadesAhead * 3650L * 86_400}");
        var puzzles = 0;
        for (var day = 0; day < 4; day++)
        {
            foreach (var hour in new[] { 0, 8 })
            {
                using var game = new Session(folder.Path, now: new(2015, 1, 1, 0, 1, 0, TimeSpan.Zero));
                game.Wait(1);
                // The date is set right while the game is open.
                game.Run.FollowDate(Noon.AddDays(day).AddHours(hour));
                game.Wait(1);
                if (DailyPuzzleDay.Check()) puzzles++;
            }
        }
        Assert.Equal(4, puzzles);
    }

    [Fact]
    public void One_popup_greets_a_returning_player()
    {
        using (var game = new Session(folder.Path, Session.AtHomeWithDailyCard)) game.Wait(4);
        using (var game = new Session(folder.Path, Session.AtHomeWithDailyCard))
        {
            game.Wait(4);
            Assert.Equal("MainScreen P_DailyReward", Stack);
            StackManager.Instance.DeSpawnUIScreen();
            game.Wait(4);
            Assert.Equal("MainScreen", Stack);
        }
    }

    [Theory]
    [InlineData(3.4, 0)]
    [InlineData(2, 3)]
    public void The_greeting_swallows_no_press_and_waits_for_the_way_back(double pressedAt, double heldFor)
    {
        using (var game = new Session(folder.Path, Session.AtHomeWithDailyCard)) game.Wait(4);
        using (var game = new Session(folder.Path, Session.AtHomeWithDailyCard))
        {
            game.Wait(pressedAt);
            var button = game.Get("btnExtraMode").Middle();
            game.Touch(TouchKind.Down, button);
            game.Wait(heldFor);
            game.Touch(TouchKind.Up, button);
            game.WaitForScreen("EpisodeExtraMode");
            game.Choose("btnClose", "P_DailyReward");
        }
    }

    public void Dispose() => folder.Dispose();
}
