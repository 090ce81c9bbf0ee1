using MULTI_PLAYER;
using Quillmoor.Controllers;
using static Gridlume.MatchPlay;

namespace Gridlume.Tests;

/// <summary>Matches against the computer, which is all there is without a server.</summary>
public class ComputerMatchTests
{
    static UserProfileData Wallet => UserProfile.Instance.UserProfileData_;

    /// <summary>As their two milestones count them.</summary>
    static (int, int) MatchesWon => (Feat.Find(FeatIds.MatchWon)!.Progress, Feat.Find(FeatIds.ManyMatchesWon)!.Progress);

    static IEnumerable<string> Screens => StackManager.Instance.GameWindowStack.Select(screen => screen.Name);

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void A_win_costs_a_life_and_the_bet_and_brings_both_back_with_the_pot(int grids)
    {
        using var game = new Session();
        game.StartMatch(grids);
        Assert.Equal((40, 4), (Coins, Lives));
        Assert.True(game.Sees("Computer"));
        Assert.False(game.Run.Focus.IsNeeded);

        game.FindInMatch();
        game.WaitFor("result", () => State == States.ResultsCalculated);
        // All is booked before any screen shows it.
        Assert.Equal((60, 5, 1, 1), (Coins, Lives, Wallet.TotalMultiplayerWon, Wallet.UserRank));
        Assert.Equal(grids, GamePlayer_Manager.LocalPlayer.matchWinCount);
        Assert.Equal((1, 1), MatchesWon);

        game.WaitForResult();
        Assert.True(game.Sees("You won!"));
        game.Back();
        game.Wait(1);
        Assert.Equal(["MainScreen"], Screens);
        Assert.Equal((States.OnHomeScreen, 60, 1), (State, Coins, Wallet.TotalMultiplayerWon));
        Assert.True(game.Run.Focus.IsNeeded && InputController.CanInput);
    }

    [Fact]
    public void The_computer_finds_words_and_the_clock_runs_out_also_behind_the_pause()
    {
        using var game = new Session();
        game.Wait(1);
        RemoteConfig.instance.multiplayer_totalTimeForGamePlayPart1 = 12;
        game.StartMatch();
        game.TapWhenReady("PauseButton");
        game.Wait(1);
        Assert.Null(game.TryGet("btnReplay"));

        game.WaitForResult(atMost: 25);
        Assert.True(game.Sees("Your opponent won"));
        Assert.Equal(["WinnerScreen"], Screens);
        Assert.Equal((40, 4, 1, (0, 0)), (Coins, Lives, Wallet.TotalMultiplayerLost, MatchesWon));
    }

    /// <summary>Also where nobody is left to play again, which lets the player go on at once.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_buttons_of_the_result_are_dim_until_a_press_counts(bool isAlone)
    {
        using var game = new Session();
        game.StartMatch();
        game.FindInMatch();
        game.WaitFor("result", () => game.TryGet("btnClose") is not null);
        game.Wait(1);
        Assert.Equal((false, true), (InputController.CanInput, game.Get("btnClose").Opacity < .5f));

        if (isAlone) WinnerScreen.instance!.CloseRematch();
        else game.WaitFor("end of the payout", () => InputController.CanInput);
        game.Wait(1);
        Assert.Equal((true, 1), (InputController.CanInput, game.Get("btnClose").Opacity));
    }

    [Fact]
    public void An_avatar_that_is_chosen_on_the_tournaments_board_is_seen_on_the_result_below_too()
    {
        using var game = new Session();
        game.JoinTournament();
        game.StartMatch();
        game.FindInMatch();
        game.WaitForResult();
        game.Choose("EventContainer", leadsTo: "LeaderBoard");
        game.Choose("Pencil", leadsTo: "P_Customise");
        game.TapWhenReady("avatarItem_1");
        game.Wait(1);
        game.Back();
        game.WaitForScreen("LeaderBoard");
        game.Back();
        game.WaitForScreen("WinnerScreen");
        var shown = (Scene)game.Get("me").Find("Picture")!.Get<Image>()!.Picture!;
        Assert.Equal(1, ((Avatar)shown.Figure).Id);
    }

    [Fact]
    public void A_nickname_that_the_ranking_asks_for_is_seen_on_the_result_below()
    {
        using var game = new Session();
        game.WaitFor("start of the cloud", () => Constants.AWSSync);
        game.AllowTournaments();
        game.StartMatch();
        game.FindInMatch();
        game.WaitForResult();
        // A notice says that the tournament has begun.
        game.Wait(4);
        game.Choose("btnLeaderboard", leadsTo: "ProfileScreen");
        game.Wait(1.5);
        game.Run.Type("Wilma");
        game.Frame();
        game.Choose("btnSave", leadsTo: "LeaderBoard");
        game.Back();
        game.WaitForScreen("WinnerScreen");
        Assert.True(game.Sees("Wilma"));
        Assert.False(game.Sees("Guest"));
    }

    [Fact]
    public void A_rematch_costs_again_and_the_computer_tires_of_them()
    {
        using var game = new Session();
        game.StartMatch();
        var name = GamePlayer_Manager.GetOpponent_Vs2Player.nikName;
        RemoteConfig.instance.MultiPlayer_AI_RematchFrequency = "1";
        game.FindInMatch();
        game.WaitForResult();
        game.Tap("rematchButton");
        game.WaitForMatchBoard();
        Assert.Equal((50, 4, name, 0), (Coins, Lives, GamePlayer_Manager.GetOpponent_Vs2Player.nikName, GamePlayer_Manager.LocalPlayer.score));

        game.Run.Preferences.SetInt("AIRematchCap", 3);
        game.FindInMatch();
        game.WaitForResult();
        game.Tap("rematchButton");
        game.TapWhenReady("PlayButton");
        game.Wait(1);
        Assert.Equal(["opponentFindScreen"], Screens);
        Assert.Equal((States.OpponentSearchStarted, 70, 0), (State, Coins, game.Run.Preferences.GetInt("AIRematchCap")));
    }

    [Fact]
    public void Who_has_lost_with_his_last_life_can_play_on_as_soon_as_he_has_another()
    {
        using var game = new Session();
        game.Wait(1);
        while (Lives > 1) LifeController.instance.ReduceLife(1);
        RemoteConfig.instance.multiplayer_totalTimeForGamePlayPart1 = 12;
        game.StartMatch();
        game.WaitForResult(atMost: 25);
        WinnerScreen.instance!.CloseRematch();
        Assert.Null(game.TryGet("PlayButton"));

        LifeController.instance.OnLifeRefilled(1, true);
        game.TapWhenReady("PlayButton");
        game.Wait(1);
        Assert.Equal(["opponentFindScreen"], Screens);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_goes_home_or_stays_away_half_a_minute_has_lost_the_bet(bool byPause)
    {
        using var game = new Session();
        game.StartMatch();
        if (byPause)
        {
            game.Run.Pause(true);
            game.Run.Rest(31);
            game.Run.Pause(false);
            game.Wait(1);
            Assert.True(game.Sees("Time's up!") && game.Sees("away too long"));
        }
        else
        {
            game.TapWhenReady("PauseButton");
            game.TapWhenReady("btnHome");
        }
        game.Wait(3);
        Assert.Equal(["MainScreen"], Screens);
        Assert.Equal((States.OnHomeScreen, 40, byPause), (State, Coins, game.Sees("away too long")));

        game.StartMatch(grids: 3);
        Assert.Equal((30, 3), (Coins, Lives));
    }

    [Theory]
    [InlineData("ColorChangerContainer")]
    [InlineData("PauseButton")]
    public void The_emojis_make_way_for_what_else_is_opened(string button)
    {
        using var game = new Session();
        game.StartMatch();
        game.TapWhenReady("btnEmoji");
        game.Wait(1);
        Assert.NotNull(game.TryGet("EmojiContainer"));
        game.Tap(button);
        game.Wait(1);
        Assert.Null(game.TryGet("EmojiContainer"));
    }

    [Fact]
    public void The_mouse_finds_no_button_below_the_countdown()
    {
        var machine = new RecordingPlatform();
        using var game = machine.Start();
        game.OpenSearch();
        game.Tap("Playbutton");
        game.WaitFor("countdown", () => GamePlayCountDownPopUp.instance is { Canvas.visible: true }, atMost: 30);
        game.Touch(TouchKind.Move, game.Get("PauseButton").Middle());
        game.Wait(.5);
        Assert.False(machine.HasHand);
        game.WaitForMatchBoard();
        game.Wait(.5);
        Assert.True(machine.HasHand);
    }

    [Fact]
    public void The_string_that_the_players_hang_on_has_no_loose_end_in_a_wide_window()
    {
        using var game = new Session();
        game.OpenSearch();
        // Its ends are its picture's upper corners.
        var twine = game.Get("Twine");
        Assert.True(twine.Middle().Y + twine.Height / 2 > Stage.Height / 2);
    }

    [Fact]
    public void Without_the_bet_Play_spends_nothing_and_back_leads_home()
    {
        using var game = new Session();
        game.OpenSearch();
        UserProfile.Instance.UpdateTotalCoin(-41, CoinType.spentCoins);
        game.Tap("Playbutton");
        game.Wait(2);
        Assert.Equal(["opponentFindScreen", "P_CoinPurchase1"], Screens);
        game.Back();
        game.Wait(1);
        game.Back();
        game.Wait(1);
        Assert.Equal(["MainScreen"], Screens);
        Assert.Equal((9, 5), (Coins, Lives));
    }

    [Fact]
    public void Coins_that_go_to_another_machine_during_the_search_are_not_staked()
    {
        using var game = new Session();
        game.OpenSearch();
        game.Tap("Playbutton");
        game.Wait(1);
        Wallet.ResetCoins(4);
        game.WaitForMatchBoard();
        Assert.Equal(0, Coins);
        game.FindInMatch();
        game.WaitForResult();
        Assert.Equal(8, Coins);
    }

    [Fact]
    public void The_words_count_for_the_tournament_as_soon_as_the_result_is_fixed_and_no_word_shows_no_badge()
    {
        using var game = new Session();
        game.JoinTournament();
        game.Wait(4);
        game.StartMatch();
        game.FindInMatch();
        game.WaitFor("result", () => State == States.ResultsCalculated);
        var words = GamePlayer_Manager.LocalPlayer.score;
        Assert.Equal((words, words), (StoredTournament.Score, Feat.Find(2)!.Progress));
        game.WaitForResult();
        Assert.Equal((words, true), (StoredTournament.Score, game.Sees($"+{words}")));

        game.Back();
        RemoteConfig.instance.multiplayer_totalTimeForGamePlayPart1 = 12;
        game.StartMatch();
        game.WaitForResult(atMost: 25);
        Assert.Null(game.TryGet("EventContainer"));
    }

    [Fact]
    public void The_end_of_a_level_leads_straight_to_the_search()
    {
        using var game = new Session();
        game.Wait(1);
        game.OpenLevel(GameMode.Casual);
        game.WinLevel();
        game.Wait(3);
        UserProfile.Instance.OpenOtherModeEpisode(GameMode.Other, 1);
        game.Wait(1);
        Assert.Equal(["opponentFindScreen"], Screens);
        game.Tap("Playbutton");
        game.WaitForMatchBoard();
    }
}
