namespace Gridlume;

/// <summary>What a session does with the cloud and its tournaments.</summary>
public static class CloudPlay
{
    /// <summary>Waits until all that has happened so far has been synced.</summary>
    public static void Sync(this Session session)
    {
        session.WaitFor("start of the cloud", () => Constants.AWSSync);
        session.Wait(1.1);
        session.WaitFor("end of the sync", () => !DataBaseManager.Instance.IsSyncing);
        session.Frame();
    }

    /// <summary>Lets the game look for tournaments, as it does for players. Sessions don't unless asked.</summary>
    public static void AllowTournaments(this Session session)
    {
        TournamentController.Instance.Enabled = true;
        TournamentController.Instance.StartCheckForTournament();
    }

    /// <summary>Joins the running tournament at once, under a nickname, as one who has had the invitation.</summary>
    public static void JoinTournament(this Session session)
    {
        var tournament = TournamentController.Instance;
        session.WaitFor("start of the cloud", () => Constants.AWSSync);
        session.AllowTournaments();
        UserDataManager.instance.Wallet.setUserNickName("Robin");
        StoredTournament.IsInvited = true;
        tournament.mainCall();
        session.WaitFor("board", () => tournament.IsLeaderBoardFetch);
    }

    /// <summary>Leaves the window until the tournament is over, and comes back.</summary>
    public static void SleepThroughTournament(this Session session)
    {
        // By then home has shown whatever it greets a player with.
        session.Wait(4);
        session.Run.Pause(true);
        session.Run.Rest(TournamentTimerController.Instance.TournamentRemainingTime + 60);
        session.Run.Pause(false);
    }
}
