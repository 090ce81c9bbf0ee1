namespace Gridlume;

/// <summary>The break after a level, won or lost.</summary>
static class LevelBreak
{
    /// <summary>An ad may come now. Its rules go by the levels before this one, which counts towards the next ad and the next review.</summary>
    public static void Begin()
    {
        InterstitalAdListener.OfferAtLevelEnd();
        Run.Current.Preferences.Increment(Career.LevelEndsKey);
        AdsManager.Instance.IncreaseAttemptCount();
    }
}
