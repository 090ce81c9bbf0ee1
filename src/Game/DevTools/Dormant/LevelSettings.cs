namespace GamePlayLogic;

// What an editor of levels would hold. The game reads the level tables instead.

public enum DifficultiLevel { Easy, Medium, Hard, Extreme, unknown }

public sealed record LevelSettings(DirectionGroup[] directionGroups, LevelDataList[] levelConfigs, DifficultyLevelData[] difficultyBasedData);

public sealed record DirectionGroup(DifficultiLevel difficulty, List<WordDirection> hard, List<WordDirection> medium, List<WordDirection> easy);

public sealed record DifficultyLevelData(DifficultiLevel difficultylevel, int crossLetterWordLimit);

public readonly record struct LevelDataList(DifficultiLevel difficulty, List<LevelData> levels);

public sealed class LevelData(int reverseCount = 0)
{
    public bool useRandom { get; init; }
    public int min { get; init; } = 1;

    /// <summary>Never drawn itself.</summary>
    public int max { get; init; } = 3;

    /// <summary>How many words run backwards.</summary>
    public int getReverseCount => useRandom ? Run.Current.Random.Next(min, max) : reverseCount;
}
