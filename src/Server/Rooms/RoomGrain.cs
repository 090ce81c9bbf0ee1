using System.Diagnostics;
using Orleans.Concurrency;
using Orleans.Placement;

namespace Gridlume.Server;

/// <summary>
/// Gives a <see cref="Room"/> a home, a clock and one call at a time. Only a fetch waits, and lets other calls pass.
/// Nothing is stored: when its machine dies the grain wakes elsewhere without a room, and says so.
/// It ends itself. Else Orleans would end it by the machine's clock, and could make no grain while that has been set back.
/// </summary>
[Reentrant, RandomPlacement, KeepAlive]
sealed class RoomGrain(IHostApplicationLifetime server) : Grain, IRoomGrain
{
    public static readonly TimeSpan TickTime = TimeSpan.FromSeconds(2);

    readonly Dictionary<Guid, Mailbox> mailboxes = [];
    readonly Stopwatch clock = Stopwatch.StartNew();
    Room? room;

    double Now => clock.Elapsed.TotalSeconds;

    public override Task OnActivateAsync(CancellationToken cancellationToken)
    {
        this.RegisterGrainTimer(Tick, TickTime, TickTime);
        return Task.CompletedTask;
    }

    public Task Make(Guid link, byte[] hello)
    {
        room = new(this.GetPrimaryKey(), Now);
        return Join(link, hello);
    }

    public Task<Dismissal?> Join(Guid link, byte[] hello) => Task.FromResult(Seat(link, hello));

    public Task<bool> Receive(Guid link, byte[] packet)
    {
        if (!mailboxes.TryGetValue(link, out var mailbox))
            return Task.FromResult(false);

        room?.Receive(mailbox, packet, Now);
        return Task.FromResult(!mailbox.IsHungUp);
    }

    public async Task<byte[][]?> Fetch(Guid link) =>
        mailboxes.TryGetValue(link, out var mailbox) ? await mailbox.Fetch(server.ApplicationStopping) : null;

    public Task Lose(Guid link)
    {
        Drop(link);
        return Task.CompletedTask;
    }

    Dismissal? Seat(Guid link, byte[] hello)
    {
        if (room is null or { IsOver: true } || server.ApplicationStopping.IsCancellationRequested)
            return Dismissal.NoRoom;

        var mailbox = new Mailbox();
        if (Packet.Read(hello) is not { } packet || !room.Join(mailbox, packet, Now))
            return Dismissal.NoSeat;
        mailboxes[link] = mailbox;
        return null;
    }

    void Drop(Guid link)
    {
        if (mailboxes.Remove(link, out var mailbox))
            room?.Lose(mailbox, Now);
    }

    Task Tick()
    {
        foreach (var (link, mailbox) in mailboxes)
        {
            mailbox.Tick();
            if (mailbox.IsAbandoned)
                Drop(link);
        }
        room?.Tick(Now);
        if (room is null or { IsOver: true } && mailboxes.Count == 0)
            DeactivateOnIdle();
        return Task.CompletedTask;
    }
}
