/*
 * Registers, under their resource paths, the functions that build the achievement list and the
 * popup for a collected reward.
 */
namespace Gridlume;

static class AchievementScreens
{
    public static void AddTo(Resources resources)
    {
        resources.Add("UIScreen/AchievementScreen", AchievementScreen.Layout);
        resources.Add("UIScreen/AchievementCollectVideo", AchievementCollectVideo.Layout);
    }
}
