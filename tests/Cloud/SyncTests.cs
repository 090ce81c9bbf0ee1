using Gridlume.Online;

namespace Gridlume.Tests;

public class SyncTests : CloudStory
{
    static UserProfile Profile => UserProfile.Instance;

    static CategoryDetails_WithoutTimer Untimed(string name) => Profile.CatDetailsList_WithoutTimer.Single(category => category.categoryName == name);

    [Fact]
    public void Two_machines_played_in_turn_lose_nothing()
    {
        On("desk").Sync();
        Win("Animals");
        var (coins, keys) = (Wallet.TotalCoins, Wallet.TotalKeys);

        SignInOn("laptop");
        Assert.Equal((coins, keys, 2, 1), (Wallet.TotalCoins, Wallet.TotalKeys, Untimed("Animals").lastUnlockedLevelEasy, Feat.All[0].Progress));
        Win("Ocean");
        // A purchase raises no count, and the game is closed before the next sync.
        Profile.UpdateTotalCoin(-30, CoinType.spentCoins);
        Wallet.AddToEnabledAvatars(20);
        CategoryLocks.Open(12);

        On("desk").Sync();
        Assert.Equal((coins - 30, 2, true), (Wallet.TotalCoins, Untimed("Ocean").lastUnlockedLevelEasy, CategoryLocks.IsOpen(12)));
        Assert.Contains("20", Wallet.EnableAvatar);
        Profile.UpdatePowerCount(GameDataType.CharRevealPower, 5);

        On("laptop").Sync();
        Assert.Equal((coins - 30, 6, 2), (Wallet.TotalCoins, Wallet.PowerHintCount, Wallet.TotalPlayedGames));
        On("desk").Sync();
        Assert.Equal((coins - 30, 6, 2), (Wallet.TotalCoins, Wallet.PowerHintCount, Stored.GetInt("TotalCompletedLevels")));
    }

    [Fact]
    public void A_window_that_was_left_long_ago_undoes_nothing_when_it_is_closed()
    {
        On("desk").Sync();
        Profile.UpdateTotalCoin(-20, CoinType.spentCoins);
        Game.Run.Pause(true);
        Ask(Op.Set, Tables.Profile, values: new() { ["CoinBalance"] = 550 });
        Assert.Equal(550, CoinsAfterQuitting());
    }

    [Fact]
    public void What_a_video_pays_is_kept_in_the_cloud_though_the_game_is_closed_right_after_it()
    {
        On("desk").Sync();
        Game.Run.Interrupt(true);
        Profile.UpdateTotalCoin(25, CoinType.freeCoins);
        Game.Run.Interrupt(false);
        Assert.Equal(75, CoinsAfterQuitting());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_write_of_which_the_machine_never_heard_does_not_undo_what_the_other_one_buys_afterwards(bool isForgotten)
    {
        On("desk").Sync();
        SignInOn("laptop");
        On("desk").Sync();
        Game.Run.Files.Flush();
        using var disk = new TemporaryFolder(FolderOf("desk"));
        Server.Meddle = (request, answer) => answer() is var given && request.Op == Op.Set ? Outcome.Failed : given;
        Profile.UpdateTotalCoin(100, CoinType.purchasedCoins);
        Game.Sync();
        Refuse(_ => true);

        On("laptop");
        Recover();
        Game.Sync();
        Profile.UpdateTotalCoin(520, CoinType.purchasedCoins);
        Game.Sync();
        // The game was killed before its files had heard even of the purchase.
        if (isForgotten) File.Copy(disk.File("Preferences.txt"), Path.Combine(FolderOf("desk"), "Preferences.txt"), overwrite: true);
        foreach (var machine in new[] { "desk", "laptop" })
        {
            On(machine).Sync();
            Assert.Equal(670, Wallet.TotalCoins);
        }
    }

    [Theory]
    [InlineData(false, false, false)]
    [InlineData(true, false, false)]
    [InlineData(true, true, false)]
    [InlineData(true, false, true)]
    public void What_is_bought_at_once_after_a_game_was_killed_stays(bool isServerAway, bool playsAlone, bool isKilledAgain)
    {
        On("desk").Sync();
        Profile.UpdateTotalCoin(100, CoinType.purchasedCoins);
        Game.Run.Files.Flush();
        using var disk = new TemporaryFolder(FolderOf("desk"));
        // The cloud gets the wallet, and the game is killed before its files have heard of that.
        Game.Sync();
        Quit();
        File.Copy(disk.File("Preferences.txt"), Path.Combine(FolderOf("desk"), "Preferences.txt"), overwrite: true);
        Refuse(_ => isServerAway);
        On("desk", start: playsAlone ? Alone : null);
        Profile.UpdateTotalCoin(520, CoinType.purchasedCoins);
        Game.Sync();
        if (isKilledAgain) Kill("desk");
        if (isServerAway)
        {
            Recover();
            On("desk").Sync();
        }
        Assert.Equal((670, 670), (Wallet.TotalCoins, RowOf(Tables.Profile)!.Number("CoinBalance")));
    }

    [Theory]
    [InlineData(500, 0)]
    [InlineData(0, 500)]
    public void What_is_bought_on_one_of_two_copies_of_a_folder_stays_after_an_evening_without_the_server(int onDesk, int onLaptop)
    {
        On("desk").Sync();
        Refuse(_ => true);
        On("desk").Sync();
        Profile.UpdateTotalCoin(100, CoinType.purchasedCoins);
        Quit();
        Directory.Move(new TemporaryFolder(FolderOf("desk")).Path, FolderOf("laptop"));

        On("laptop");
        Profile.UpdateTotalCoin(onLaptop, CoinType.purchasedCoins);
        Game.Sync();
        Quit();
        Recover();
        On("desk").Sync();
        Profile.UpdateTotalCoin(onDesk, CoinType.purchasedCoins);
        Game.Sync();
        foreach (var machine in new[] { "laptop", "desk" })
        {
            On(machine).Sync();
            Assert.Equal(650, Wallet.TotalCoins);
        }
    }

    [Theory]
    [InlineData("https://localhost:7421", false)]
    [InlineData("https://localhost:7420", true)]
    public void A_machine_that_has_changed_nothing_undoes_no_purchase_when_the_server_moves_or_loses_its_rows(string address, bool isEmptied)
    {
        On("desk").Sync();
        SignInOn("laptop");
        On("laptop", start: At(address)).Sync();
        Profile.UpdateTotalCoin(620, CoinType.purchasedCoins);
        Game.Sync();
        if (isEmptied) LoseRows();
        foreach (var machine in new[] { "desk", "laptop", "desk" }) On(machine, start: At(address)).Sync();
        Assert.Equal((670, 670), (Wallet.TotalCoins, RowOf(Tables.Profile)!.Number("CoinBalance")));
    }

    [Fact]
    public void An_old_row_that_has_the_same_wallet_again_makes_no_later_purchase_pass_for_an_old_one()
    {
        On("desk").Sync();
        var old = RowOf(Tables.Profile)!;
        // As when a bet comes back.
        foreach (var coins in new[] { -10, 10 })
        {
            Profile.UpdateTotalCoin(coins, CoinType.freeCoins);
            Game.Sync();
        }
        SignInOn("laptop");
        Ask(Op.Put, Tables.Profile, values: old);
        On("desk").Sync();
        Profile.UpdateTotalCoin(500, CoinType.purchasedCoins);
        Game.Sync();
        On("laptop").Sync();
        Assert.Equal((550, 550), (Wallet.TotalCoins, RowOf(Tables.Profile)!.Number("CoinBalance")));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(500)]
    public void What_is_bought_alone_is_news_to_the_server_and_nothing_else_is(int boughtAlone)
    {
        On("desk").Sync();
        SignInOn("laptop");
        On("desk", start: Alone).Sync();
        Profile.UpdateTotalCoin(boughtAlone, CoinType.purchasedCoins);
        Game.Sync();
        if (boughtAlone == 0)
        {
            On("laptop").Sync();
            Profile.UpdateTotalCoin(100, CoinType.purchasedCoins);
            Game.Sync();
        }
        On("desk").Sync();
        On("laptop").Sync();
        Assert.Equal(boughtAlone == 0 ? 150 : 550, Wallet.TotalCoins);
    }

    [Fact]
    public void Without_a_server_an_older_cloud_file_takes_nothing_back()
    {
        using var folder = new TemporaryFolder();
        var cloud = folder.File(LocalCloud.FileName);
        Play(() => { });
        var old = File.ReadAllBytes(cloud);
        Play(() => Profile.UpdateTotalCoin(100, CoinType.purchasedCoins));
        // As a power cut leaves it.
        File.WriteAllBytes(cloud, old);
        Play(() => Assert.Equal(150, Wallet.TotalCoins));

        void Play(Action deed)
        {
            using var session = new Session(folder.Path);
            session.Sync();
            deed();
            session.Sync();
        }
    }

    [Fact]
    public void A_game_that_has_stopped_saving_sends_nothing_either()
    {
        Game.Sync();
        Game.Run.Files.Flush();
        var file = Path.Combine(Game.Folder, "UserData.xml");
        using (File.Open(file, FileMode.Open, FileAccess.Read, FileShare.None)) Game.Run.Files.Read("UserData.xml", _ => (string?)null);
        Profile.UpdateTotalCoin(100, CoinType.purchasedCoins);
        Game.Wait(3);
        Assert.Equal((true, 50), (Game.Run.Files.HasStopped, RowOf(Tables.Profile)!.Number("CoinBalance")));
    }

    [Fact]
    public void The_rising_road_that_has_begun_again_goes_on_from_there_and_the_cloud_keeps_its_end()
    {
        Game.Sync();
        const int last = UserProfile.TotalUpWardTimerLevels;
        UserDataManager.instance.UpWordTimerLevels.Store(new() { LevelNo = last, Status = 1 });
        Stored.SetInt(TimedRising.Unlocked, last);
        DataBaseManager.Instance.UpdateLevelProgressDataInAWS();
        Game.Sync();
        Stored.SetInt(TimedRising.Unlocked, 2);
        DataBaseManager.Instance.UpdateLevelProgressDataInAWS();
        Game.Sync();
        Assert.Equal((2, last), (Stored.GetInt(TimedRising.Unlocked), RowOf(Tables.Levels)!.Number("UpWordTimer")));
    }

    [Fact]
    public void A_screen_that_stood_open_shows_what_was_done_on_the_other_machine()
    {
        Game.Sync();
        Game.Wait(4);
        Open("EpisodeScreenCasual");
        ReturnAfter(Tables.Levels, new() { ["Casual"] = 4 });
        Assert.Equal("level-4", Game.Get("currentLevelAnimation").Parent!.Name);

        Press("btnClose");
        Open("EpisodeScreen");
        ReturnAfter(Tables.Levels, new() { ["Easy"] = "1=4", ["UnlockedCatagory"] = "12" });
        Assert.Equal(("Level 4", false), (Game.Get("category-1").Find("Progress/Count")!.Get<Text>()!.Value, Game.Get("category-12").Find("Price")!.Active));

        UserDataManager.instance.UpdateAchievementsProgress(AchievementIds.CasualLevelsWon, 1000);
        MainScreen.instance!.OnNotificationStatus();
        Open("AchievementScreen");
        Assert.NotNull(Game.TryGet("btn-collect"));
        ReturnAfter(Tables.Profile, new() { ["CoinBalance"] = 1720, ["CompletedAchievementIds"] = $"{AchievementIds.CasualLevelsWon}_1_0" });
        Assert.Equal((true, null, 0), (Game.Sees("1,720"), Game.TryGet("btn-collect"), MainScreen.instance.notificationStatus));

        Open("P_Customise");
        var price = Game.Get("patternItem_4").Find("coin")!;
        Assert.True(price.Active);
        ReturnAfter(Tables.Profile, new() { ["Patterns"] = "4" });
        Assert.False(price.Active);
    }

    [Fact]
    public void Nothing_points_at_an_award_on_home_that_the_other_machine_has_collected()
    {
        Game.Sync();
        UserDataManager.instance.UpdateAchievementsProgress(AchievementIds.CasualLevelsWon, 1000);
        MainScreen.instance!.OnNotificationStatus();
        Game.Wait(1);
        Assert.NotNull(Game.TryGet("ach-help-container"));
        ReturnAfter(Tables.Profile, new() { ["CompletedAchievementIds"] = $"{AchievementIds.CasualLevelsWon}_1_0" });
        Assert.Null(Game.TryGet("ach-help-container"));
    }

    [Theory]
    [InlineData("UpWordScreen", "UpWordTimer")]
    [InlineData("EpisodeExtraMode", "RushMode")]
    public void A_page_that_stood_open_names_the_level_that_comes_next(string page, string road)
    {
        Game.Sync();
        Open(page);
        ReturnAfter(Tables.Levels, new() { [road] = 7 });
        Assert.True(Game.Sees("Level 7"));
    }

    [Fact]
    public void A_wallet_that_a_server_has_lost_and_could_not_take_back_undoes_no_later_purchase()
    {
        On("desk").Sync();
        var old = RowOf(Tables.Profile)!;
        Profile.UpdateTotalCoin(100, CoinType.purchasedCoins);
        Game.Sync();
        SignInOn("laptop");
        Ask(Op.Put, Tables.Profile, values: old);
        Refuse(request => request.Op is Op.Put or Op.Set);
        On("desk").Sync();

        On("laptop");
        Recover();
        Game.Sync();
        Profile.UpdateTotalCoin(200, CoinType.purchasedCoins);
        Game.Sync();
        On("desk").Sync();
        Assert.Equal(350, Wallet.TotalCoins);
    }

    [Fact]
    public void Who_has_bought_the_same_on_both_machines_keeps_what_is_bought_on_one_of_them_later()
    {
        On("desk").Sync();
        SignInOn("laptop");
        Refuse(_ => true);
        Profile.UpdateTotalCoin(100, CoinType.purchasedCoins);
        On("desk");
        Recover();
        Profile.UpdateTotalCoin(100, CoinType.purchasedCoins);
        Game.Sync();
        On("laptop").Sync();

        On("desk").Sync();
        Profile.UpdateTotalCoin(200, CoinType.purchasedCoins);
        Game.Sync();
        On("laptop").Sync();
        Assert.Equal(350, Wallet.TotalCoins);
    }

    [Fact]
    public void A_won_level_leads_to_the_one_after_it_though_the_other_machine_is_further()
    {
        Game.Sync();
        Game.OpenLevel(GameMode.Casual);
        Game.WinLevel();
        ReturnAfter(Tables.Levels, new() { ["Casual"] = 9 });
        Game.Choose("btnNextLevel", "GamePlay");
        Assert.Equal((3, 9), (UserProfile.CurrentLevel, Stored.GetInt(CasualMode.Unlocked)));
    }

    [Fact]
    public void Levels_won_apart_are_merged_and_the_wallet_is_that_of_who_played_more()
    {
        On("desk").Sync();
        SignInOn("laptop");
        Refuse(_ => true);
        Win("Ocean");
        Wallet.AddToEnabledFonts(5);

        On("desk");
        Recover();
        Win("Animals");
        Win("Animals", level: 2);
        Profile.UpdateTotalCoin(700, CoinType.purchasedCoins);
        var coins = Wallet.TotalCoins;
        Game.Sync();

        foreach (var machine in new[] { "laptop", "desk" })
        {
            On(machine).Sync();
            Assert.Equal((coins, 3, 2), (Wallet.TotalCoins, Untimed("Animals").lastUnlockedLevelEasy, Untimed("Ocean").lastUnlockedLevelEasy));
            Assert.Contains("5", Wallet.EnableFont);
        }
    }

    [Fact]
    public void Themes_finished_on_two_machines_count_together_and_each_of_their_stars_is_paid_once()
    {
        On("desk").Sync();
        Finish("Animals", "Nature");
        CollectStar();
        Assert.Equal((150, 1, 2), Award());
        SignInOn("laptop");
        Assert.Equal((150, 1, 2), Award());
        Finish("Ocean");
        Game.Sync();
        On("desk").Sync();
        Assert.Equal((150, 1, 3), Award());

        // Now the second star waits on both, and neither knows that the other takes it.
        Refuse(_ => true);
        CollectStar();
        On("laptop");
        CollectStar();
        Recover();
        foreach (var machine in new[] { "laptop", "desk", "laptop" })
        {
            On(machine).Sync();
            Assert.Equal((300, 2, 3), Award());
        }

        static (int Coins, int Stars, float Score) Award()
        {
            var award = UserDataManager.instance.achDetails.Single(achievement => achievement.id == "3");
            return (Wallet.TotalCoins, award.star, award.Current.currentScore);
        }

        void Finish(params string[] themes)
        {
            foreach (var theme in themes.Select(Untimed))
            {
                foreach (var difficulty in CategoryDetails_WithoutTimer.Difficulties) theme.RaiseTo(difficulty, 21, 20);
                UserDataManager.instance.UpdateAchievementsProgress(AchievementIds.UntimedThemesFinished);
            }
            UserDataManager.instance.UpdateWithoutTimerXMLData();
            DataBaseManager.Instance.UpdateLevelProgressDataInAWS();
        }

        void CollectStar()
        {
            Game.Wait(4);
            Open("AchievementScreen");
            Press("btn-collect");
            Game.Sync();
        }
    }

    [Fact]
    public void A_lost_match_does_not_make_the_row_count_as_damaged()
    {
        On("desk").Sync();
        UserProfile.Instance.UpdateTotalCoin(500, CoinType.purchasedCoins);
        Wallet.setMultiplayerMatchResult(-1);
        SignInOn("laptop");
        Assert.Equal((550, -1), (Wallet.TotalCoins, Wallet.TwoPlayerWinstick));
    }

    [Fact]
    public void What_was_bought_while_the_server_was_away_stays_at_equal_counts()
    {
        Game.Sync();
        Refuse(request => request.Op != Op.Read);
        Profile.UpdateTotalCoin(500, CoinType.purchasedCoins);
        Game.Sync();

        On("home");
        Recover();
        Game.Sync();
        Assert.Equal((550, 550), (Wallet.TotalCoins, RowOf(Tables.Profile)!.Number("CoinBalance")));
    }

    [Fact]
    public void A_write_whose_answer_was_lost_does_not_pass_for_a_change_on_another_machine()
    {
        Game.Sync();
        Server.Meddle = (request, answer) => answer() is var given && request.Op == Op.Set ? Outcome.Failed : given;
        Profile.UpdateTotalCoin(-10, CoinType.spentCoins);
        Game.Sync();
        Recover();
        // As when a bet comes back: the wallet is again the one that was last confirmed.
        Profile.UpdateTotalCoin(10, CoinType.freeCoins);
        Game.Run.Pause(true);
        Assert.Equal(50, RowOf(Tables.Profile)!.Number("CoinBalance"));
        Game.Run.Pause(false);
        Game.Sync();
        Assert.Equal((50, 50), (Wallet.TotalCoins, RowOf(Tables.Profile)!.Number("CoinBalance")));
    }

    [Fact]
    public void A_wallet_that_is_on_its_way_is_not_sent_again_when_the_window_is_left()
    {
        Game.Sync();
        Server.Requests.Clear();
        Profile.UpdateTotalCoin(7, CoinType.freeCoins);
        Game.WaitFor("write", () => Sent(Op.Set, Tables.Profile).Any());
        Game.Run.Pause(true);
        Assert.Single(Sent(Op.Set, Tables.Profile));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_game_that_stays_open_keeps_what_is_bought_on_the_other_machine(bool leavesWindow)
    {
        Game.Sync();
        Game.Run.Pause(leavesWindow);
        Ask(Op.Set, Tables.Profile, values: new() { ["CoinBalance"] = 950 });
        Game.Run.Pause(false);
        Game.Wait(leavesWindow ? .5 : 30);

        Wallet.UpdateTotalPlayedGamesInDatabase(increase: true);
        Game.Sync();
        Assert.Equal((950, 950), (Wallet.TotalCoins, RowOf(Tables.Profile)!.Number("CoinBalance")));
    }

    [Fact]
    public void A_game_that_found_an_empty_server_keeps_what_is_bought_later_on_a_copy_of_its_folder()
    {
        Game.Sync();
        LoseRows();
        Refuse(_ => true);
        On("home");
        Profile.UpdateTotalCoin(520, CoinType.purchasedCoins);
        Recover();
        Game.Sync();

        Game.Run.Pause(true);
        // The copy numbers its wallets in the same field.
        var number = CloudWallet.Number;
        Ask(Op.Set, Tables.Profile, values: new() { ["CoinBalance"] = 1090, [number.fieldKey] = int.Parse(number.fieldValue) + 1 });
        Game.Run.Pause(false);
        Game.Sync();
        Assert.Equal((1090, 1090), (Wallet.TotalCoins, RowOf(Tables.Profile)!.Number("CoinBalance")));
    }

    [Fact]
    public void A_purchase_between_the_read_and_the_write_of_an_idle_machine_stays()
    {
        Game.Sync();
        Server.Meddle = (request, answer) =>
        {
            if (request is { Op: Op.Read, Table: Tables.Levels }) Ask(Op.Set, Tables.Profile, values: new() { ["CoinBalance"] = 950 });
            return answer();
        };
        Wallet.UpdateTotalPlayedTime(5);
        Game.Sync();
        Assert.Equal(950, RowOf(Tables.Profile)!.Number("CoinBalance"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_wallet_that_comes_late_undoes_nothing_that_was_won_on_the_other_machine(bool hasLostWrite)
    {
        Game.Sync();
        Refuse(request => hasLostWrite && request.Op == Op.Set);
        Profile.UpdateTotalCoin(10, CoinType.freeCoins);
        Game.Sync();
        Server.Meddle = (request, answer) =>
        {
            if (request is not { Op: Op.Read, Table: Tables.Levels }) return answer();
            PlayElsewhere(coins: 950, games: 1);
            Recover();
            return answer();
        };
        Profile.UpdateTotalCoin(10, CoinType.freeCoins);
        Game.Sync();
        // A prize would go into a wallet that is about to give way.
        Assert.Equal((950, false), (RowOf(Tables.Profile)!.Number("CoinBalance"), DataBaseManager.Instance.IsInStep));
        Game.Sync();
        Assert.Equal((950, 1, true), (Wallet.TotalCoins, Wallet.TotalPlayedGames, DataBaseManager.Instance.IsInStep));
    }

    [Fact]
    public void What_is_bought_just_before_the_game_is_closed_arrives_though_the_other_machine_has_just_written()
    {
        Game.Sync();
        PlayElsewhere(coins: 40, games: 0);
        Profile.UpdateTotalCoin(500, CoinType.purchasedCoins);
        Assert.Equal(550, CoinsAfterQuitting());
    }

    [Fact]
    public void What_is_earned_a_second_time_just_before_the_game_is_closed_arrives_though_it_was_spent_on_the_other_machine()
    {
        Game.Sync();
        Profile.UpdateTotalCoin(25, CoinType.freeCoins);
        Game.Sync();
        PlayElsewhere(coins: 50, games: 0);
        Game.Wait(30);
        Profile.UpdateTotalCoin(25, CoinType.freeCoins);
        Assert.Equal(75, CoinsAfterQuitting());
    }

    [Fact]
    public void A_wallet_is_not_late_because_the_other_machine_is_back_at_the_same_one()
    {
        Game.Sync();
        foreach (var coins in new[] { 40, 50 }) PlayElsewhere(coins, games: 0);
        Game.Wait(30);
        Profile.UpdateTotalCoin(500, CoinType.purchasedCoins);
        Game.Run.Pause(true);
        Assert.Equal(550, RowOf(Tables.Profile)!.Number("CoinBalance"));
    }

    [Fact]
    public void A_server_that_is_back_gets_what_it_has_missed_and_then_nothing_but_reads()
    {
        Game.Sync();
        Refuse(_ => true);
        Profile.UpdateTotalCoin(500, CoinType.purchasedCoins);
        Game.Sync();
        Recover();
        Game.Wait(30);
        Assert.Equal(550, RowOf(Tables.Profile)!.Number("CoinBalance"));

        Server.Requests.Clear();
        Game.Wait(60);
        Assert.Equal([Op.Read, Op.Read], Server.Requests.Select(request => request.Op));
    }

    [Fact]
    public void Leaving_the_window_pushes_without_another_frame()
    {
        Game.Sync();
        Profile.UpdateTotalCoin(7, CoinType.freeCoins);
        Game.Run.Pause(true);
        Assert.Equal(57, RowOf(Tables.Profile)!.Number("CoinBalance"));
    }

    [Theory]
    [InlineData(57)]
    [InlineData(950)]
    public void What_a_sync_had_read_before_the_window_was_left_takes_no_coins_back(int coins)
    {
        Game.Sync();
        Profile.UpdateTotalCoin(7, CoinType.freeCoins);
        Game.WaitFor("sync", () => DataBaseManager.Instance.IsSyncing);
        Game.Run.Pause(true);
        if (coins != 57) PlayElsewhere(coins, games: 0);
        Game.Run.Pause(false);
        Game.Sync();
        Assert.Equal((coins, coins), (Wallet.TotalCoins, RowOf(Tables.Profile)!.Number("CoinBalance")));
    }

    [Fact]
    public void A_new_player_gets_whole_rows_and_later_syncs_leave_the_erasure_alone()
    {
        Game.Sync();
        var levels = RowOf(Tables.Levels)!;
        Assert.Equal((54, 11, "NA"), (RowOf(Tables.Profile)!.Count, levels.Count, levels.Text("Easy")));

        Ask(Op.Set, Tables.Profile, values: new() { ["delete_request_status"] = true });
        Profile.UpdateTotalCoin(1, CoinType.freeCoins);
        Game.Sync();
        Assert.Equal((51, true), (RowOf(Tables.Profile)!.Number("CoinBalance"), RowOf(Tables.Profile)!.Flag("delete_request_status")));
    }

    [Fact]
    public void The_operators_coins_are_credited_once_and_only_when_taken_out_of_the_row()
    {
        Game.Sync();
        Ask(Op.Set, Tables.Profile, values: new() { ["CoinsToAdd"] = 40 });
        Refuse(request => request.Values.ContainsKey("CoinsToAdd"));
        On("home").Sync();
        Assert.Equal(50, Wallet.TotalCoins);

        Recover();
        On("home").Sync();
        On("home").Sync();
        Assert.Equal((90, 0), (Wallet.TotalCoins, RowOf(Tables.Profile)!.Number("CoinsToAdd")));

        Ask(Op.Set, Tables.Profile, values: new() { ["CoinsToAdd"] = int.MaxValue });
        On("home").Sync();
        Assert.Equal(int.MaxValue, Wallet.TotalCoins);
    }

    [Fact]
    public void The_operators_coins_are_there_though_the_game_is_closed_as_they_are_taken_out_of_the_row()
    {
        Game.Sync();
        Ask(Op.Set, Tables.Profile, values: new() { ["CoinsToAdd"] = 40 });
        On("home").WaitFor("answer to come", () => RowOf(Tables.Profile)!.Number("CoinsToAdd") == 0);
        Assert.Equal(50, Wallet.TotalCoins);
        On("home").Sync();
        Assert.Equal(90, Wallet.TotalCoins);
    }

    public static TheoryData<string, string, string> Damage => new()
    {
        { Tables.Profile, "", """{"CoinBalance":3}""" },
        { Tables.Profile, "", """{"TotalPlayedGames":99,"CoinBalance":"many"}""" },
        { Tables.Profile, "", """{"TotalPlayedGames":99,"CoinBalance":-5}""" },
        { Tables.Profile, "", """{"TotalPlayedGames":0,"Avatars":"","Fonts":",x,","UserNickName":"a\u0000","CompletedAchievementIds":"x_y;;9999_1_1"}""" },
        { Tables.Levels, "", """{"Easy":"1=x,=,999=4,2=-8","Timer":7,"Casual":-1,"UnlockedCatagory":"0,999,x"}""" },
        { Tables.SavedGames, "GLMGameData", """{"Data":"{\"UniqueId\":\"a\",\"CatDetailsList_WithTimer\":[null,{\"_categoryId\":999}]}"}""" },
        { Tables.SavedGames, "GLMGameData", """{"Data":"[1,"}""" },
    };

    [Theory, MemberData(nameof(Damage))]
    public void A_damaged_row_costs_nothing_that_is_on_the_device(string table, string key, string json)
    {
        Game.Sync();
        Profile.UpdateTotalCoin(200, CoinType.freeCoins);
        Untimed("Animals").lastUnlockedLevelEasy = 4;
        UserDataManager.instance.UpdateWithoutTimerXMLData();
        Game.Sync();
        var before = State();
        Ask(Op.Put, table, key, CloudJson.ReadRow(System.Text.Encoding.UTF8.GetBytes(json)));

        On("home").Sync();
        Assert.Equal(before, State());
        Assert.Equal(250, RowOf(Tables.Profile)!.Number("CoinBalance"));

        static string State() => $"{ProfileRow.Summary} {string.Join(',', Wallet.EnableFont)} {string.Join(' ', LevelRow.GetLevelDataAttributesForLaunch())}";
    }

    [Fact]
    public void Nothing_is_written_until_it_has_been_read_and_no_waiting_notice_stays()
    {
        Refuse(request => request is { Op: Op.Read, Table: Tables.Levels });
        Game.Sync();
        Assert.True(DataBaseManager.Instance.removedFBSyncLoading);
        Refuse(request => request is { Op: Op.Read, Table: Tables.SavedGames });
        Assert.Null(RowOf(Tables.Profile));

        Profile.UpdateTotalCoin(1, CoinType.freeCoins);
        Game.Sync();
        Assert.NotNull(RowOf(Tables.Profile));
        Assert.Empty(Sent(Op.Put, Tables.SavedGames));
    }

    [Fact]
    public void Statistics_are_sent_once_and_kept_until_they_have_arrived()
    {
        Game.Sync();
        var statistics = UserDataManager.instance.Statistics;
        statistics.GetAggregatedData(-1)["CasualPlayed"] = 3;
        Refuse(request => request.Op == Op.Add);
        DataBaseManager.Instance.UpdateAggregatedDataInAWS();
        Game.Wait(.1);

        Recover();
        Server.Requests.Clear();
        DataBaseManager.Instance.UpdateAggregatedDataInAWS();
        DataBaseManager.Instance.UpdateAggregatedDataInAWS();
        statistics.GetAggregatedData(-1)["CasualPlayed"]++;
        Game.Wait(.1);
        var sent = Assert.Single(Sent(Op.Add, Tables.CategoryCounters));
        Assert.Equal(("-1/Casual", 3, 1), (sent.Key, sent.Values.Number("CasualPlayed"), statistics.GetAggregatedData(-1)["CasualPlayed"]));
    }

    [Fact]
    public void The_later_choice_about_ads_holds_on_both_machines()
    {
        On("desk").Sync();
        SignInOn("laptop");
        Game.Wait(5);
        Open("PersonalizeOfferOff");
        Press("btnOff");
        Press("btnAgree");

        On("desk").Sync();
        Assert.Equal((false, 1), (GDPRController.UserGDPR_Data.ads_personalized_status, GoogleAdMobController.Instance.npaValue));
    }

    [Fact]
    public void A_refusal_of_tailored_ads_outlives_a_later_accept()
    {
        On("desk").Sync();
        GDPRController.ChoosePersonalizedAds(false);
        AWSManager.Instance.UpdatePersonalizeData();
        var code = AWSManager.Instance.Code;
        On("laptop", Monday.AddDays(1)).Sync();
        GDPRController.UserGDPR_Data.ads_personalized_timeStamp = GDPRController.GetCurrentTime();
        DataBaseManager.Instance.SignIn(code);
        Game.Sync();
        Assert.False(GDPRController.UserGDPR_Data.ads_personalized_status);
        On("desk", Monday.AddDays(2)).Sync();
        Assert.False(GDPRController.UserGDPR_Data.ads_personalized_status);
    }

    [Fact]
    public void A_reset_begins_anew_under_another_identity()
    {
        Game.Sync();
        Win("Animals");
        var (identity, code) = (AWSManager.Instance.UniqueId, AWSManager.Instance.Code);
        Game.Sync();

        DataBaseManager.Instance.ResetSyncGLMData(null);
        Assert.All(UserDataManager.instance.achDetails, award => Assert.Equal(0, award.Current.currentScore));
        Game.Sync();
        Assert.NotEqual(identity, AWSManager.Instance.UniqueId);
        Assert.Equal((0, "NA"), (RowOf(Tables.Profile)!.Number("TotalPlayedGames"), RowOf(Tables.Levels)!.Text("Easy")));

        DataBaseManager.Instance.ResetSyncGLMData(code);
        Game.Sync();
        Assert.Equal((1, 2), (Wallet.TotalPlayedGames, Untimed("Animals").lastUnlockedLevelEasy));
    }

    /// <summary>The other machine writes its wallet, which builds on that of the cloud.</summary>
    void PlayElsewhere(int coins, int games) => Ask(Op.Set, Tables.Profile, values: new()
    {
        ["CoinBalance"] = coins,
        [ProfileRow.Games] = games,
        [WalletNumber.Field + "elsewhere"] = WalletNumber.Of(RowOf(Tables.Profile)!)!.Value + 1,
    });

    /// <summary>What the cloud has when the game is closed.</summary>
    int? CoinsAfterQuitting()
    {
        var code = AWSManager.Instance.Code;
        Quit();
        return Server.Ask(new(code, Op.Read, Tables.Profile), Monday).Rows.Single().Number("CoinBalance");
    }

    void Win(string theme, int level = 1)
    {
        Game.Wait(1);
        while (Top is not ("" or "MainScreen")) Quillmoor.Controllers.StackManager.Instance.PopScreen()!.Destroy();
        Game.Frame();
        Game.OpenLevel(GameMode.Classic_WithoutTimer, theme, level, DifficultyType.Easy);
        Game.WinLevel();
    }

    /// <summary>The player leaves the window, and changes something on his other machine.</summary>
    void ReturnAfter(string table, CloudRow changes)
    {
        Game.Run.Pause(true);
        Ask(Op.Set, table, values: changes);
        Game.Run.Pause(false);
        Game.Wait(1);
    }
}
