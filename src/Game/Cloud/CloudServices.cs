namespace Gridlume;

/// <summary>The managers that have to do with the cloud. They live as long as the main scene.</summary>
static class CloudServices
{
    public static void AddTo(Node managers)
    {
        managers.Add("AWSManager").Add<AWSManager>();
        managers.Add("DataBaseManager").Add<DataBaseManager>();
        managers.Add("GPGSHelper").Add<GPGSHelper>();
        managers.Add("FacebookManager").Add<FacebookManager>();
        managers.Add("TournamentController").Add<TournamentController>();
        managers.Add("TournamentTimerController").Add<TournamentTimerController>();
        managers.Add("LogCapture").Add<LogCapture>();
    }
}
