namespace Gridlume.Online;

public sealed record Tournament(DateTime Start, DateTime End, int SlotLimit, int UserLimit, string Reward)
{
    public string Id => FormattableString.Invariant($"week-{Start:yyyy-MM-dd}");

    internal Row ToRow(int players) => new()
    {
        ["Tournament_Id"] = Id,
        ["StartTime"] = CloudTime.Write(Start),
        ["EndTime"] = CloudTime.Write(End),
        ["SlotLimit"] = SlotLimit,
        ["UserCount"] = players,
        ["UserLimit"] = UserLimit,
        ["Reward"] = Reward,
    };
}
