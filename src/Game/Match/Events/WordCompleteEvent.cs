namespace MPLR_Integration;

/// <summary>
/// A player has found a word. Only <see cref="word"/> and <see cref="gridNumber"/> are believed: the room knows who, and each side counts
/// for itself.
/// </summary>
public sealed class WordCompleteEvent
{
    public PlacedWord? word;
    public Dictionary<string, object> otherData = [];
    public string playerId = "";
    public int score;

    /// <summary>From 1.</summary>
    public int gridNumber = 1;
}
