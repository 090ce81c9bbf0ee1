namespace Gridlume;

/// <summary>Free tap powers, which come with time.</summary>
static class TapPowerWait
{
    /// <summary>Since when the player waits for a tap power. There is none while no wait runs.</summary>
    const string TapWaitKey = "TapPower_Timer";

    static TimeSpan TapWait => TimeSpan.FromHours(RemoteConfig.instance.tappower_hour);

    static TimeSpan TapWaited => StoredTime.ReadUtc(Run.Current.Preferences.GetString(TapWaitKey)) is { } start
        ? TrustedClock.UtcNow - start
        : TimeSpan.Zero;

    /// <summary>Begins the wait, or ends it with new tap powers. They come only while a level is played.</summary>
    public static void ManageTapPower()
    {
        var preferences = Run.Current.Preferences;
        if (StoredTime.ReadUtc(preferences.GetString(TapWaitKey)) is null)
        {
            preferences.SetString(TapWaitKey, StoredTime.Write(TrustedClock.UtcNow));
        }
        else if (TapWaited > TapWait && UserProfile.Instance.isGameplay)
        {
            UserProfile.Instance.SetPowerCount(GameDataType.TapRevealPower, RemoteConfig.instance.tappower_free);
            End();
        }
    }

    /// <summary>The player has tap powers again.</summary>
    public static void End()
    {
        Run.Current.Preferences.SetInt("istapCountZero", 1);
        Run.Current.Preferences.Delete(TapWaitKey);
    }

    public static string TapTimeLeft()
    {
        var left = TapWait - TapWaited;
        return left <= TimeSpan.Zero ? "00:00:00" : $"{(int)left.TotalHours:00}:{left.Minutes:00}:{left.Seconds:00}";
    }
}
