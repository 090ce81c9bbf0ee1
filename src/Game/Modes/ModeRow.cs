namespace Gridlume;

/// <summary>
/// What menus, results and the sync ask of a way to play, whether or not a level of it is running. Each mode owes every line. What
/// depends on the moment is asked anew each time.
/// </summary>
public sealed record ModeRow
{
    public required Func<PuzzleMode> Make { get; init; }

    public required ModeFace Face { get; init; }

    /// <summary>What an ordinary level's board is made from, by the level's number.</summary>
    public required Func<int, LevelDetail> Level { get; init; }

    /// <summary>The same for one with a twist, by its place among them. None: the mode has no such levels.</summary>
    public required Func<int, LevelDetail>? SpecialLevel { get; init; }

    /// <summary>Columns and rows: "7X9". Easiest first; equally hard ones share a text.</summary>
    public required Func<IReadOnlyList<string>> BoardSizes { get; init; }

    /// <summary>None: its levels fill no gift.</summary>
    public required Func<ModeGift>? Gift { get; init; }

    /// <summary>What a won level pays.</summary>
    public required Func<(int Coins, int Keys)> Pay { get; init; }

    /// <summary>Under this name a win notes that the mode was tried, for the milestone of all modes. None: it notes nothing.</summary>
    public required Func<string?> Explored { get; init; }

    /// <summary>A mode that chooses its themes itself takes another one after a won level.</summary>
    public required Action? LeaveCategoryBehind { get; init; }

    /// <summary>None: its levels aren't reported.</summary>
    public required LevelReport? Report { get; init; }

    /// <summary>The screen from which its levels are opened.</summary>
    public required string? Chooser { get; init; }

    /// <summary>The road that other machines share.</summary>
    public required ModeLevel? Road { get; init; }
}

/// <summary>How analytics call a mode's levels.</summary>
/// <param name="Parameter">Of the event, for the level or its difficulty.</param>
public sealed record LevelReport(string Name, string Parameter)
{
    /// <summary>Where another name is known for the begin of a level.</summary>
    public string? NameAtStart { get; init; }

    /// <summary>The preference of a mode that tells only of its furthest level.</summary>
    public string? Counter { get; init; }
}
