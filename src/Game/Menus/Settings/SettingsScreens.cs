/*
 * Registers the Layout methods of these screens under their resource paths. Methods are handed
 * over, not finished trees; SettingsScreen, for one, gets its toast by the path of CustomToast.
 */
namespace Gridlume;

static class SettingsScreens
{
    public static void AddTo(Resources resources)
    {
        resources.Add("UIScreen/SettingsScreen", SettingsScreen.Layout);
        resources.Add("UIScreen/CustomToast", CustomToast.Layout);
        resources.Add("UIScreen/SelectLanguage", SelectLanguage.Layout);
        resources.Add("UIScreen/ProfileScreen", ProfileScreen.Layout);
        resources.Add("UIScreen/SupportScreen", SupportScreen.Layout);
        resources.Add("UIScreen/FeedbackScreen", FeedbackScreen.Layout);
        resources.Add("UIScreen/DisconnectFromFacebook", DisconnectFromFacebook.Layout);
    }
}
