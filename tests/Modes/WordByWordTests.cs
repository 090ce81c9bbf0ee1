using Quillmoor.Controllers;

namespace Gridlume.Tests;

public class WordByWordTests
{
    static string Top => StackManager.Instance.PeekScreenName();

    static Session Open(GameMode mode, DifficultyType difficulty = DifficultyType.Easy, string? folder = null)
    {
        var session = new Session(folder);
        session.Wait(1);
        session.OpenLevel(mode, difficulty: difficulty);
        session.WaitFor("word", () => PuzzlePlay.NextWord is not null);
        return session;
    }

    static void Miss(Session session)
    {
        session.WaitFor("word", () => PuzzlePlay.NextWord is not null);
        var word = PuzzlePlay.NextWord;
        session.WaitFor("end of the word's time", () => PuzzlePlay.NextWord != word, atMost: 30);
    }

    static void TakeRescue(Session session, int price)
    {
        session.WaitFor("rescue", () => Top == "RescueForRushMode" && InputController.CanInput);
        UserProfile.Instance.UpdateTotalCoin(75, CoinType.freeCoins);
        session.Wait(1);
        var coins = UserProfile.Instance.GetTotalCoin();
        session.Tap("CoinBtn");
        session.WaitForBoard();
        Assert.Equal(coins - price, UserProfile.Instance.GetTotalCoin());
    }

    [Fact]
    public void Only_the_word_whose_turn_it_is_counts_and_missed_ones_come_back_in_their_order()
    {
        using var session = Open(GameMode.RushMode);
        var words = PuzzlePlay.Grid.filledWords;
        session.DragWord(1);
        Assert.False(words[1].isCompleted);

        Miss(session);
        Miss(session);
        session.FindWords(words.Count - 2);
        session.WaitFor("rescue", () => Top == "RescueForRushMode" || session.Sees("Time's up!"));
        Assert.False(session.Sees("Time's up!"));
        TakeRescue(session, price: 75);
        session.WaitFor("word", () => PuzzlePlay.NextWord is not null);
        Assert.Same(words[0], PuzzlePlay.NextWord);

        session.WinLevel();
        Assert.Equal(("LevelComplete", 3), (Top, session.Run.Preferences.GetInt("RushLastUnlockedLevel")));
    }

    [Fact]
    public void A_rush_level_has_one_number_whatever_else_was_won()
    {
        using var session = Open(GameMode.RushMode);
        session.Run.Preferences.SetInt("ExtraModeCompleteLevels", 7);
        session.WinLevel();
        session.Wait(1);
        Assert.StartsWith("Level 2", session.Get("CategoryUI").Get<Text>()!.Value);
    }

    [Fact]
    public void The_warning_for_the_last_word_of_a_rush_ends_when_that_is_found()
    {
        using var session = Open(GameMode.RushMode);
        var warning = PuzzlePlay.Mode.Node.Get<AudioSource>()!;
        session.FindWords(PuzzlePlay.Mode.Goal - 1);
        session.WaitFor("warning", () => warning.IsPlaying, atMost: 30);
        GamePlayData.instance!.TrueTargetword(PuzzlePlay.NextWord!, Finder.Player);
        Assert.False(warning.IsPlaying);
    }

    [Fact]
    public void A_words_time_stands_under_the_pause()
    {
        using var session = Open(GameMode.RushMode);
        var word = PuzzlePlay.NextWord;
        session.Back();
        session.Wait(40);
        session.Back();
        session.Wait(1);
        Assert.Same(word, PuzzlePlay.NextWord);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_daily_puzzle_pays_each_word_once_and_goes_on_with_those_that_are_left(bool isLeftByPause)
    {
        using var first = Open(GameMode.DailyPuzzle, DifficultyType.Medium);
        var (coins, total) = (UserProfile.Instance.GetTotalCoin(), PuzzlePlay.Mode.Goal);
        first.FindWords(2);
        var left = GamePlayData.instance!.targetWord.Order().ToList();
        if (isLeftByPause) first.LeaveLevel("DailyPuzzleEpisode");
        first.Close();

        using var second = Open(GameMode.DailyPuzzle, DifficultyType.Medium, first.Folder);
        Assert.Equal(left, GamePlayData.instance!.targetWord.Order());
        Assert.True(second.Sees($"2/{total}"));
        second.ReadyVideo();
        second.WinLevel();
        second.Wait(2);
        Assert.True(second.Sees($"{total} of {total} words found") && second.Sees($"+{3 * total}"));
        Assert.Equal((coins + total, "Hard"), (UserProfile.Instance.GetTotalCoin(), second.Run.Preferences.GetString("DailyPuzzleLastPlayedMode")));

        second.TapWhenReady("WatchVideoBtn");
        second.WatchVideo();
        second.WaitForScreen("P_ThankYou");
        second.Back();
        Assert.Equal((coins + 4 * total, false), (UserProfile.Instance.GetTotalCoin(), second.Get("WatchVideoBtn").Get<Button>()!.Interactable));
    }

    [Fact]
    public void Without_a_video_the_daily_word_gets_its_seconds_for_coins()
    {
        using var session = Open(GameMode.DailyPuzzle);
        RemoteConfig.instance.AllVideoBtnOnOff = 0;
        var (coins, word) = (UserProfile.Instance.GetTotalCoin(), PuzzlePlay.NextWord);
        session.WaitFor("offer", () => session.TryGet("Coin_button") is not null, atMost: 15);
        session.Tap("Coin_button");
        session.Wait(12);
        Assert.Equal((coins - 5, word), (UserProfile.Instance.GetTotalCoin(), PuzzlePlay.NextWord));
    }

    [Fact]
    public void A_rescue_paid_with_coins_takes_the_video_from_this_level_only()
    {
        using var session = Open(GameMode.RushMode);
        session.ReadyVideo();
        session.FindWords(PuzzlePlay.Mode.Goal - 1);
        Miss(session);
        TakeRescue(session, price: 75);
        Miss(session);
        session.WaitFor("second rescue", () => Top == "RescueForRushMode" && InputController.CanInput);
        Assert.Null(session.TryGet("WatchVideoBtn"));

        session.Back();
        session.WaitFor("lost level", () => Top == "LevelFail" && InputController.CanInput);
        session.WaitFor("end of the music", () => !UIAudioController.Instance.UIBgSound.IsPlaying, atMost: 2);
        session.Tap("btnReplay");
        session.WaitFor("rescue of the next try", () => Top == "RescueForRushMode" && InputController.CanInput, atMost: 200);
        Assert.NotNull(session.TryGet("WatchVideoBtn"));
    }

    [Theory]
    [InlineData(GameMode.RushMode)]
    [InlineData(GameMode.DailyPuzzle)]
    public void Each_word_is_one_point_in_the_tournament(GameMode mode)
    {
        using var session = new Session();
        session.JoinTournament();
        session.OpenLevel(mode, difficulty: DifficultyType.Easy);
        session.WinLevel();
        Assert.Equal(PuzzlePlay.Mode.Goal, TournamentController.Instance.ModeScore);
    }

    [Theory]
    [InlineData(GameMode.RushMode)]
    [InlineData(GameMode.DailyPuzzle)]
    public void Who_closes_the_video_for_more_time_early_may_drag_at_once(GameMode mode)
    {
        using var session = Open(mode);
        session.ReadyVideo();
        session.WaitFor("offer", () => session.TryGet("video_button") is not null, atMost: 30);
        session.Tap("video_button");
        session.SkipVideo();
        session.WaitFor("running clock", () => TimerController.Instance.IsTicking);
        session.DragWord(PuzzlePlay.NextWord!);
        Assert.Equal(1, UserProfile.Instance.CompleteLevelSpelCnt);
    }

    [Fact]
    public void After_two_rescues_the_daily_puzzle_ends_uncelebrated_and_its_difficulty_stays_open()
    {
        using var session = Open(GameMode.DailyPuzzle);
        session.Run.Preferences.SetInt("IsTournamentRunning", 1);
        var goal = PuzzlePlay.Mode.Goal;
        session.FindWords(goal - 1);
        for (var i = 0; i < 2; i++)
        {
            Miss(session);
            session.WaitFor("reason", () => session.Sees("Time's up!"));
            session.WaitFor("rescue", () => Top == "RescueForRushMode");
            Assert.Null(session.TryGet("EventContainer"));
            TakeRescue(session, price: 10);
        }
        Miss(session);
        session.WaitFor("result", () => Top == "LevelComplete");
        Assert.False(session.Run.Preferences.Has("DailyPuzzleLastPlayedMode"));
        session.Wait(1);
        Assert.True(session.Sees($"{goal - 1} of {goal} words found") && !session.Sees("complete"));
        Assert.Equal(goal - 1, dailypuzzle_gameplay.instance!.CurrentTotalOfFindWord);

        session.GoBackTo("DailyPuzzleEpisode");
        session.OpenLevel(GameMode.DailyPuzzle, difficulty: DifficultyType.Easy);
        session.WinLevel();
        Assert.Equal(1, dailypuzzle_gameplay.instance!.CurrentTotalOfFindWord);
    }
}
