/*
 * Brings a session to the tournament, leaderboard, sync, milestone and personal data screens, by a
 * key in All. Race sets up a shared cloud with rivals and a player's score, and OpenBoard then
 * calls the leaderboard; OpenInVain makes the cloud answer with a given outcome instead. Finish
 * sleeps through the end of a tournament to reach its result. A server from Race belongs to its
 * caller, who keeps it until the shot's action ends and then disposes of it.
 */
namespace Gridlume.Gallery;

static class CloudShots
{
    /// <summary>
    /// The rows cover awkward cases: two rivals tie at 322, one name carries markup, one is very
    /// long, and one avatar number is 99, far above the others.
    /// </summary>
    static readonly (string Name, int Score, int Avatar)[] Rivals =
    [
        ("Ines Duarte", 418, 8), ("Kofi", 396, 2), ("Marta Olsen", 351, 14), ("Jonas", 340, 1), ("Aiko T.", 322, 3), ("player5897", 322, 4),
        ("Rosa", 298, 9), ("Emil Brandt", 276, 5), ("Nadia", 251, 6), ("<b>Bold</b>", 240, 99), ("Wilhelmina Featherstone", 230, 12), ("Sam", 90, 7),
    ];

    public static readonly IReadOnlyDictionary<string, Action<Session>> All = new Dictionary<string, Action<Session>>
    {
        ["home-tournament"] = session =>
        {
            session.JoinTournament();
            session.Wait(4);
        },
        ["leaderboard"] = session =>
        {
            // By score, 214 comes below eleven rivals and above only the one with 90, so the
            // player is twelfth of thirteen.
            using var server = Race(session, 214);
            OpenBoard(session);
            session.Run.Root.GetBelow<LeaderboardRows>()!.View.ScrollTo(default);
            session.Wait(.2);
            session.Tap(session.Run.Root.FindBelow("Reward")!);
            session.Wait(.7);
        },
        ["leaderboard-climb"] = session =>
        {
            using var server = Race(session, 400);
            // Rank 9 is stored as the last one seen before the board opens. With 400 points only
            // the rival with 418 is ahead, so the player climbs from ninth to second.
            StoredTournament.SeeRank(9);
            OpenBoard(session, seconds: 2.8);
        },
        ["leaderboard-local"] = session =>
        {
            // Race is not called here, so this shot sets up no server and no rivals of its own.
            session.JoinTournament();
            TournamentController.Instance.ScoreUpdate(12);
            OpenBoard(session);
        },
        ["leaderboard-away"] = session => OpenInVain(session, Online.Outcome.Failed),
        ["leaderboard-busy"] = session => OpenInVain(session, Online.Outcome.Busy),
        ["tournament-invitation"] = session =>
        {
            session.JoinTournament();
            session.Show("LeaderBoardTournamentOver", seconds: 3.5);
            session.Tap("btnReward_1");
            session.Wait(.7);
        },
        ["tournament-over"] = session => Finish(session, 10),
        ["tournament-reward"] = session => Finish(session, 500, withVideo: true),
        ["tournament-third"] = session => Finish(session, 41),
        ["puzzle-tournament"] = session =>
        {
            session.JoinTournament();
            session.Wait(4);
            session.OpenLevel(GameMode.Classic_WithoutTimer);
            session.FindWords(1);
        },
        ["complete-tournament"] = session =>
        {
            session.JoinTournament();
            session.OpenLevel(GameMode.Classic_WithoutTimer);
            session.WinLevel();
            session.Wait(3.4);
        },
        ["player-code"] = session => session.Show("PlayerCode"),
        ["player-code-refused"] = session =>
        {
            session.Show("PlayerCode");
            session.Tap("btnShow");
            session.Wait(1);
            // The text field is looked up only after btnShow has been tapped and a second has
            // passed; if it were not there yet, this line would fail on null.
            session.Run.Root.GetBelow<TextField>()!.Value = "7KQ2M-X9WWD-4HMTA-B3RNE";
            session.Tap("btnSignIn");
            session.Wait(1);
        },
        ["player-code-question"] = session => session.Show("PlayerCodeQuestion"),
        ["sync-connected"] = session => session.Show("GPGS_Sync-Connected"),
        ["sync-disconnected"] = session =>
        {
            // The server's address is set before the screen opens and the button is tapped, so
            // that the attempt to connect already uses it.
            Settings.Set("server", "https://nobody-is-here:7420");
            session.Show("SettingsScreen");
            session.Tap("Btn-Connect");
            session.Wait(1);
        },
        ["sync-unanswered"] = session =>
        {
            Settings.Set("server", "https://nobody-is-here:7420");
            session.Show("PlayerCode");
        },
        ["sync-failed"] = session => session.Show("GPGS_Sync-Failed"),
        ["milestones"] = session =>
        {
            session.Wait(1);
            // Each pair is a feat's number and the steps to report for it. They are reported
            // before the screen is shown, so that it opens with this progress.
            foreach (var (feat, steps) in new[] { (1, 1), (2, 212), (4, 1), (5, 3), (9, 212) }) GPGSHelper.Instance.UpdateAchievementsProgress(feat, steps);
            session.Show("GPGS_Achievements");
        },
        ["personal-data"] = session => session.Show("PersonalizeDataDeleteRequest"),
        ["personal-data-pending"] = session => Pending(session, "PersonalizeDataDeleteInfo"),
        ["personal-data-notice"] = session => Pending(session, "PersonalizeDeleteNotice"),
    };

    static void Pending(Session session, string screen)
    {
        session.Wait(1);
        // The time of the request comes from the run's own clock, not the machine's, so that what
        // remains is counted on the clock the session plays by.
        GDPRController.SetDeleteReqTime(GDPRController.GetDataErasureTimestampServer(session.Run.Clock.Now.UtcDateTime));
        session.Show(screen);
    }

    /// <summary>
    /// The rivals are added before the player joins and scores, so the field is complete by the
    /// time the board is called. The server is returned undisposed: callers hold it with a using,
    /// since the board still needs it.
    /// </summary>
    static SharedCloud Race(Session session, int score)
    {
        var server = new SharedCloud();
        server.Connect();
        foreach (var (name, points, avatar) in Rivals) server.AddRival(name, points, avatar);
        session.JoinTournament();
        TournamentController.Instance.ScoreUpdate(score);
        return server;
    }

    static void OpenBoard(Session session, double seconds = 2.5)
    {
        // Time for joining and the score to settle before the board is called; the later wait is
        // for the board itself.
        session.Wait(3.5);
        TournamentController.Instance.CallLeaderBoard();
        session.Wait(seconds);
    }

    /// <summary>Where the server ends each request like that.</summary>
    static void OpenInVain(Session session, Online.Outcome outcome)
    {
        using var server = Race(session, 0);
        TournamentController.Instance.ResetTournamentdata();
        // Set only after Race, whose connecting and joining must still succeed. From here on the
        // answer is the same outcome whatever the arguments, and the tournament data reset above
        // leaves no earlier result to fall back on.
        server.Meddle = (_, _) => outcome;
        OpenBoard(session);
    }

    /// <summary>
    /// The score must be in before the session sleeps, because the tournament ends during that
    /// sleep. A video is made ready only where the reward should come with an offer.
    /// </summary>
    static void Finish(Session session, int score, bool withVideo = false)
    {
        session.JoinTournament();
        TournamentController.Instance.ScoreUpdate(score);
        session.SleepThroughTournament();
        // Else the new day's card would come first.
        DailyRewardManager.Instance.DailyRewardCollected();
        if (withVideo) session.ReadyVideo();
        session.Wait(6);
    }
}
