using Quillmoor.Controllers;

namespace Gridlume.Tests;

/// <summary>The way to the day's puzzles, and from one day to the next.</summary>
public sealed class DailyChooserTests : IDisposable
{
    const string Chooser = "DailyPuzzleEpisode", Progress = "DailyPuzzleLastPlayedMode";
    const double Hour = 3600;

    readonly Session game = new();

    public DailyChooserTests() => game.Wait(1);

    static string Stack => string.Join(" ", StackManager.Instance.GameWindowStack.Select(screen => screen.Name));

    static int Coins => UserProfile.Instance.GetTotalCoin();

    Preferences Stored => game.Run.Preferences;

    string Rows => string.Join(" ", DailyPuzzleDay.Difficulties.Select(row => game.Get($"{row}").Find("Btn-Content")!.Children.Single(state => state.Active).Name));

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_difficulties_open_one_after_the_other_and_each_pays_what_it_promises()
    {
        game.Choose("btnDailyPuzzle", Chooser);
        Assert.Throws<OutOfReachException>(() => game.Tap("Hard"));
        foreach (var (difficulty, rows) in new[] { ("Easy", "Play Lock Lock"), ("Medium", "CheckMark Play Lock"), ("Hard", "CheckMark CheckMark Play") })
        {
            Assert.Equal(rows, Rows);
            var (promise, before) = (game.Get(difficulty).Get<DailyRow>()!.Coins.Value, Coins);
            // The whole card is its button.
            game.Choose(difficulty, "GamePlay");
            game.WinLevel();
            Assert.Equal($"Win {Coins - before} coins", promise);
            game.Choose("btnNextLevel", Chooser);
        }
        Assert.Equal("CheckMark CheckMark CheckMark", Rows);
        game.Choose("btnClose", "MainScreen");
        game.Choose("btnDailyPuzzle", "DailyChallengeUnavailable");

        game.Run.Frame(24 * Hour);
        game.WaitForScreen("MainScreen");
        Assert.NotNull(game.TryGet("New"));
    }

    [Fact]
    public void Who_comes_right_after_the_start_is_told_too_how_many_words_are_left()
    {
        game.OpenLevel(GameMode.DailyPuzzle, difficulty: DifficultyType.Easy);
        game.FindWords(1);
        game.Close();
        using var next = new Session(game.Folder);
        next.Wait(1);
        next.Choose("btnDailyPuzzle", Chooser);
        Assert.Contains(next.Texts, text => text.EndsWith("words left", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData("Easy", Chooser)]
    [InlineData("Complete", "DailyChallengeUnavailable")]
    public void The_mark_on_the_home_screen_goes_at_the_first_press(string progress, string screen)
    {
        Stored.SetString(Progress, progress);
        var mark = MainScreen.instance!.dpNotification;
        Assert.True(mark.Active);
        game.Choose("btnDailyPuzzle", screen);
        Assert.Equal((false, false), (mark.Active, DailyPuzzleDay.IsNew));
    }

    [Fact]
    public void A_day_that_ends_under_the_players_eyes_begins_anew_and_is_no_news()
    {
        Stored.SetString(Progress, "Hard");
        game.Choose("btnDailyPuzzle", Chooser);
        Assert.Equal("CheckMark CheckMark Play", Rows);
        game.Run.Frame(24 * Hour);
        game.Wait(1.5);
        Assert.Equal("Play Lock Lock", Rows);
        Assert.StartsWith("23:59:5", game.Get("Digits").Get<Digits>()!.Value);
        Assert.Equal((false, 1), (DailyPuzzleDay.IsNew, Stored.GetInt("NewDailyPuzlePopUp")));
    }

    [Fact]
    public void A_puzzle_that_was_left_counts_its_words_and_begins_anew_in_another_language()
    {
        Stored.SetString("DailyPuzzleCategory", CSVManager.Instance.AllFilesData.First(theme => !theme.IsUsedForOtherLanguages).Name);
        game.ReadyVideo();
        game.Choose("btnDailyPuzzle", Chooser);
        game.Choose("Play", "GamePlay");
        game.FindWords(PuzzlePlay.Mode.Goal - 1);
        game.LeaveLevel(Chooser);
        Assert.True(game.Sees("1 word left"));

        game.Choose("btnClose", "MainScreen");
        LocaleManager.Instance.ChangeLocale(LocaleData.LocaleManagerData.First(locale => locale.languageLocale == "ES"));
        // Another level in between changes nothing of that.
        game.Choose("btnCasual", "GamePlay");
        game.LeaveLevel("EpisodeScreenCasual");
        game.Choose("btnClose", "MainScreen");
        game.Choose("btnDailyPuzzle", Chooser);
        game.Choose("Play", "GamePlay");
        Assert.Equal((0, true), (PuzzlePlay.Mode.FoundBefore, CSVManager.Instance.IsPlayable(UserProfile.category)));
    }

    [Fact]
    public void Coins_are_taken_once_a_day_and_a_video_opens_it_only_when_watched()
    {
        game.Choose("btnDailyPuzzle", Chooser);
        var before = Coins;
        for (var visit = 0; visit < 2; visit++)
        {
            Offer(DailyChallangeEpisode.BtnStatus.coin);
            game.Choose("coin", "GamePlay");
            Assert.Equal(before - 10, Coins);
            game.LeaveLevel(Chooser);
        }
        Offer(DailyChallangeEpisode.BtnStatus.Video);
        game.ReadyVideo();
        game.Tap("Video");
        game.SkipVideo();
        game.WaitForScreen(Chooser);
        game.ReadyVideo();
        game.Tap("Video");
        game.WatchVideo();
        game.WaitForBoard();

        void Offer(DailyChallangeEpisode.BtnStatus status) => game.Get("Easy").Get<DailyRow>()!.ButtonContentUpdater(status);
    }

    [Fact]
    public void The_news_of_a_puzzle_that_is_to_come_changes_when_it_is_there()
    {
        Stored.SetString("Dailypuzzle_Timer", "2026-05-31 12:30:00");
        game.Choose("btnExtraMode", "NewDailyPuzzle");
        Assert.True(game.Sees("comes in less than an hour"));
        game.Run.Frame(Hour);
        game.Wait(1.1);
        Assert.True(game.Sees("A new puzzle is waiting"));
    }

    [Fact]
    public void The_last_hour_is_told_once_and_leads_from_another_chooser_to_the_puzzle()
    {
        game.Wait(3);
        // As an earlier version wrote it, with the day first.
        Stored.SetString("Dailypuzzle_Timer", "31/05/2026 12:30:00");
        game.Choose("btnExtraMode", "NewDailyPuzzle");
        Assert.Equal("2026-05-31 12:30:00", Stored.GetString("Dailypuzzle_Timer"));
        game.Choose("btnContinue", Chooser);
        Assert.Equal(Chooser, Stack);

        game.Choose("btnClose", "MainScreen");
        game.Choose("btnExtraMode", "EpisodeExtraMode");
        game.Wait(2);
        Assert.Equal("EpisodeExtraMode", Stack);

        // News of a puzzle that is there already doesn't speak of the last hour again.
        StackManager.Instance.SpawnUIScreen("NewDailyPuzzle");
        game.Wait(1);
        Assert.True(game.Sees("A new puzzle is waiting"));
    }
}
