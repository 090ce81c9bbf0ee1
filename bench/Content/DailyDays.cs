namespace Gridlume.Bench;

/// <summary>
/// Plays the daily puzzles of sixty days, the game started anew on each, on a machine whose clock is put forward to summer time in between.
/// Each day has to last 24 hours, bring another theme, and pay what its rows promise.
/// </summary>
static class DailyDays
{
    const int Days = 60;
    const string Chooser = "DailyPuzzleEpisode";

    static readonly DateTimeOffset First = new(2026, 3, 1, 11, 0, 0, TimeSpan.Zero), SummerTime = new(2026, 3, 29, 1, 0, 0, TimeSpan.Zero);

    /// <summary>A day begins with the visit, so each visit has to come a little later than the last.</summary>
    static readonly TimeSpan Apart = TimeSpan.FromMinutes(24 * 60 + 1), JustBefore = TimeSpan.FromMinutes(24 * 60 - 10);

    public static int Check()
    {
        using var folder = new TemporaryFolder();
        List<string> faults = [], themes = [];
        for (var day = 0; day < Days; day++)
        {
            var now = First + day * Apart;
            using (var session = Start(folder.Path, now))
            {
                faults.AddRange(PlayDay(session).Select(fault => $"day {day + 1}: {fault}"));
                if (themes.LastOrDefault() == DailyPuzzleDay.Theme) faults.Add($"day {day + 1}: the same theme as the day before");
                themes.Add(DailyPuzzleDay.Theme);
            }
            using (Start(folder.Path, now + JustBefore))
                if (!DailyPuzzleDay.IsComplete) faults.Add($"day {day + 1}: over before its time");
        }
        faults.ForEach(Console.WriteLine);
        Console.WriteLine($"{Days} days of three puzzles, {themes.Distinct().Count()} themes, {faults.Count} faults");
        return faults.Count == 0 ? 0 : 1;
    }

    static Session Start(string folder, DateTimeOffset now)
    {
        var session = new Session(folder, now: now.ToOffset(TimeSpan.FromHours(now < SummerTime ? 1 : 2)), seed: now.DayOfYear);
        // Nothing is to come between the levels.
        Settings.Set("offline", "true");
        session.Wait(1);
        return session;
    }

    static IEnumerable<string> PlayDay(Session session)
    {
        session.Choose("btnDailyPuzzle", Chooser);
        foreach (var difficulty in DailyPuzzleDay.Difficulties)
        {
            var (promise, before) = (session.Get($"{difficulty}").Get<DailyRow>()!.Coins.Value, UserProfile.Instance.GetTotalCoin());
            session.Choose("Play", "GamePlay");
            if (UserProfile.mode != difficulty) yield return $"{UserProfile.mode} was started for {difficulty}";
            session.FindWords();
            var paid = UserProfile.Instance.GetTotalCoin() - before;
            if (promise != $"Win {paid} coins") yield return $"{difficulty} said \"{promise}\" and paid {paid}";
            session.GoBackTo(Chooser);
        }
    }
}
