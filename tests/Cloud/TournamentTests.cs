using Gridlume.Online;
using Quillmoor.Controllers;

namespace Gridlume.Tests;

public class TournamentTests : CloudStory
{
    const string Reward = "Congratulation_Leaderboard", Popup = "LeaderBoardTournamentOver";

    static TournamentController Tournament => TournamentController.Instance;

    CloudRow OwnRow => RowOf(Tables.Slots, StoredTournament.Id)!;

    [Fact]
    public void A_player_is_found_a_tournament_invited_once_and_scores_with_a_won_level()
    {
        Game.AllowTournaments();
        Wallet.setUserNickName("Robin");
        Server.AddRival("Kofi", 1);
        Game.Wait(9);
        Assert.Null(Game.TryGet("TournamentButton"));
        Game.Wait(3);
        Assert.True(Game.Sees("A tournament begins") && Game.Sees("6 days"));

        On("home").AllowTournaments();
        Game.WaitFor("invitation", () => Top == Popup, atMost: 20);
        Press("btnReward_2");
        Assert.Equal(["150", "1"], Game.Get("RewardPanel").GetAllBelow<Text>().Select(text => text.Value));
        Press("btnClaim");

        Game.OpenLevel(GameMode.Classic_WithoutTimer);
        Game.WinLevel();
        Game.Wait(.1);
        var words = UserProfile.Instance.TournamentScore;
        Assert.Equal((words, "Robin", true), (OwnRow.Number("Score"), OwnRow.Text("UserName"), Game.Sees("#2")));
        Game.Wait(3.5);
        Assert.True(Game.Sees("#1") && Game.Sees($"+{words}"));
        Press("EventContainer");
        Assert.Equal("LeaderBoard", Top);

        On("home").AllowTournaments();
        Game.Wait(15);
        Assert.NotEqual(Popup, Top);
    }

    [Fact]
    public void Points_won_before_the_first_fetch_or_handed_over_by_the_daily_puzzle_count_once()
    {
        Game.JoinTournament();
        Tournament.ScoreUpdate(5);
        On("home");
        Stored.SetInt("DailyPuzzleEventScore", 7);
        Tournament.HandOverDailyScore();
        Tournament.HandOverDailyScore();
        Game.JoinTournament();
        Assert.Equal(12, OwnRow.Number("Score"));
    }

    [Fact]
    public void Words_found_before_the_window_was_closed_are_points_too_once_the_level_is_won()
    {
        Game.JoinTournament();
        Game.OpenLevel(GameMode.Classic_WithoutTimer);
        Game.FindWords(3);
        On("home").JoinTournament();
        Game.Choose("btnClassic", "ContinueClassicScreen");
        Game.Choose("btnContinue", "GamePlay");
        Game.WinLevel();
        Assert.Equal(PuzzlePlay.Mode.Goal, Tournament.ModeScore);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_plays_before_the_last_result_is_collected_has_the_points_in_the_new_tournament_and_nobody_else(bool isOther)
    {
        Game.JoinTournament();
        On("home", Monday.AddDays(7)).AllowTournaments();
        Game.Wait(3);
        Game.OpenLevel(GameMode.Classic_WithoutTimer);
        Game.Wait(15);
        Game.WinLevel();
        Game.WaitFor("result", () => Top == Reward);
        Tournament.ScoreUpdate(3);
        var points = isOther ? 0 : UserProfile.Instance.TournamentScore + 3;
        if (isOther) AWSManager.Instance.ChangePlayer(PlayerCode.New());
        Game.GoBackTo("EpisodeScreen");
        Game.Back();
        Game.WaitFor("next tournament", () => StoredTournament.IsRunning, atMost: 40);
        Game.Wait(2);
        Assert.Equal((points, points), (Tournament.ModeScore, OwnRow.Number("Score")));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_first_words_after_the_last_result_count_for_the_next_tournament(bool isCollectedElsewhere)
    {
        Game.JoinTournament();
        On("home", Monday.AddDays(7)).AllowTournaments();
        if (isCollectedElsewhere) Server.Meddle = (request, answer) => request.Values.ContainsKey("ClaimId") ? Outcome.AlreadyClaimed : answer();
        Game.WaitFor("end of the last one", () => !StoredTournament.IsResultDue, atMost: 40);
        Tournament.ScoreUpdate(3);
        Game.WaitFor("next tournament", () => StoredTournament.IsRunning, atMost: 40);
        Assert.Equal(3, Tournament.ModeScore);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_result_comes_over_a_match_that_is_over_but_covers_no_rematch(bool isAgreedOn)
    {
        On("home", start: Alone).JoinTournament();
        On("home", Monday.AddDays(7), Alone).AllowTournaments();
        Game.StartMatch();
        RemoteConfig.instance.MultiPlayer_AI_RematchFrequency = "1";
        Game.Wait(12);
        Game.FindInMatch();
        Game.WaitForResult();
        if (!isAgreedOn)
        {
            Game.WaitFor("result", () => Top == Popup);
            Game.GoBackTo("WinnerScreen");
            // Once is enough.
            Game.Wait(1);
            Assert.Equal("WinnerScreen", Top);
        }
        Game.WaitFor("rematch", () => InputController.CanInput);
        Game.Tap("rematchButton");
        Game.WaitFor("rematch", () => Top != "WinnerScreen");
        Assert.NotEqual(Popup, Top);
    }

    [Fact]
    public void Points_after_a_rest_are_added_to_those_of_the_other_machine()
    {
        Game.JoinTournament();
        Game.Run.Pause(true);
        Ask(Op.Set, Tables.Slots, StoredTournament.Id, new() { ["Score"] = 100 });
        Game.Run.Rest(3600);
        Game.Run.Pause(false);
        Game.Wait(1);
        Tournament.ScoreUpdate(8);
        Assert.Equal(108, OwnRow.Number("Score"));
    }

    [Theory]
    [InlineData(50, Reward, 300, 1)]
    [InlineData(30, Reward, 150, 1)]
    [InlineData(20, Reward, 150, 0)]
    [InlineData(19, Popup, 0, 0)]
    public void The_result_is_paid_once_also_after_a_closed_game_and_the_next_tournament_follows(int score, string popup, int coins, int hints)
    {
        On("desk").JoinTournament();
        foreach (var points in new[] { 40, 30, 20 }) Server.AddRival("Rival", points);
        Tournament.ScoreUpdate(score);
        var first = StoredTournament.Id;
        SignInOn("laptop");
        Game.JoinTournament();

        Relaunch("desk", Monday.AddDays(9));
        Game.WaitFor("result", () => Top == popup);
        Assert.Equal((50 + coins, 1 + hints), (Wallet.TotalCoins, Wallet.PowerHintCount));
        Game.WaitFor("next tournament", () => Tournament.IsOpen, atMost: 15);
        // The news would cover a winner's trophy.
        Assert.Equal((false, 0, popup == Popup), (StoredTournament.Id == first, Tournament.ModeScore, Game.Sees("A tournament begins")));

        Relaunch("desk", Monday.AddDays(9));
        Game.Wait(2);
        Assert.Equal(popup == Reward, Game.Sees("A tournament begins"));

        Relaunch("laptop", Monday.AddDays(9));
        Game.Wait(3);
        Assert.Equal((50 + coins, "MainScreen", true), (Wallet.TotalCoins, Top, Tournament.IsOpen));
    }

    [Fact]
    public void A_prize_on_coming_back_is_added_to_what_was_bought_on_the_other_machine()
    {
        Game.JoinTournament();
        Game.Wait(4);
        Game.Run.Pause(true);
        Ask(Op.Set, Tables.Profile, values: new() { ["CoinBalance"] = 570 });
        Game.Run.Rest(TournamentTimerController.Instance.TournamentRemainingTime + 60);
        // The first look is lost, and the claim wouldn't be.
        Refuse(request => request is { Op: Op.Read, Table: Tables.Profile });
        Game.Run.Pause(false);
        DailyRewardManager.Instance.DailyRewardCollected();
        Game.Wait(2);
        Recover();
        Game.WaitFor("prize", () => Wallet.PowerHintCount == 2, atMost: 130);
        Game.Sync();
        Assert.Equal((870, 870), (Wallet.TotalCoins, RowOf(Tables.Profile)!.Number("CoinBalance")));
    }

    [Fact]
    public void The_prize_is_paid_though_the_makers_have_switched_tournaments_off_meanwhile()
    {
        Game.JoinTournament();
        On("home", Monday.AddDays(7)).AllowTournaments();
        Game.Wait(2);
        RemoteConfig.instance.LeaderboardEnabled = 0;
        Game.WaitFor("prize", () => Wallet.TotalCoins == 350, atMost: 40);
    }

    [Fact]
    public void A_claim_whose_answer_is_lost_is_paid_at_the_next_launch()
    {
        Game.JoinTournament();
        Server.Meddle = (request, answer) => answer() is var given && request.Values.ContainsKey("ClaimId") ? Outcome.Failed : given;
        Game.SleepThroughTournament();
        Game.Wait(3);
        Assert.Equal((1, 50), (OwnRow.Number("IsClaim"), Wallet.TotalCoins));

        Recover();
        Relaunch("home", Monday.AddDays(8));
        Game.WaitFor("result", () => Top == Reward);
        Assert.Equal(350, Wallet.TotalCoins);
    }

    [Fact]
    public void A_clock_that_is_ahead_of_the_clouds_ends_scoring_but_wins_nothing_early()
    {
        Game.JoinTournament();
        Server.Ahead = TimeSpan.FromMinutes(-1.5);
        Game.SleepThroughTournament();
        DailyRewardManager.Instance.DailyRewardCollected();
        Tournament.ScoreUpdate(9);
        Game.Wait(3);
        Assert.Equal((0, 50, "MainScreen"), (Tournament.ModeScore, Wallet.TotalCoins, Top));

        Server.AddRival("Last minute", 4);
        Game.WaitFor("result", () => Top == Reward, atMost: 35);
        Assert.Equal(200, Wallet.TotalCoins);
    }

    [Theory]
    [InlineData(10), InlineData(365)]
    public void A_launch_with_a_wrong_date_costs_no_tournament(int daysAhead)
    {
        On("home", Monday.AddDays(daysAhead)).JoinTournament();
        Tournament.ScoreUpdate(5);
        On("home").JoinTournament();
        Assert.Equal((0, true), (Tournament.ModeScore, Tournament.IsOpen));
        Assert.InRange(TournamentTimerController.Instance.TournamentRemainingTime, 1, 7 * 86400);
        // Should the present date have been the wrong one, nothing is lost either.
        On("home", Monday.AddDays(daysAhead)).JoinTournament();
        Game.WaitFor("score", () => Tournament is { IsOpen: true, ModeScore: 5 }, atMost: 30);
    }

    [Fact]
    public void A_rank_that_cannot_be_is_the_first()
    {
        Game.JoinTournament();
        Stored.SetInt("EndlessOldRank", -1);
        Assert.Equal((1, 3), (StoredTournament.SeeRank(3), StoredTournament.SeeRank(3)));
    }

    [Fact]
    public void The_result_waits_for_home_and_a_video_adds_three_times_the_reward_once()
    {
        Game.JoinTournament();
        Open("PersonalizeOfferLegal");
        Game.SleepThroughTournament();
        Game.ReadyVideo();
        Game.Wait(3);
        Assert.Equal(50, Wallet.TotalCoins);

        Press("btnClose", wait: 5);
        Press("freeCoin_btn");
        Game.WatchVideo();
        Game.Wait(3);
        Assert.Equal((1250, 5, 5, true), (Wallet.TotalCoins, Wallet.PowerHintCount, Wallet.PowerMagnifyCount, Feat.Find(17)!.IsUnlocked));
        Assert.Null(Game.TryGet("freeCoin_btn"));
        Press("btnContinue");
        Assert.Equal("MainScreen", Top);
    }

    [Theory]
    [InlineData(Outcome.Failed, "couldn't reach")]
    [InlineData(Outcome.Busy, "from your network")]
    public void A_failed_join_is_none_and_the_board_says_why_until_it_works(Outcome outcome, string reason)
    {
        Game.Sync();
        Wallet.setUserNickName("Robin");
        Server.Meddle = (request, answer) => request is { Op: Op.Put, Table: Tables.Slots } ? outcome : answer();
        Press("btnLeaderboard", wait: 2);
        Assert.Equal((true, false), (Game.Sees(reason), StoredTournament.IsRunning));

        Recover();
        Press("btnRetry", wait: 2);
        Assert.NotNull(Game.TryGet("player-container"));
    }

    [Fact]
    public void Who_has_no_nickname_chooses_one_on_the_way_to_the_board()
    {
        Game.AllowTournaments();
        Game.Sync();
        Press("btnLeaderboard", wait: 2);
        Assert.Equal(("ProfileScreen", Wallet.UserName), (Top, OwnRow.Text("UserName")));

        Game.Run.Root.GetBelow<TextField>()!.Value = "Zoë";
        Press("btnSave", wait: 3);
        Assert.Equal(("LeaderBoard", "Zoë", true), (Top, OwnRow.Text("UserName"), Game.Sees("first one here")));
    }

    [Fact]
    public void A_tournament_that_begins_in_a_level_is_announced_below_its_result()
    {
        Game.OpenLevel(GameMode.Classic_WithoutTimer);
        Game.JoinTournament();
        Game.Wait(1);
        Assert.False(Game.Sees("A tournament begins"));
        Game.WinLevel();
        Game.WaitFor("notice", () => Game.Sees("A tournament begins"));
        Game.Wait(.5);
        Assert.True(Game.Get("LeaderboardStartNotification").Middle().Y < Game.Get("btnNextLevel").Middle().Y);
    }

    [Fact]
    public void Nobody_joins_in_the_last_hour()
    {
        On("home", Monday.AddDays(6).AddHours(11.5)).Sync();
        Wallet.setUserNickName("Robin");
        Refuse(_ => true);
        Press("btnLeaderboard", wait: 2);
        Assert.True(Game.Sees("couldn't reach"));
        Recover();
        Press("btnRetry", wait: 2);
        Assert.True(Game.Sees("No tournament is open"));
    }

    [Fact]
    public void Another_server_begins_another_tournament()
    {
        Game.JoinTournament();
        Tournament.ScoreUpdate(30);
        On("home", start: Alone).AllowTournaments();
        Game.WaitFor("board", () => Tournament.IsOpen, atMost: 15);
        Assert.Equal(0, Tournament.ModeScore);

        Wallet.setUserNickName("Robin");
        Press("btnLeaderboard", wait: 2);
        Assert.Equal((3, true), (Game.Texts.Count(text => text == "Computer"), Game.Sees("On this device")));
    }

    [Theory]
    [InlineData("https://localhost:7420#", "https://localhost:9000#")]
    [InlineData("https://localhost:7420#", "https://localhost:7420#", "https://typo:7420")]
    [InlineData("https://localhost:7420", "https://localhost:7420", "")]
    public void The_prize_is_still_there_when_the_server_has_moved_or_after_a_while_elsewhere(string before, string after, string? elsewhere = null)
    {
        var certificate = new string('A', 64);
        On("home", start: At(Name(before))).JoinTournament();
        Tournament.ScoreUpdate(30);
        Refuse(_ => true);
        Tournament.ScoreUpdate(20);
        if (elsewhere is not null) Start(elsewhere, Monday.AddDays(1));
        Quit();
        Recover();
        Start(Name(after), Monday.AddDays(2));
        Assert.Equal((50, 50), (Tournament.ModeScore, OwnRow.Number("Score")));

        Game.SleepThroughTournament();
        Game.WaitFor("prize", () => Wallet.TotalCoins == 350);

        string Name(string address) => address.EndsWith('#') ? address + certificate : address;

        void Start(string address, DateTimeOffset now)
        {
            On("home", now, address == "" ? Alone : At(address)).AllowTournaments();
            Game.Wait(12);
        }
    }

    [Fact]
    public void The_own_row_climbs_from_where_it_was_seen_and_the_board_closes_with_the_tournament()
    {
        Game.Sync();
        foreach (var (name, score) in new[] { ("txtOk", 30), ("<b>x</b>", 30), ("Third", 20), ("Fourth", 0) }) Server.AddRival(name, score, avatar: 999);
        Game.JoinTournament();
        Game.Wait(4);
        Press("TournamentButton", wait: 3);
        Assert.Equal(["txtOk", "<b>x</b>", "Third", "You", "Fourth"], Names().OrderBy(name => name is "txtOk" ? 0 : 1));
        // Neither of the last two has a point yet, so they share their place.
        Assert.Equal(2, Game.Texts.Count(text => text == "4"));
        Press("btnClose");

        Tournament.ScoreUpdate(30);
        Press("TournamentButton", wait: 1.5);
        Assert.Equal(3, Names().IndexOf("You"));
        Game.Wait(3);
        Assert.Equal(0, Names().IndexOf("You"));

        Game.SleepThroughTournament();
        Game.WaitFor("result", () => Top == Reward);
        Assert.DoesNotContain(StackManager.Instance.GameWindowStack, screen => screen.Name == "LeaderBoard");

        List<string> Names() =>
            [.. Game.Get("DragContent").GetAllBelow<LeaderboardRow>().OrderByDescending(row => row.Node.Y).Select(row => row.Node.FindBelow("UserName")!.Get<Text>()!.Value)];
    }

    [Fact]
    public void A_board_that_stays_open_follows_the_others()
    {
        Game.JoinTournament();
        Tournament.ScoreUpdate(40);
        Game.Wait(4);
        Press("TournamentButton", wait: 5);
        Server.AddRival("Kofi", 82);
        // What is under a finger stays there.
        var gift = Game.Get("Reward").Middle();
        Game.Touch(TouchKind.Down, gift);
        Tournament.getLeaderBoardList();
        Game.Wait(1);
        Game.Touch(TouchKind.Up, gift);
        Game.Wait(.5);
        Assert.NotNull(Game.TryGet("RewardPanel"));
        Game.WaitFor("rival", () => Game.Sees("Kofi"), atMost: 130);
        Game.Wait(5);
        var rows = Game.Get("DragContent").GetAllBelow<LeaderboardRow>().OrderByDescending(row => row.Node.Y);
        Assert.Equal([82, 40], rows.Select(row => row.Data.Score));
        Assert.False(Game.Sees("first one here"));
    }

    [Fact]
    public void A_player_below_the_first_fifty_still_has_a_row()
    {
        Game.JoinTournament();
        Tournament.LeaderboardList.AddRange(Enumerable.Range(1, 130).Select(score => new LeaderboardData($"{score}", "Rival", score, 1)));
        Game.Wait(4);
        Press("TournamentButton", wait: 1.5);
        Assert.Equal((51, 100), (Game.Get("DragContent").GetAllBelow<LeaderboardRow>().Count(), Tournament.GetOurRank()));
        Assert.True(Game.TryGet("OutsidePlayercontent") is not null && Game.Sees("131"));
    }

    [Fact]
    public void In_a_tall_window_the_board_reaches_down_to_the_edge_and_its_last_row_still_comes_up_from_there()
    {
        Game.Run.Stage.Resize(640, 1436);
        Game.JoinTournament();
        Tournament.LeaderboardList.AddRange(Enumerable.Range(1, 20).Select(score => new LeaderboardData($"{score}", "Rival", score, 1)));
        Game.Wait(4);
        Press("TournamentButton", wait: 3);
        var board = Game.Get("DragContent");
        board.Get<ScrollView>()!.ScrollTo(new(0, 9999));
        for (var frame = 0; frame < 30; frame++)
        {
            Game.Frame();
            Assert.Null(Game.TryGet("OutsidePlayercontent"));
        }
        Assert.Equal(-1436 / 2, board.CanvasPosition.Y - board.Height, 1f);
        // So does the copy of the player's row, and no rows jump in below it when it goes.
        board.Get<ScrollView>()!.ScrollTo(default);
        Game.Frame();
        Assert.True(Game.Get("OutsidePlayercontent").Middle().Y < -Stage.Height / 2);
    }

    [Theory]
    [InlineData(TournamentRewardDetail.Usual, "1:300/1/1 2:150/1/0 3:150/0/0")]
    [InlineData("7_COINS-5;1_hint-2,magnifier-3,key-9;3_cion-9", "1:5/0/0 2:0/2/3 3:150/0/0")]
    [InlineData("1_coin-100000;2_coin-x;3_coin-9", "1:300/1/1 2:150/1/0 3:9/0/0")]
    [InlineData("nonsense", "1:300/1/1 2:150/1/0 3:150/0/0")]
    public void Each_of_the_first_three_places_has_a_reward_whatever_the_operator_has_typed(string text, string tiers) =>
        Assert.Equal(tiers, string.Join(' ', new[] { 1, 2, 3 }.Select(TournamentRewardDetail.RewardListFill(text).For).Select(tier => $"{tier.Rank}:{tier.CoinValue}/{tier.HintCount}/{tier.MagnifierCount}")));

    [Fact]
    public void The_countdown_shows_days_until_fewer_than_two_are_left()
    {
        Game.Frame();
        Assert.Equal(["2 days", "2 days", "47:59:59", "01:01:01"], new[] { 259_199, 172_800, 172_799, 3661.7 }.Select(TournamentTimerController.ConvertSectoDay));
    }

    /// <summary>Without the popups that greet a returning player, and without waiting for the poll.</summary>
    void Relaunch(string machine, DateTimeOffset now)
    {
        On(machine, now).AllowTournaments();
        Stored.SetInt("currentSessionCount", 0);
        Game.Sync();
        Tournament.mainCall();
    }
}
