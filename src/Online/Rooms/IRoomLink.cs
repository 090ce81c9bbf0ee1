using System.Diagnostics.CodeAnalysis;

namespace Gridlume.Online;

/// <summary>One connection to a room. No call waits or throws. To the room, disposing without a Leave is a lost connection.</summary>
public interface IRoomLink : IDisposable
{
    /// <summary>The connection has ended, and all that came over it has been received.</summary>
    bool IsLost { get; }

    void Send(Packet packet);

    bool TryReceive([NotNullWhen(true)] out Packet? packet);
}
