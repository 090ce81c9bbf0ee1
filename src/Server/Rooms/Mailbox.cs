namespace Gridlume.Server;

/// <summary>What a room has for one socket, until that fetches it. Used in its grain's turns only.</summary>
sealed class Mailbox : IPeer
{
    static readonly TimeSpan PollTime = TimeSpan.FromSeconds(3);

    readonly List<byte[]> waiting = [];
    readonly SemaphoreSlim bell = new(0);
    long lastFetch = Environment.TickCount64;

    public bool IsHungUp { get; private set; }

    /// <summary>Nobody fetches any more: the socket's machine has died, or its player doesn't read.</summary>
    public bool IsAbandoned => TimeSpan.FromMilliseconds(Environment.TickCount64 - lastFetch) > PollTime + Cluster.CallTime;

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

    public async Task<byte[][]?> Fetch()
    {
        lastFetch = Environment.TickCount64;
        if (!IsHungUp)
            await bell.WaitAsync(PollTime);

        var packets = waiting.ToArray();
        waiting.Clear();
        return IsHungUp && packets is [] ? null : packets;
    }

    void Ring()
    {
        if (bell.CurrentCount == 0)
            bell.Release();
    }
}
