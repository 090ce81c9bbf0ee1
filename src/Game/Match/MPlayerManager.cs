using AI2P;
using Gridlume;
using MPLR_Integration;

namespace MULTI_PLAYER;

/// <summary>
/// Holds the managers of the two-player match. A match runs like this:
/// <see cref="opponentFindScreen"/> seeks a room; whoever makes it deals the grids (<see cref="RoomManager"/>);
/// <see cref="GamePlayCountDown"/> starts both players; <see cref="MPLR_GamePlayData"/> reports and shows words, which count as the
/// <see cref="MatchLedger"/> says; <see cref="MatchVerdict"/> ends the match, <see cref="MatchStakes"/> pays, and
/// <see cref="WinnerScreen"/> offers a rematch.
/// </summary>
public sealed class MPlayerManager : MatchService<MPlayerManager>
{
    const string Name = "MPlayer";

    Hold? focus;

    /// <summary>Where several listen to one event, they hear it in this order.</summary>
    public static void Init()
    {
        if (Run.Current.Root.Find(Name) is not null) return;
        var node = new Node(Name);
        node.Add<MPlayerManager>();
        node.Add<RoomClient>();
        node.Add<ConnectionManager>();
        node.Add<LobbyManager>();
        node.Add<RoomManager>();
        node.Add<MyPhotonEvents>();
        node.Add<Rejoinmanager>();
        node.Add<NPlayerManager>();
        node.Add<AI2PlayerManager>();
        node.Add<MasterController>();
        node.Add<OpponentResponseHandler>();
        node.Add<MatchStakes>();
        node.Add<GamePlayCountDown>();
        node.Add<MatchTimer>();
        node.Add<MP_TimerController>();
        node.Add<MPLR_GamePlayData>();
        node.Add<MatchVerdict>();
        node.Add<RematchHandshake>();
        GamePlayer_Manager.Init();
        Run.Current.Scenes.Keep(node);
        ReconnectPopUp.Init();
        OpponentLeftPopUp.Init();
    }

    protected override void OnWake()
    {
        ConnectionManager.instance.OnConnectToMaster += () => UserProfile.Instance.OnMasterConnected();
        ConnectionManager.instance.OnConnectTimout += TryAgainPopUpMultiPlayer.OnConnectionTimeout;
        StatesManager.OnStateChanged += (left, entered) => UserProfile.Instance.StateListener(left, entered);
    }

    // From the search until home the game runs on without the focus, so two windows on one machine can play each other.
    protected override void OnState(States entered)
    {
        if (entered is not (States.OpponentSearchStarted or States.OnHomeScreen)) return;
        focus?.Dispose();
        focus = entered == States.OpponentSearchStarted ? Run.Focus.Ignore(this) : null;
    }
}
