using Gridlume.Online;

namespace Gridlume;

/// <summary>A tournament as its operator announces it. Times are UTC, written as <see cref="CloudTime"/> does.</summary>
/// <param name="Reward">What the first places win; see <see cref="TournamentRewardDetail"/>.</param>
public sealed record Tournamentdata(string TournamentId, string StartTime, string EndTime, string Reward, int SlotLimit)
{
    /// <summary>Nobody is invited to a tournament that is about to end.</summary>
    static readonly TimeSpan LastCall = TimeSpan.FromHours(1);

    public static Tournamentdata From(CloudRow row) => new(
        row.Text("Tournament_Id") ?? "",
        row.Text("StartTime") ?? "",
        row.Text("EndTime") ?? "",
        row.Text("Reward") ?? "",
        row.Number("SlotLimit") ?? 50);

    public bool IsOpenAt(DateTime now)
    {
        var (start, end) = (CloudTime.Read(StartTime), CloudTime.Read(EndTime));
        if (start is null) FirebaseController.LogCrashlyticsLogs("TournamentController_InValidStartTime");
        if (end is null) FirebaseController.LogCrashlyticsLogs("TournamentController_InValidEndTime_1");
        return start <= now && end - now >= LastCall;
    }
}
