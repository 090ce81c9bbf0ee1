namespace Gridlume.Server;

/// <summary>A room, on whichever machine. A socket awaits each call before it makes the next of its kind: the order rests on that.</summary>
public interface IRoomGrain : IGrainWithGuidKey
{
    /// <summary>Makes the room, and seats its first player.</summary>
    Task Make(Guid link, [Immutable] byte[] hello);

    /// <summary>Null if the link is seated, or else why not.</summary>
    Task<Dismissal?> Join(Guid link, [Immutable] byte[] hello);

    /// <summary>False once the room no longer listens to the link.</summary>
    Task<bool> Receive(Guid link, [Immutable] byte[] packet);

    /// <summary>The packets that wait for the link, after a short wait if there are none. Null when no more will come.</summary>
    Task<byte[][]?> Fetch(Guid link);

    Task Lose(Guid link);
}
