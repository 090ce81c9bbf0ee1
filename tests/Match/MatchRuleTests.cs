using AI2P;
using GamePlayLogic;
using Gridlume.Online;
using MPLR_Integration;
using MULTI_PLAYER;
using MultiplayerGameplay;
using static MULTI_PLAYER.States;

namespace Gridlume.Tests;

/// <summary>The rules of a match that need no second player.</summary>
public class MatchRuleTests
{
    static readonly PlacedWord Cat = new("CAT", 0, 0, WordDirection.Left_to_Right), Dog = new("DOG", 1, 0, WordDirection.Left_to_Right);

    static readonly SharedGrid Pets = new(3, 3, "CATDOGXYZ", [Cat, Dog]);

    public static TheoryData<SharedGrid?> BadGrids => new()
    {
        (SharedGrid?)null,
        Pets with { Rows = 4 },
        Pets with { Rows = 100_000, Columns = 100_000 },
        Pets with { Letters = "CATDOGXY\0" },
        Pets with { Letters = null! },
        Pets with { Words = [] },
        Pets with { Words = [null!] },
        Pets with { Words = [Cat, Cat] },
        Pets with { Words = [Cat with { Text = "COW" }] },
        Pets with { Words = [Cat with { Column = 1 }] },
        Pets with { Words = [Cat with { Direction = (WordDirection)99 }] },
    };

    [Theory]
    [MemberData(nameof(BadGrids), DisableDiscoveryEnumeration = true)]
    public void A_grid_that_cannot_be_played_opens_no_match(SharedGrid? grid) =>
        Assert.Null(MatchLedger.Open([new() { gameGrid_ = grid }], startTime: 20, duration: 180, time: 0));

    [Theory]
    [InlineData(20, 0)]
    [InlineData(20, double.PositiveInfinity)]
    [InlineData(double.NaN, 180)]
    [InlineData(1e9, 180)]
    public void Times_that_make_no_sense_open_no_match(double start, double duration) =>
        Assert.Null(MatchLedger.Open([new() { gameGrid_ = Pets }], start, duration, time: 0));

    [Fact]
    public void A_word_counts_for_its_first_finder_in_its_round_and_in_time()
    {
        var ledger = MatchLedger.Open([.. Enumerable.Repeat(new GamePlayDataCarrier { gameGrid_ = Pets }, 3)], startTime: 20, duration: 60, time: 5)!;
        ledger.Report(1, Cat, finder: 2, time: 9);
        ledger.Begin(0, time: 9);
        ledger.Begin(10, time: 10);
        ledger.Begin(11, time: 11);
        Assert.Equal(70, ledger.EndTime);

        ledger.Report(1, Cat, finder: 1, time: 12);
        ledger.Report(1, Cat, finder: 2, time: 12);
        ledger.Report(2, Cat, finder: 2, time: 13);
        ledger.Report(1, Dog with { Row = 2 }, finder: 2, time: 14);
        ledger.Report(7, Dog, finder: 2, time: 14);
        ledger.Report(1, Dog, finder: 1, time: 15);
        ledger.Report(2, Cat, finder: 2, time: 69.9);
        ledger.Report(2, Dog, finder: 2, time: 70);
        Assert.Equal([new(1, Cat, 1), new(1, Dog, 1), new Find(2, Cat, 2)], ledger.Finds);
    }

    [Fact]
    public void News_that_comes_while_a_long_frame_runs_does_not_set_the_clock_ahead()
    {
        using var game = new Session();
        var (client, now) = (RoomClient.instance, 0.0);
        client.Seek(new LocalRooms(() => now), isOffline: true);
        game.Frame();
        now = .7;
        client.Raise(0, [], toAll: true, isKept: false);
        game.Frame();
        game.Run.Frame(now);
        Assert.Equal(now, client.Time, tolerance: .05);
    }

    [Fact]
    public void Leaving_passes_on_to_home_and_no_late_result_pulls_a_match_back()
    {
        using var game = new Session(start: Launch.Prepare);
        List<(States, States)> changes = [];
        StatesManager.OnStateChanged += (left, entered) => changes.Add((left, entered));
        foreach (var state in (States[])[IsPlaying, IsPlaying, OnPreWinnerScreen, ResultsCalculated, OnTimeUp, ExitFromWinnerScreen]) StatesManager.currentState = state;
        Assert.Equal([(None, IsPlaying), (IsPlaying, OnPreWinnerScreen), (OnPreWinnerScreen, ExitFromWinnerScreen), (ExitFromWinnerScreen, OnHomeScreen)], changes);
    }

    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(2, 1, .667)]
    [InlineData(3, 2, 0)]
    [InlineData(10, 3, .4)]
    [InlineData(79, 9, .933)]
    [InlineData(80, 10, 0)]
    [InlineData(250, 10, 1)]
    public void A_rank_has_its_league_and_its_share_of_the_ring(int rank, int league, double share)
    {
        using var game = new Session();
        Assert.Equal(league, Leagues.Of(rank));
        Assert.Equal(share, Leagues.Progress(rank, league), 3);
    }

    [Theory]
    [InlineData("WWWL", 2, 3, 0)]
    [InlineData("LL", 0, 0, -2)]
    [InlineData("WLLW", 1, 0, 0)]
    [InlineData("WWT", 2, 2, 2)]
    public void Results_move_rank_and_streak_and_are_stored(string results, int rank, int rankBefore, int streak)
    {
        using var game = new Session();
        foreach (var result in results) UserProfile.Instance.UserProfileData_.setMultiplayerMatchResult("LTW".IndexOf(result) - 1);
        var wallet = XmlToClass.xmlToClass<UserProfileData>("UserData")!;
        Assert.Equal((rank, rankBefore, streak), (wallet.UserRank, UserProfile.Instance.PreUserRank, wallet.TwoPlayerWinstick));
    }

    [Theory]
    [InlineData(false, 9, AI2Player.AILevel.Easy, 9, 21)]
    [InlineData(true, -3, AI2Player.AILevel.Easy, 9, 21)]
    [InlineData(true, 3, AI2Player.AILevel.Medium, 7, 19)]
    [InlineData(true, 4, AI2Player.AILevel.Hard, 5, 17)]
    [InlineData(true, 6, AI2Player.AILevel.Extream, 3, 13)]
    public void The_computer_plays_faster_the_more_the_player_has_won(bool hasPlayed, int streak, AI2Player.AILevel level, int least, int most)
    {
        using var game = new Session();
        game.Run.Preferences.SetInt("Multiplayer_isPlayFirstTime", hasPlayed ? 1 : 0);
        UserProfile.Instance.UserProfileData_.TwoPlayerWinstick = streak;
        Assert.Equal(level, AI2Player.InitAILevel());
        Assert.Equal((least, most), AI2Player.ResponseTime(level, wordCount: 12));
    }

    [Fact]
    public void Testers_switches_act_in_a_development_build_only()
    {
        using var game = new Session();
        var settings = TestSettings.instance;
        settings.data = new() { playWithAI = true, _gameTime = 30, useLocalSubmod_multiplayer = true, submode_multiplayer = MultiPlayer_SubMode.Mode2 };
        settings.IsDevelopmentBuild = false;
        Assert.Equal((false, 180, MultiPlayer_SubMode.None), (settings.playWithAI, settings.gameTime, UserProfile.multiplayerSubmode));
        settings.IsDevelopmentBuild = true;
        Assert.Equal((true, 30, MultiPlayer_SubMode.Mode2), (settings.playWithAI, settings.gameTime, UserProfile.multiplayerSubmode));
    }

    [Fact]
    public void Cells_know_their_place_and_spell_the_words_of_their_grid()
    {
        using var game = new Session();
        var grid = game.Run.Root.Add("Grid");
        grid.Add(new GridHelper { strs = ["cat"] });
        var cells = "XXXXXCA?XXTX".Select(letter => grid.Add("Cell").Add(new CellObj { c = letter, letterText = new Label("", 21) })).ToArray();
        game.Frame();
        Assert.Equal((1, 2, -1), (cells[6].rowIndex, cells[6].colIndex, cells[7].letterCode));
        Assert.Equal((true, false), (CellObj.IsValidDirection(5, 10, 4), CellObj.IsValidDirection(4, 7, 4)));

        cells[5].OnPointerDown();
        cells[0].OnPointerDown();
        Assert.Equal((false, true), (cells[6].WordIsCompleted(), cells[10].WordIsCompleted()));
    }
}
