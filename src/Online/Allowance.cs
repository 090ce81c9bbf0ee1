namespace Gridlume.Online;

/// <summary>An amount that is used up and grows back, by a clock that the caller hands in.</summary>
public sealed class Allowance(double capacity, double regainedPerSecond)
{
    double spent;
    double spentAt;

    public bool TrySpend(double cost, double now)
    {
        var total = SpentBy(now) + cost;
        if (total > capacity)
            return false;

        (spent, spentAt) = (total, now);
        return true;
    }

    public bool IsWhole(double now) => SpentBy(now) == 0;

    double SpentBy(double now) => Math.Max(0, spent - Math.Max(0, now - spentAt) * regainedPerSecond);
}
