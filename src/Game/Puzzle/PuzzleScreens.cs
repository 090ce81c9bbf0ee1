/*
 * Registers the layout builders of three screens with the resources, each under the path that
 * stands for it.
 */
namespace Gridlume;

static class PuzzleScreens
{
    public static void AddTo(Resources resources)
    {
        resources.Add("GamePlay/GamePlay_Regular", GamePlayLayout.Build);
        resources.Add("UIScreen/ExtramodePower_PurchaseScreen", ExtramodePower_PurchaseScreen.Layout);
        resources.Add("UIScreen/SpecialLevelNotification", SpecialLevelNotification.Layout);
    }
}
