namespace Gridlume.Online;

/// <summary>Company on the board of a player who has no server. Each row says what it is, in its name and under "IsComputer".</summary>
static class ComputerPlayers
{
    /// <summary>A week's words: a few levels are enough for the podium, some every day for the top.</summary>
    static readonly (int Avatar, int FinalScore)[] Players = [(3, 40), (7, 160), (11, 420)];

    public static IEnumerable<Row> Beside(Row person, DateTime now)
    {
        var start = CloudTime.Read(person.Find("StartTime")?.Text);
        var end = CloudTime.Read(person.Find("EndTime")?.Text);
        var elapsed = start < end ? Math.Clamp((now - start.Value) / (end.Value - start.Value), 0, 1) : 1;

        // Each starts one above the last and is faster than it, so no two are ever level.
        return Players.Select((computer, index) => person.With(new()
        {
            ["Unique_Id"] = $"computer:{index + 1}",
            ["UserName"] = "Computer",
            ["IsComputer"] = true,
            ["AvtarId"] = computer.Avatar,
            ["Score"] = (int)double.Lerp(index + 1, computer.FinalScore, elapsed),
            ["IsClaim"] = 0,
        }));
    }
}
