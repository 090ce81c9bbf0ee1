namespace Gridlume;

/// <summary>When the player may be asked for a review.</summary>
static class StoreReview
{
    /// <summary>The preference that holds the session in which the store last asked for a review.</summary>
    public const string AskedInKey = "NativeFlowLaunchedSession";

    const string EnabledKey = "NativeReview_Enabled";

    /// <summary>Kept, but not read: which ads make way for a review, <see cref="InterstitalAdListener"/> decides by itself.</summary>
    const string StopAdsKey = "StopAdsForReviewFlow";

    public static bool IsWanted => Run.Current.Preferences.GetInt(EnabledKey, 1) == 1;

    public static void LetAdsGoOn() => Run.Current.Preferences.SetInt(StopAdsKey, 0);

    /// <summary>The store has asked in this session.</summary>
    public static void NoteAsked()
    {
        Run.Current.Preferences.SetInt(AskedInKey, Career.Sessions);
        Run.Current.Preferences.SetInt(EnabledKey, 0);
    }

    /// <param name="isOffered">Reviews are offered at all.</param>
    public static void Decide(bool isOffered)
    {
        var preferences = Run.Current.Preferences;
        if (!isOffered)
        {
            preferences.SetInt(EnabledKey, 0);
            preferences.SetInt(StopAdsKey, 0);
            return;
        }
        if (preferences.GetInt(AskedInKey) is > 0 and var askedIn)
        {
            var isLongAgo = askedIn + RemoteConfig.instance.nativereview_google_sessioncount < Career.Sessions;
            preferences.SetInt(EnabledKey, isLongAgo ? 1 : 0);
            return;
        }
        preferences.SetInt(EnabledKey, 1);
        preferences.SetInt(StopAdsKey, IsUserInIntialLevels() ? 0 : 1);
    }

    /// <summary>The player has just played the first few levels of the mode.</summary>
    public static bool IsUserInIntialLevels()
    {
        var store = UserDataManager.instance;
        var index = Math.Max(0, Categories.CurrentId - 1);
        var untimed = store.UntimedCategories.Categories.ElementAtOrDefault(index);
        return UserProfile.CurrentGameMode switch
        {
            GameMode.Classic_WithTimer => store.TimedCategories.Categories.ElementAtOrDefault(index)?.categoryLastUnlockedLevels == 5,
            GameMode.Classic_WithoutTimer => untimed?.LastUnlockedLevel(UserProfile.mode) == UserProfile.mode switch
            {
                DifficultyType.Hard => 3,
                DifficultyType.Medium => 5,
                _ => 4,
            },
            GameMode.Casual => Run.Current.Preferences.GetInt(CasualMode.Unlocked, 1) == 5,
            _ => false,
        };
    }
}
