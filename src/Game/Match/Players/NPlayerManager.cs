namespace MULTI_PLAYER;

/// <summary>Keeps one <see cref="NPlayer"/> for each player that the room has seated.</summary>
public sealed class NPlayerManager : MatchService<NPlayerManager>
{
    /// <summary>Raised in every frame while the other player is silent, with the seconds that this has lasted.</summary>
    public event Action<NPlayer, double>? OnOtherPlayerInactiveState;

    public static string localPlayerUserId => Client.Me.UserId;

    public void Create(RoomMember player)
    {
        if (!NPlayer.HasPlayer(player.UserId)) Node.Add("NPlayer_" + PlayerCard.NameIn(player.Properties)).Add(new NPlayer(player));
    }

    internal void ReportInactive(NPlayer player, double seconds) => OnOtherPlayerInactiveState.Raise(player, seconds);

    protected override void OnWake()
    {
        Client.Left += gone => Remove(player => player.ownerUID == gone.UserId);
        ConnectionManager.instance.OnDisconnect += () => Remove(_ => true);
    }

    static void Remove(Func<NPlayer, bool> isGone)
    {
        foreach (var player in NPlayer.AllNPlayers.Where(isGone).ToArray()) player.Node.Destroy();
    }
}
