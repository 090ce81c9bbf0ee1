using System.Numerics;
using GamePlayLogic;
using Quillmoor.Controllers;

namespace Gridlume.Tests;

public class RisingTests
{
    static string Top => StackManager.Instance.PeekScreenName();

    static PuzzleBoard Board => GamePlayData.instance!.Board;

    static Session Open(GameMode mode, int seed = 1, int size = 1, int level = 2)
    {
        var session = new Session(seed: seed);
        session.Wait(1);
        UserProfile.Instance.upword_wot_grid_id = size;
        session.OpenLevel(mode, "Animals", level);
        return session;
    }

    [Theory]
    [InlineData(GameMode.UpWord_Timer, 1, 1)]
    [InlineData(GameMode.UpWord_Timer, 2, 299)]
    [InlineData(GameMode.UpWord_NoTimer, 3, 2)]
    [InlineData(GameMode.UpWord_NoTimer, 4, 3)]
    public void Words_are_caught_while_the_rows_move_until_the_goal_is_reached(GameMode mode, int seed, int sizeOrLevel)
    {
        using var session = Open(mode, seed, size: sizeOrLevel, level: sizeOrLevel);
        var goal = PuzzlePlay.Mode.Goal;
        session.WinLevel();
        Assert.Equal(("LevelComplete", goal), (Top, UserProfile.Instance.CompleteLevelSpelCnt));
    }

    [Fact]
    public void A_timed_level_pays_its_first_win_only()
    {
        using var session = Open(GameMode.UpWord_Timer);
        var coins = UserProfile.Instance.GetTotalCoin();
        session.WinLevel();
        session.OpenLevel(GameMode.UpWord_Timer, "Animals", 2);
        session.WinLevel();
        Assert.Equal(coins + 5, UserProfile.Instance.GetTotalCoin());
    }

    [Fact]
    public void The_time_that_a_combo_brings_counts_from_what_the_clock_began_with()
    {
        using var session = Open(GameMode.UpWord_Timer, level: 4);
        session.Wait(10);
        var mode = (RisingMode)PuzzlePlay.Mode;
        Assert.True(session.Sees("+30 s"));
        session.Tap("btnPowerCombo");
        session.WaitFor("new time", () => GamePlayData.instance!.Clock.Left > mode.Size.Seconds);
        Assert.Equal(mode.Size.Seconds + 30, GamePlayData.instance!.Clock.Left, 1.0);
    }

    [Fact]
    public void The_rows_wait_for_a_finger_and_the_clock_does_not()
    {
        using var session = Open(GameMode.UpWord_Timer);
        session.Wait(3);
        var start = Board.Window.Middle();
        session.Touch(TouchKind.Down, start);
        session.Touch(TouchKind.Move, start + new Vector2(0, 220));
        session.Frame();
        var (y, left) = (Board.Node.Y, GamePlayData.instance!.Clock.Left);
        session.Wait(2);
        Assert.Equal((y, 0), (Board.Node.Y, GamePlayData.instance!.Drag.Selected.Steps));
        Assert.Equal(left - 2, GamePlayData.instance!.Clock.Left, .1);

        session.Touch(TouchKind.Up, start);
        session.Wait(.2);
        Assert.NotEqual(y, Board.Node.Y);
    }

    [Fact]
    public void An_untimed_board_speeds_up_twice_shows_each_word_in_time_and_ends_after_the_last()
    {
        using var session = Open(GameMode.UpWord_NoTimer, size: 2);
        var mode = (RisingMode)PuzzlePlay.Mode;
        HashSet<string> readable = [];
        session.WaitFor("end of the rows", atMost: 120, condition: () =>
        {
            readable.UnionWith(mode.Open.Where(word => mode.Rows.Shows(word, lasting: 3) && mode.Targets.LabelOf(word)!.Opacity == 1).Select(word => word.Text));
            return Top == "LevelComplete";
        });
        Assert.Equal((32, mode.Size.Pace + 1), (readable.Count, mode.currentTimeScale));
        Assert.False(GamePlayData.instance!.isGotInGameGift);
        session.Wait(2);
        Assert.True(session.Sees("0 of 30 words found"));
    }

    [Fact]
    public void No_row_spells_a_rude_word_or_another_target_with_the_rows_before()
    {
        using var session = new Session();
        string[] pool = ["SEA", "ASP", "EEL", "AXE", "TAX", "SKI", "TIE", "GAS", "SIX", "ICE", "NET", "TEA", "SEAL", "SAIL", "CRAB", "EXIT"];
        for (var seed = 0; seed < 200; seed++)
        {
            var (grid, supply) = (new Grid(9, 5), new RowSupply(pool, 5, new(seed)));
            for (var row = 0; row < grid.rows; row++) supply.AddWOrdLogic_upwordMode(grid, row);
            Assert.Null(new BoardCheck(pool).FaultIn(grid));
        }
    }

    /// <summary>Their labels stand in the strip together. Those of later rows take turns.</summary>
    [Fact]
    public void Every_word_that_is_there_at_the_start_can_be_read_whole()
    {
        for (var seed = 1; seed <= 20; seed++)
        {
            using var session = Open(GameMode.UpWord_Timer, seed, level: 10);
            Assert.All(PuzzlePlay.Mode.Open, word => Assert.Equal(1, ((RisingMode)PuzzlePlay.Mode).Targets.LabelOf(word)!.Opacity));
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_word_can_be_read_in_the_strip_for_most_of_the_time_that_its_row_shows(int size)
    {
        using var session = Open(GameMode.UpWord_NoTimer, size: size);
        var mode = (RisingMode)PuzzlePlay.Mode;
        List<(WORD Word, bool IsLegible)> looks = [];
        session.WaitFor("end of the rows", atMost: 120, condition: () =>
        {
            looks.AddRange(mode.Open.Where(word => mode.Rows.Shows(word)).Select(word => (word, mode.Targets.LabelOf(word)!.Opacity > .95f)));
            return UserProfile.Instance.isLevelComplete;
        });
        var shares = looks.GroupBy(look => look.Word, look => look.IsLegible ? 1.0 : 0).Select(word => word.Average()).ToList();
        Assert.InRange(shares.Average(), .7, 1);
        Assert.InRange(shares.Min(), .25, 1);
    }

    [Fact]
    public void The_pencil_marks_the_word_that_stays_longest()
    {
        using var session = Open(GameMode.UpWord_NoTimer, size: 2);
        session.Wait(4);
        session.Tap("btnHint");
        session.Frame();
        var mode = (RisingMode)PuzzlePlay.Mode;
        Assert.Same(mode.Open.Last(word => mode.Rows.Shows(word)), GamePlayData.instance!.Powers!.Letter.hint_word);
    }

    [Fact]
    public void An_untimed_level_that_reaches_its_goal_fills_the_gift()
    {
        using var session = Open(GameMode.UpWord_NoTimer);
        GiftBar.UPNoTimer.Add(95);
        var (coins, theme) = (UserProfile.Instance.GetTotalCoin(), CSVManager.Instance.Getpword_witoutTimerCategory());
        session.WinLevel();
        Assert.NotEqual(theme, CSVManager.Instance.Getpword_witoutTimerCategory());
        session.WaitFor("gift", () => Top == "InGameGiftReward");
        Assert.Equal((coins + 50, 0), (UserProfile.Instance.GetTotalCoin(), GiftBar.UPNoTimer.Amount));
        Assert.Equal([1, 1], new[] { "11", "8" }.Select(id => UserDataManager.instance.achDetails.Single(award => award.id == id).Current.currentScore));
        Assert.Equal(PuzzlePlay.Mode.Goal, Feat.Find(11)!.Progress);
    }

    [Fact]
    public void More_time_is_offered_after_three_wins_while_the_clock_stands_and_who_declines_is_left_alone()
    {
        using var session = Open(GameMode.UpWord_Timer, level: 5);
        session.ReadyVideo();
        UserProfile.Instance.Counter_NeedExtraTimePoup_Upword = 2;
        session.WinLevel();
        session.Choose("btnNextLevel", "NeedExtraTime");
        session.Wait(5);
        var seconds = ((RisingMode)PuzzlePlay.Mode).Size.Seconds;
        Assert.Equal(seconds, GamePlayData.instance!.Clock.Left);

        session.Choose("btnstart", "GamePlay");
        session.Wait(1);
        Assert.InRange(GamePlayData.instance!.Clock.Left, seconds - 3, seconds - .5);

        session.WinLevel();
        session.Choose("btnNextLevel", "GamePlay");
    }

    [Fact]
    public void Three_rescues_give_26_seconds_each_and_a_video_after_the_lost_level_gives_the_next_try_more()
    {
        using var session = Open(GameMode.UpWord_Timer);
        UserProfile.Instance.UpdateTotalCoin(500, CoinType.freeCoins);
        for (var i = 0; i < 3; i++)
        {
            session.WaitFor("rescue", () => Top == "RescueForCWT" && InputController.CanInput, atMost: 150);
            session.Wait(1);
            session.Tap("CoinBtn");
            session.WaitFor("new time", () => session.Sees("00:26"));
        }
        session.ReadyVideo();
        session.WaitFor("lost level", () => Top == "LevelFail" && InputController.CanInput, atMost: 40);

        session.Tap("btnReplayWithVideo");
        session.WatchVideo();
        session.WaitForBoard();
        session.Wait(2);
        Assert.True(GamePlayData.instance!.Clock.Left > ((RisingMode)PuzzlePlay.Mode).Size.Seconds);
    }
}
