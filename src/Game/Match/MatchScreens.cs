/*
 * Ties the resource paths of the match's screens and notices to the methods that lay them out.
 * Notices are registered through their own Path constant, which their code also opens them by, so
 * the two can't drift apart.
 */
using MPLR_Integration;
using MULTI_PLAYER;
using PlayerSearch;

namespace Gridlume;

static class MatchScreens
{
    public static void AddTo(Resources resources)
    {
        resources.Add("UIScreen/opponentFindScreen", opponentFindScreen.Layout);
        resources.Add("UIScreen/WinnerScreen", WinnerScreen.Layout);
        resources.Add("UIScreen/LeagueInfoPopup", LeagueInfoPopup.Layout);
        resources.Add(GamePlayCountDownPopUp.Path, GamePlayCountDownPopUp.Layout);
        resources.Add(GridTransition.Path, GridTransition.Layout);
        resources.Add(ReconnectPopUp.Path, ReconnectPopUp.Layout);
        resources.Add(OpponentLeftPopUp.Path, OpponentLeftPopUp.Layout);
        resources.Add(TryAgainPopUpMultiPlayer.Path, TryAgainPopUpMultiPlayer.Layout);
    }
}
