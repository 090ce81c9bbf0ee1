namespace Gridlume;

/// <summary>The furthest open level of a mode whose levels follow each other.</summary>
/// <param name="Key">Of its preference.</param>
/// <param name="Remember">Tells the running game of a new one.</param>
public sealed record ModeLevel(string Key, int Highest = ModeLevel.Endless, Action<int>? Remember = null)
{
    const int Endless = 1_000_000;

    public static readonly ModeLevel Casual =
        new(CasualMode.Unlocked, UserProfile.TotalCasualLevels, level => UserProfile.LastUnlockLevelCasual = level) { Column = "Casual" };
    public static readonly ModeLevel Rush =
        new(RushMode.Unlocked, UserProfile.TotalRushLevels + 1, level => UserProfile.LastUnlockLevelRushMode = level) { Column = "RushMode" };
    public static readonly ModeLevel UntimedRising =
        new(Gridlume.UntimedRising.Completed, Remember: level => UserProfile.LastUnlockLevelUpWord_NoTimer = level) { Column = "UpWordNoTimer" };

    /// <summary>Its road begins again after the last level. The cloud keeps the end of it, or each sync would take the player back there.</summary>
    public static readonly ModeLevel Rising =
        new(TimedRising.Unlocked, UserProfile.TotalUpWardTimerLevels + 1, RememberRising) { Column = "UpWordTimer", Won = WonRising };

    // These two count won levels, of the extra modes and of all.
    public static readonly ModeLevel Extra = new(Career.ExtraLevelsWonKey) { First = 0 };
    public static readonly ModeLevel Total = new(Career.LevelsWonKey) { First = 0 };

    public int Value => Math.Max(Run.Current.Preferences.GetInt(Key, First), Won());

    /// <summary>Of the row that holds a player's levels in the cloud.</summary>
    public string Column { get; init; } = "";

    int First { get; init; } = 1;

    /// <summary>The least that counts as reached, whatever the preference says.</summary>
    Func<int> Won { get; init; } = () => 0;

    /// <summary>Takes the level of another machine, if that has come further.</summary>
    public void RaiseTo(int level)
    {
        if (Math.Min(level, Highest) > Value) Set(Math.Min(level, Highest));
    }

    public void Set(int level)
    {
        Run.Current.Preferences.SetInt(Key, level);
        // A level that is being played leads on to the one after it, as the player expects.
        if (GamePlayData.instance is null) Remember?.Invoke(level);
    }

    static int WonRising() =>
        UserDataManager.instance.CheckIfLevelCompleted_UpWordTimer(UserProfile.TotalUpWardTimerLevels) ? UserProfile.TotalUpWardTimerLevels : 0;

    static void RememberRising(int level)
    {
        UserProfile.LastUnlockLevelUpWord_Timer = level;
        if (level > 1) Run.Current.Preferences.SetInt(RisingMode.Played, 1);
    }
}
