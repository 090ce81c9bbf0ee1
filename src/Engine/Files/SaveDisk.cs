using System.Collections.Concurrent;

namespace Gridlume.Engine;

/// <summary>One copy of a file as the disk has it. Without contents and without a failure, it isn't there.</summary>
readonly record struct StoredCopy(byte[]? Contents, string? Failure = null)
{
    public bool IsThere => Contents is not null || Failure is not null;

    public bool Holds(byte[] contents) => Contents is not null && Contents.AsSpan().SequenceEqual(contents);
}

/// <summary>
/// The files of a <see cref="SaveFolder"/> as they lie on the disk, each with a spare copy of the same contents. Reads come from the
/// game's thread while another writes.
/// </summary>
sealed class SaveDisk(string path)
{
    const int LongestLog = 1 << 20;
    const string JournalName = ".journal", Spares = ".before", PutAside = ".damaged";

    readonly Lock files = new();

    /// <summary>Files that their readers refused. The value says nothing.</summary>
    readonly ConcurrentDictionary<string, bool> damaged = [];

    /// <summary>What this game has found in the files, or has put there. Without an entry, that isn't known.</summary>
    readonly ConcurrentDictionary<string, StoredCopy> known = [];

    /// <summary>As it was when the game began, or as the game has left the file since.</summary>
    readonly ConcurrentDictionary<string, bool> shouldBeThere = [];

    public string Journal => Inside(JournalName);

    /// <summary>Whether a game has ever saved there. Who copies a folder by hand may have left the spares behind, as they are hidden.</summary>
    public static bool HasSaves(string path) =>
        Directory.Exists(Path.Combine(path, Spares)) || File.Exists(Path.Combine(path, JournalName)) || File.Exists(Path.Combine(path, Preferences.FileName));

    /// <summary>Comes before the first read. Folders further down hold nothing that progress is built on.</summary>
    public void Recognise()
    {
        foreach (var folder in new[] { path, Inside(Spares) }.Where(Directory.Exists))
        {
            foreach (var file in Directory.EnumerateFiles(folder, "*", new EnumerationOptions()))
                shouldBeThere[Path.GetFileName(file)] = true;
        }
    }

    /// <summary>A file that isn't found, and should be, is out of reach: its drive is away.</summary>
    public bool Expects(string name) => shouldBeThere.GetValueOrDefault(name);

    /// <summary>The file, then its spare.</summary>
    public StoredCopy[] Copies(string name)
    {
        var file = Read(Inside(name));
        known.TryAdd(name, file);
        return [file, Read(SpareOf(name))];
    }

    /// <summary>Somebody has put another file in the place of the one that this game knows.</summary>
    public bool IsReplaced(string name) =>
        known.TryGetValue(name, out var expected) && expected.Failure is null
        && Read(Inside(name)).Contents is { } contents && !expected.Holds(contents);

    public void MarkAsDamaged(string name) => damaged[name] = true;

    /// <summary>The files that the game has written. They are known by their spares: anything else in the folder is somebody else's.</summary>
    public IEnumerable<string> Names()
    {
        var all = new EnumerationOptions { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.ReparsePoint };
        return
            from root in new[] { Inside(Spares), Inside(PutAside) }
            where Directory.Exists(root)
            from file in Directory.EnumerateFiles(root, "*", all)
            let name = Path.GetRelativePath(root, file).Replace(Path.DirectorySeparatorChar, '/')
            where SaveFolder.IsName(name)
            select name;
    }

    public void Apply(string name, SaveChange change)
    {
        var file = Inside(name);
        shouldBeThere[name] = change.Contents is not null;
        // A drive may fail and still have done it.
        known.TryRemove(name, out _);
        if (change.Afresh) Delete(file, DamagedCopyOf(name), SpareOf(name));
        if (change.Contents is not { } contents) return;

        var stored = Read(file);
        // A damaged file may be all that is left of something, or come from a newer game.
        if (stored.Failure is not null || stored.IsThere && damaged.ContainsKey(name)) Move(file, DamagedCopyOf(name));
        damaged.TryRemove(name, out _);
        if (!Read(file).Holds(contents)) Write(file, contents);
        known[name] = new(contents);
        // Should the power fail before this, the journal is still there.
        if (!Read(SpareOf(name)).Holds(contents)) Write(SpareOf(name), contents);
    }

    /// <summary>A log's spare holds its older lines, if any.</summary>
    public void Append(string name, string lines)
    {
        var log = new FileInfo(Inside(name));
        if (log.LinkTarget is not null || log is { Exists: true, Length: > LongestLog }) Move(log.FullName, SpareOf(name));
        else if (!File.Exists(SpareOf(name))) Write(SpareOf(name), []);
        File.AppendAllText(Reach(log.FullName), lines);
    }

    string Inside(string name) => Path.GetFullPath(name, path);
    string SpareOf(string name) => Inside($"{Spares}/{name}");
    string DamagedCopyOf(string name) => Inside($"{PutAside}/{name}");

    StoredCopy Read(string file)
    {
        lock (files)
        {
            try
            {
                return new(DiskFile.Read(file));
            }
            catch (Exception e) when (DiskFile.IsTrouble(e))
            {
                return new(null, e.Message);
            }
        }
    }

    void Write(string file, byte[] contents)
    {
        var next = Inside(".next");
        DiskFile.WriteThrough(next, contents);
        Move(next, file);
    }

    void Move(string from, string to)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Reach(to))!);
        lock (files)
        {
            File.Move(Reach(from), to, overwrite: true);
        }
    }

    void Delete(params string[] copies)
    {
        lock (files)
        {
            foreach (var file in copies.Where(File.Exists))
                File.Delete(Reach(file));
        }
    }

    /// <summary>A folder that came from somebody else may hold links to the player's other folders. No change follows one.</summary>
    string Reach(string file)
    {
        for (var folder = Directory.GetParent(file)!; folder.FullName.Length > path.Length; folder = folder.Parent!)
        {
            if (folder.LinkTarget is not null)
                throw new IOException($"{folder.FullName} leads out of the save folder.");
        }
        return file;
    }
}
