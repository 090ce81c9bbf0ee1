namespace Gridlume;

/// <summary>A won level, as the screen that follows shows it. What it brought is in <see cref="LevelGains"/>.</summary>
/// <param name="Screen">Name of that screen.</param>
/// <param name="Theme">Id of the theme that was played.</param>
public sealed record LevelResult(string Screen, int Theme, int Level)
{
    /// <summary>False for a level that has ended short of its goal.</summary>
    public bool Celebrates { get; init; } = true;

    /// <summary>What a special level has brought instead.</summary>
    public IReadOnlyList<RewardData> Rewards { get; init; } = [];
}
