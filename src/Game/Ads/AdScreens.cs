namespace Gridlume;

static class AdScreens
{
    public static void AddTo(Resources resources)
    {
        resources.Add("UIScreen/NoInternetAvaliable", () => PlainNotice.Layout(IconKind.Globe, "txtNoInternetTitle", "txtNoInternet"));
        resources.Add("UIScreen/NotVideoAvaliable", () => PlainNotice.Layout(IconKind.Video, "txtNoVideoTitle", "txtNoVideo"));
        resources.Add("UIScreen/Connection-Lost", () => PlainNotice.Layout(IconKind.Globe, "txtLineLostTitle", "txtLineLost"));
    }
}
