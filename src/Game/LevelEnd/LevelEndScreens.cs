/*
 * Registers the layouts of the screens around the end of a level under their resource paths.
 * Launch calls AddTo while it prepares a run, before the first scene is loaded. The layout methods
 * are handed over, not called, so a screen can read the state of the level when it is built.
 */
namespace Gridlume;

static class LevelEndScreens
{
    public static void AddTo(Resources resources)
    {
        resources.Add("UIScreen/LevelComplete", LevelComplete.Layout);
        resources.Add("UIScreen/ReunlockCategory", ReunlockCategory.Layout);
        resources.Add("UIScreen/CategoryLocked", CategoryLocked.Layout);
        resources.Add("UIScreen/PlayOtherMode", PlayOtherMode.Layout);
        resources.Add("UIScreen/SpecialLevelComplete", SpecialLevelComplete.Layout);
        // Shares its layout with the path above, as the two pairs below do; Layout isn't told
        // which path was used.
        resources.Add("UIScreen/SpecialLevelCompleteWOR", SpecialLevelComplete.Layout);
        resources.Add("UIScreen/CategoryCompleteOfClassic", ClassicCategoryComplete.Layout);
        resources.Add("UIScreen/CategoryCompleteScreen", ClassicCategoryComplete.Layout);
        resources.Add("UIScreen/ModeCompleteOfWithoutTimer", ClassicModeComplete.Layout);
        resources.Add("UIScreen/ModeCompleteScreen", ClassicModeComplete.Layout);
        resources.Add("UIScreen/RescueForCWT", RescueForCWT.Layout);
        resources.Add("UIScreen/RescueforClassicWithTimer", RescueforClassicWithTimer.Layout);
        resources.Add("UIScreen/RescueForRushMode", RescueForRushMode.Layout);
        resources.Add("UIScreen/RescueForInGameGift", RescueForInGameGift.Layout);
        resources.Add("UIScreen/NeedExtraTime", NeedExtraTime.Layout);
        resources.Add("UIScreen/LevelFail", LevelFail.Layout);
        resources.Add("UIScreen/LevelFailOfCWT", LevelFailOfCWT.Layout);
        resources.Add("UIScreen/PlayWithOutTimer", PlayWithOutTimer.Layout);
        resources.Add("UIScreen/GamePauseScreen", GamePause.Layout);
        // GamePause opens this by the name after the slash, so the two must change together.
        resources.Add("UIScreen/QuitLevelScreen", QuitLevelScreen.Layout);
        resources.Add("UIScreen/GameQuitScreen", GameQuitScreen.Layout);
    }
}
