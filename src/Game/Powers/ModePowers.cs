namespace Gridlume;

/// <summary>Which powers a mode has. With a bar there are the magnifier and the pencil at least.</summary>
public sealed record ModePowers
{
    public bool HasBar { get; init; } = true;
    public bool HasTap { get; init; } = true;

    /// <summary>Without its button a tap on a word works all the same.</summary>
    public bool HasTapButton { get; init; } = true;

    /// <summary>Used-up taps come again with time, and a tap on a word then leads to their shop.</summary>
    public bool RefillsTaps { get; init; } = true;
    public bool HasCombo { get; init; } = true;
    public bool ComboBringsTime { get; init; }

    /// <summary>A newcomer who is stuck sees a word pulse.</summary>
    public bool HasIdlePulse { get; init; } = true;
}
