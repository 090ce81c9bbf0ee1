namespace GamePlayLogic;

/// <summary>Hints as places in the list of cells. The game's powers find theirs by other means.</summary>
public static class Hints
{
    /// <summary>Where the first word begins that is still to be found. It stays as it is when there is none.</summary>
    public static void OnHint(ref int wordStartLetterIndex)
    {
        if (Grid.instance is { } grid && grid.filledWords.Find(word => !word.isCompleted) is { } open) wordStartLetterIndex = grid.IndexOf(open.First);
    }

    /// <summary>Leaves an empty list.</summary>
    public static void OnHint(ref List<int>? allTargetLetterIndexes) => (allTargetLetterIndexes ??= []).Clear();
}
