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
