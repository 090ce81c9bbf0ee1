namespace Gridlume;

static class ShopScreens
{
    public static void AddTo(Resources resources)
    {
        resources.Add("UIScreen/P_CoinPurchase1", SS_CoinPurchase1.Layout);
        resources.Add("UIScreen/P_KeyPurchase1", SS_KeyPurchase1.Layout);
        resources.Add("UIScreen/P_PowerPurchase", SS_PowerPurchase.Layout);
        resources.Add("UIScreen/P_Customise", SS_Customise.Layout);
        resources.Add("UIScreen/P_CustomisePurchase", S_CustomisePurchase.Layout);
        resources.Add("UIScreen/LineSelection", lineselection.Layout);
        resources.Add("UIScreen/StartupScreen", StartupScreen.Layout);
        resources.Add($"UIScreen/{SpecialSaleOfferScreen.ScreenName}", SpecialSaleOfferScreen.Layout);
        resources.Add($"UIScreen/{RunnungSale.SingleDay}_SaleScreenPortrait", SingleDaySaleScreen.Layout);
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
