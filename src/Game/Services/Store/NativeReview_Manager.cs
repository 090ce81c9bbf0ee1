namespace Gridlume;

/// <summary>The store's own way of asking for a review: prepared when a screen opens, shown when the moment has come.</summary>
public sealed class NativeReview_Manager : Singleton<NativeReview_Manager>
{
    /// <summary>Each request serves for one showing.</summary>
    bool isPrepared;

    public bool isRequestSuccess { get; private set; }

    static bool IsSwitchedOn => RemoteConfig.instance.nativereview_google_enabled == 1;

    public void RequestReviewFlow()
    {
        isPrepared = isRequestSuccess = IsSwitchedOn && StorePage.Exists && UserProfile.Instance.isInternetAvailable();
        if (!isRequestSuccess) StoreReview.LetAdsGoOn();
    }

    public Routine LaunchReviewFlow() => Start(Launch());

    IEnumerator<Wait> Launch()
    {
        if (!IsSwitchedOn) yield break;
        yield return Wait.Seconds(.1f);
        if (!isPrepared) yield break;
        isPrepared = false;
        yield return StoreSheet.Show(StoreSheet.Review);
        StoreReview.NoteAsked();
        StoreReview.LetAdsGoOn();
    }
}
