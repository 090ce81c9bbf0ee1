using Gridlume;

namespace MULTI_PLAYER;

/// <summary>
/// Ends the match for an opponent who has given no sign of life for too long. Silence is measured by the room's times, so an own bad
/// connection never counts against the other player.
/// </summary>
public sealed class OpponentResponseHandler : MatchService<OpponentResponseHandler>, IUpdate
{
    bool isKikedout;

    /// <summary>Play is just beginning: an opponent whose game has been minimised for too long already gets no more time.</summary>
    bool isPauseFatal;

    /// <summary>Lets others remove the opponent, by number and id.</summary>
    public Action<int, string>? OnOpponentTimeOut { get; set; }

    public void Update()
    {
        if (isKikedout || !StatesManager.isPlaying || Client.Other is not { } opponent) return;
        var settings = TestSettings.instance;
        var silence = Client.Stamp - opponent.LastHeard;
        var puaseTimeIsUp = GamePlayer_Manager.GetOpponent_Vs2Player.isPaused && silence >= settings.backgroundTimeout;
        if (silence >= settings.opponentTimeout || puaseTimeIsUp && (isPauseFatal || opponent.IsAway)) KickOutPlayer();
        isPauseFatal = false;
    }

    public void KickOutPlayer()
    {
        if (isKikedout || !StatesManager.isPlaying || Client.IsOffline) return;
        isKikedout = true;
        GamePlayer_Manager.OnOpponentTimeOut();
    }

    protected override void OnState(States entered)
    {
        if (entered == States.IsPlaying) (isKikedout, isPauseFatal) = (false, true);
    }
}
