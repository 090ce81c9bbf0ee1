using Gridlume;
using MULTI_PLAYER;

namespace MPLR_Integration;

/// <summary>
/// What the players tell each other on the way to a rematch: request, acceptance, ready, start. Two requests that cross accept each
/// other. Nobody is taken into a match that they haven't asked for or agreed to.
/// </summary>
public sealed class RematchHandshake : MatchService<RematchHandshake>
{
    /// <summary>A request says until when it holds; in its last second it is no longer shown.</summary>
    const double RequestTime = 6, TooLate = 1;

    /// <summary>The own request is out, and has no answer yet.</summary>
    bool isRequestingForRematch;

    static bool IsRequesting => StatesManager.currentState == States.RequestForRematch;

    static bool IsWilling => IsRequesting || StatesManager.currentState == States.RematchAccepted;

    protected override void OnState(States entered)
    {
        if (entered == States.RematchAccepted) MyPhotonEvents.SendToAll(PhotonSubEventCode.RematchRequestAccepted, addToCache: true);
        if (entered != States.RequestForRematch) return;
        isRequestingForRematch = true;
        if (Client.IsOffline) SendReady();
        else MyPhotonEvents.SendToOthers(PhotonSubEventCode.RematchRequest, addToCache: true, "", Client.Time + RequestTime);
    }

    protected override void OnEvent(PhotonSubEventCode code, PhotonEventData record)
    {
        var isOpponents = !record.Sender_IsMe || Client.IsOffline;
        switch (code)
        {
            case PhotonSubEventCode.RematchRequest when record["0"] is double deadline && Client.Time <= deadline - TooLate:
                if (IsRequesting) SendReady();
                else WinnerScreen.instance?.OnRematchRequested();
                break;
            case PhotonSubEventCode.RematchRequestAccepted when isOpponents && IsRequesting && isRequestingForRematch:
                if (WinnerScreen.instance is { AcceptedInTime: true }) SendReady();
                else WinnerScreen.instance?.CloseRematch();
                break;
            case PhotonSubEventCode.RematchRequestRejected when isOpponents:
                isRequestingForRematch = false;
                break;
            case PhotonSubEventCode.Ready_ToStartRematchGamePlay when isOpponents && IsWilling:
                StatesManager.currentState = States.PreparingForRematch;
                MyPhotonEvents.SendToAll(PhotonSubEventCode.StartRematchOpponentScreen, addToCache: true);
                break;
            case PhotonSubEventCode.StartRematchOpponentScreen when IsWilling || StatesManager.currentState == States.PreparingForRematch:
                StatesManager.currentState = States.OpponentScreenForRematch;
                break;
        }
    }

    void SendReady()
    {
        if (!isRequestingForRematch) return;
        isRequestingForRematch = false;
        MyPhotonEvents.SendToAll(PhotonSubEventCode.Ready_ToStartRematchGamePlay, addToCache: true);
    }
}
