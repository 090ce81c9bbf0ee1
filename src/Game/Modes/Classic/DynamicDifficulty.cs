using System.Globalization;

namespace Gridlume;

/// <summary>
/// Rates how fast the player solves classic levels without a clock, for each difficulty, and so decides which level tables he gets.
/// Does nothing unless the makers switch it on.
/// </summary>
public sealed class DynamicDifficulty
{
    public enum PlayerType
    {
        Easy = 1,
        Medium,
        Hard,
    }

    /// <summary>Seconds of the level that passed before its timing began.</summary>
    double startTime;

    /// <summary>A tester plays, and is told what the game makes of him.</summary>
    public bool IsDDForTest { get; set; }

    /// <summary>Seconds that powers count as, in the level that is played.</summary>
    public int powerUseExtraTime { get; private set; }

    // What a tester is shown of a level: the second that is running, those that it may take, its rating and the latest ones' average.
    public int timer { get; private set; }
    public int LC_levelTime { get; private set; }
    public int Accuracyy { get; private set; }
    public float avgAcc { get; private set; }

    static RemoteConfig Config => RemoteConfig.instance;

    static Preferences Stored => Run.Current.Preferences;

    public PlayerType GetPlayerType(DifficultyType difficulty) => (PlayerType)Stored.GetInt($"{difficulty}_PlayerType", (int)PlayerType.Medium);

    /// <summary>The first ready-made levels are a lesson, and say nothing about the player.</summary>
    public bool isAllowForDynamicDifficulty() => UserProfile.CurrentGameMode == GameMode.Classic_WithoutTimer && Config.dd_enable == 1
        && !(UserProfile.Instance.isResourceLevel && UserProfile.CurrentLevel < Config.dd_start_minlevels);

    public void StarTimer() => (startTime, powerUseExtraTime, timer) = (0, 0, 0);

    /// <summary>Who has been shown the combo is timed from then on.</summary>
    /// <param name="seconds">Spent on the level so far.</param>
    public void StartTimerFromPowerCombo(double seconds) => (startTime, powerUseExtraTime) = (seconds, 0);

    /// <param name="seconds">Spent on the level so far.</param>
    public void UpdateTime(double seconds) => timer = (int)(seconds - startTime) + 1;

    /// <summary>A power was used; solving with it counts as slower.</summary>
    public void CalculatePowerUseTime(GameDataType power) => powerUseExtraTime += power switch
    {
        GameDataType.WordRevealPower => Config.dd_inc_sec_magnify,
        GameDataType.CharRevealPower => Config.dd_inc_sec_hint,
        _ => 0,
    };

    public void CalculateComboTime() => powerUseExtraTime += Config.dd_inc_sec_combo;

    /// <summary>A level is solved: its rating joins the latest ones, and their average moves the player up or down by one at the most.</summary>
    public void StopTimer(int words, double seconds)
    {
        if (!isAllowForDynamicDifficulty() || words == 0)
            return;

        var difficulty = UserProfile.mode;
        var expected = words * difficulty switch
        {
            DifficultyType.Medium => Config.dd_word_medium_time,
            DifficultyType.Hard => Config.dd_word_hard_time,
            DifficultyType.Extreme => Config.dd_word_extreme_time,
            _ => Config.dd_word_easy_time,
        };
        var rating = expected <= 0 ? 0 : 100 * Math.Max(0, expected - (int)(seconds - startTime) - powerUseExtraTime) / expected;

        var key = $"{difficulty}-AccuracyList";
        List<string> ratings = [.. Stored.GetString(key).Split(',', StringSplitOptions.RemoveEmptyEntries), rating.ToString(CultureInfo.InvariantCulture)];
        var needed = Math.Max(1, Config.dd_calculate_levels);
        ratings.RemoveRange(0, Math.Max(0, ratings.Count - needed));
        Stored.SetString(key, string.Join(',', ratings));
        UpdateTime(seconds);
        (LC_levelTime, Accuracyy, avgAcc) = (expected, rating, 0);
        if (ratings.Count < needed)
            return;
        avgAcc = (float)ratings.Average(text => int.TryParse(text, out var number) ? number : 0);
        Move(difficulty, avgAcc);
    }

    void Move(DifficultyType difficulty, double average)
    {
        var deserved = average >= Config.dd_expert_range ? PlayerType.Hard
            : average >= Config.dd_intermediate_range ? PlayerType.Medium
            : PlayerType.Easy;
        var current = GetPlayerType(difficulty);
        Stored.SetInt($"{difficulty}_PlayerType", (int)current + Math.Sign(deserved - current));
        if (deserved == current)
            return;
        Run.Current.Log.Debug($"{(deserved > current ? "dd_ IncreasePlayerType" : "dd_DecreasePlayerType")} 1 : {(int)GetPlayerType(difficulty)}");
        if (IsDDForTest)
            DifficultyChangeToast.Show(GetPlayerType(difficulty));
    }
}
