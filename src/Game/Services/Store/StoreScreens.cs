namespace Gridlume;

static class StoreScreens
{
    public static void AddTo(Resources resources)
    {
        resources.Add("UIScreen/" + StoreSheet.Review, StoreSheet.ReviewLayout);
        resources.Add("UIScreen/" + StoreSheet.Update, StoreSheet.UpdateLayout);
        resources.Add("UIScreen/InappUpdatePopup", InappUpdatePopup.Layout);
    }
}
