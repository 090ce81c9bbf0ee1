using System.Text.Json;
using Gridlume.Online;

namespace Gridlume.Tests;

public class PlayGamesTests : CloudStory
{
    const string SavedGame = "GLMGameData";

    [Fact]
    public void A_typed_code_is_checked_asked_about_and_brings_its_wallet_whatever_the_counts()
    {
        On("desk").Sync();
        UserProfile.Instance.UpdateTotalCoin(900, CoinType.purchasedCoins);
        var (code, identity) = (AWSManager.Instance.Code, AWSManager.Instance.UniqueId);

        On("laptop").JoinTournament();
        TournamentController.Instance.ScoreUpdate(8);
        Wallet.UpdateTotalPlayedGamesInDatabase(increase: true);
        Game.Wait(4);
        Open("SettingsScreen");
        Open("PlayerCode");
        foreach (var (typed, reason) in new[] { ("12345", "20 letters"), (PlayerCode.New().Grouped, "Nobody has played"), (AWSManager.Instance.Code.Grouped, "you are playing with") })
        {
            SignIn(typed);
            Assert.Equal(("PlayerCode", true), (Top, Game.Sees(reason)));
        }

        SignIn(code.Grouped.ToLowerInvariant());
        Assert.Equal(("PlayerCodeQuestion", 50), (Top, Wallet.TotalCoins));
        Press("btnAgree");
        Assert.Equal((identity, 950, 0), (AWSManager.Instance.UniqueId, Wallet.TotalCoins, StoredTournament.Score));
        Assert.True(Game.Sees("server localhost"));
        Press("btnOk");
        Assert.True(Game.Sees(GDPRController.GetEncryptedUniqueId(identity)));

        void SignIn(string typed)
        {
            Game.Run.Root.GetBelow<TextField>()!.Value = typed;
            Press("btnSignIn");
        }
    }

    [Fact]
    public void What_is_bought_after_a_code_was_taken_stays_though_the_server_went_away_before()
    {
        On("desk").Sync();
        UserProfile.Instance.UpdateTotalCoin(100, CoinType.purchasedCoins);
        Game.Sync();
        var code = AWSManager.Instance.Code;
        On("laptop").Sync();
        Type(code);
        Refuse(_ => true);
        Press("btnAgree");
        Assert.Equal(150, Wallet.TotalCoins);
        UserProfile.Instance.UpdateTotalCoin(5500, CoinType.purchasedCoins);
        On("laptop");
        Recover();
        Game.Sync();
        Assert.Equal((5650, 5650), (Wallet.TotalCoins, RowOf(Tables.Profile)!.Number("CoinBalance")));
    }

    [Fact]
    public void What_was_bought_while_the_server_was_away_goes_up_before_another_code_is_taken()
    {
        On("brother").Sync();
        var (brother, row) = (AWSManager.Instance.Code, RowOf(Tables.Profile));
        On("home").Sync();
        var own = AWSManager.Instance.Code;
        Refuse(_ => true);
        UserProfile.Instance.UpdateTotalCoin(5500, CoinType.purchasedCoins);
        Game.Sync();
        // It can be read again, but not yet written to.
        Refuse(request => request.Op == Op.Set);
        Type(brother);
        Assert.True(Game.Sees("couldn't reach"));
        Recover();
        Press("btnSignIn");
        Press("btnAgree");
        Assert.Equal(50, Wallet.TotalCoins);
        Press("btnOk");
        Type(own);
        Press("btnAgree");
        Assert.Equal(5550, Wallet.TotalCoins);
    }

    [Fact]
    public void What_was_being_read_for_the_player_before_costs_the_one_behind_the_code_nothing()
    {
        On("desk").Sync();
        UserProfile.Instance.UpdateTotalCoin(900, CoinType.purchasedCoins);
        Game.Sync();
        var (code, profile) = (AWSManager.Instance.Code, RowOf(Tables.Profile));
        On("laptop").Sync();
        Wallet.UpdateTotalPlayedGamesInDatabase(increase: true);
        Game.Sync();
        DataBaseManager.Instance.GetUserDataFromAWS();
        DataBaseManager.Instance.SignIn(code, profile);
        Game.Sync();
        Assert.Equal((950, 950), (Wallet.TotalCoins, RowOf(Tables.Profile)!.Number("CoinBalance")));
    }

    [Fact]
    public void A_server_that_answers_but_keeps_nothing_is_not_said_to_have_a_copy()
    {
        const string copy = "A copy of your progress";
        Game.Sync();
        LoseRows();
        Refuse(request => request.Op is Op.Put or Op.Set);
        Game.Wait(32);
        Open("PlayerCode");
        Assert.False(Game.Sees(copy));
        Game.Back();
        Recover();
        Game.Wait(32);
        Open("PlayerCode");
        Assert.True(Game.Sees(copy));
    }

    [Fact]
    public void The_code_is_shown_only_when_asked_and_lies_in_no_file_or_row()
    {
        Game.JoinTournament();
        Game.Run.Log.Exception(new InvalidOperationException("Something to report"));
        Game.TakeErrors();
        Game.Wait(4);
        var code = AWSManager.Instance.Code;
        Open("PlayerCode");
        Assert.False(Game.Sees(code.Grouped));
        Press("btnShow");
        Assert.True(Game.Sees(code.Grouped));

        Quit();
        var written = Directory.EnumerateFiles(FolderOf("home"), "*", SearchOption.AllDirectories).Select(File.ReadAllText)
            .Concat(Server.Requests.SelectMany(request => request.Values.Values).Select(value => $"{value}"));
        Assert.DoesNotContain(written, text => text.Contains(code.Secret) || text.Contains(code.Grouped));
    }

    [Fact]
    public void The_saved_game_has_its_names_and_gives_its_coins_only_where_no_profile_does()
    {
        Game.Sync();
        var saved = GPGSData.Read(RowOf(Tables.SavedGames, SavedGame)!.Text("Data")!)!;
        using var json = JsonDocument.Parse(saved.ToJson());
        Assert.Equal(["GPGS_Id", "UniqueId", "CasualLastUnlockedLevel"], json.RootElement.EnumerateObject().Take(3).Select(member => member.Name));
        Assert.Equal(1, json.RootElement.GetProperty("CatDetailsList_WithoutTimer")[0].GetProperty("_lastUnlockedLevelEasy").GetInt32());

        Store(saved with
        {
            TotalCompletedLevels = 120,
            RushLastUnlockedLevel = 9,
            ExtraModeCompleteLevels = 7,
            coinBalance = 4,
            CatDetailsList_WithTimer = [saved.CatDetailsList_WithTimer![3]! with { _categoryLastUnlockedLevels = 6 }],
            CatDetailsList_WithoutTimer =
            [
                saved.CatDetailsList_WithoutTimer![3]! with { _lastUnlockedLevelEasy = 2, _lastUnlockedLevelMedium = 3, _lastUnlockedLevelHard = 4, _lastUnlockedLevelExtreme = 5 },
            ],
        });
        On("home").Sync();
        Assert.Equal((120, 9, 7, 1, 50), (ModeLevel.Total.Value, ModeLevel.Rush.Value, ModeLevel.Extra.Value, Stored.GetInt("GridHelpShown"), Wallet.TotalCoins));

        Store(saved with { TotalCompletedLevels = 121, coinBalance = 4 });
        Ask(Op.Put, Tables.Profile);
        On("home");
        var (timed, untimed) = (UserDataManager.instance.TimedCategories.Categories[3], UserDataManager.instance.UntimedCategories.Categories[3]);
        Assert.Equal([2, 3, 4, 5, 6], CategoryDetails_WithoutTimer.Difficulties.Select(untimed.LastUnlockedLevel).Append(timed.categoryLastUnlockedLevels));
        Game.Sync();
        Assert.Equal((9, 4), (ModeLevel.Rush.Value, Wallet.TotalCoins));

        void Store(GPGSData game) => Ask(Op.Put, Tables.SavedGames, SavedGame, new() { ["Data"] = game.ToJson() });
    }

    [Fact]
    public void With_the_saved_game_switched_off_achievements_still_travel()
    {
        On("desk").Sync();
        GPGSHelper.Instance.DisconnectSync();
        Server.Requests.Clear();
        foreach (var (number, value) in new[] { (0, 1), (21, 1), (3, 0), (5, 4), (5, 3), (6, int.MaxValue), (6, 1) }) GPGSHelper.Instance.UpdateAchievementsProgress(number, value);
        Game.Sync();
        Assert.DoesNotContain(Server.Requests, request => request.Table == Tables.SavedGames);

        SignInOn("laptop");
        Assert.Equal([(3, 1), (5, 7), (6, 5)], Feat.All.Where(feat => feat.Progress > 0).Select(feat => (feat.Number, feat.Progress)));
        Press("Btn_GPGS");
        Assert.True(Game.Sees("7 / 10") && Game.Sees("2 / 20") && Game.Sees("Win 25 matches"));
    }

    [Theory]
    [InlineData("EN", 50), InlineData("ES", 12)]
    public void Every_milestone_can_be_reached_with_what_the_language_offers(string language, int themes)
    {
        Game.Sync();
        LocaleManager.Instance.ChangeLocale(LocaleData.LocaleManagerData.First(locale => locale.languageLocale == language));
        foreach (var mode in new[] { "Casual", "UpWord", "Rush", "ExtraUL", "ExtraFTB", "Multiplayer" }) Stored.SetInt($"ModeExplorer{mode}", 1);
        if (language == "EN") Stored.SetInt("ModeExplorerExtraFTW", 1);
        var offered = UserProfile.Instance.CatDetailsList_WithTimer.Where(theme => CSVManager.Instance.IsPlayable(theme.categoryName)).Take(themes).ToList();
        foreach (var theme in offered.Skip(2)) theme.categoryLastUnlockedLevels = 2;
        Assert.Equal(themes, offered.Count);

        Game.OpenLevel(GameMode.Classic_WithTimer, offered[0].categoryName, level: 1);
        Game.WinLevel();
        Assert.False(Feat.Find(FeatIds.ManyThemesBegun)!.IsUnlocked);
        Game.GoBackTo("EpisodeScreen");
        Game.OpenLevel(GameMode.Classic_WithoutTimer, offered[1].categoryName, level: 1);
        Game.WinLevel();
        Assert.Equal([true, true], new[] { 7, 10 }.Select(number => Feat.Find(number)!.IsUnlocked));
        Open("GPGS_Achievements");
        Assert.True(Game.Sees($" {themes} "));
    }

    [Theory]
    [InlineData(GameMode.DailyPuzzle, false)]
    [InlineData(GameMode.Casual, true)]
    public void Words_of_daily_puzzles_and_special_levels_count_as_all_others(GameMode mode, bool isSpecial)
    {
        Game.Sync();
        UserProfile.Instance.isSpecialLevel = isSpecial;
        Game.OpenLevel(mode, level: 5, difficulty: DifficultyType.Easy);
        Game.WinLevel();
        Assert.Equal(PuzzlePlay.Mode.Goal, Feat.Find(FeatIds.WordsFound)!.Progress);
    }

    [Fact]
    public void Words_of_a_daily_puzzle_that_is_left_count_once()
    {
        Game.Sync();
        Game.OpenLevel(GameMode.DailyPuzzle, difficulty: DifficultyType.Easy);
        Game.FindWords(2);
        Game.LeaveLevel("DailyPuzzleEpisode");
        Assert.Equal(2, Feat.Find(FeatIds.WordsFound)!.Progress);
        Game.Choose("Play", "GamePlay");
        Game.WaitForBoard();
        Game.WinLevel();
        Assert.Equal(PuzzlePlay.Mode.Goal, Feat.Find(FeatIds.WordsFound)!.Progress);
    }

    [Fact]
    public void Who_has_only_lost_is_told_of_no_win()
    {
        Game.Sync();
        for (var lost = 0; lost < 4; lost++)
        {
            Game.OpenLevel(GameMode.UpWord_NoTimer);
            for (; Top == "GamePlay"; Game.Frame()) Game.Run.Frame(.1);
            Game.GoBackTo("MainScreen");
        }
        string[] reached = [.. Feat.All.Where(feat => feat.IsUnlocked).Select(feat => $"txtFeat{feat.Number}".GetTextFromID())];
        Assert.Equal(2, reached.Length);
        Assert.DoesNotContain(reached, text => text.StartsWith("Win "));
    }

    [Fact]
    public void The_social_layer_signs_nobody_in_and_allows_a_friend_once_a_day()
    {
        Game.Run.Files.Write("FacebookData.xml", """
            <FacebookData>
              <FBReqData MeId="1" FbId="7" Data="send_coins" TimeStamp="2026-05-30 12:00:00" />
              <FBReqData MeId="1" FbId="7" Data="ask_coins" TimeStamp="2026-06-02 23:00:00" />
            </FacebookData>
            """u8.ToArray());
        var social = FacebookManager.Instance;
        social.Login();
        social.lstPlayingFriendsData.AddRange([new("7", "Ana"), new("8", "Bo")]);
        social.UpdateRequest();
        Assert.False(social.IsUserLoggedIn());
        Assert.Equal([(true, false), (true, true)], social.lstPlayingFriendsData.Select(friend => (friend.CanSendCoins, friend.CanRequestCoins)));
    }

    void Type(PlayerCode code)
    {
        Game.Wait(4);
        Open("PlayerCode");
        Game.Run.Root.GetBelow<TextField>()!.Value = code.Grouped;
        Press("btnSignIn");
    }
}
