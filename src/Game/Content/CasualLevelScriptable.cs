namespace Gridlume;

/// <summary>The board and difficulty of one level.</summary>
/// <param name="Grid">Columns and rows: "6x8".</param>
public sealed record CasualLevelDetails(int Id, ModesForLevel Mode, string Grid);

/// <summary>The boards of a mode that is one long road, level by level.</summary>
public sealed class CasualLevelScriptable
{
    readonly Dictionary<int, CasualLevelDetails> rows = [];
    readonly int last;
    readonly int repeated;

    /// <summary>Reads lines of level number, difficulty and board. A second line for a level replaces the first.</summary>
    /// <param name="repeated">How many of the last levels come again and again after the end.</param>
    /// <param name="refused">Told of every line that is no level.</param>
    public CasualLevelScriptable(string text, int repeated, Action<string>? refused = null)
    {
        foreach (var line in text.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            if (line.Contains("Level No"))
                continue;
            if (line.Split(',', StringSplitOptions.TrimEntries) is [var number, var mode, var grid, ..]
                && int.TryParse(number, out var id) && id > 0 && Enum.TryParse<ModesForLevel>(mode, out var difficulty))
            {
                rows[id] = new(id, difficulty, grid);
            }
            else
            {
                refused?.Invoke(line);
            }
        }
        last = rows.Keys.DefaultIfEmpty().Max();
        this.repeated = repeated;
    }

    /// <summary>A level that is missing is played like the one before it.</summary>
    public CasualLevelDetails? this[int level]
    {
        get
        {
            if (level > last)
                level = Math.Max(1, last - repeated + level % repeated);
            for (; level > 0; level--)
            {
                if (rows.TryGetValue(level, out var row))
                    return row;
            }
            return null;
        }
    }
}
