using System.Globalization;

namespace Gridlume;

/// <summary>The rules for an ad at the launch. The game greets nobody like that: nothing loads one.</summary>
public sealed class AdMobController_AppOpen : Singleton<AdMobController_AppOpen>
{
    static readonly TimeSpan APPOPEN_TIMEOUT = TimeSpan.FromHours(4);

    IAd? ad;
    DateTimeOffset appOpenExpireTime;

    public bool isShowingAd { get; private set; }

    public bool IsAdAvailable => ad is { CanShow: true } && Run.Clock.Now < appOpenExpireTime;

    public bool isInternetAvailable() => NativeConnectivity.IsInternetAvailable();

    /// <summary>Whether this session is one with an ad. "3,5,2" means the third, the fifth, and every second one from there.</summary>
    public bool IsOpenAdShow_Check()
    {
        var rule = Run.Preferences.GetString("openads_frequency", "3,5,2").Split(',').Select(Number).ToArray();
        var (listed, repeat) = (rule[..^1], rule[^1]);
        var session = Run.Preferences.GetInt("OpenAdsSession");
        var sinceListed = session - listed.LastOrDefault();
        if (!isInternetAvailable()) return false;
        return listed.Contains(session) || sinceListed > 0 && repeat != 0 && sinceListed % repeat == 0;

        static int Number(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
    }

    /// <summary>Takes an ad that has just been loaded.</summary>
    public void SetCallbacksEvents(IAd loaded)
    {
        (ad, appOpenExpireTime) = (loaded, Run.Clock.Now + APPOPEN_TIMEOUT);
        loaded.Opened += () => isShowingAd = true;
        loaded.Closed += Forget;
        loaded.FailedToShow += Forget;
    }

    public void ShowAdIfAvailable()
    {
        if (!IsAdAvailable || isShowingAd) return;
        Analytics.LogEventWithoutParameters("open_ads_show");
        Run.Log.Info("Showing app open ad.");
        ad!.Show();
    }

    void Forget() => (ad, isShowingAd) = (null, false);
}
