using Gridlume.Online;

namespace Gridlume;

/// <summary>The player's own row in a tournament. A slot is the group of players who see each other on the board.</summary>
/// <param name="IsClaim">The result has been collected, here or on another machine.</param>
public sealed record TournamentSlotData(DateTime? StartTime, DateTime EndTime, int SlotNo, int Score, bool IsClaim)
{
    /// <summary>None for a row that doesn't say when it ends.</summary>
    public static TournamentSlotData? From(CloudRow row)
    {
        var start = CloudTime.Read(row.Text("StartTime"));
        if (CloudTime.Read(row.Text("EndTime")) is { } end)
            return new(start, end, row.Number("SlotNo") ?? 0, row.Number("Score") ?? 0, row.Number("IsClaim") is not (null or 0));
        FirebaseController.LogCrashlyticsLogs("TournamentController_InValidEndTime_2");
        return null;
    }
}
