namespace Gridlume;

static class ShopScreens
{
    public static void AddTo(Resources resources)
    {
        resources.Add("UIScreen/P_ThankYou", S_ThankYou.Layout);
        resources.Add("UIScreen/P_ThankYou_Sale", S_ThankYou.Layout);
        resources.Add("UIScreen/P_PurchaeFailed", S_PurchaseFailed.Layout);
        resources.Add("UIScreen/P_PurchaeFailed_Video", S_PurchaseFailed_Video.Layout);
        resources.Add("UIScreen/P_TimerInProgress", S_TimerInProgress.Layout);
        resources.Add("UIScreen/InAppRestoreNotifications", InAppRestoreNotifications.Layout);
        resources.Add("UIScreen/RemoveAds", RemoveAds.PopupLayout);
        resources.Add("UIScreen/RemoveAdsNote", RemoveAds.NoteLayout);
    }
}
