namespace Gridlume;

/// <summary>How much time levels give, in seconds. Each is drawn from a tuned list.</summary>
public static class TimerSlotsManager
{
    const int Usual = 60;

    static RemoteConfig Config => RemoteConfig.instance;

    /// <param name="slot">1 to 3, as the level says.</param>
    public static int GetTimerForClassicMode_withTimer(int slot) => (slot, CSVManager.LanguageCode == "EN") switch
    {
        (1, true) => Pick(Config.classic_withtimer_slot_1),
        (2, true) => Pick(Config.classic_withtimer_slot_2),
        (3, true) => Pick(Config.classic_withtimer_slot_3),
        (1, false) => Pick(Config.classic_withtimer_slot_1_Localize),
        (2, false) => Pick(Config.classic_withtimer_slot_2_Localize),
        (3, false) => Pick(Config.classic_withtimer_slot_3_Localize),
        _ => Pick("50,60,70,80,90"),
    };

    /// <summary>For the gift of a level without a clock, by the size of its board.</summary>
    public static int GetTimerForClassicMode_withoutTimer() => Difficulty switch
    {
        DifficultyType.Easy => Pick(Config.ingamegift_timer_slot_1),
        DifficultyType.Medium => Pick(Config.ingamegift_timer_slot_2),
        DifficultyType.Hard => Pick(Config.ingamegift_timer_slot_3),
        DifficultyType.Extreme => Pick(Config.ingamegift_timer_slot_4),
        _ => Pick("50,60,70,80,90,100"),
    };

    /// <summary>The same in casual levels, which are quicker.</summary>
    public static int GetTimerForClassicMode_Casual() => GetTimerForClassicMode_withoutTimer() - Difficulty switch
    {
        DifficultyType.Medium => 10,
        DifficultyType.Hard => 15,
        DifficultyType.Extreme => 20,
        _ => 0,
    };

    public static int GetTimerForClassicMode_ExtraMode() => Pick(UserProfile.CurrentSpecialMode switch
    {
        "UpperLower" => Config.em_ingamegift_timer_slot_upperlower,
        "FindTheWord" => Config.em_ingamegift_timer_slot_find,
        _ => Config.em_ingamegift_timer_slot_fill,
    });

    /// <summary>For one word of a rush level.</summary>
    /// <param name="slot">1 to 3, by the size of the board: see <see cref="RushMode_GridValue"/>.</param>
    public static int RushMode_Timer_Manage(int slot) => slot switch
    {
        1 => Pick(Config.rush_timer_slot_1, 15),
        2 => Pick(Config.rush_timer_slot_2, 20),
        3 => Pick(Config.rush_timer_slot_3, 25),
        _ => Pick("15,20,25"),
    };

    public static int RushMode_GridValue(int columns) => columns switch { 7 or 8 => 2, 9 or 10 => 3, _ => 1 };

    static DifficultyType Difficulty => UserProfile.GetDifficultyType(UserProfile.Instance.CurrentGridSize);

    static int Pick(string list, int otherwise = Usual)
    {
        var entries = list.Split(',');
        return int.TryParse(entries[Engine.Run.Current.Random.Next(entries.Length)], out var seconds) && seconds > 0 ? seconds : otherwise;
    }
}
