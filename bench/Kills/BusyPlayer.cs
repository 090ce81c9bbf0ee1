/*
 * Leaves the number of actions in the game's records and reads it back from them. Act numbers
 * itself from the games played so far and writes that number, or a fixed amount per action, into
 * each store; Counts turns each store's content back into a number, so entries that differ show
 * stores that are not at the same action. Both go through the static instances of the running
 * game, so Start comes first, and Counts tells of a folder what a game started on it has loaded.
 */
namespace Gridlume.Bench;

/// <summary>A player each of whose actions changes every file, so that each file tells how many actions there were.</summary>
static class BusyPlayer
{
    /// <summary>One frame of a player who wins a level, pays, and has a new level before them.</summary>
    public static void Act()
    {
        // The number is taken before the count of played games goes up further down; the first
        // action is 1.
        var (profile, store, next) = (UserProfile.Instance, UserDataManager.instance, Actions() + 1);
        (UserProfile.CurrentGameMode, UserProfile.mode, UserProfile.category) = (GameMode.Classic_WithoutTimer, DifficultyType.Easy, "Food");
        store.ClassicLevels.Store(new() { LevelNo = next, Status = 1 });
        store.CasualLevels.Store(new() { LevelNo = next, Status = 1, categoryName = "Food" });
        store.FoundWords.Add("EN", "Food", ["BREAD"]);
        store.SavedGame.ClassicProgressAddInXml(new() { Grid = ["A"], Category = "Food", Mode = DifficultyType.Easy, Levelno = next, Words = [new("BREAD", new(0, 0), new(0, 4))] });
        profile.CatDetailsList_WithTimer[3].collectedKeys = next;
        // The keys above are set directly on the entry, so the store is told to save.
        store.TimedCategories.Save();
        // With the next line, a net gain of 3 coins for each action, 2 of them spent; Counts
        // relies on both amounts.
        profile.UpdateTotalCoin(5, CoinType.freeCoins);
        profile.UpdateTotalCoin(-2, CoinType.spentCoins);
        profile.UserProfileData_.UpdateTotalPlayedGamesInDatabase(true);
        Run.Current.Preferences.SetInt("CasualLastUnlockedLevel", next);
    }

    public static int Actions() => UserProfile.Instance.UserProfileData_.TotalPlayedGames;

    /// <summary>What each file says.</summary>
    public static Dictionary<string, int> Counts()
    {
        var (wallet, store) = (UserProfile.Instance.UserProfileData_, UserDataManager.instance);
        // After 4 actions the wallet must hold 50 + 3 * 4 = 62 coins, or its entry is -1, and 8
        // spent coins give 8 / 2 = 4. Without a saved classic game the entry is 0.
        return new()
        {
            ["UserData.xml"] = wallet.TotalCoins == 50 + 3 * wallet.TotalPlayedGames ? wallet.TotalPlayedGames : -1,
            ["AggregatedData.xml"] = store.Statistics.GetAggregatedData(4)["ClassicEasyCoinSpent"] / 2,
            ["ClassicLevelData.xml"] = store.ClassicLevels.CountWon(_ => true),
            ["CasualLevelData.xml"] = store.CasualLevels.CountWon(_ => true),
            ["Dictionary_Data_5.xml"] = store.FoundWords.Count("EN"),
            ["Current_Progress.xml"] = store.SavedGame.Classic?.Levelno ?? 0,
            ["CategoryDetails_WithTimer.xml"] = UserProfile.Instance.CatDetailsList_WithTimer[3].collectedKeys,
            ["Preferences.txt"] = Run.Current.Preferences.GetInt("CasualLastUnlockedLevel"),
        };
    }

    public static RunOptions Options(string folder) => new() { DataFolder = folder, Now = Session.FirstDay, Content = typeof(Launch).Assembly };

    public static Run Start(string folder)
    {
        var run = Launch.Start(Options(folder));
        run.Frame(1 / 60.0);
        return run;
    }
}
