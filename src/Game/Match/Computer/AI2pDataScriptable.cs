namespace AI2P;

/// <summary>Seconds between two finds of one level of the computer.</summary>
public sealed record AI2Pconfig(AI2Player.AILevel ailevel, float minTime, float maxTime)
{
    public float GetNextDelayTime()
    {
        var least = Math.Min(minTime, maxTime);
        return least + (maxTime - least) * Run.Current.Random.NextSingle();
    }
}

/// <summary>A fixed table of the computer's pace. The one that plays goes by the remote values instead.</summary>
public sealed record AI2pDataScriptable(IReadOnlyList<AI2Pconfig> aiSettings)
{
    public float AIDelayForNextTurn(AI2Player.AILevel level) => aiSettings.FirstOrDefault(row => row.ailevel == level)?.GetNextDelayTime() ?? 5;
}
