namespace Gridlume;

static class LevelEndScreens
{
    public static void AddTo(Resources resources)
    {
        resources.Add("UIScreen/LevelComplete", LevelComplete.Layout);
        resources.Add("UIScreen/ReunlockCategory", ReunlockCategory.Layout);
        resources.Add("UIScreen/RescueForCWT", RescueForCWT.Layout);
        resources.Add("UIScreen/RescueForRushMode", RescueForRushMode.Layout);
        resources.Add("UIScreen/RescueForInGameGift", RescueForInGameGift.Layout);
        resources.Add("UIScreen/NeedExtraTime", NeedExtraTime.Layout);
        resources.Add("UIScreen/LevelFail", LevelFail.Layout);
        resources.Add("UIScreen/LevelFailOfCWT", LevelFailOfCWT.Layout);
        resources.Add("UIScreen/PlayWithOutTimer", PlayWithOutTimer.Layout);
        resources.Add("UIScreen/GamePauseScreen", GamePause.Layout);
        resources.Add("UIScreen/QuitLevelScreen", QuitLevelScreen.Layout);
        resources.Add("UIScreen/GameQuitScreen", GameQuitScreen.Layout);
    }
}
