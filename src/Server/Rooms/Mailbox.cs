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

    public async Task<byte[][]?> Fetch()
    {
        lastFetch = Environment.TickCount64;
        if (!IsHungUp && waiting is [])
        {
            // It goes on in a later turn, so that all that one call delivers leaves together.
            bell = new(TaskCreationOptions.RunContinuationsAsynchronously);
            await bell.Task;
        }

        var packets = waiting.ToArray();
        waiting.Clear();
        return IsHungUp && packets is [] ? null : packets;
    }

    void Ring() => bell?.TrySetResult();
}
