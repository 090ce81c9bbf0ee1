namespace Gridlume.Online;

/// <summary>Where games meet. Disposing waits a moment for the last packets of links that have been disposed.</summary>
public interface IRooms : IDisposable
{
    /// <summary>Returns at once. The hello is a Seek or a Rejoin; a room that can't be reached shows as a lost link.</summary>
    IRoomLink Open(Packet hello);
}
