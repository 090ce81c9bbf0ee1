/*
 * Plays a short game into a folder, harms copies of that folder, starts the game on each copy and
 * compares what it has with what was played. AtRandom spoils one file per case, in a way picked by
 * the case number, and runs the cases in parallel. Mishaps goes through a list one by one and also
 * looks at a purchase. The first run is closed before its folder is copied. Wrong results go to
 * the failures bag, which the caller reads afterwards.
 */
using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Xml.Linq;
using static Gridlume.Bench.BusyPlayer;

namespace Gridlume.Bench;

/// <summary>What can happen to a file between two launches. The game has to come up with all that the player had.</summary>
static class Damages
{
    public static void AtRandom(int damages, ConcurrentBag<string> failures)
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
        // Sorted, because the file system promises no order and the seeded draw below picks by
        // index.
        string[] files = [.. Directory.GetFiles(original.Path).Select(file => Path.GetFileName(file)!).Where(file => !file.StartsWith('.')).Order()];
        var fine = 0;
        Parallel.For(0, damages, new ParallelOptions { MaxDegreeOfParallelism = 4 }, i =>
        {
            // Seeded with the case number, so the number in a failure brings back the same file
            // and damage. Case 17 empties its file, as 17 % 5 is 2.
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
    public static void Mishaps(ConcurrentBag<string> failures)
    {
        const int bought = 4, actions = 10;
        using var original = new TemporaryFolder();
        using (var run = Start(original.Path))
        {
            for (var i = 0; i < actions; i++)
            {
                Act();
                // The purchase falls before the first of ten flushes, so nine later ones lie
                // between it and the damage.
                if (i == 0)
                    CategoryLocks.Open(bought);
                run.Files.Flush();
            }
        }
        List<(string Name, Action<TemporaryFolder> Happen)> mishaps = [("a hostile journal", PlantJournal)];
        foreach (var file in Directory.GetFiles(original.Path, "*.*").Select(file => Path.GetFileName(file)).Where(file => file[0] != '.'))
        {
            // PlayWithout plays an eleventh action, yet the check below still asks for ten, so
            // nothing of that session may show up at the next start.
            mishaps.Add(($"{file} unreadable", folder => PlayWithout(folder, file, $".before/{file}")));
            mishaps.Add(($"a bad byte in {file}", folder => File.WriteAllBytes(folder.File(file), Flip(File.ReadAllBytes(folder.File(file)), new(1)))));
        }
        foreach (var (name, happen) in mishaps)
        {
            using var folder = new TemporaryFolder(original.Path);
            happen(folder);
            using var run = Start(folder.Path);
            // Category 4 is entry 3 of the list. The lock and the profile must both say that it is
            // open.
            var keepsPurchase = CategoryLocks.IsOpen(bought) && UserProfile.Instance.CatDetailsList_WithoutTimer[bought - 1].isCategoryUnlocked;
            if (Counts().Values.Any(count => count != actions) || !keepsPurchase || run.Files.Problem is not null || File.Exists(folder.Path + ".escaped"))
                failures.Add($"{name}: {string.Join(", ", Counts())}, purchase kept: {keepsPurchase}, {run.Files.Problem}");
        }
        Console.WriteLine($"{mishaps.Count} mishaps: files that can't be read, bad bytes long after a purchase, a hostile journal.");
    }

    /// <summary>Plays while another program holds both copies of a file.</summary>
    static void PlayWithout(TemporaryFolder folder, string file, string spare)
    {
        // FileMode.Open throws if a copy is missing, so both must exist by now. The run is
        // declared last and so disposed first: whatever it does on closing still meets the locked
        // files.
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
        // Seen from a folder /tmp/x, the second name leads to /tmp/x.escaped, the path whose
        // existence Mishaps counts as a failure.
        foreach (var name in new[] { "UserData.xml", $"../{Path.GetFileName(folder.Path)}.escaped" })
        {
            writer.Write(name);
            writer.Write(true);
            writer.Write(0);
        }
        File.WriteAllBytes(folder.File(".journal"), [.. journal.ToArray(), .. SHA256.HashData(journal.ToArray())]);
    }

    /// <summary>
    /// Changes one bit of the given array and returns that same array, which must hold at least one
    /// byte. XOR makes a difference whatever the bit was: with bit 2, 0x41 becomes 0x45.
    /// </summary>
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
        // Contents that don't decrypt to XML keep their text as it was read, with a line "v9"
        // before it.
        if (!plain.StartsWith('<'))
            return Encoding.UTF8.GetBytes("v9\n" + text);
        var document = XDocument.Parse(plain);
        // The list is fixed before anything is added. Walked lazily, the loop would come to each
        // FutureElement it has just put in and never end. An element with the text 5 ends up with
        // the attribute, the new child and then the 5.
        foreach (var element in document.Descendants().ToList())
        {
            element.SetAttributeValue("futureAttribute", "1");
            element.AddFirst(new XElement("FutureElement", "2"));
        }
        return Encoding.UTF8.GetBytes(DataEncryptor.Encrypt(document.ToString()));
    }
}
