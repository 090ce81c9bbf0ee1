using Gridlume;
using Gridlume.Online;

namespace MULTI_PLAYER;

/// <summary>Someone whom the room has seated.</summary>
/// <param name="Actor">1 for whoever made the room, 2 for the other.</param>
public sealed record RoomMember(int Actor, string UserId, IReadOnlyDictionary<string, object> Properties)
{
    /// <summary>The room's time on the last packet that came from them.</summary>
    public double LastHeard { get; set; }

    /// <summary>Their connection is lost, and the seat waits.</summary>
    public bool IsAway { get; set; }
}
