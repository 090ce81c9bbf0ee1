namespace Gridlume.Server;

/// <summary>There is one lobby among all servers, and it takes one seeker at a time: so two who search at once meet.</summary>
[KeepAlive]
sealed class LobbyGrain : Grain, ILobbyGrain
{
    /// <summary>All seekers stand in line behind a room whose machine has died, and each gives up after one call's time.</summary>
    static readonly TimeSpan Patience = Cluster.CallTime / 2;

    IRoomGrain? waiting;

    public async Task<IRoomGrain> Seek(Guid link, byte[] hello)
    {
        var room = waiting;
        waiting = null;
        if (room is not null && await TryJoin(room, link, hello))
            return room;

        room = GrainFactory.GetGrain<IRoomGrain>(Guid.NewGuid());
        await room.Make(link, hello).WaitAsync(Patience);
        return waiting = room;
    }

    static async Task<bool> TryJoin(IRoomGrain room, Guid link, byte[] hello)
    {
        try
        {
            return await room.Join(link, hello).WaitAsync(Patience) is null;
        }
        catch (Exception error) when (Cluster.IsUnreachable(error))
        {
            return false;
        }
    }
}
