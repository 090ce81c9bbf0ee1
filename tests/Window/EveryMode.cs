using System.Numerics;

namespace Gridlume.WindowTest;

/// <summary>A level of each mode that is played alone, from home to its result.</summary>
static class EveryMode
{
    static readonly (string Name, string[] Way)[] Modes =
    [
        ("classic", ["btnClassic", "category-1"]),
        ("timed", ["btnClassic", "WithTimer", "category-1"]),
        ("casual", ["btnCasual"]),
        ("daily", ["btnDailyPuzzle", "Play"]),
        ("upper-lower", ["btnExtraMode", "btnPlay-1"]),
        ("fill-the-blanks", ["btnExtraMode", "btnPlay-2"]),
        ("find-the-word", ["btnExtraMode", "btnPlay-3"]),
        ("rush", ["btnRush", "level-1"]),
    ];

    static readonly (string Name, string[] Way)[] RisingModes =
    [
        ("rising-timed", ["btnUpwordChooser", "btnWithTimer", "level-1"]),
        ("rising", ["btnUpwordChooser", "btnWithoutTimer", "btnPlay-1"]),
    ];

    public static IEnumerable<Story> Stories =>
    [
        .. Modes.Select(mode => new Story(mode.Name, () => Play(mode.Name, mode.Way))),
        .. RisingModes.Select(mode => new Story(mode.Name, () => PlayRising(mode.Name, mode.Way))),
    ];

    static void Play(string name, string[] way)
    {
        using var folder = DataFolder.OfRegular();
        using var player = new Player(folder);
        player.Tap(way);
        player.FindWords(1);
        player.Game.Look(name);
        player.FindWords();
        player.Wait(3);
        player.Game.Look(name + "-won");
        player.CloseAndCompare();
    }

    /// <summary>No twin keeps in step with a board that moves. Its words lie in rows, so every stretch of every row is tried, over and over.</summary>
    static void PlayRising(string name, string[] way)
    {
        const int sweeps = 100;
        using var folder = DataFolder.OfRegular();
        using var player = new Player(folder);
        player.Tap(way);
        player.Twin.WaitForBoard();
        player.Wait(2);
        player.Game.Look(name);
        var stretches = Stretches().ToList();
        var isWon = false;
        for (var sweep = 0; sweep < sweeps && !isWon; sweep++)
        {
            player.Game.Flick(stretches);
            player.Game.Wait(.5);
            isWon = folder.Read(() => Run.Current.Preferences.GetInt("TotalCompletedLevels") > 0);
        }
        player.Game.Look(name + "-won");
        player.Game.Close();
        if (!isWon) throw new InvalidOperationException("The level wasn't won.");
    }

    static IEnumerable<(Vector2, Vector2)> Stretches()
    {
        var columns = Enumerable.Range(0, PuzzlePlay.Grid.cols).Select(column => PuzzlePlay.Middle(new(0, column)).X).ToList();
        for (var y = -280; y <= 280; y += 80)
        {
            for (var first = 0; first < columns.Count; first++)
                for (var last = first + 2; last < columns.Count; last++) yield return (new(columns[first], y), new(columns[last], y));
        }
    }
}
