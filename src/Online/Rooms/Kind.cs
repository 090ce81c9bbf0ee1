namespace Gridlume.Online;

public enum Kind : byte
{
    /// <summary>A first packet: join a waiting room, or make one. Its values are the player's properties.</summary>
    Seek = 1,

    /// <summary>A first packet: take a held seat again. It has the values of <see cref="Joined"/> and the last number seen.</summary>
    Rejoin,

    /// <summary>
    /// The actor is seated. The number says how many of its kept packets the room has heard.
    /// Who else is there, and who is master, has come before; the kept packets that were missed follow.
    /// </summary>
    Joined,

    /// <summary>Another player came, with their properties; or came back, with <see cref="Marks.Again"/>.</summary>
    Entered,

    /// <summary>Another player is gone: for good, or with <see cref="Marks.Held"/> perhaps not.</summary>
    Left,

    /// <summary>Whatever one game has to tell the other.</summary>
    Event,

    /// <summary>Changed properties of the room. Always kept, and always sent to both, so both see the writes in one order.</summary>
    RoomProps,

    /// <summary>The actor shall be master; from the room, the actor is.</summary>
    Master,

    /// <summary>Let nobody else in. From the room, the last packet to one who has no seat; its number is a <see cref="Dismissal"/>.</summary>
    Close,

    /// <summary>Gives the seat up for good.</summary>
    Leave,
}
