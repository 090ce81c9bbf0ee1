namespace Gridlume.Online;

/// <summary>A link as the room sees it.</summary>
public interface IPeer
{
    void Deliver(byte[] packet);

    /// <summary>The room has nothing more to say over this link, and won't listen to it.</summary>
    void HangUp();
}
