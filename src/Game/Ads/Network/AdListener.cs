namespace Gridlume;

/// <summary>Hears what becomes of the ads of one format, and of no other.</summary>
public abstract class AdListener<T> : Singleton<T> where T : AdListener<T>, new()
{
    protected static GoogleAdMobController Controller => GoogleAdMobController.Instance;

    protected abstract AdSlot Slot { get; }

    protected virtual void OnAdRequested() { }
    protected virtual void OnAdLoaded() { }
    protected virtual void OnAdFailedToLoaded() { }
    protected virtual void OnAdOpening() { }
    protected virtual void OnAdFailedToShow() { }
    protected virtual void OnAdClosed() { }

    // The controller and its listeners live and end together.
    protected override void OnWake()
    {
        base.OnWake();
        Controller.OnAdRequested += ForOwnFormat(OnAdRequested);
        Controller.OnAdLoadedEvent += ForOwnFormat(OnAdLoaded);
        Controller.OnAdFailedToLoadEvent += ForOwnFormat(OnAdFailedToLoaded);
        Controller.OnAdOpeningEvent += ForOwnFormat(OnAdOpening);
        Controller.OnAdFailedToShowEvent += ForOwnFormat(OnAdFailedToShow);
        Controller.OnAdClosedEvent += ForOwnFormat(OnAdClosed);
    }

    /// <summary>Tells a later crash report which ad was loaded last.</summary>
    protected void NoteResponse(string format)
    {
        FirebaseController.LogCrashlyticsCustomKeys($"{format}_ad_response_id", Slot.Ad?.ResponseId ?? "");
        FirebaseController.LogCrashlyticsCustomKeys($"{format}_ad_adapter", Slot.Ad?.Adapter ?? "");
    }

    protected static void NoteLowMemory(string name)
    {
        if (TrimMemoryController.Instance.IsMemoryAvailable()) return;
        FirebaseController.LogCrashlyticsLogs(name);
        Analytics.LogFirebaseEvent(name);
    }

    Action<AdType> ForOwnFormat(Action handler) => type =>
    {
        if (type == Slot.Type) handler();
    };
}
