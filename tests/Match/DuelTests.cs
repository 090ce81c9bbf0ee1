using Gridlume.Online;
using MULTI_PLAYER;
using Quillmoor.Controllers;

namespace Gridlume.Tests;

/// <summary>Two games that play each other, over lines that are slow or break.</summary>
public class DuelTests
{
    static Duel Playing(int grids = 1, float seconds = 180)
    {
        var duel = new Duel();
        duel.A.Line.Delay = () => .02;
        duel.B.Line.Delay = () => .15;
        duel.Search(grids, seconds);
        duel.WaitForBoards();
        return duel;
    }

    [Fact]
    public void Two_play_three_rounds_and_a_rematch()
    {
        using var duel = Playing(grids: 3);
        var (a, b) = (duel.A, duel.B);
        Assert.True(a.Sees(b.Ask(() => UserProfile.Instance.UserProfileData_.UserName)) && !a.Sees("Computer"));
        b.Find(2);
        a.Find();
        duel.WaitForResults();
        Assert.Equal((a.Score.Own, 2), (b.Score.Other, b.Score.Own));
        Assert.Equal((60, 40), (a.Coins, b.Coins));

        // So that no tournament's result covers what b is about to ask.
        Assert.True(a.Ask(() => WinnerScreen.instance!.IsAwaited));
        b.Tap("rematchButton");
        duel.WaitFor("request", () => a.Sees("Play again?"));
        a.Tap("rematchButton");
        duel.WaitForBoards();
        Assert.Equal((50, 30, 4, 3), (a.Coins, b.Coins, a.Lives, b.Lives));
        Assert.Equal(a.Ask(Letters), b.Ask(Letters));
        b.Find();
        duel.WaitForResults();
        Assert.Equal((50, 50), (a.Coins, b.Coins));
    }

    [Fact]
    public void Of_two_who_find_a_word_at_once_the_later_one_has_it_taken_back()
    {
        using var duel = Playing();
        foreach (var player in duel.Both) player.Flick(0);
        duel.Frame();
        Assert.Equal((1, 0), duel.B.Score);
        duel.Wait(1);
        Assert.Equal(((1, 0), (0, 1)), (duel.A.Score, duel.B.Score));
        Assert.Equal([MatchMode.OpponentsColor], duel.B.Ask(() => GamePlayData.instance!.Lines.Marks.Select(mark => mark.Color)));
    }

    [Fact]
    public void A_drop_is_survived_and_no_word_is_lost_in_it()
    {
        using var duel = Playing();
        duel.B.Line.Cut(30, unnoticed: 6);
        duel.B.Flick(0);
        duel.A.Flick(1);
        duel.WaitFor("notice", () => duel.B.Sees("Connection lost"));
        Assert.False(duel.B.Ask(() => InputController.CanInput));
        duel.Wait(30);
        Assert.Equal(((1, 1), (1, 1)), (duel.A.Score, duel.B.Score));
        duel.B.Find();
        duel.WaitForResults();
        Assert.Equal((40, 60), (duel.A.Coins, duel.B.Coins));
    }

    [Theory]
    [InlineData("closes the window", 8)]
    [InlineData("goes home", 8)]
    [InlineData("is cut off", 75)]
    [InlineData("comes back too late", 75)]
    [InlineData("minimises", 75)]
    [InlineData("minimises and is cut off", 45)]
    public void Who_is_left_alone_wins_whatever_the_score(string how, int seconds)
    {
        using var duel = Playing();
        var (stays, goes) = (duel.A, duel.B);
        goes.Find(3);
        switch (how)
        {
            case "closes the window": goes.Game.Close(); break;
            case "goes home": goes.Tap("PauseButton"); goes.Tap("btnHome"); break;
            case "is cut off": goes.Line.Cut(500); break;
            case "comes back too late": goes.Line.Cut(61, unnoticed: 4); break;
            case "minimises": goes.Game.Run.Pause(true); break;
            case "minimises and is cut off": goes.Game.Run.Pause(true); duel.Wait(1); goes.Line.Cut(500); break;
        }
        duel.Wait(seconds);
        Assert.Equal((States.OnWinnerScreenShown, 60), (stays.State, stays.Coins));
        Assert.True(stays.Sees("Not this time"));
        if (goes.Game.Run.IsEnding) return;

        goes.Game.Run.Pause(false);
        duel.Wait(3);
        Assert.Equal((States.OnHomeScreen, 40), (goes.State, goes.Coins));
    }

    [Fact]
    public void At_the_end_of_the_time_a_word_that_came_late_counts_for_nobody_and_a_tie_returns_the_bets()
    {
        using var duel = Playing(seconds: 15);
        duel.WaitFor("last moment", () => duel.B.Ask(() => MatchTimer.instance.MatchTimerValue < .1));
        duel.B.Flick(0);
        duel.Frame();
        Assert.Equal((1, 0), duel.B.Score);
        duel.WaitForResults();
        Assert.All(duel.Both, player => Assert.Equal(((0, 0), 50, true), (player.Score, player.Coins, player.Sees("It's a tie"))));
    }

    [Fact]
    public void A_leader_who_is_cut_off_after_the_last_second_is_paid_only_when_the_room_confirms_it()
    {
        using var duel = Playing(seconds: 15);
        duel.B.Find(1);
        duel.WaitFor("end of the time", () => duel.B.Ask(() => MatchTimer.instance.MatchTimerValue == 0));
        duel.Wait(.9);
        duel.B.Line.Cut(20, unnoticed: 10);
        duel.Wait(15);
        Assert.Equal((States.OnTimeUp, 40), (duel.B.State, duel.B.Coins));
        duel.WaitForResults();
        Assert.Equal((40, 60), (duel.A.Coins, duel.B.Coins));
    }

    [Theory]
    [InlineData(true, 3)]
    [InlineData(true, 30)]
    [InlineData(false, 30)]
    public void Who_is_cut_off_when_the_time_runs_out_and_comes_back_has_the_result_of_the_score(bool leads, int seconds)
    {
        using var duel = Playing(seconds: 15);
        var (winner, loser) = leads ? (duel.B, duel.A) : (duel.A, duel.B);
        winner.Find(2);
        duel.WaitFor("last second", () => duel.B.Ask(() => MatchTimer.instance.MatchTimerValue < .5));
        duel.B.Line.Cut(seconds);
        duel.WaitForResults(atMost: 60);
        Assert.Equal((60, 40), (winner.Coins, loser.Coins));
    }

    [Fact]
    public void A_short_pause_stops_no_clock_and_the_board_catches_up_across_a_round()
    {
        using var duel = Playing(grids: 3);
        duel.B.Game.Run.Pause(true);
        duel.A.Find(duel.A.Ask(() => MatchPlay.OpenWords.Count) + 1);
        duel.Wait(10);
        duel.B.Game.Run.Pause(false);
        duel.WaitFor("second round", () => duel.B.Score.Other == duel.A.Score.Own);
        Assert.Equal(duel.A.Ask(Letters), duel.B.Ask(Letters));
        Assert.Equal(duel.A.Ask(() => MP_TimerController.instance.RemainingTime), duel.B.Ask(() => MP_TimerController.instance.RemainingTime), tolerance: .3);
    }

    [Fact]
    public void Who_closes_the_window_during_the_countdown_loses_as_soon_as_play_begins()
    {
        using var duel = new Duel();
        duel.Search();
        duel.WaitFor("countdown", () => duel.B.State == States.GamePlayCountDownStarted);
        duel.B.Game.Close();
        duel.WaitFor("notice", () => duel.A.Sees("Your opponent left"));
        Assert.Equal(60, duel.A.Coins);
    }

    [Theory]
    [InlineData(180, 1)]
    [InlineData(15, 50)]
    public void A_room_that_the_server_has_lost_returns_bet_and_life(float matchTime, double seconds)
    {
        using var duel = Playing(seconds: matchTime);
        duel.LoseRooms(seconds);
        duel.Wait(seconds + 3);
        Assert.All(duel.Both, player => Assert.Equal((States.OnHomeScreen, 50, 5), (player.State, player.Coins, player.Lives)));
    }

    [Fact]
    public void A_match_whose_grids_never_arrive_is_called_off()
    {
        using var duel = new Duel();
        foreach (var player in duel.Both) player.Line.Loses = packet => packet.Kind == Kind.RoomProps;
        duel.Search();
        duel.WaitFor("countdown", () => duel.Both.All(player => player.State == States.IsCountDownFinished));
        duel.WaitFor("notice", () => duel.Both.All(player => player.Sees("called off")), atMost: 20);
        Assert.All(duel.Both, player => Assert.Equal((States.OnHomeScreen, 50, 5), (player.State, player.Coins, player.Lives)));
    }

    [Fact]
    public void A_search_that_nobody_joins_gets_the_computer_and_one_without_an_answer_its_life_back()
    {
        using var duel = new Duel();
        duel.B.Line.Cut(500);
        duel.Search();
        duel.Wait(18);
        Assert.All(duel.Both, player => Assert.Equal((States.OpponentSearchStarted, 4), (player.State, player.Lives)));
        duel.WaitFor("notice", () => duel.B.Sees("No answer"), atMost: 4);
        Assert.Equal((States.OnHomeScreen, 5, 50), (duel.B.State, duel.B.Lives, duel.B.Coins));
        duel.Wait(5);
        Assert.True(duel.B.Sees("This didn't cost you a life"));
        duel.WaitFor("computer", () => duel.A.Ask(() => MatchPlay.IsBoardOpen) && duel.A.Sees("Computer"));
    }

    [Theory]
    [InlineData(0, 20)]
    [InlineData(6, 3)]
    public void Two_meet_also_when_one_is_about_to_give_up_or_cut_off_as_the_other_presses_Play(double cut, double after)
    {
        using var duel = new Duel();
        duel.A.Line.Delay = () => .5;
        foreach (var player in duel.Both) player.Tap("btnMultiplayer");
        duel.A.Tap("Playbutton");
        duel.WaitFor("room", () => duel.A.Ask(() => RoomClient.instance.InRoom));
        if (cut > 0) duel.A.Line.Cut(cut);
        duel.Wait(after);
        duel.B.Tap("Playbutton");
        duel.WaitForBoards();
        Assert.All(duel.Both, player => Assert.Equal((false, 40, 4), (player.Sees("Computer"), player.Coins, player.Lives)));
    }

    [Fact]
    public void A_line_that_breaks_makes_nobody_wait_longer_for_the_computer()
    {
        using var duel = new Duel();
        duel.A.Tap("btnMultiplayer");
        duel.A.Tap("Playbutton");
        for (var i = 0; i < 4; i++)
        {
            duel.Wait(4);
            duel.A.Line.Cut(1);
        }
        duel.WaitFor("computer", () => duel.A.State == States.ActivateAI, atMost: 6);
    }

    [Fact]
    public void A_search_that_is_left_costs_its_life_only_if_the_server_has_answered()
    {
        using var duel = new Duel();
        duel.B.Line.Cut(500);
        duel.Search();
        duel.Wait(5);
        foreach (var player in duel.Both) player.Tap("backButton");
        duel.Wait(1);
        Assert.Equal((States.OnHomeScreen, 4, 5), (duel.B.State, duel.A.Lives, duel.B.Lives));

        duel.Search();
        duel.Wait(5);
        duel.B.Do(() => duel.B.Game.Run.Pause(true));
        duel.Wait(75);
        duel.B.Do(() => duel.B.Game.Run.Pause(false));
        duel.Wait(1);
        Assert.Equal((States.OnHomeScreen, 5), (duel.B.State, duel.B.Lives));
    }

    [Theory]
    [InlineData(0, States.GamePlayCountDownStarted, 50)]
    [InlineData(6.5, States.GamePlayCountDownStarted, 50)]
    [InlineData(8, States.OnWinnerScreenShown, 60)]
    public void Requests_that_cross_make_a_rematch_and_a_late_answer_makes_none(double answerAfter, States state, int coins)
    {
        using var duel = Playing();
        duel.A.Find();
        duel.WaitForResults();
        duel.A.Tap("rematchButton");
        duel.Wait(answerAfter);
        if (duel.B.Game.TryGet("rematchButton") is not null) duel.B.Tap("rematchButton");
        duel.Wait(6);
        Assert.Equal((state, state, coins), (duel.A.State, duel.B.State, duel.A.Coins));
        if (state == States.OnWinnerScreenShown) Assert.All(duel.Both, player => Assert.NotNull(player.Game.TryGet("PlayButton")));
    }

    [Fact]
    public void A_match_and_its_rematch_begin_for_both_at_once_though_one_hears_of_them_late()
    {
        // With this seed, letters that came in by chance would come in another way for each.
        using var duel = new Duel(seed: 2);
        duel.A.Do(() => UserProfile.Instance.UserProfileData_.UserRank = 2);
        duel.B.Line.Delay = () => 1;
        duel.Search();
        BeginTogether(() => duel.A.Ask(() => GamePlayer_Manager.Hast2PlayersData));

        duel.A.Find();
        duel.WaitForResults();
        Assert.Equal((2, 2), (duel.A.Ask(() => UserProfile.Instance.GetUserLeague(false)), duel.B.Ask(() => GamePlayer_Manager.GetOpponent_Vs2Player.League)));
        duel.B.Tap("rematchButton");
        duel.WaitFor("request", () => duel.A.Sees("Play again?"));
        duel.B.Line.Delay = () => 1;
        duel.A.Tap("rematchButton");
        BeginTogether(() => duel.A.State == States.OpponentScreenForRematch);

        static bool IsOpen(Duelist player) => player.Ask(() => MatchPlay.IsBoardOpen);

        void BeginTogether(Func<bool> hasHeard)
        {
            duel.WaitFor("news", hasHeard);
            duel.B.Line.Delay = () => .05;
            // A board opens when its last letter stands.
            duel.WaitFor("board", () => duel.Both.Any(IsOpen));
            duel.Wait(.1);
            Assert.All(duel.Both, player => Assert.True(IsOpen(player)));
        }
    }

    [Fact]
    public void An_advert_that_is_left_open_on_the_result_screen_is_no_absence()
    {
        using var duel = Playing();
        duel.A.Find();
        duel.WaitForResults();
        duel.B.Do(() => AdPlayer.Play(HouseCard.All[0], AdType.InterstitialAd, _ => { }));
        duel.Wait(35);
        duel.B.Game.Run.Press(Key.Back);
        duel.B.Tap("rematchButton");
        duel.WaitFor("request", () => duel.A.Sees("Play again?"));
    }

    [Fact]
    public void Who_watches_a_video_for_lives_can_still_have_the_rematch()
    {
        using var duel = new Duel();
        duel.B.Do(duel.B.Game.ReadyVideo);
        duel.Search();
        duel.WaitForBoards();
        duel.A.Find();
        duel.WaitForResults();
        duel.B.Do(() => LifeController.instance.livesCount = 0);
        duel.B.Tap("rematchButton");
        duel.B.Tap("vediobutton");
        duel.WaitFor("lives", () => duel.B.Lives > 0);
        duel.Wait(1);
        duel.B.Game.Run.Press(Key.Back);
        duel.Wait(1);
        duel.B.Tap("rematchButton");
        duel.WaitFor("request", () => duel.A.Sees("Play again?"));
    }

    [Fact]
    public void A_connection_that_is_lost_on_the_result_screen_closes_the_rematch()
    {
        using var duel = Playing();
        duel.A.Find();
        duel.WaitFor("result", () => duel.B.State == States.OnWinnerScreenShown);
        duel.B.Line.Cut(30);
        duel.Wait(5);
        Assert.All(duel.Both, player => Assert.True(player.Sees("Not this time")));
    }

    [Fact]
    public void An_emoji_shows_on_both_screens_for_three_seconds_unless_they_are_switched_off()
    {
        using var duel = Playing();
        Send(EmojiKind.Laughing);
        duel.Wait(2);
        Send(EmojiKind.Like);
        duel.Wait(2.5);
        Assert.NotNull(duel.A.Game.TryGet("Emoji_UserLeft"));
        Assert.Equal(EmojiKind.Like, ((Emoji)duel.B.Game.Get("Emoji_UserRight").Find("Emoji")!.Get<Image>()!.Picture!).Kind);

        duel.B.Game.Run.Preferences.SetInt("isEmojiEnabled", 0);
        duel.Wait(3);
        Send(EmojiKind.Laughing);
        duel.Wait(1);
        Assert.Null(duel.B.Game.TryGet("Emoji_UserRight"));

        void Send(EmojiKind kind)
        {
            duel.A.Tap("btnEmoji");
            var opened = duel.Time;
            duel.A.Tap($"Emoji{(int)kind}");
            Assert.InRange(duel.Time - opened, 0, .3);
        }
    }

    [Fact]
    public void An_acknowledged_send_tells_whether_the_room_got_it()
    {
        using var duel = Playing();
        List<bool> answers = [];
        duel.B.Line.Cut(5);
        foreach (var player in duel.Both) player.Do(() => MyPhotonEventWithAck.Send(new(PhotonSubEventCode.ChatStarted, addToCache: true), 1, answers.Add));
        duel.Wait(2);
        Assert.Equal([true, false], answers);
    }

    static string Letters() => string.Concat(PuzzlePlay.Grid.cells.Select(cell => cell.letter));
}
