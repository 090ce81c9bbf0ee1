namespace MULTI_PLAYER;

/// <summary>What kind of bytes a player sends through the room.</summary>
public enum PhotonEventCode : byte
{
    None,
    NormalEvent,
    EventToOthersWithAck,
    E3,

    /// <summary>No event, but a sign of life: see <see cref="NPlayer"/>.</summary>
    PlayerStream,
}
