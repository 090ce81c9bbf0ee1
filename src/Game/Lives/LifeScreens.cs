/*
 * Registers the layouts of both life popups under the names that open them.
 */
namespace Gridlume;

static class LifeScreens
{
    public static void AddTo(Resources resources)
    {
        resources.Add("UIScreen/LifeRefillPopup", LifeRefillPopup.Layout);
        resources.Add("UIScreen/ThanksForLife", ThanksForLife.Layout);
    }
}
