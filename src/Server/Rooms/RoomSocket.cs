namespace Gridlume.Server;

/// <summary>Carries packets between one player's socket and their room. Any trouble ends it; the game then rejoins.</summary>
sealed class RoomSocket(PacketSocket socket, IGrainFactory grains, CancellationTokenSource end)
{
    /// <summary>How long a player gets to read the room's last words.</summary>
    static readonly TimeSpan PartingTime = TimeSpan.FromSeconds(2);

    readonly Guid link = Guid.NewGuid();

    public async Task Serve()
    {
        end.CancelAfter(PacketSocket.FirstPacketTime);
        if (await socket.Receive(end.Token) is not { } hello)
            return;

        end.CancelAfter(Timeout.InfiniteTimeSpan);
        if (await FindSeat(hello) is { } room)
            await Task.WhenAll(CarryIn(room), CarryOut(room));
    }

    async Task<IRoomGrain?> FindSeat(byte[] hello)
    {
        var packet = Packet.Read(hello);
        if (packet?.Kind == Kind.Seek)
            return await grains.GetGrain<ILobbyGrain>(0).Seek(link, hello);
        if (packet?.Kind != Kind.Rejoin || Ticket.Of(packet) is not { } ticket)
            return await Dismiss(Dismissal.PutOut);

        var room = grains.GetGrain<IRoomGrain>(ticket.Room);
        return await room.Join(link, hello) is { } refusal ? await Dismiss(refusal) : room;
    }

    async Task<IRoomGrain?> Dismiss(Dismissal why)
    {
        await socket.Send(Packet.Dismiss(why).ToBytes(), end.Token);
        await socket.Close(end.Token);
        await AwaitClose();
        return null;
    }

    async Task CarryIn(IRoomGrain room)
    {
        try
        {
            while (await socket.Receive(end.Token) is { } packet)
            {
                if (await room.Receive(link, packet))
                    continue;
                await AwaitClose();
                return;
            }
        }
        finally
        {
            end.CancelAfter(PartingTime);
            await room.Lose(link);
        }
    }

    async Task CarryOut(IRoomGrain room)
    {
        try
        {
            while (!end.IsCancellationRequested && await room.Fetch(link) is { } packets)
            {
                foreach (var packet in packets)
                    await socket.Send(packet, end.Token);
            }
            await socket.Close(end.Token);
        }
        finally
        {
            end.CancelAfter(PartingTime);
        }
    }

    /// <summary>A socket that is closed on unread bytes is reset, and a reset can take the last packet with it.</summary>
    async Task AwaitClose()
    {
        end.CancelAfter(PartingTime);
        while (await socket.Receive(end.Token) is not null)
        {
        }
    }
}
