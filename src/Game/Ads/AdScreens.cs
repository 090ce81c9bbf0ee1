/*
 * Registers the builders of the screens for notices, sign-in, gifts, rewarded videos and the
 * welcome back. Each entry pairs a resource path with a function, so a screen is built when that
 * function is called, not here. The paths are plain strings, so one that is changed here must be
 * changed wherever the screen is asked for.
 */
namespace Gridlume;

static class AdScreens
{
    public static void AddTo(Resources resources)
    {
        // Three notices share one layout and differ in picture and texts.
        resources.Add("UIScreen/NoInternetAvaliable", () => PlainNotice.Layout(IconKind.Globe, "txtNoInternetTitle", "txtNoInternet"));
        resources.Add("UIScreen/NotVideoAvaliable", () => PlainNotice.Layout(IconKind.Video, "txtNoVideoTitle", "txtNoVideo"));
        resources.Add("UIScreen/Connection-Lost", () => PlainNotice.Layout(IconKind.Globe, "txtLineLostTitle", "txtLineLost"));
        resources.Add("UIScreen/UpdateAvailable", UpdateAvailable.Layout);
        resources.Add("UIScreen/P_facebookSync", S_FacebookSync.Layout);
        resources.Add("UIScreen/SocialSignIn", SS_FacebookLogin.Layout);
        resources.Add("UIScreen/P_PreRegisterReward", S_PreRegesterPopup.Layout);

        resources.Add("UIScreen/P_DailyReward", SS_DailyReward.Layout);
        resources.Add("UIScreen/InGameGiftReward", InGameGiftRewardScreen.Layout);
        resources.Add("UIScreen/HugeGiftRewardsScreen", HugeGiftRewardsScreen.Layout);
        resources.Add("UIScreen/HugeGiftScreen", HugeGiftScreen.Layout);
        // Both paths lead to the same layout, because GiftBoxInfo itself picks the shares by the
        // current game mode.
        resources.Add("UIScreen/GiftBoxInfo", GiftBoxInfo.Layout);
        resources.Add("UIScreen/GiftBoxInfo_UP", GiftBoxInfo.Layout);

        // Layout is an instance method on these classes, so each call makes a new object and no
        // state carries over from an earlier showing.
        resources.Add("UIScreen/WatchVideoHint", () => new WatchVideoHint().Layout());
        resources.Add("UIScreen/WatchVideoMagnify", () => new WatchVideoMagnify().Layout());
        resources.Add("UIScreen/WatchMoreVideosHint", () => new WatchMoreVideosHint().Layout());
        resources.Add("UIScreen/WatchMoreVideosMagnify", () => new WatchMoreVideosMagnify().Layout());
        resources.Add("UIScreen/WatchVideoHintReward", () => new WatchVideoHintReward().Layout());
        resources.Add("UIScreen/WatchVideoMagnifyReward", () => new WatchVideoMagnifyReward().Layout());
        resources.Add("UIScreen/WatchMoreVideos", WatchMoreVideos.Layout);
        resources.Add("UIScreen/WelcomeBack", WelcomeBack.Layout);
    }
}
