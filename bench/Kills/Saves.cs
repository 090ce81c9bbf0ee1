/*
 * Checks that progress outlives kills and damage, and times how long a big player's files take to
 * open. Check is the way in: it runs the tests in turn with one bag of failures, prints them and
 * returns 1 if there are any. Play and Open are the child processes' side. Kill reads the action
 * numbers that Play prints until it is killed, and Time reads the milliseconds that Open prints.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using static Gridlume.Bench.BusyPlayer;

namespace Gridlume.Bench;

/// <summary>Whether progress survives: games killed while they save, damaged files, and how long a long player's files take to open.</summary>
static class Saves
{
    const int LevelsOfALongPlayer = 1500;

    /// <summary>Frames between two actions: 20 a second, far more than anyone plays.</summary>
    const int Pace = 3;

    public static int Check(int kills, int damages)
    {
        var failures = new ConcurrentBag<string>();
        Kill(kills, failures);
        // Purchases also reports failure when no payment was made at all. With fewer than 4 kills
        // the division gives 0, so that is what happens then.
        if (Purchases.Check(kills / 4) != 0) failures.Add("purchases");
        foreach (var dealing in Dealing.All) dealing.Check(kills / 4, failures);
        Damages.AtRandom(damages, failures);
        Damages.Mishaps(failures);
        Time();
        foreach (var failure in failures)
            Console.WriteLine("FAILED " + failure);
        return failures.IsEmpty ? 0 : 1;
    }

    /// <summary>Plays until it is killed, and says after each action which one it was.</summary>
    public static int Play(string folder)
    {
        using var run = Start(folder);
        var frame = Stopwatch.StartNew();
        for (var count = 0; ; count++)
        {
            if (count % Pace == 0)
                Act();
            run.Frame(1 / 60.0);
            // Told only after the frame has run, so a number that the killer reads stands for an
            // action whose frame is over.
            if (count % Pace == 0)
            {
                Console.Out.WriteLine(Actions());
                Console.Out.Flush();
            }
            while (frame.Elapsed.TotalMilliseconds < 1000 / 60.0)
                Thread.Sleep(1);
            frame.Restart();
        }
    }

    /// <summary>Opens all files of a player, in a process that has done nothing before.</summary>
    public static int Open(string folder)
    {
        using var run = new Run(Options(folder));
        // Touched before the watch starts, so the cost of this first access stays out of the time.
        _ = CSVManager.Instance.AllFilesData;
        var watch = Stopwatch.StartNew();
        UserDataManager.instance.Open();
        // Time parses the whole output as one number, so nothing else may be printed here.
        Console.WriteLine(watch.Elapsed.TotalMilliseconds.ToString("0.0", CultureInfo.InvariantCulture));
        return 0;
    }

    /// <summary>
    /// Four workers share the kills: worker 1 takes 1, 5, 9 and so on. Each keeps its folder from
    /// kill to kill, so a later game goes on from what the earlier ones saved.
    /// </summary>
    static void Kill(int kills, ConcurrentBag<string> failures)
    {
        var lost = new ConcurrentBag<int>();
        Parallel.For(0, 4, part =>
        {
            using var folder = new TemporaryFolder();
            var random = new Random(part);
            for (var i = part; i < kills; i += 4)
            {
                using var game = ChildProcess.Start("saves-play", folder.Path);
                // Waits for the first action, so the kill can't come before there is anything to
                // lose.
                var last = int.Parse(game.StandardOutput.ReadLine()!, CultureInfo.InvariantCulture);
                Thread.Sleep(random.Next(500));
                game.Kill();
                // Lines written before the kill are still in the pipe. If 41 was read and 42 and
                // 43 are waiting, the last action told is 43.
                while (game.StandardOutput.ReadLine() is { } line)
                    last = int.Parse(line, CultureInfo.InvariantCulture);
                game.WaitForExit();

                using var run = Start(folder.Path);
                // All counts must agree with each other, and their number may differ from the last
                // one told by 1. After 43, a start with 42 has lost one action, while 43 and 44
                // have lost none.
                var counts = Counts();
                // The next one may have been saved and not yet told.
                if (counts.Values.Distinct().Count() > 1 || Actions() - last is < -1 or > 1)
                    failures.Add($"killed after action {last}: {string.Join(", ", counts)}");
                else
                    lost.Add(Math.Max(0, last - Actions()));
            }
        });
        Console.WriteLine($"{kills} kills: {lost.Count(actions => actions == 0)} came up with the last action, {lost.Count(actions => actions == 1)} with the one before.");
    }

    static void Time()
    {
        using var folder = new TemporaryFolder();
        using (var run = Start(folder.Path))
        {
            (UserProfile.mode, UserProfile.category) = (DifficultyType.Easy, "Food");
            // Spreads the levels evenly over four kinds of records, 375 each.
            for (var level = 1; level <= LevelsOfALongPlayer; level++)
            {
                var records = (level % 4) switch
                {
                    0 => UserDataManager.instance.ClassicLevels,
                    1 => UserDataManager.instance.CasualLevels,
                    2 => UserDataManager.instance.RushModeLevels,
                    _ => UserDataManager.instance.UpWordTimerLevels,
                };
                records.Store(new() { LevelNo = level, Status = 1, categoryName = "IntheHouse" });
                UserDataManager.instance.FoundWords.Add("EN", "Food", ["BREAD", "APPLE", "NOODLES", "CHEESE", "HONEY", "TOAST", "SOUP", "RICE"]);
            }
        }
        List<double> times = [];
        for (var i = 0; i < 20; i++)
        {
            using var process = ChildProcess.Start("saves-open", folder.Path);
            times.Add(double.Parse(process.StandardOutput.ReadToEnd(), CultureInfo.InvariantCulture));
        }
        // Of the 20 sorted times, index 10 is the upper of the two middle ones and the last is the
        // slowest.
        times.Sort();
        Console.WriteLine($"Opening all files of a player with {LevelsOfALongPlayer} finished levels, in a fresh process: {times[10]:0.0} ms, at worst {times[^1]:0.0} ms.");
    }
}
