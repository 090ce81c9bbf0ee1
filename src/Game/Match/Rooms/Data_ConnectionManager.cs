using Gridlume;
using Gridlume.Online;

namespace MULTI_PLAYER;

/// <summary>What is known of the connection. <see cref="ConnectionManager"/> makes and ends it.</summary>
public abstract class Data_ConnectionManager : MatchService<ConnectionManager>
{
    IRooms? rooms;

    public static bool hasInterNet => NativeConnectivity.IsInternetAvailable();

    /// <summary>Where people meet: the server of the settings. Without one there is only the computer to play against.</summary>
    public IRooms? Rooms
    {
        get => rooms ??= CloudLink.Current.Address is { } address ? new ServerRooms(address) : null;
        set => rooms = value;
    }

    /// <summary>True also for an address that can't be read: that is an error to be shown, and no reason to seat the computer.</summary>
    public bool HasServer => Rooms is not null || Settings.Get("server") != "";

    public bool IsOfflineMode => Client.IsOffline;

    public bool IsConnected => Client.IsOpen;

    public bool IsConnectedInRoom => Client.IsLinked;

    /// <summary>The other player had the right to end the match. Who has minimised the game is given less time.</summary>
    public bool WasAwayTooLong => Client.LongestAbsence >= (hasPausedInRoom ? TestSettings.instance.backgroundTimeout : TestSettings.instance.opponentTimeout);

    protected bool hasPausedInRoom { get; set; }

    protected override void OnDestroy() => rooms?.Dispose();
}
