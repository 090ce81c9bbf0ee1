namespace Gridlume;

static class RatingScreens
{
    public static void AddTo(Resources resources)
    {
        resources.Add("UIScreen/LikeTheGame", LikeTheGame.Layout);
        resources.Add("UIScreen/RateUsStarPopup", RateUsStarPopup.Layout);
        resources.Add("UIScreen/InGameReviewRewards", InGameReviewRewards.Layout);
        resources.Add("UIScreen/LoveOurGame", LoveOurGames.Layout);
        resources.Add("UIScreen/RateusScreen", RateusScreen.Layout);
        resources.Add("UIScreen/StarForGame", starforgame.Layout);
    }
}
