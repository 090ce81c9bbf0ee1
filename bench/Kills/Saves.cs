using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Xml.Linq;
using Gridlume.Engine;

namespace Gridlume.Bench;

/// <summary>
/// Whether progress survives: games killed while they save, damaged files, and how long a long player's files take to open.
/// Each action of the player here changes every file, and each file tells how many actions there were.
/// </summary>
static class Saves
{
    const int LevelsOfALongPlayer = 1500;

    /// <summary>Frames between two actions: 20 a second, far more than anyone plays.</summary>
    const int Pace = 3;

    static readonly DateTimeOffset Now = new(2026, 6, 1, 12, 0, 0, TimeSpan.Zero);

    public static int Check(int kills, int damages)
    {
        var failures = new ConcurrentBag<string>();
        Kill(kills, failures);
        if (Purchases.Check(kills / 4) != 0) failures.Add("purchases");
        foreach (var dealing in Dealing.All) dealing.Check(kills / 4, failures);
        Damage(damages, failures);
        Mishaps(failures);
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
        _ = CSVManager.Instance.AllFilesData;
        var watch = Stopwatch.StartNew();
        UserDataManager.instance.Open();
        Console.WriteLine(watch.Elapsed.TotalMilliseconds.ToString("0.0", CultureInfo.InvariantCulture));
        return 0;
    }

    /// <summary>One frame of a player who wins a level, pays, and has a new level before them.</summary>
    static void Act()
    {
        var (profile, store, next) = (UserProfile.Instance, UserDataManager.instance, Actions() + 1);
        (UserProfile.CurrentGameMode, UserProfile.mode, UserProfile.category) = (GameMode.Classic_WithoutTimer, DifficultyType.Easy, "Food");
        store.ClassicLevels.Store(new() { LevelNo = next, Status = 1 });
        store.CasualLevels.Store(new() { LevelNo = next, Status = 1, categoryName = "Food" });
        store.FoundWords.Add("EN", "Food", ["BREAD"]);
        store.SavedGame.ClassicProgressAddInXml(new() { Grid = ["A"], Category = "Food", Mode = DifficultyType.Easy, Levelno = next, Words = [new("BREAD", new(0, 0), new(0, 4))] });
        profile.CatDetailsList_WithTimer[3].collectedKeys = next;
        store.TimedCategories.Save();
        profile.UpdateTotalCoin(5, CoinType.freeCoins);
        profile.UpdateTotalCoin(-2, CoinType.spentCoins);
        profile.UserProfileData_.UpdateTotalPlayedGamesInDatabase(true);
        Run.Current.Preferences.SetInt("CasualLastUnlockedLevel", next);
    }

    static int Actions() => UserProfile.Instance.UserProfileData_.TotalPlayedGames;

    /// <summary>What each file says.</summary>
    static Dictionary<string, int> Counts()
    {
        var (wallet, store) = (UserProfile.Instance.UserProfileData_, UserDataManager.instance);
        return new()
        {
            ["UserData.xml"] = wallet.TotalCoins == 50 + 3 * wallet.TotalPlayedGames ? wallet.TotalPlayedGames : -1,
            ["AggregatedData.xml"] = store.Statistics.GetAggregatedData(4)["ClassicEasyCoinSpent"] / 2,
            ["ClassicLevelData.xml"] = store.ClassicLevels.CountWon(_ => true),
            ["CasualLevelData.xml"] = store.CasualLevels.CountWon(_ => true),
            ["Dictionary_Data_5.xml"] = store.FoundWords.Count("EN"),
            ["Current_Progress.xml"] = store.SavedGame.Classic?.Levelno ?? 0,
            ["CategoryDetails_WithTimer.xml"] = UserProfile.Instance.CatDetailsList_WithTimer[3].collectedKeys,
            ["Preferences.txt"] = Run.Current.Preferences.GetInt("CasualLastUnlockedLevel"),
        };
    }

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
                var last = int.Parse(game.StandardOutput.ReadLine()!, CultureInfo.InvariantCulture);
                Thread.Sleep(random.Next(500));
                game.Kill();
                while (game.StandardOutput.ReadLine() is { } line)
                    last = int.Parse(line, CultureInfo.InvariantCulture);
                game.WaitForExit();

                using var run = Start(folder.Path);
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

    static void Damage(int damages, ConcurrentBag<string> failures)
    {
        using var original = new TemporaryFolder();
        int actions;
        using (var run = Start(original.Path))
        {
            for (var i = 0; i < 20; i++)
            {
                Act();
                run.Files.Flush();
            }
            actions = Actions();
        }
        string[] files = [.. Directory.GetFiles(original.Path).Select(file => Path.GetFileName(file)!).Where(file => !file.StartsWith('.')).Order()];
        var fine = 0;
        Parallel.For(0, damages, new ParallelOptions { MaxDegreeOfParallelism = 4 }, i =>
        {
            var random = new Random(i);
            using var folder = new TemporaryFolder(original.Path);
            var file = files[random.Next(files.Length)];
            var contents = File.ReadAllBytes(folder.File(file));
            string kind;
            (kind, contents) = (i % 5) switch
            {
                0 => ("cut", contents[..random.Next(contents.Length)]),
                1 => ("flipped", Flip(contents, random)),
                2 => ("emptied", []),
                3 => ("swapped", File.ReadAllBytes(folder.File(files[random.Next(files.Length)]))),
                _ => ("from the future", FromTheFuture(contents)),
            };
            File.WriteAllBytes(folder.File(file), contents);

            try
            {
                using var run = Start(folder.Path);
                var counts = Counts();
                if (counts.Values.Any(count => count != actions))
                {
                    failures.Add($"{file} {kind} ({i}): {string.Join(", ", counts)} of {actions}");
                    return;
                }
                Interlocked.Increment(ref fine);
            }
            catch (Exception e)
            {
                failures.Add($"{file} {kind} ({i}): {e}");
            }
        });
        Console.WriteLine($"{damages} damaged files: {fine} games started with all there was.");
    }

    /// <summary>Trouble that is no matter of chance. Each case begins with a player who bought a category and then played on for long.</summary>
    static void Mishaps(ConcurrentBag<string> failures)
    {
        const int bought = 4, actions = 10;
        using var original = new TemporaryFolder();
        using (var run = Start(original.Path))
        {
            for (var i = 0; i < actions; i++)
            {
                Act();
                if (i == 0)
                    CategoryLocks.Open(bought);
                run.Files.Flush();
            }
        }
        List<(string Name, Action<TemporaryFolder> Happen)> mishaps = [("a hostile journal", PlantJournal)];
        foreach (var file in Directory.GetFiles(original.Path, "*.*").Select(file => Path.GetFileName(file)).Where(file => file[0] != '.'))
        {
            mishaps.Add(($"{file} unreadable", folder => PlayWithout(folder, file, $".before/{file}")));
            mishaps.Add(($"a bad byte in {file}", folder => File.WriteAllBytes(folder.File(file), Flip(File.ReadAllBytes(folder.File(file)), new(1)))));
        }
        foreach (var (name, happen) in mishaps)
        {
            using var folder = new TemporaryFolder(original.Path);
            happen(folder);
            using var run = Start(folder.Path);
            var keepsPurchase = CategoryLocks.IsOpen(bought) && UserProfile.Instance.CatDetailsList_WithoutTimer[bought - 1].isCategoryUnlocked;
            if (Counts().Values.Any(count => count != actions) || !keepsPurchase || run.Files.Problem is not null || File.Exists(folder.Path + ".escaped"))
                failures.Add($"{name}: {string.Join(", ", Counts())}, purchase kept: {keepsPurchase}, {run.Files.Problem}");
        }
        Console.WriteLine($"{mishaps.Count} mishaps: files that can't be read, bad bytes long after a purchase, a hostile journal.");
    }

    /// <summary>Plays while another program holds both copies of a file.</summary>
    static void PlayWithout(TemporaryFolder folder, string file, string spare)
    {
        using var first = File.Open(folder.File(file), FileMode.Open, FileAccess.Read, FileShare.None);
        using var second = File.Open(folder.File(spare), FileMode.Open, FileAccess.Read, FileShare.None);
        using var run = Start(folder.Path);
        // Some files are first asked for late in a session.
        run.Files.Read(file);
        Act();
    }

    /// <summary>One with a right sum, which empties the wallet and writes beside the folder.</summary>
    static void PlantJournal(TemporaryFolder folder)
    {
        var journal = new MemoryStream();
        var writer = new BinaryWriter(journal);
        writer.Write("GLJ1"u8);
        writer.Write(2);
        foreach (var name in new[] { "UserData.xml", $"../{Path.GetFileName(folder.Path)}.escaped" })
        {
            writer.Write(name);
            writer.Write(true);
            writer.Write(0);
        }
        File.WriteAllBytes(folder.File(".journal"), [.. journal.ToArray(), .. SHA256.HashData(journal.ToArray())]);
    }

    static byte[] Flip(byte[] contents, Random random)
    {
        contents[random.Next(contents.Length)] ^= (byte)(1 << random.Next(8));
        return contents;
    }

    /// <summary>A later version knows more elements and attributes.</summary>
    static byte[] FromTheFuture(byte[] contents)
    {
        var text = Encoding.UTF8.GetString(contents);
        using var folder = new TemporaryFolder();
        using var run = new Run(Options(folder.Path));
        var plain = DataEncryptor.Decrypt(text);
        if (!plain.StartsWith('<'))
            return Encoding.UTF8.GetBytes("v9\n" + text);
        var document = XDocument.Parse(plain);
        foreach (var element in document.Descendants().ToList())
        {
            element.SetAttributeValue("futureAttribute", "1");
            element.AddFirst(new XElement("FutureElement", "2"));
        }
        return Encoding.UTF8.GetBytes(DataEncryptor.Encrypt(document.ToString()));
    }

    static void Time()
    {
        using var folder = new TemporaryFolder();
        using (var run = Start(folder.Path))
        {
            (UserProfile.mode, UserProfile.category) = (DifficultyType.Easy, "Food");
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
        times.Sort();
        Console.WriteLine($"Opening all files of a player with {LevelsOfALongPlayer} finished levels, in a fresh process: {times[10]:0.0} ms, at worst {times[^1]:0.0} ms.");
    }

    static RunOptions Options(string folder) => new() { DataFolder = folder, Now = Now, Content = typeof(Launch).Assembly };

    static Run Start(string folder)
    {
        var run = Launch.Start(Options(folder));
        run.Frame(1 / 60.0);
        return run;
    }
}
