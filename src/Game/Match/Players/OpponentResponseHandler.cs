using Gridlume;

namespace MULTI_PLAYER;

/// <summary>
/// Ends the match for an opponent who has given no sign of life for too long. Silence is measured by the room's times, so an own bad
/// connection never counts against the other player.
/// </summary>
public sealed class OpponentResponseHandler : MatchService<OpponentResponseHandler>, IUpdate
{
    RoomMember? opponent;

    /// <summary>The room's time when the opponent last lost the connection.</summary>
    double? droppedAt;

    bool isKikedout;

    /// <summary>Play is just beginning: an opponent whose game has been minimised for too long already gets no more time.</summary>
    bool isPauseFatal;

    /// <summary>Lets others remove the opponent, by number and id.</summary>
    public Action<int, string>? OnOpponentTimeOut { get; set; }

    /// <summary>Begins anew with each room, which has its own players and its own clock.</summary>
    public static void Create() => (instance.opponent, instance.droppedAt) = (null, null);

    public void Update()
    {
        if (isKikedout || !StatesManager.isPlaying || opponent is null) return;
        var settings = TestSettings.instance;
        var silence = Client.Stamp - opponent.LastHeard;
        var puaseTimeIsUp = GamePlayer_Manager.GetOpponent_Vs2Player.isPaused && silence >= settings.backgroundTimeout;
        var isAway = droppedAt >= opponent.LastHeard;
        if (silence >= settings.opponentTimeout || puaseTimeIsUp && (isPauseFatal || isAway)) KickOutPlayer();
        isPauseFatal = false;
    }

    public void KickOutPlayer()
    {
        if (isKikedout || !StatesManager.isPlaying || Client.IsOffline) return;
        isKikedout = true;
        GamePlayer_Manager.OnOpponentTimeOut();
    }

    protected override void OnWake()
    {
        var players = NPlayerManager.instance;
        players.OnNPlayerCreated += OnPlayerCreated;
        players.OnNPlayerDestroyed2 += _ => opponent = null;
        players.OnPlayerInActive += () => droppedAt = Client.Stamp;
    }

    protected override void OnState(States entered)
    {
        if (entered == States.IsPlaying) (isKikedout, isPauseFatal) = (false, true);
    }

    void OnPlayerCreated(NPlayer player)
    {
        if (!player.isMe) opponent = player.Owner;
    }
}
