namespace MULTI_PLAYER;

/// <summary>Keeps one <see cref="NPlayer"/> for each player that the room has seated.</summary>
public sealed class NPlayerManager : MatchService<NPlayerManager>
{
    public event Action<NPlayer>? OnNPlayerCreated;

    /// <summary>Its owner has left for good, or the own game has.</summary>
    public event Action<NPlayer>? OnNPlayerDestroyed2;

    /// <summary>The other player has lost the connection, and may come back.</summary>
    public event Action? OnPlayerInActive;

    /// <summary>Raised in every frame while the other player is silent, with the seconds that this has lasted.</summary>
    public event Action<NPlayer, double>? OnOtherPlayerInactiveState;

    public static string localPlayerUserId => Client.Me.UserId;

    public void Create(RoomMember player)
    {
        if (NPlayer.HasPlayer(player.UserId)) return;
        var created = Node.Add("NPlayer_" + PlayerCard.NameIn(player.Properties)).Add(new NPlayer(player));
        OnNPlayerCreated.Raise(created);
    }

    internal void ReportInactive(NPlayer player, double seconds) => OnOtherPlayerInactiveState.Raise(player, seconds);

    protected override void OnWake()
    {
        Client.Dropped += _ => OnPlayerInActive.Raise();
        Client.Left += gone => Remove(player => player.ownerUID == gone.UserId);
        ConnectionManager.instance.OnDisconnect += () => Remove(_ => true);
    }

    void Remove(Func<NPlayer, bool> isGone)
    {
        foreach (var player in NPlayer.AllNPlayers.Where(isGone).ToArray())
        {
            player.Node.Destroy();
            OnNPlayerDestroyed2.Raise(player);
        }
    }
}
