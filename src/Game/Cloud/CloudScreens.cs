namespace Gridlume;

static class CloudScreens
{
    public static void AddTo(Resources resources)
    {
        resources.Add("UIScreen/LeaderBoard", leaderBoard.Layout);
        resources.Add("UIScreen/LeaderBoardTournamentOver", LeaderBoardTournamentOver.Layout);
        resources.Add("UIScreen/Congratulation_Leaderboard", Congratulation_Leaderboard.Layout);
        resources.Add("UIScreen/GPGS_Sync-Connected", GPGS_Sync.Connected);
        resources.Add("UIScreen/GPGS_Sync-Failed", GPGS_Sync.Failed);
        resources.Add("UIScreen/GPGS_Achievements", FeatList.Layout);
        resources.Add("UIScreen/PlayerCode", PlayerCodeScreen.Layout);
        resources.Add("UIScreen/PlayerCodeQuestion", PlayerCodeQuestion.Layout);
        resources.Add("UIScreen/PersonalizeDataDeleteRequest", PersonalizeDataDeleteRequest.Layout);
        resources.Add("UIScreen/PersonalizeDataDeleteInfo", PersonalizeDataDeleteInfo.Layout);
        resources.Add("UIScreen/PersonalizeDeleteNotice", PersonalizeDeleteNotice.Layout);
    }
}
