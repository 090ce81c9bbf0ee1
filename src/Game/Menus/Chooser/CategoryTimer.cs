namespace Gridlume;

/// <summary>Counts down, on its tile, the time for which a theme is open.</summary>
public sealed class CategoryTimer(int category) : Component
{
    public required Text txtToSet { get; init; }

    /// <summary>The player has seen the last second pass.</summary>
    public event Action<int>? Ended;

    protected override void OnEnable() => Every(1, CalculateTimer);

    protected override void OnDisable() => CancelAll();

    void CalculateTimer()
    {
        var left = CategoryLocks.TimeLeft(category) ?? TimeSpan.Zero;
        txtToSet.Value = left > TimeSpan.Zero ? $"{(int)left.TotalHours:00}:{left:mm\\:ss}" : "00 : 00 : 00";
        if (left > TimeSpan.Zero) return;
        Cancel(CalculateTimer);
        After(1, () => Ended.Raise(category));
    }
}
