/*
 * Drives SaveFolder, and Preferences on top of it, against real files in a temporary folder and
 * checks what survives cuts, damage, missing drives and a second game. Writes are kept in memory
 * until Flush or Dispose stores them together, going through .journal, with a spare of the saved
 * files under .before. Tests reopen the folder to see what a later game would find, or look at the
 * files directly. Obstacles are made by hand, such as a directory where a file should go, and
 * Problem and HasStopped tell how the folder took them.
 */
using System.Security.Cryptography;
using System.Text;

namespace Gridlume.Tests;

public sealed class SaveFolderTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for a test, so the tests never share a folder.
    /// Dispose removes it.
    /// </summary>
    readonly TemporaryFolder root = new();

    public void Dispose() => root.Dispose();

    [Fact]
    public void What_a_frame_writes_is_read_at_once_and_stored_together()
    {
        using (var folder = Open("a"))
        {
            folder.Write("wallet", Bytes("10"));
            folder.Write("Sales/banner", Bytes("goods"));
            folder.Write("gone", Bytes("x"));
            folder.Delete("gone");
            // Read answers from what has been written but not stored yet. The file itself appears
            // only with Flush.
            Assert.Equal("10", Text(folder.Read("wallet")));
            Assert.False(folder.Exists("gone"));
            Assert.False(File.Exists(Path.Combine(root.Path, "a", "wallet")));
            folder.Flush();
            Assert.Equal("10", File.ReadAllText(Path.Combine(root.Path, "a", "wallet")));
            // A directory of this name makes it impossible to write a journal. Flush still reports
            // no problem because nothing has changed since the last one.
            Directory.CreateDirectory(PathOf(".journal"));
            folder.Flush();
            Assert.Null(folder.Problem);
            Directory.Delete(PathOf(".journal"));
            // Not flushed on purpose: leaving the using block must store it, as the next opening
            // shows.
            folder.Write("wallet", Bytes("7"));
        }
        using var next = Open("a");
        Assert.Equal(("7", "goods", false), (Text(next.Read("wallet")), Text(next.Read("Sales/banner")), next.Exists("gone")));
        next.DeleteAll();
        next.Flush();
        Assert.Equal([".lock", ".mark"], Directory.GetFiles(root.File("a"), "*", SearchOption.AllDirectories).Select(Path.GetFileName).Order());
    }

    /// <summary>A directory in the way stops the writing after the journal, as a power cut would.</summary>
    [Fact]
    public void An_interrupted_commit_is_carried_out_whole_or_not_at_all()
    {
        using (var folder = Open("a"))
        {
            folder.Write("coins", Bytes("100"));
            folder.Write("goods", Bytes("none"));
            folder.Flush();
            var obstacle = Path.Combine(root.Path, "a", ".before", "goods");
            File.Delete(obstacle);
            Directory.CreateDirectory(obstacle);
            folder.Write("coins", Bytes("50"));
            folder.Write("goods", Bytes("hat"));
            folder.Flush();
            Assert.NotNull(folder.Problem);
            // The copy is taken while the commit is stuck, so it still has the journal. New coins
            // and old goods are then put in by hand, the state halfway through.
            Copy("a", "cut");
            Directory.Delete(Path.Combine(root.Path, "cut", ".before", "goods"));
            File.WriteAllText(Path.Combine(root.Path, "cut", "coins"), "50");
            File.WriteAllText(Path.Combine(root.Path, "cut", "goods"), "none");
            Assert.Equal("50 none", OnDisk("cut"));

            // The same folder finishes its commit once the obstacle is gone, without being given
            // the contents again.
            Directory.Delete(obstacle);
            folder.Flush();
            Assert.Null(folder.Problem);
            Assert.Equal("50 hat", OnDisk("a"));
        }

        // Read before the folder is opened, because opening carries out the journal and removes
        // it. The loop below needs its bytes.
        var journal = File.ReadAllBytes(Path.Combine(root.Path, "cut", ".journal"));
        using (Open("cut")) { }
        Assert.Equal("50 hat", OnDisk("cut"));
        Assert.False(File.Exists(Path.Combine(root.Path, "cut", ".journal")));

        // A journal that isn't whole never got as far as the files. It may be too short, or have its length and nothing in the rest.
        for (var length = 0; length < journal.Length; length += 7)
        {
            // Even lengths leave the journal cut short, odd ones are filled up with zeros to the
            // full length. So 14 gives a file of 14 bytes, while 7 gives seven true bytes and
            // zeros after them.
            var rest = length % 2 == 0 ? 0 : journal.Length - length;
            File.WriteAllBytes(Path.Combine(root.Path, "cut", ".journal"), [.. journal[..length], .. new byte[rest]]);
            File.WriteAllText(Path.Combine(root.Path, "cut", "coins"), "100");
            File.WriteAllText(Path.Combine(root.Path, "cut", "goods"), "none");
            using var folder = Open("cut");
            Assert.Equal("100none", Text(folder.Read("coins")) + Text(folder.Read("goods")));
        }
    }

    /// <summary>
    /// The damage is text that is no number, an empty file, or, for null, no file at all.
    /// </summary>
    [Theory]
    [InlineData("#?!"), InlineData(""), InlineData(null)]
    public void The_spare_holds_the_last_contents_and_mends_the_file(string? damage)
    {
        using (var folder = Open("a"))
        {
            folder.Write("level", Bytes("3"));
            folder.Flush();
            // The contents change from 3 to 4 so that a spare that lags one version behind would
            // be noticed.
            folder.Write("level", Bytes("4"));
        }
        // One after the other: each is mended before the other is hit.
        foreach (var copy in new[] { "level", ".before/level", "level" })
        {
            if (damage is null) File.Delete(PathOf(copy));
            else File.WriteAllText(PathOf(copy), damage);
            using var folder = Open("a");
            // Number throws on text it cannot parse, and that is how Read learns that a copy is
            // damaged and turns to the other one. A plain Read would have no means to tell.
            Assert.Equal("4", folder.Read("level", Number));
        }
        // The damaged file is put aside with its contents unchanged. Where the file was deleted
        // there is nothing to put aside, so null is expected.
        Assert.Equal(damage, File.Exists(PathOf(".damaged/level")) ? File.ReadAllText(PathOf(".damaged/level")) : null);
    }

    /// <summary>Another program that holds a file keeps it from being read, whoever runs the test.</summary>
    [Theory]
    [InlineData("level", ".before/level"), InlineData(".journal", ".next")]
    public void What_cannot_be_read_is_not_missing_and_nothing_is_written_over_it(string first, string second)
    {
        using (var folder = Open("a"))
        {
            folder.Write("level", Bytes("12"));
            folder.Write("coins", Bytes("100"));
        }
        List<LogEntry> logged = [];
        var log = new Log();
        log.Written += logged.Add;
        // FileShare.None shuts out other openings of the file. Both copies are blocked, or the
        // spare would simply stand in for the first. OpenOrCreate also allows for a journal that
        // does not exist at this point.
        using (File.Open(PathOf(first), FileMode.OpenOrCreate, FileAccess.Read, FileShare.None))
        using (File.Open(PathOf(second), FileMode.OpenOrCreate, FileAccess.Read, FileShare.None))
        using (var folder = new SaveFolder(PathOf(""), log))
        {
            folder.Read("level", Number);
            // Exists has to say true: a game that took the level for missing would start from the
            // beginning.
            Assert.Equal((SaveProblem.Unreadable, first, true), (folder.Problem, folder.UnreadableFile, folder.Exists("level")));
            // These two writes must not reach the disk, not even the one for coins, whose own file
            // nobody blocks in either case.
            folder.Write("level", Bytes("1"));
            folder.Write("coins", Bytes("50"));
        }
        using var next = Open("a");
        Assert.Equal(("12", "100"), (next.Read("level", Number), next.Read("coins", Number)));
        // Single also demands that the problem is logged once, although a read and the closing of
        // the folder both run into it.
        Assert.Contains(first, logged.Single().Message);
    }

    /// <summary>
    /// The cases are names that lead outside, a name with a zero character, a count larger than the
    /// entries that follow, and a length larger than the contents.
    /// </summary>
    [Theory]
    [InlineData("../victim", 1, 1), InlineData("../victim", 1, -1), InlineData("ROOT/victim", 1, 1), InlineData("link/victim", 1, 1), InlineData("link/victim", 1, -1)]
    [InlineData("a\0b", 1, 1), InlineData("coins", 2, 1), InlineData("coins", 1, int.MaxValue)]
    public void A_journal_from_somebody_else_changes_nothing_outside(string name, int count, int length)
    {
        var victim = root.File("victim");
        File.WriteAllText(victim, "mine");
        Directory.CreateDirectory(PathOf(""));
        // Creating links on Windows needs special rights, so there the link cases run without the
        // link.
        if (!OperatingSystem.IsWindows())
        {
            Directory.CreateSymbolicLink(PathOf("link"), root.Path);
            // Writing a new journal through this link would end up in the victim.
            File.CreateSymbolicLink(PathOf(".journal.next"), victim);
        }
        var journal = new MemoryStream();
        var writer = new BinaryWriter(journal);
        writer.Write("GLJ1"u8);
        writer.Write(count);
        writer.Write(name.Replace("ROOT", root.Path));
        // A negative length sets the flag in front of it and sends no contents. Otherwise a single
        // byte follows, whatever length is claimed.
        writer.Write(length < 0);
        writer.Write(length);
        writer.Write(length < 0 ? [] : "!"u8);
        // The hash at the end is correct, so the journal counts as whole and has to be turned down
        // for what is in it.
        File.WriteAllBytes(PathOf(".journal"), [.. journal.ToArray(), .. SHA256.HashData(journal.ToArray())]);

        // Even the entry named coins, which is a proper name, must not be carried out when the
        // count or the length is wrong.
        using (var folder = Open("a"))
            Assert.Null(folder.Read("coins"));
        Assert.Equal("mine", File.ReadAllText(victim));
    }

    [Fact]
    public void A_wipe_takes_all_that_the_game_wrote_and_nothing_else()
    {
        // Some of these lie in directories that the game uses too, so a wipe cannot remove a
        // directory with all that is in it.
        string[] foreign = [".before/sub/.DS_Store", "photos/a.jpg", "sub/.DS_Store", "thesis.txt"];
        foreach (var file in foreign.Select(PathOf))
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, "mine");
        }
        using (var folder = Open("a"))
        {
            folder.Write("photos/avatar", Bytes("fox"));
            folder.Append("Reports.log", "line");
        }
        Directory.CreateDirectory(PathOf(".damaged/photos"));
        File.WriteAllText(PathOf(".damaged/photos/avatar"), "f?x");
        using (var folder = Open("a"))
        {
            // Blocks the journal, so photos/late is still waiting to be stored when DeleteAll
            // comes. The wipe has to drop waiting writes too.
            Directory.CreateDirectory(PathOf(".journal"));
            folder.Write("photos/late", Bytes("hen"));
            folder.Flush();
            Directory.Delete(PathOf(".journal"));
            folder.DeleteAll();
            // Written after the wipe and so expected at the end, in the file and in its spare. The
            // log, the late photo and the damaged copy must be gone.
            folder.Write("photos/avatar", Bytes("owl"));
        }
        Assert.Equal(foreign.Concat([".before/photos/avatar", ".lock", ".mark", "photos/avatar"]).Select(PathOf).Order(), Directory.GetFiles(PathOf(""), "*", SearchOption.AllDirectories).Order());
    }

    [Fact]
    public void A_log_that_has_grown_long_becomes_the_older_copy_of_a_new_one()
    {
        using (var folder = Open("a"))
        {
            // The second piece takes the file past 1 << 20 characters, so the next Append moves it
            // to .before and begins a new one. Append adds no line break, hence "newer" from two
            // calls.
            foreach (var lines in (string[])["old", new string('x', 1 << 20), "new", "er"]) folder.Append("Reports.log", lines);
        }
        Assert.Equal(("newer", "old"), (File.ReadAllText(PathOf("Reports.log")), File.ReadAllText(PathOf(".before/Reports.log"))[..3]));
    }

    /// <summary>
    /// GetFullPath turns the slashes into those of the platform, so the result can be compared with
    /// what Directory.GetFiles returns.
    /// </summary>
    string PathOf(string name) => Path.GetFullPath(Path.Combine(root.Path, "a", name));

    static string Number(byte[] contents) => int.Parse(Text(contents)!).ToString();

    [Fact]
    public void Without_a_disk_the_game_goes_on_and_saves_as_soon_as_it_can()
    {
        File.WriteAllText(root.File("a"), "a file where the folder should be");
        using var folder = Open("a");
        folder.Write("coins", Bytes("5"));
        folder.Flush();
        Assert.Equal("5", Text(folder.Read("coins")));
        Assert.NotNull(folder.Problem);

        // From here on a folder can be made. What Read has served from memory must reach the disk
        // without being written again.
        File.Delete(root.File("a"));
        for (var frame = 0; frame < 300; frame++)
            folder.Commit();
        folder.Flush();
        Assert.Null(folder.Problem);
        Assert.Equal("5", File.ReadAllText(Path.Combine(root.Path, "a", "coins")));
    }

    /// <summary>Older games left no mark, and who copies a folder by hand may miss what is hidden.</summary>
    [Theory]
    [InlineData(false, ""), InlineData(false, ".mark"), InlineData(false, ".mark .before"), InlineData(true, ""), InlineData(true, ".mark")]
    public void Saves_on_a_drive_that_comes_late_are_not_written_over(bool hasMountPoint, string lacking)
    {
        using (var folder = Open("drive"))
            new Preferences(folder).SetInt("coins", 455);
        // Removes what the case lists, so the arriving folder has to be recognised without its
        // mark or even without its spares.
        foreach (var hidden in lacking.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(name => Path.Combine(root.File("drive"), name)))
        {
            if (Directory.Exists(hidden)) Directory.Delete(hidden, recursive: true);
            else File.Delete(hidden);
        }
        // An empty directory in place of the drive takes the first save without complaint. A file
        // in its place makes saving fail, but the folder goes on trying and has not stopped.
        if (hasMountPoint) Directory.CreateDirectory(PathOf(""));
        else File.WriteAllText(root.File("a"), "no folder can be made here");
        using (var newcomer = Open("a"))
        {
            var preferences = new Preferences(newcomer);
            preferences.SetInt("coins", 50);
            newcomer.Flush();
            Assert.Equal((!hasMountPoint, false), (newcomer.Problem is not null, newcomer.HasStopped));

            if (hasMountPoint) Directory.Delete(PathOf(""), recursive: true);
            else File.Delete(root.File("a"));
            // The drive arrives with 455 coins under a game that began from nothing. The folder
            // has to notice that these are not its saves and stop for good, so neither 50 nor 60
            // replaces them.
            Directory.Move(root.File("drive"), root.File("a"));
            preferences.SetInt("coins", 60);
            newcomer.Flush();
            Assert.Equal((SaveProblem.Unreadable, true), (newcomer.Problem, newcomer.HasStopped));
        }
        using var next = Open("a");
        Assert.Equal(455, new Preferences(next).GetInt("coins"));
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void A_drive_that_was_away_gets_all_that_was_played_meanwhile(bool leavesMountPoint)
    {
        using (var folder = Open("a"))
        {
            folder.Write("coins", Bytes("5"));
            folder.Write("level", Bytes("12"));
            folder.Flush();
            // Unlike a drive that comes late, this one was opened and read by the same game before
            // it went away, so its saves may be carried on.
            Directory.Move(root.File("a"), root.File("pocket"));
            if (leavesMountPoint) Directory.CreateDirectory(PathOf(""));
            folder.Write("coins", Bytes("6"));
            Assert.Null(folder.Read("hat"));
            folder.Append("Reports.log", "line");
            folder.Flush();
            // While the drive is away the folder reports a problem but does not stop, or the 6
            // coins could not be stored after the return.
            Assert.Equal((SaveProblem.Unknown, false), (folder.Problem, folder.HasStopped));

            if (leavesMountPoint) Directory.Delete(PathOf(""));
            // The empty directory has to go first, since Directory.Move fails when the target
            // exists.
            Directory.Move(root.File("pocket"), root.File("a"));
            folder.Flush();
            Assert.Null(folder.Problem);
        }
        using var next = Open("a");
        Assert.Equal("6", Text(next.Read("coins")));
    }

    /// <summary>Nor does anything begin anew that is built on what seems to be missing.</summary>
    [Theory]
    [InlineData("level", false), InlineData("level", true), InlineData("coins", false)]
    public void What_is_asked_for_while_the_drive_is_away_does_not_begin_anew(string written, bool hasBeenRead)
    {
        using (var folder = Open("a"))
        {
            folder.Write("coins", Bytes("6"));
            folder.Write("level", Bytes("12"));
        }
        // The spare is as good as the file.
        if (!hasBeenRead) File.Delete(PathOf("level"));
        using (var folder = Open("a"))
        {
            if (hasBeenRead) folder.Read("level");
            Directory.Move(root.File("a"), root.File("pocket"));
            // The game gets null for a level that does exist and may now act as if it were new.
            Assert.Null(folder.Read("level"));
            Directory.Move(root.File("pocket"), root.File("a"));
            // Written after the drive is back, and still not stored. The case with coins shows
            // that the other files are held back as well, since they too may be built on the
            // missing level.
            folder.Write(written, Bytes("1"));
        }
        using var next = Open("a");
        Assert.Equal(("6", "12"), (Text(next.Read("coins")), Text(next.Read("level"))));
    }

    [Fact]
    public void A_game_that_began_without_its_folder_leaves_it_to_the_game_that_has_it_now()
    {
        File.WriteAllText(root.File("a"), "no folder can be made here");
        using var first = Open("a");
        first.Write("coins", Bytes("0"));
        first.Flush();
        File.Delete(root.File("a"));
        // The second game opens the folder properly and has it from now on. The first, whose 0
        // coins are still waiting, must find it in use and leave the 5 alone.
        using var second = Open("a");
        second.Write("coins", Bytes("5"));
        second.Flush();
        first.Flush();
        Assert.Equal((SaveProblem.UsedElsewhere, null), (first.Problem, second.Problem));
        Assert.Equal("5", File.ReadAllText(PathOf("coins")));
    }

    [Fact]
    public void A_second_game_never_writes_over_the_first()
    {
        using var first = Open("a");
        first.Write("coins", Bytes("5"));
        first.Flush();
        using (var second = Open("a"))
        {
            Assert.NotNull(second.Problem);
            second.Write("coins", Bytes("0"));
            // The second game can still play on with its own values in memory. Closing it must not
            // store them.
            Assert.Equal("0", Text(second.Read("coins")));
        }
        Assert.Equal("5", File.ReadAllText(Path.Combine(root.Path, "a", "coins")));
    }

    /// <summary>A file manager that doesn't show hidden files leaves the mark behind.</summary>
    [Fact]
    public void A_backup_that_is_copied_into_an_open_game_is_not_written_over()
    {
        using (var backup = Open("backup"))
        {
            backup.Write("coins", Bytes("500"));
            backup.Write("goods", Bytes("hat"));
        }
        using (var game = Open("a"))
        {
            Assert.Null(game.Read("coins"));
            game.Write("coins", Bytes("50"));
            game.Flush();
            // Replaces one file the game has stored and adds one it never had. The hidden files
            // stay those of the running game, so they do not match the new contents.
            foreach (var name in (string[])["coins", "goods"]) File.Copy(Path.Combine(root.File("backup"), name), Path.Combine(root.File("a"), name), overwrite: true);
            game.Write("coins", Bytes("60"));
            game.Write("goods", Bytes("bag"));
            game.Flush();
            Assert.Equal((SaveProblem.Unreadable, true), (game.Problem, game.HasStopped));
        }
        // Both files of the backup are kept, also goods, which the game never stored itself.
        Assert.Equal("500 hat", OnDisk("a"));
        // The next opening takes the copied coins as they are, although the spare was made by the
        // earlier game.
        using (var game = Open("a")) Assert.Equal(("500", null), (Text(game.Read("coins")), game.Problem));
    }

    /// <summary>As a read-only backup leaves them. Root may write them all the same.</summary>
    [Fact]
    public void Files_that_may_not_be_written_are_replaced()
    {
        // The first round leaves all files read-only, the lock and the mark included, and the
        // second has to store over them. If it failed, 1 would be read at the end.
        for (var contents = 1; contents <= 2; contents++)
        {
            using (var folder = Open("a")) folder.Write("coins", Bytes($"{contents}"));
            foreach (var file in Directory.GetFiles(root.File("a"), "*", SearchOption.AllDirectories)) File.SetAttributes(file, FileAttributes.ReadOnly);
        }
        using var last = Open("a");
        // A lock file that may not be written must still keep a second game out.
        using var other = Open("a");
        Assert.Equal(("2", null, SaveProblem.UsedElsewhere), (Text(last.Read("coins")), last.Problem, other.Problem));
    }

    /// <summary>
    /// The list has Windows forms too, which are refused on whatever system the test runs, and
    /// .journal, a name the folder uses itself.
    /// </summary>
    [Theory]
    [InlineData("../other"), InlineData("/etc/x"), InlineData("a//b"), InlineData(""), InlineData(".journal"), InlineData("a\\..\\b"), InlineData("C:x")]
    public void Names_stay_inside_the_folder(string name)
    {
        using var folder = Open("a");
        Assert.Throws<ArgumentException>(() => folder.Write(name, []));
        Assert.Throws<ArgumentException>(() => folder.Read(name));
        Assert.Throws<ArgumentException>(() => folder.Delete(name));
    }

    [Fact]
    public void Preferences_keep_their_types_and_survive_damage()
    {
        using (var folder = Open("a"))
        {
            var preferences = new Preferences(folder);
            // The line break in the key, and the break, tab, equals sign and percent sign in the
            // string below, would spoil a plain text file if they were written as they are.
            preferences.SetInt("Number Of\nCoins", -3);
            preferences.SetFloat("rate", 0.1f);
            preferences.SetFloat("none", float.NaN);
            preferences.SetString("name", "Zoë = 1\n\t%");
            preferences.SetInt("old", 1);
            preferences.Delete("old");
            folder.Flush();
            // Nothing is written as long as nothing changes.
            Directory.CreateDirectory(PathOf(".journal"));
            folder.Flush();
            Assert.Null(folder.Problem);
            Directory.Delete(PathOf(".journal"));
        }
        using (var folder = Open("a"))
        {
            var preferences = new Preferences(folder);
            Assert.Equal((-3, 0.1f, "Zoë = 1\n\t%"), (preferences.GetInt("Number Of\nCoins"), preferences.GetFloat("rate"), preferences.GetString("name")));
            // The default comes back for a value of another type, for a stored NaN and for a
            // deleted key.
            Assert.Equal((7, 7f, 7f, false), (preferences.GetInt("rate", 7), preferences.GetFloat("none", 7), preferences.GetFloat("old", 7), preferences.Has("old")));
            preferences.SetInt("Number Of\nCoins", 4);
        }
        var file = Path.Combine(root.Path, "a", "Preferences.txt");
        // Changes 4 to 9 in the file by hand. The value has to be the last on its line, or Replace
        // finds nothing and the check below proves nothing. Reading 4 again shows that the change
        // was noticed and the spare used.
        File.WriteAllText(file, File.ReadAllText(file).Replace(" 4\n", " 9\n"));
        using (var folder = Open("a"))
        {
            var preferences = new Preferences(folder);
            Assert.Equal(4, preferences.GetInt("Number Of\nCoins"));
            preferences.Move("name", "owner");
        }
        using (var folder = Open("a"))
        {
            var preferences = new Preferences(folder);
            Assert.Equal((false, "Zoë = 1\n\t%"), (preferences.Has("name"), preferences.GetString("owner")));
            preferences.DeleteAll();
        }
        using (var folder = Open("a"))
            Assert.False(new Preferences(folder).Has("owner"));
    }

    SaveFolder Open(string name) => new(root.File(name));

    /// <summary>
    /// Reads the files themselves, since a SaveFolder would mend them or answer from memory.
    /// </summary>
    string OnDisk(string name) => File.ReadAllText(Path.Combine(root.Path, name, "coins")) + " " + File.ReadAllText(Path.Combine(root.Path, name, "goods"));

    void Copy(string from, string to)
    {
        // The directories come first, the top one included, because File.Copy makes none.
        foreach (var directory in Directory.GetDirectories(root.File(from), "*", SearchOption.AllDirectories).Prepend(root.File(from)))
            Directory.CreateDirectory(directory.Replace(root.File(from), root.File(to)));
        foreach (var file in Directory.GetFiles(root.File(from), "*", SearchOption.AllDirectories))
        {
            // The lock belongs to the folder that is still open and may not be readable.
            if (Path.GetFileName(file) != ".lock")
                File.Copy(file, file.Replace(root.File(from), root.File(to)));
        }
    }

    static byte[] Bytes(string text) => Encoding.UTF8.GetBytes(text);
    /// <summary>
    /// Passes null on, so that a missing file can be told from an empty one.
    /// </summary>
    static string? Text(byte[]? contents) => contents is null ? null : Encoding.UTF8.GetString(contents);
}
