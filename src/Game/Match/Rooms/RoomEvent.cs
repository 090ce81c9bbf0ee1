namespace MULTI_PLAYER;

/// <summary>Bytes that a player sent. Who and when is the room's word.</summary>
public readonly record struct RoomEvent(int Sender, double Time, byte Code, byte[] Content);
