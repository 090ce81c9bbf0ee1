namespace Gridlume.Online;

/// <summary>All that the cloud has to say to a request: there is never a second page.</summary>
public sealed record Answer(Outcome Outcome)
{
    public const int MaxBytes = 1024 * 1024;
    public const int MaxObjectBytes = 16 * 1024 * 1024;

    public bool IsOk => Outcome == Outcome.Ok;

    public IReadOnlyList<Row> Rows { get; init; } = [];

    /// <summary>The contents of an object.</summary>
    public byte[] Bytes { get; init; } = [];

    /// <summary>The cloud's own clock, in UTC.</summary>
    public DateTime Time { get; init; }

    public static implicit operator Answer(Outcome outcome) => new(outcome);

    public static Answer Of(params IEnumerable<Row> rows) => new(Outcome.Ok) { Rows = [.. rows] };
}
