using System.Reflection;
using System.Xml.Linq;
using Quillmoor.Controllers;

namespace Gridlume.Tests;

public sealed class ProfileTests : IDisposable
{
    static readonly DateTimeOffset Noon = Session.FirstDay;

    readonly TemporaryFolder folder = new();

    static UserProfile Profile => UserProfile.Instance;
    static UserDataManager Store => UserDataManager.instance;

    public void Dispose() => folder.Dispose();

    Session Start(DateTimeOffset? now = null) => new(folder.Path, now: now ?? Noon);

    string FileOf(string name) => folder.File(name);

    [Fact]
    public void A_new_player_has_a_purse_a_name_and_the_free_items()
    {
        using (var session = Start())
        {
            var wallet = Profile.UserProfileData_;
            Assert.Equal((50, 10, 100, 10), (Profile.GetTotalCoin(), Profile.GetTotalKey(), wallet.FreeCoins, wallet.FreeKeys));
            GameDataType[] powers = [GameDataType.WordRevealPower, GameDataType.CharRevealPower, GameDataType.EyePower, GameDataType.TapRevealPower];
            Assert.Equal([1, 1, 3, 3], powers.Select(Profile.GetPowerCount));
            Assert.Matches("^Guest[0-9]{6,7}$", wallet.UserName);
            Assert.Equal("6/1/2026 12:00:00 PM", wallet.LastPlayedTime);
            Assert.Equal(["0", "1", "2"], wallet.EnablePattern);
            Assert.Superset(new HashSet<string> { "0", "5" }, wallet.EnableColor.ToHashSet());
            Assert.Equal(("1", "0"), (session.Run.Preferences.GetString("statusPattern0"), session.Run.Preferences.GetString("statusPattern1")));
            Assert.Equal((39, 0), (Profile.customiseData.AvatarDataList.Count, Profile.playerAvatar));
        }
        Assert.All(["UserData.xml", "AggregatedData.xml"], file => Assert.DoesNotContain('<', File.ReadAllText(FileOf(file))));
    }

    [Fact]
    public void Coins_keys_and_powers_are_booked_told_and_kept()
    {
        using (Start())
        {
            List<(GameDataType, int)> told = [];
            UserProfile.OnGameDataUpdatedEvent += (kind, total) => told.Add((kind, total));
            (UserProfile.CurrentGameMode, UserProfile.mode, UserProfile.category) = (GameMode.Classic_WithoutTimer, DifficultyType.Easy, "Food");

            Profile.UpdateTotalCoin(100, CoinType.purchasedCoins);
            Profile.UpdateTotalCoin(-30, CoinType.freeCoins);
            Profile.SetTotalCoin(25, CoinType.purchasedCoins, coinsFromAdmin: true);
            Profile.UpdateTotalKey(4, KeyType.purchasedKeys);
            Profile.UpdateTotalKey(-14, KeyType.spentKeys);
            Profile.UpdatePowerCount(GameDataType.CharRevealPower, -1);
            Profile.UpdatePowerCount(GameDataType.CharRevealPower, -1, updateFromSync: true);
            Profile.GetRewardDataFromString("coin-5,magnifyer-0,hint-1,tap-3,eyepower-2-9,key").ForEach(Profile.UpdateReward);

            Assert.Equal(
                [(GameDataType.Coin, 150), (GameDataType.Coin, 120), (GameDataType.Coin, 145), (GameDataType.Key, 14), (GameDataType.Key, 0),
                (GameDataType.CharRevealPower, 0), (GameDataType.CharRevealPower, -1), (GameDataType.Coin, 150), (GameDataType.CharRevealPower, 0), (GameDataType.EyePower, 5)], told);
        }
        using (Start())
        {
            var wallet = Profile.UserProfileData_;
            Assert.Equal((150, 30, 130, 100), (wallet.TotalCoins, wallet.SpentCoins, wallet.FreeCoins, wallet.PurchasedCoins));
            Assert.Equal((0, 14, 10, 4), (wallet.TotalKeys, wallet.SpentKeys, wallet.FreeKeys, wallet.PurchasedKeys));
            var food = Store.Statistics.GetAggregatedData(4);
            Assert.Equal((30, 1), (food["ClassicEasyCoinSpent"], food["ClassicEasyHintUsed"]));
        }
    }

    [Fact]
    public void All_that_a_wallet_and_a_theme_hold_is_stored()
    {
        using var session = Start();
        ComesBack<UserProfileData>();
        ComesBack<CategoryDetails_WithTimer>();
        ComesBack<CategoryDetails_WithoutTimer>();

        static void ComesBack<T>() where T : class, IXmlRecord, new()
        {
            var (record, number) = (new T(), 1000);
            var fields = typeof(T).GetFields(BindingFlags.Public | BindingFlags.Instance);
            foreach (var field in fields)
            {
                number++;
                if (field.GetValue(record) is List<string> list) list.Add($"{number}");
                else field.SetValue(record, field.GetValue(record) switch { bool flag => !flag, string => $"{number}", var old => Convert.ChangeType(number, old!.GetType()) });
            }
            XmlToClass.ClassToXml(record, "Record");
            var read = XmlToClass.xmlToClass<T>("Record");
            Assert.All(fields, field => Assert.Equal(field.GetValue(record), field.GetValue(read)));
        }
    }

    /// <summary>Each of these brings keys, a gift or an award.</summary>
    [Fact]
    public void A_level_opens_the_next_once_and_a_theme_is_finished_once()
    {
        var (timed, untimed) = (new CategoryDetails_WithTimer(), new CategoryDetails_WithoutTimer());
        Finish(timed, timed.categoryTotalLevels, DifficultyType.WithTimer);
        Finish(untimed, untimed.LevelsOfDifficulty, [.. CategoryDetails_WithoutTimer.Difficulties]);
        Assert.Equal((timed.categoryTotalLevels, untimed.LevelsOfDifficulty), (timed.collectedKeys, untimed.collectedKeysHard));

        // What another machine has reached.
        var behind = new CategoryDetails_WithTimer();
        Assert.Equal((true, false), (behind.RaiseTo(DifficultyType.WithTimer, 5, 4), behind.RaiseTo(DifficultyType.WithTimer, 3, 2)));
        Assert.Equal((5, 4), (behind.categoryLastUnlockedLevels, behind.collectedKeys));

        static void Finish(CategoryDetails theme, int levels, params DifficultyType[] difficulties)
        {
            foreach (var difficulty in difficulties)
            {
                for (var level = 1; level <= levels; level++)
                {
                    Assert.False(theme.Complete() || theme.Complete(difficulty));
                    Assert.Equal((true, false), (theme.Advance(difficulty, level), theme.Advance(difficulty, level)));
                }
                Assert.Equal((difficulties.Length > 1, false), (theme.Complete(difficulty), theme.Complete(difficulty)));
            }
            Assert.Equal((true, false), (theme.Complete(), theme.Complete()));
        }
    }

    [Fact]
    public void Levels_remember_how_they_went()
    {
        using (Start())
        {
            (UserProfile.CurrentGameMode, UserProfile.mode, UserProfile.category, UserProfile.CurrentLevel) = (GameMode.Classic_WithTimer, DifficultyType.WithTimer, "Food", 3);
            Store.ClassicLevels.Begin(new() { LevelNo = 3, Slot = 2 });
            for (var i = 0; i < 3; i++)
                Store.ClassicLevels.CountLostTry();
            Store.ClassicLevels.Store(new() { LevelNo = 3, Slot = 2, Status = 1, rewardGiven = 1, retryCount = Store.GetClassicLevelRetryCount() });
            Store.ClassicLevels.CountLostTry();
            Store.ClassicLevels.Begin(new() { LevelNo = 3, type = LevelType.Special });
            Store.CasualLevels.Begin(new() { LevelNo = 5, type = LevelType.Special, categoryName = "Ocean", ExtraModeIndex = 2 });
            Store.UpWordTimerLevels.Store(new() { LevelNo = 1, Status = 1, categoryName = "City" });
            Assert.ThrowsAny<Exception>(() => { UserProfile.category = "not a name"; Store.ClassicLevels.Begin(new() { LevelNo = 4 }); });
        }
        using (Start())
        {
            (UserProfile.mode, UserProfile.category, UserProfile.CurrentLevel) = (DifficultyType.WithTimer, "Food", 3);
            Assert.Equal((3, true, false), (Store.GetClassicLevelRetryCount(), Store.CheckIfLevelCompleted_Classic(3, LevelType.Normal), Store.CheckIfLevelCompleted_Classic(3, LevelType.Special)));
            Assert.True(Store.ClassicLevels.Find(3) is { Slot: 2, rewardGiven: 1 });
            Assert.True(Store.GetSpecialLevelStatus("Food", DifficultyType.WithTimer, 3));
            Assert.Equal((1, 0), (Store.GetTotalCategoryStarsOfClassic("Food"), Store.GetTotalCategoryStarsOfClassic("Ocean")));
            var special = Store.CasualLevels.Find(5, LevelType.Special)!;
            Assert.Equal(("Ocean", 2, false), (special.categoryName, special.ExtraModeIndex, special.IsWon));
            Assert.Equal("City", Store.UpWordTimerLevels.Find(1)!.categoryName);
        }
    }

    [Fact]
    public void Categories_keep_their_places_and_the_season_stands_on_top()
    {
        using (Start())
        {
            Assert.All([Profile.CatDetailsList_WithTimer.Cast<CategoryDetails>(), Profile.CatDetailsList_WithoutTimer], categories =>
            {
                Assert.Equal(Enumerable.Range(1, categories.Count()), categories.Select(category => category.categoryId));
                Assert.Equal(Enumerable.Range(1, categories.Count()), categories.Select(category => category.orderId).Order());
                Assert.Equal(["ThanksGiving", "Animals", "Nature", "IntheHouse"], categories.Where(category => category.isCategoryUnlocked).OrderBy(category => category.orderId).Select(category => category.categoryName));
            });
            // As an older game left it, that knew fewer categories.
            Profile.CatDetailsList_WithTimer.RemoveRange(45, Profile.CatDetailsList_WithTimer.Count - 45);
            Profile.CatDetailsList_WithTimer[7].isCategoryUnlocked = true;
            Store.TimedCategories.Save();
            Profile.CatDetailsList_WithoutTimer[7].lastUnlockedLevelHard = 9;
            Store.UntimedCategories.Save();
        }
        using (Start())
        {
            Assert.Equal(Profile.CatDetailsList_WithoutTimer.Count, Profile.CatDetailsList_WithTimer.DistinctBy(category => category.orderId).Count());
            Assert.True(Profile.CatDetailsList_WithTimer[7].isCategoryUnlocked);
            (UserProfile.CurrentGameMode, UserProfile.category) = (GameMode.Classic_WithoutTimer, "Birds");
            Assert.Equal((9, 1), (Store.GetLastUnlockLevelOfClassic(DifficultyType.Hard), Store.GetLastUnlockLevelOfClassic(DifficultyType.Easy)));
            Assert.Equal((10, 0), (Profile.GetTotalKey(), Profile.UserProfileData_.SpentKeys));
            Store.ParseXML_CategoryDetails(true);
        }
        using (Start())
        {
            Assert.Equal((false, 1), (Profile.CatDetailsList_WithTimer[7].isCategoryUnlocked, Profile.CatDetailsList_WithoutTimer[7].lastUnlockedLevelHard));
        }
    }

    [Theory]
    [InlineData("<Resources><EN><Level LevelNo='1' Status='1'/></EN></Resources>", 1)]
    [InlineData("<RushModeLevelData><EN><Level LevelNo='1' Status='1'/></EN></RushModeLevelData>", 0)]
    public void A_level_file_may_have_any_root_but_that_of_another(string text, int won)
    {
        File.WriteAllText(FileOf("CasualLevelData.xml"), text);
        using var session = Start();
        Assert.Equal(won, Store.CasualLevels.CountWon(_ => true));
    }

    [Theory]
    [InlineData("No such", DifficultyType.Easy), InlineData("Animals", (DifficultyType)99)]
    public void A_level_that_could_not_be_finished_is_not_offered_again(string category, DifficultyType difficulty)
    {
        using var session = Start();
        Store.SavedGame.ClassicProgressAddInXml(new() { Grid = ["C"], Category = category, Mode = difficulty, Words = [new("CAT", new(0, 0), new(2, 0))] });
        Assert.Null(Store.SavedGame.Classic);
    }

    /// <summary>Setting the device's clock back doesn't keep it open.</summary>
    [Fact]
    public void A_theme_that_was_opened_for_a_day_closes_after_a_day_of_real_time()
    {
        using (Start())
        {
            UserProfile.category = "Food";
            foreach (var category in new CategoryDetails[] { Profile.CatDetailsList_WithTimer[3], Profile.CatDetailsList_WithoutTimer[3] })
                (category.isCategoryUnlocked, category.isUnlockedThroughVideo, category.unlockTimer) = (true, true, StoredTime.Write(Noon.AddHours(24)));
            Store.TimedCategories.Save();
            Assert.Equal((false, 86400), (Profile.IsCategoryLocked(), Profile.TakeMinimumRemainingTime()));
        }
        foreach (var now in new[] { Noon.AddHours(23), Noon.AddDays(-3) })
        {
            using var session = Start(now);
            UserProfile.category = "Food";
            Assert.False(Profile.IsCategoryLocked());
        }
        using (Start(Noon.AddDays(-3).AddHours(2)))
        {
            UserProfile.category = "Food";
            Assert.True(Profile.IsCategoryLocked());
            Assert.False(Profile.CatDetailsList_WithoutTimer[3].isCategoryUnlocked);
            UserProfile.CurrentGameMode = GameMode.Casual;
            Assert.False(Profile.IsCategoryLocked());
        }
    }

    [Fact]
    public void A_level_left_in_the_middle_is_there_again()
    {
        StoredWord[] words = [new("CAT", new(0, 0), new(2, 0)), new("DOG", new(1, 1), new(1, 3))];
        using (Start())
        {
            (UserProfile.CurrentGameMode, UserProfile.mode) = (GameMode.Classic_WithoutTimer, DifficultyType.Easy);
            Store.SavedGame.ClassicProgressAddInXml(new() { Grid = ["C", "A"], Category = "Animals", Mode = DifficultyType.Easy, Levelno = 7, SlotNo = 2, Words = words });
            Assert.False(Store.SavedGame.Classic!.CanGoOn);
            Store.SavedGame.FindWord("DOG");

            (UserProfile.CurrentGameMode, UserProfile.mode) = (GameMode.DailyPuzzle, DifficultyType.Medium);
            Store.SavedGame.DailyPuzzleProgressAddInXml(DifficultyType.Medium, 4, words);
            Store.SavedGame.FindWord("CAT");
            Store.SavedGame.DailyPuzzleProgressAddInXml(DifficultyType.Medium, 4, []);
            Store.SavedGame.DailyMode = DifficultyType.Medium;
            UserProfile.CurrentGameMode = GameMode.RushMode;
            Store.SavedGame.FindWord("RUSH");
            // As an earlier version wrote it, without the language.
            var stored = XMLParser.Read("Current_Progress.xml", isEncrypted: true, stored => stored)!;
            stored.Descendants().Attributes("language").Remove();
            XMLParser.SaveXML(stored, "Current_Progress.xml", doEncrypt: true);
        }
        using (var session = Start())
        {
            var game = Store.SavedGame.Classic!;
            Assert.Equal((7, 2, DifficultyType.Easy, "Animals", true), (game.Levelno, game.SlotNo, game.Mode, game.Category, game.CanGoOn));
            Assert.Equal(["DOG"], game.Found);
            Assert.Equal(words, game.Words);
            Assert.Equal((2, DifficultyType.Medium, false), (Store.SavedGame.TotalCountOfDailyPuzzleSpell(DifficultyType.Medium), Store.SavedGame.DailyMode, Store.SavedGame.StatusOfDailyPuzzle(DifficultyType.Easy)));
            Assert.Equal([words[1]], Store.SavedGame.GetDilypuzzleAns(DifficultyType.Medium));

            // Its words are of no use in another language, also after a restart.
            LocaleManager.Instance.ChangeLocale("Spanish");
        }
        using (var session = Start())
        {
            Assert.Equal((null, false), (Store.SavedGame.Classic, Store.SavedGame.StatusOfDailyPuzzle(DifficultyType.Medium)));
            LocaleManager.Instance.ChangeLocale("English");
            Assert.Equal((7, true), (Store.SavedGame.Classic!.Levelno, Store.SavedGame.StatusOfDailyPuzzle(DifficultyType.Medium)));

            session.Run.Preferences.SetInt("LevelSpentTime", 9);
            Store.SavedGame.removeCurrentXmlProgress();
            Assert.DoesNotContain(StoredPuzzle.ElementName, $"{XMLParser.Read("Current_Progress.xml", isEncrypted: true, stored => stored)}");
            Store.SavedGame.RemoveDaily();
            Assert.Equal((null, null, false), (Store.SavedGame.Classic, Store.SavedGame.DailyMode, session.Run.Preferences.Has("LevelSpentTime")));
        }
    }

    [Fact]
    public void Skipping_the_offer_to_go_on_forgets_the_level_and_closing_it_does_not()
    {
        using var session = Start();
        session.Run.Resources.Add("UIScreen/ContinueClassicScreen", () =>
        {
            var popup = new Node();
            popup.Add<ContinueClassicGamePlay>();
            return popup;
        });
        session.Wait(3);
        Store.SavedGame.ClassicProgressAddInXml(new() { Grid = ["C"], Category = "Animals", Words = [new("CAT", new(0, 0), new(2, 0))] });
        foreach (var press in new Action<ContinueClassicGamePlay>[] { popup => popup.OnCloseButtonPressed(), popup => popup.OnSkipButtonPressed() })
        {
            Assert.NotNull(Store.SavedGame.Classic);
            var screen = StackManager.Instance.SpawnUIScreen("ContinueClassicScreen")!;
            session.Wait(1);
            press(screen.Get<ContinueClassicGamePlay>()!);
            session.Wait(.1);
            Assert.NotEqual("ContinueClassicScreen", StackManager.Instance.PeekScreenName());
        }
        Assert.Null(Store.SavedGame.Classic);
    }

    [Fact]
    public void A_level_that_is_played_again_has_its_old_words()
    {
        using var session = Start();
        session.Run.Preferences.SetInt("CasualLastUnlockedLevel", 7);
        session.Run.Preferences.SetInt("RushLastUnlockedLevel", 12);
        Store.CasualLevels.Store(new() { LevelNo = 3, Status = 1, categoryName = "Ocean" });
        Profile.LoadCasualLevel(3, isFromLevelComplete: true, isNormalLevel: true);
        Assert.Equal("Ocean", UserProfile.category);

        Profile.LoadRushModeLevel(12, isFromLevelComplete: true);
        var first = UserProfile.category;
        CSVManager.Instance.MarkCategoryAsUsedForRushMode();
        Profile.LoadRushModeLevel(12, isFromLevelComplete: true);
        Assert.Equal((GameMode.RushMode, 12, first), (UserProfile.CurrentGameMode, UserProfile.CurrentLevel, Store.RushModeLevels.Find(12)!.categoryName));

        // A theme that the mode no longer has gives way to the next of the same mode.
        session.Run.Preferences.SetInt("UpwordTimerLastUnlockedLevel", 5);
        Store.UpWordTimerLevels.Store(new() { LevelNo = 2, Status = 1, categoryName = CSVManager.Instance.AllFilesData.First(theme => !theme.IsUsedForUpWordMode).Name });
        Profile.LoadUpWord_TimerLevel(2, isFromLevelComplete: true);
        Assert.Equal(CSVManager.Instance.GetNextCategory_UpWord_Timer(), UserProfile.category);

        Profile.LoadCasualLevel(10, isFromLevelComplete: false, isNormalLevel: false);
        Assert.True(Store.CasualLevels.Find(10, LevelType.Special) is { IsWon: false });
        Assert.Equal([1, 2, 3, 56, -1, -1], new[] { 5, 10, 18, 495, 9, 11 }.Select(Profile.GetCasualSpecialLevelIndex));
    }

    [Fact]
    public void Gift_bars_wrap_and_old_ones_are_taken_over()
    {
        using (var session = Start())
        {
            UserProfile.mode = DifficultyType.Hard;
            Profile.UpdateCWOT_InGameGiftBarAmount(96, 3);
            Profile.UpdateCWOT_InGameGiftBarAmount(5, 3);
            Assert.Equal((1, 0), (Profile.GetCWOT_InGameGiftBarAmount(DifficultyType.Hard, 3), Profile.GetCWOT_InGameGiftBarAmount(DifficultyType.Easy, 3)));
            session.Run.Preferences.SetFloat("Casual_InGameGiftBarAmount", 37.8f);
            session.Run.Preferences.SetFloat("CWOT_InGameGiftBarAmount_1", 12);
        }
        using (var session = Start())
        {
            Assert.Equal((37, false), (Profile.Casual_InGameGiftBarAmount, session.Run.Preferences.Has("Casual_InGameGiftBarAmount")));
            Assert.Equal(12, Profile.GetCWOT_InGameGiftBarAmount(DifficultyType.Easy, 1));
        }
    }

    /// <summary>Whatever happens to a file, the game starts, and with all that its spare holds.</summary>
    [Theory]
    [InlineData("UserData.xml", "AggregatedData.xml")]
    [InlineData("UserData.xml", "Dictionary_Data_5.xml")]
    [InlineData("ClassicLevelData.xml", "CasualLevelData.xml")]
    [InlineData("CategoryDetails_WithTimer.xml", "CategoryDetails_WithoutTimer.xml")]
    [InlineData("Preferences.txt", "UserData.xml")]
    [InlineData("Current_Progress.xml", "AggregatedData.xml")]
    public void A_damaged_or_swapped_file_costs_nothing(string damaged, string other)
    {
        using (var session = Start())
        {
            for (var step = 1; step <= 2; step++)
            {
                Profile.UpdateTotalCoin(100, CoinType.freeCoins);
                (UserProfile.mode, UserProfile.category) = (DifficultyType.WithTimer, "Food");
                Store.ClassicLevels.Store(new() { LevelNo = step, Status = 1 });
                Store.CasualLevels.Store(new() { LevelNo = step, Status = 1 });
                Store.SavedGame.ClassicProgressAddInXml(new() { Grid = ["C"], Category = "Food", Levelno = step, Words = [new("CAT", new(0, 0), new(2, 0))] });
                Profile.CatDetailsList_WithTimer[9].categoryLastUnlockedLevels++;
                Store.TimedCategories.Save();
                session.Run.Preferences.SetInt("played", step);
                session.Run.Files.Flush();
            }
        }
        foreach (var contents in new[] { File.ReadAllBytes(FileOf(other)), [], File.ReadAllBytes(FileOf(damaged))[..^30] })
        {
            File.WriteAllBytes(FileOf(damaged), contents);
            using var session = Start();
            UserProfile.category = "Food";
            Assert.Equal(250, Profile.GetTotalCoin());
            Assert.Equal((2, 2), (Store.ClassicLevels.CountWon(_ => true), Store.SavedGame.Classic!.Levelno));
            Assert.Equal(3, Profile.CatDetailsList_WithTimer[9].categoryLastUnlockedLevels);
            Assert.Equal(2, session.Run.Preferences.GetInt("played"));
        }
    }
}
