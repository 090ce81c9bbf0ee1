using Gridlume.Online;

namespace Gridlume;

/// <summary>A request that a routine can wait for. It always ends: one that couldn't be sent has failed from the start.</summary>
public sealed class CloudCall : IFinish
{
    Answer? answer;

    /// <summary>Just one, so that it is told from a request that has failed.</summary>
    public static CloudCall Unsent { get; } = new() { answer = Outcome.Failed };

    public bool IsFinished => answer is not null;

    /// <summary>To be yielded. Answers come in the order of their requests, so waiting for the last is waiting for all.</summary>
    public Wait Answered => Wait.Until(this);

    public Outcome Outcome => answer?.Outcome ?? Outcome.Failed;

    public bool Succeeded => Outcome == Outcome.Ok;

    public IReadOnlyList<CloudRow> Rows => Succeeded ? answer!.Rows : [];

    /// <summary>The first row, if there is one.</summary>
    public CloudRow? Row => Rows.Count > 0 ? Rows[0] : null;

    public byte[]? Bytes => Succeeded ? answer!.Bytes : null;

    /// <summary>The cloud's own clock, in UTC. None for a date that no deadline can be counted from.</summary>
    public DateTime? Time => Succeeded && answer!.Time.Year is > 1970 and < 2100 ? answer.Time : null;

    /// <summary>Rows that it doesn't want are dropped as they arrive.</summary>
    internal IReadOnlyList<QueryConditions> Conditions { get; init; } = [];

    internal Action<CloudCall>? Ended { get; init; }

    internal void End(Answer arrived)
    {
        answer = arrived with { Rows = [.. arrived.Rows.Where(row => Conditions.All(condition => condition.IsMetBy(row)))] };
        Ended.Raise(this);
    }
}
