namespace Gridlume.Server;

public interface ILobbyGrain : IGrainWithIntegerKey
{
    /// <summary>Seats the link in the room that waits, or in a new one.</summary>
    Task<IRoomGrain> Seek(Guid link, [Immutable] byte[] hello);
}
