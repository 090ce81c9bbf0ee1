using Gridlume;

namespace MPLR_Integration;

/// <summary>A word that counts, and for whom.</summary>
/// <param name="GridNumber">From 1.</param>
/// <param name="Finder">The player's number in the room.</param>
public sealed record Find(int GridNumber, PlacedWord Word, int Finder);

/// <summary>
/// The record of one match, and the only judge of it. Both players keep one and write into it nothing but what the room hands them, in
/// the room's order and with the room's times, their own words too. So both come to the same result, and neither has to believe the other.
/// </summary>
public sealed class MatchLedger
{
    const double ShortestMatch = 10, LongestMatch = 3600, LongestWait = 120;

    readonly List<Find> finds = [];
    readonly double dealtAt;
    bool isClosed;

    MatchLedger(IReadOnlyList<GamePlayDataCarrier> grids, double startTime, double duration, double dealtAt) =>
        (Grids, StartTime, Duration, this.dealtAt) = (grids, startTime, duration, dealtAt);

    public IReadOnlyList<GamePlayDataCarrier> Grids { get; }

    /// <summary>When the countdown ends at the latest.</summary>
    public double StartTime { get; }

    public double Duration { get; }

    /// <summary>When the first of the two began to play.</summary>
    public double? PlayStartTime { get; private set; }

    public double? EndTime => PlayStartTime + Duration;

    public IReadOnlyList<Find> Finds => finds;

    public MultiPlayer_SubMode SubMode => Grids.Count == 1 ? MultiPlayer_SubMode.Mode1 : MultiPlayer_SubMode.Mode2;

    public int WordCount => Grids.Sum(grid => grid.gameGrid_!.Words.Count);

    public bool IsSolved => finds.Count == WordCount;

    /// <summary>None when what was dealt can't be played.</summary>
    /// <param name="time">When the room got it.</param>
    public static MatchLedger? Open(IReadOnlyList<GamePlayDataCarrier?> grids, double startTime, double duration, double time) =>
        grids.Count is 1 or 3
        && grids.All(grid => grid?.ToGrid() is not null)
        && duration is >= ShortestMatch and <= LongestMatch
        && Math.Abs(startTime - time) <= LongestWait
            ? new(grids!, startTime, duration, time)
            : null;

    /// <summary>The first start after the deal counts, and never lies ahead.</summary>
    public void Begin(double playStartTime, double time)
    {
        if (playStartTime >= dealtAt) PlayStartTime ??= Math.Min(playStartTime, time);
    }

    /// <summary>A word belongs to whoever reports it first, in time, and when all grids before its own are solved.</summary>
    public void Report(int gridNumber, PlacedWord word, int finder, double time)
    {
        if (PlayStartTime is null || IsOverAt(time) || gridNumber < 1 || gridNumber > Grids.Count) return;
        if (gridNumber > 1 && !IsGridSolved(gridNumber - 1)) return;
        if (WordsOf(gridNumber).Contains(word) && FinderOf(gridNumber, word.Text) is null) finds.Add(new(gridNumber, word, finder));
    }

    /// <summary>Nothing counts from here on.</summary>
    public void Close() => isClosed = true;

    public bool IsOverAt(double time) => isClosed || IsSolved || time >= EndTime;

    public bool IsGridSolved(int gridNumber) => gridNumber <= Grids.Count && finds.Count(find => find.GridNumber == gridNumber) == WordsOf(gridNumber).Count;

    public int? FinderOf(int gridNumber, string word) => finds.Find(find => find.GridNumber == gridNumber && find.Word.Text == word)?.Finder;

    public int ScoreOf(int finder) => finds.Count(find => find.Finder == finder);

    List<PlacedWord> WordsOf(int gridNumber) => Grids[gridNumber - 1].gameGrid_!.Words;
}
