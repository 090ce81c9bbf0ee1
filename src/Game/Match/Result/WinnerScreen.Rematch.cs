using MPLR_Integration;
using MULTI_PLAYER;
using Quillmoor.Controllers;

namespace Gridlume;

// The rematch: either player asks, and the other accepts with the same button. Whatever goes wrong or takes too long closes it for good.
public sealed partial class WinnerScreen
{
    internal const string CapKey = "AIRematchCap";

    /// <summary>An acceptance counts for as long as the other player can press the button, and on its way.</summary>
    const float AnswerTime = 7, AcceptTime = AnswerTime + 2;

    const float WaitForGrids = 2, StartTime = 7, RequestTime = 10;

    double rematchAcceptTime;
    bool hasPendingRematchRequest;

    /// <summary>The player has asked, or accepted.</summary>
    bool rematchAccepted;

    public bool rematchTimeIsUp { get; private set; }

    public bool AcceptedInTime => Now < rematchAcceptTime;

    /// <summary>Another player may ask, and soon leaves. The computer can be asked for as long as the screen is there.</summary>
    public bool IsAwaited => !rematchTimeIsUp && (rematchAccepted || !Client.IsOffline);

    public static bool CanPlayRematch => MatchStakes.CanPay;

    /// <summary>The computer agrees by chance, but at most two or three times in a row.</summary>
    public bool AICanRematch
    {
        get
        {
            if (AnyOf(RemoteConfig.instance.MultiPlayer_AI_RematchFrequency_List) != 1) return false;
            var agreed = Run.Preferences.GetInt(CapKey) + 1;
            var agrees = agreed <= Run.Random.Next(2, 4);
            Run.Preferences.SetInt(CapKey, agrees ? agreed : 0);
            return agrees;
        }
    }

    /// <summary>There is somebody to play again: the computer, or a person who has seen the match to its end and is still there.</summary>
    static bool HasOpponent =>
        Client.InRoom
        && (Client.IsOffline || RoomManager.instance.otherPlayerCount > 0)
        && !UserProfile.Instance.OpponentLeftTheMatch
        && !MatchVerdict.instance.isShownForcefully;

    public void OnRematchBtnPressed() => this.Press(OnRematchBtn, delay: 0);

    /// <summary>The opponent asks.</summary>
    public void OnRematchRequested()
    {
        if (rematchTimeIsUp || hasPendingRematchRequest || !CanPlayRematch) return;
        hasPendingRematchRequest = true;
        opponent.PlayAgainMessage();
        UIAudioController.Instance.OnPlayAudioOneShot(Clips.Chat_sound, 0);
        rematchButton.Node.Swell(1.05f);
        After(AnswerTime, RematchRequestTimout);
    }

    /// <summary>The player hasn't answered.</summary>
    public void RematchRequestTimout()
    {
        if (!rematchAccepted) CloseRematch();
    }

    /// <summary>The opponent hasn't.</summary>
    public void OnMyRematchRequestTimout() => CloseRematch();

    public void CloseRematch()
    {
        if (rematchTimeIsUp || StatesManager.currentState is < States.OnWinnerScreenShown or >= States.OpponentScreenForRematch) return;
        rematchTimeIsUp = Lives.OffersMore = true;
        opponent.CantPlayMessage();
        RestRematchButton();
        OfferNewMatch(LifeController.instance.livesCount, LifeController.instance.IsFull);
        EndPayout();
        StatesManager.Overwrite(States.OnWinnerScreenShown);
        ConnectionManager.instance.Disconnect();
    }

    /// <summary>In place of the rematch that is closed. Who has no life left may still get one on this screen.</summary>
    void OfferNewMatch(int lives, bool isFull)
    {
        if (!rematchTimeIsUp) return;
        PlayButton.Active = lives > 0;
        rematchButton.Node.Active = !PlayButton.Active;
    }

    void OnRematchBtn()
    {
        if (rematchTimeIsUp || rematchAccepted || !MatchEntry.IsOnline() || !MatchEntry.HasLife() || !MatchEntry.CanPayBet()) return;
        if (!hasPendingRematchRequest && !ConnectionManager.instance.IsConnectedInRoom) return;
        (rematchAccepted, Lives.OffersMore) = (true, false);
        RestRematchButton();
        Start(hasPendingRematchRequest ? WaitForDataForAcceptingRematch() : WaitForGridDataToGetSetForRematchRequest());
    }

    void RestRematchButton()
    {
        rematchButton.Interactable = false;
        rematchButton.Node.Find("Row/Image")!.Active = false;
    }

    IEnumerator<Wait> WaitForGridDataToGetSetForRematchRequest()
    {
        if (Client.IsOffline && !AICanRematch)
        {
            After(Between(1, 2), CloseRematch);
            yield break;
        }
        MPLR_GamePlayData.instance.Create3GameGrids();
        yield return Within(WaitForGrids, RoomManager.instance.HasGameGridData);
        if (!HasGrids()) yield break;
        rematchAcceptTime = Now + AcceptTime;
        if (Client.IsOffline)
        {
            yield return Wait.Seconds(Between(.2f, .35f));
            opponent.PlayAgainMessage();
            yield return Wait.Seconds(Between(.3f, .5f));
        }
        After(RequestTime, OnMyRematchRequestTimout);
        if (!rematchTimeIsUp) StatesManager.currentState = States.RequestForRematch;
    }

    IEnumerator<Wait> WaitForDataForAcceptingRematch()
    {
        yield return Within(WaitForGrids, RoomManager.instance.HasGameGridData);
        if (!HasGrids()) yield break;
        payout = InputController.Hold(this);
        opponent.DisableRematchRequestPopUp();
        StatesManager.currentState = States.RematchAccepted;
        After(StartTime, CloseRematch);
    }

    bool HasGrids()
    {
        if (!RoomManager.instance.HasGameGridData()) CloseRematch();
        return !rematchTimeIsUp;
    }
}
