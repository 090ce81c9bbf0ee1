using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;
using Quillmoor.Controllers;

namespace Gridlume.Tests;

public sealed partial class RemoteConfigTests : IDisposable
{
    readonly TemporaryFolder folder = new();

    [Fact]
    public void Fetched_values_hold_until_the_game_is_closed()
    {
        using (var game = Launched())
        {
            Fetch(game, """
                {
                  "banner_ads_cap_level": 33, "huge_gift_reward": "coin-1", "quickhint_enable": true, "ideal_hint_anim_start_time": "2.5",
                  "multiplayer_Rank_Value_For_League": "0,5,10", "dd_enable": 4294967297, "openads_frequency": "9,9,9", "unknown": 1
                }
                """);
            var config = RemoteConfig.instance;
            Assert.Equal((33, "coin-1", 1, 2.5f), (config.banner_ads_cap_level, config.huge_gift_reward1, config.quickhint_enable, config.ideal_hint_anim_start_time));
            Assert.Equal([0, 5, 10], config.multiplayer_Rank_Value_For_LeagueList);
            Assert.Equal((1, 25), (config.dd_enable, config.WatchVideoPerSession));

            var file = Encoding.UTF8.GetString(game.Run.Files.Read("RemoteConfigData.json")!);
            Assert.DoesNotContain("{", file);
            var record = JsonDocument.Parse(DataEncryptor.Decrypt(file)).RootElement;
            Assert.Equal((182, true), (record.GetPropertyCount(), record.GetProperty("_is_multiplayer_enabled").GetBoolean()));
            Assert.Equal("[0,5,10]", record.GetProperty("multiplayer_Rank_Value_For_LeagueList").GetRawText());
        }
        using (var game = Launched())
        {
            Assert.Equal((30, "9,9,9"), (RemoteConfig.instance.banner_ads_cap_level, RemoteConfig.instance.openads_frequency));
            Assert.Equal(1, game.Run.Preferences.GetInt("quickhint_enable"));
        }
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void A_price_holds_while_it_is_shown_and_home_or_the_next_level_has_the_new_one(bool playsOn)
    {
        using var game = Launched();
        var (profile, price) = (UserProfile.Instance, RemoteConfig.instance.category_unlock_required_coins);
        profile.UpdateTotalCoin(950, CoinType.freeCoins);
        game.OpenLevel(GameMode.Classic_WithoutTimer, "Ocean");
        game.WinLevel();
        game.Choose("btnNextLevel", "ReunlockCategory");
        Fetch(game, """{ "category_unlock_required_coins": 450 }""");
        Assert.True(game.Sees($"{price}"));
        if (playsOn)
        {
            game.Choose("btnCoins", "GamePlay");
            Assert.Equal(1000 - price, profile.GetTotalCoin());
        }
        else
        {
            game.GoBackTo("MainScreen");
        }
        Assert.Equal(450, RemoteConfig.instance.category_unlock_required_coins);
    }

    [Fact]
    public void A_value_of_no_use_costs_itself_alone()
    {
        using var game = Launched();
        List<string> warnings = [];
        game.Run.Log.Written += entry =>
        {
            if (entry.Kind == LogKind.Warning)
                warnings.Add(entry.Message);
        };
        Fetch(game, """{ "before_first_review_ads_lvls": "3,x", "banner_ads_cap_level": "many", "dd_enable": [1], "inter_ads_cap_level": 7 }""");

        Assert.Equal([3, 5], RemoteConfig.instance.before_first_review_ads_lvls_list);
        Assert.Equal((21, 0, 7), (RemoteConfig.instance.banner_ads_cap_level, RemoteConfig.instance.dd_enable, RemoteConfig.instance.inter_ads_cap_level));
        Assert.Equal(3, warnings.Count);
    }

    [Fact]
    public void No_value_keeps_the_game_from_being_played()
    {
        using var game = Launched();
        Fetch(game, $$"""
            {
              "ideal_hint_anim_start_time": 1e300, "first_review_reward": "\ud800", "inter_ads_cap_level": 7,
              "classic_withtimer_slot_2": "0", "categories_disabled": "{{string.Join(',', Enumerable.Range(1, 200))}}"
            }
            """);
        Assert.Equal((7, 7), (RemoteConfig.instance.inter_ads_cap_level, RemoteConfig.instance.ideal_hint_anim_start_time));
        Assert.Equal((60, true), (TimerSlotsManager.GetTimerForClassicMode_withTimer(2), CSVManager.Instance.IsPlayable("Animals")));
    }

    [Fact]
    public void Without_a_source_the_shipped_values_count_as_fetched()
    {
        using var game = new Session(start: options =>
        {
            var run = Launch.Prepare(options);
            run.Resources.Add("remote-values", """{ "multiplayer_betCoinValue": 75 }""");
            run.Scenes.Load("MainScene");
            return run;
        });
        game.Wait(1);
        Assert.Equal(75, game.Run.Preferences.GetInt("multiplayer_betCoinValue"));
    }

    [Fact]
    public void Lives_are_counted_by_the_fetched_values_also_before_the_next_fetch()
    {
        using (var game = Launched())
        {
            Fetch(game, """{ "Energy_maxLivesCount": 8, "Energy_refillDurationSeconds": 7200 }""");
            game.Wait(3);
            // Those that the player has more room for are on their way.
            Assert.InRange(LifeController.instance.RefillTime, 7190, 7198);
            LifeController.instance.OnLifeRefilled(8, true);
        }
        using (var game = Launched())
        {
            Assert.Equal(8, LifeController.instance.livesCount);
            for (var spent = 0; spent < 7; spent++) LifeController.instance.ReduceLife(1);
        }
        using (var game = Launched(later: TimeSpan.FromMinutes(100)))
        {
            Assert.Equal(1, LifeController.instance.livesCount);
            Fetch(game, """{ "Energy_maxLivesCount": -1 }""");
            Assert.Equal(0, LifeController.instance.livesCount);
        }
    }

    [Fact]
    public void Categories_are_opened_and_switched_off_from_afar()
    {
        using var game = Launched();
        var profile = UserProfile.Instance;
        Fetch(game, """{ "default_unlocked_categories": 5, "categories_disabled": "20" }""");

        foreach (var categories in new IEnumerable<CategoryDetails>[] { profile.CatDetailsList_WithTimer, profile.CatDetailsList_WithoutTimer })
            Assert.Equal([1, 2, 3, 4, 5, 39], categories.Where(category => category.isCategoryUnlocked).Select(category => category.categoryId));
        Assert.Equal((false, true), (CSVManager.Instance.IsPlayable("Farm"), CSVManager.Instance.IsPlayable("Tools")));
    }

    /// <summary>Each of these offers would else stand there without a video being ready.</summary>
    [Theory]
    [InlineData("MainScreen")]
    [InlineData("P_KeyPurchase1")]
    [InlineData("P_PowerPurchase")]
    [InlineData("P_Customise")]
    [InlineData("RemoveAdsNote")]
    [InlineData("SpecialLevelComplete")]
    public void What_is_switched_off_or_worth_nothing_is_not_offered(string screen)
    {
        using var game = Launched();
        game.ReadyVideo();
        Fetch(game, """{ "LeaderboardEnabled": 0, "AllVideoBtnOnOff": 0, "remove_ads_coinvalue": 0 }""");
        if (screen != "MainScreen") StackManager.Instance.SpawnUIScreen(screen);
        game.Wait(1);
        Assert.Equal(screen, StackManager.Instance.PeekScreenName());
        Assert.DoesNotContain(game.Texts, text => Offers().IsMatch(text));
    }

    [Fact]
    public void No_video_is_offered_for_a_reward_of_0()
    {
        using var game = Launched();
        game.ReadyVideo();
        Fetch(game, """{ "dailypuzzle_gameplay_perword_reward": "0_0_0" }""");
        game.OpenLevel(GameMode.DailyPuzzle, difficulty: DifficultyType.Easy);
        game.WinLevel();
        game.WaitForScreen("LevelComplete");
        game.Wait(3);
        Assert.Null(game.TryGet("WatchVideoBtn"));
    }

    [Theory]
    [InlineData("not json")]
    [InlineData(null)]
    public void Without_remote_values_the_built_in_ones_hold(string? contents)
    {
        using var game = Launched();
        game.Run.Files.Write("RemoteConfigData.json", [1, 2, 3]);
        List<string> told = [];
        game.Run.Log.Written += entry => told.Add(entry.Message);
        Fetch(game, contents);
        Assert.Contains(told, message => message.Contains("remoteValues"));
        Assert.Equal((25, 30), (RemoteConfig.instance.WatchVideoPerSession, RemoteConfig.instance.banner_ads_cap_level));
    }

    public void Dispose() => folder.Dispose();

    [GeneratedRegex("^Ranking$|^Watch a video$|^Bonus coins$|(?<![0-9])0 coins")]
    private static partial Regex Offers();

    Session Launched(TimeSpan later = default)
    {
        var game = new Session(folder.Path, now: Session.FirstDay + later);
        RemoteConfigUpdater.Instance.Source = new Fetched(null);
        game.Wait(1.1);
        return game;
    }

    void Fetch(Session game, string? contents)
    {
        var file = folder.File("remote.json");
        if (contents != null)
            File.WriteAllText(file, contents);
        RemoteConfigUpdater.Instance.Source = new Fetched(new RemoteValuesFile(file).Fetch().Result);
        RemoteConfigUpdater.Instance.FetchDataAsync();
        game.Wait(.1);
    }

    sealed class Fetched(Dictionary<string, JsonElement>? values) : IRemoteValues
    {
        public Task<Dictionary<string, JsonElement>?> Fetch() => Task.FromResult(values);
    }
}
