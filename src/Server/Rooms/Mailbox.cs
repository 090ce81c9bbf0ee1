namespace Gridlume.Server;

/// <summary>What a room has for one socket, until that fetches it. Used in its grain's turns only.</summary>
sealed class Mailbox : IPeer
{
    /// <summary>A fetch that has waited so long ends empty at the room's next tick. A timer of its own would be set and cancelled for every packet.</summary>
    static readonly TimeSpan ShortestPoll = TimeSpan.FromSeconds(1);

    static readonly TimeSpan LongestPoll = ShortestPoll + RoomGrain.TickTime;

    readonly List<byte[]> waiting = [];
    TaskCompletionSource? bell;
    long lastFetch = Environment.TickCount64;

    public bool IsHungUp { get; private set; }

    /// <summary>Nobody fetches any more: the socket's machine has died, or its player doesn't read.</summary>
    public bool IsAbandoned => SinceLastFetch > LongestPoll + Cluster.CallTime;

    TimeSpan SinceLastFetch => TimeSpan.FromMilliseconds(Environment.TickCount64 - lastFetch);

    public void Deliver(byte[] packet)
    {
        waiting.Add(packet);
        Ring();
    }

    public void HangUp()
    {
        IsHungUp = true;
        Ring();
    }

    public void Tick()
    {
        if (SinceLastFetch >= ShortestPoll)
            Ring();
    }

    /// <param name="stop">Ends the wait for good. A grain can't end, nor tick, while a call waits in it.</param>
    public async Task<byte[][]?> Fetch(CancellationToken stop)
    {
        lastFetch = Environment.TickCount64;
        if (!IsHungUp && waiting is [])
        {
            // It goes on in a later turn, so that all that one call delivers leaves together.
            bell = new(TaskCreationOptions.RunContinuationsAsynchronously);
            using var stopping = stop.Register(Ring);
            await bell.Task;
        }

        var packets = waiting.ToArray();
        waiting.Clear();
        return (IsHungUp || stop.IsCancellationRequested) && packets is [] ? null : packets;
    }

    void Ring() => bell?.TrySetResult();
}
