namespace Gridlume.Online;

/// <summary>Which of the room's kept packets a seat has had. They come in the order of their numbers, so the last one tells.</summary>
sealed class CatchedEvents
{
    /// <summary>A rejoin asks for what came after it.</summary>
    public int LastNumber { get; private set; }

    public bool IsCatched(Packet packet) => packet.Number <= LastNumber;

    public void AddToCatch(Packet packet) => LastNumber = packet.Number;
}
