namespace AI2P;

/// <summary>A fixed table of the computer's pace. The one that plays goes by the remote values instead.</summary>
public sealed record AI2pDataScriptable(IReadOnlyList<AI2Pconfig> aiSettings)
{
    public float AIDelayForNextTurn(AI2Player.AILevel level) => aiSettings.FirstOrDefault(row => row.ailevel == level)?.GetNextDelayTime() ?? 5;
}
