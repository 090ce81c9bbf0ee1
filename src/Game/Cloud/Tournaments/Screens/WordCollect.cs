namespace Gridlume;

/// <summary>Shows that a found word counts for the running tournament.</summary>
public static class WordCollect
{
    static readonly Spray Crown = new(new Icon(IconKind.Crown, 34) { Shade = .3f })
    {
        Count = 1,
        Life = .9f,
        Speed = 90,
        Spread = 10,
        Drag = .8f,
        Smallest = 1,
    };

    /// <summary>A small crown rises from the word's entry in the list.</summary>
    public static void WordCollectEventAnim(Node? entry)
    {
        if (!StoredTournament.IsRunning || entry?.GetAbove<GamePlay>()?.Node is not { } screen) return;
        // Not on the entry, which may be leaving.
        screen.AddSpray(Crown, 0, 0).Node.CanvasPosition = entry.CanvasPosition;
    }
}
