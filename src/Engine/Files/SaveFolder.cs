using System.Collections.Concurrent;
using System.Diagnostics;

namespace Gridlume.Engine;

/// <summary>
/// All that a player owns, in one folder. What changes during a frame is seen by reads at once and
/// reaches the disk as one at `Commit`: whole, or not at all. The copy before stays beside each file
/// and stands in when the file is damaged. When the disk refuses, the game goes on in memory and the
/// folder tries again.
///
/// A file is called by its name inside the folder ("UserData.xml", "Sales/banner.png"). Names that
/// begin with a dot belong to the folder itself. All calls come from the game's thread.
/// </summary>
public sealed class SaveFolder : IDisposable
{
    const int FramesBetweenTries = 300;
    const int LongestLog = 1 << 20;

    readonly string path;
    readonly FileStream? claim;
    readonly Lock disk = new();
    readonly Dictionary<string, SaveChange> frame = [];
    /// <summary>Committed and not surely on disk yet. Locked while used.</summary>
    readonly Dictionary<string, SaveChange> waiting;
    /// <summary>Files on disk that their readers refused. The value says nothing.</summary>
    readonly ConcurrentDictionary<string, bool> damaged = [];
    readonly bool usedElsewhere;
    volatile int commits;
    Task writing = Task.CompletedTask;
    int framesSinceTry;

    /// <summary>Raised first in every `Commit`, for those who write a file once a frame however often it changed.</summary>
    public event Action? Committing;

    /// <summary>Why the last changes aren't on disk, in words for the player. None while all is well.</summary>
    public string? Problem { get; private set; }

    public SaveFolder(string path)
    {
        this.path = Path.GetFullPath(path);
        try
        {
            Directory.CreateDirectory(this.path);
            (claim, usedElsewhere) = Claim(Inside(".lock"));
        }
        catch (Exception e) when (IsDiskTrouble(e))
        {
            Problem = Describe(e);
        }
        if (usedElsewhere)
        {
            Problem = "The game is already open in another window. What you do in this one is not saved.";
        }
        // What was committed before a crash counts from here on, and is on its way to its files.
        waiting = SaveJournal.Read(Inside(".journal"));
        if (waiting.Count > 0)
        {
            StartWriting();
        }
    }

    public bool Exists(string name) => Versions(name).Any();

    /// <summary>None when there is no such file.</summary>
    public byte[]? Read(string name) => Versions(name).FirstOrDefault();

    /// <summary>What `reader` makes of the file or, when it fails or answers none, of the copy before.</summary>
    public T? Read<T>(string name, Func<byte[], T?> reader) where T : class
    {
        foreach (var contents in Versions(name))
        {
            try
            {
                if (reader(contents) is { } value)
                {
                    return value;
                }
            }
            catch (Exception e)
            {
                // Damaged bytes can break a reader in any way.
                Trace.TraceWarning($"{name} can't be read: {e.Message}");
            }
            if (Pending(name) == null)
            {
                damaged[name] = true;
            }
        }
        return null;
    }

    public void Write(string name, byte[] contents)
    {
        Check(name);
        frame[name] = new SaveChange(contents).After(frame.GetValueOrDefault(name));
    }

    /// <summary>
    /// Adds to a log, soon and in the background. A log is no save file: it may lose its last lines, and when it has grown long it
    /// begins anew and the lines so far become its older copy.
    /// </summary>
    public void Append(string name, string lines)
    {
        Check(name);
        if (!usedElsewhere)
        {
            writing = writing.ContinueWith(_ => AppendNow(name, lines), TaskScheduler.Default);
        }
    }

    /// <summary>Removes the file and every older copy of it.</summary>
    public void Delete(string name)
    {
        Check(name);
        frame[name] = new SaveChange(null);
    }

    public void DeleteAll()
    {
        foreach (var name in Names())
        {
            Delete(name);
        }
    }

    /// <summary>The end of a frame: everything changed since the last call goes to disk as one, in the background.</summary>
    public void Commit()
    {
        foreach (var listener in Delegate.EnumerateInvocationList(Committing))
        {
            try
            {
                listener();
            }
            catch (Exception e)
            {
                Trace.TraceError(e.ToString());
            }
        }
        if (frame.Count > 0)
        {
            lock (waiting)
            {
                foreach (var (name, change) in frame)
                {
                    waiting[name] = change.After(waiting.GetValueOrDefault(name));
                }
                commits++;
            }
            frame.Clear();
            StartWriting();
        }
        else if (Problem != null && ++framesSinceTry >= FramesBetweenTries)
        {
            StartWriting();
        }
    }

    /// <summary>Commits, and waits until everything is on disk or the disk has refused.</summary>
    public void Flush()
    {
        Commit();
        if (Problem != null)
        {
            StartWriting();
        }
        writing.Wait();
    }

    public void Dispose()
    {
        Flush();
        claim?.Dispose();
    }

    string Inside(string name) => Path.Combine(path, name);
    string CopyOf(string name) => Path.Combine(path, ".before", name);
    string DamagedCopyOf(string name) => Path.Combine(path, ".damaged", name);

    /// <summary>The contents of a file, newest first.</summary>
    IEnumerable<byte[]> Versions(string name)
    {
        Check(name);
        var change = Pending(name);
        if (change?.Contents is { } newest)
        {
            yield return newest;
        }
        if (change is { Afresh: true })
        {
            yield break;
        }
        foreach (var file in new[] { Inside(name), CopyOf(name) })
        {
            if (ReadFromDisk(file) is { } contents)
            {
                yield return contents;
            }
        }
    }

    SaveChange? Pending(string name)
    {
        if (frame.TryGetValue(name, out var change))
        {
            return change;
        }
        lock (waiting)
        {
            return waiting.GetValueOrDefault(name);
        }
    }

    byte[]? ReadFromDisk(string file)
    {
        lock (disk)
        {
            try
            {
                return File.Exists(file) ? File.ReadAllBytes(file) : null;
            }
            catch (Exception e) when (IsDiskTrouble(e))
            {
                Trace.TraceWarning($"{file} can't be read: {e.Message}");
                return null;
            }
        }
    }

    /// <summary>Every file that is there or can be brought back from an older copy.</summary>
    public HashSet<string> Names()
    {
        var names = new HashSet<string>(frame.Keys);
        lock (waiting)
        {
            names.UnionWith(waiting.Keys);
        }
        foreach (var root in new[] { path, Inside(".before"), Inside(".damaged") }.Where(Directory.Exists))
        {
            names.UnionWith(Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories)
                .Select(file => Path.GetRelativePath(root, file).Replace('\\', '/'))
                .Where(name => !name.StartsWith('.')));
        }
        names.RemoveWhere(name => Pending(name) is { Contents: null });
        return names;
    }

    void StartWriting()
    {
        framesSinceTry = 0;
        if (!usedElsewhere)
        {
            writing = writing.ContinueWith(_ => WriteWaiting(), TaskScheduler.Default);
        }
    }

    /// <summary>
    /// With the journal on disk the changes are safe. The files follow, unless there is something new: then that goes into the
    /// journal first.
    /// </summary>
    void WriteWaiting()
    {
        Dictionary<string, SaveChange> changes;
        int upTo;
        lock (waiting)
        {
            (changes, upTo) = (new(waiting), commits);
        }
        if (changes.Count == 0)
        {
            return;
        }
        try
        {
            Directory.CreateDirectory(path);
            SaveJournal.Write(Inside(".journal"), changes);
            foreach (var (name, change) in changes)
            {
                if (commits != upTo)
                {
                    return;
                }
                Apply(name, change);
                lock (waiting)
                {
                    if (waiting[name] == change)
                    {
                        waiting.Remove(name);
                    }
                }
            }
            File.Delete(Inside(".journal"));
            Problem = null;
        }
        catch (Exception e) when (IsDiskTrouble(e))
        {
            Problem = Describe(e);
        }
    }

    void Apply(string name, SaveChange change)
    {
        var file = Inside(name);
        if (change.Afresh)
        {
            lock (disk)
            {
                foreach (var old in new[] { file, CopyOf(name), DamagedCopyOf(name) }.Where(File.Exists))
                {
                    File.Delete(old);
                }
            }
        }
        if (change.Contents == null || HasContents(file, change.Contents))
        {
            return;
        }
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var next = Inside(".next");
        WriteThrough(next, change.Contents);
        lock (disk)
        {
            if (File.Exists(file))
            {
                // The good copy before outlives a damaged file, which is put aside: it may be all
                // that is left of something, or come from a newer game.
                var old = damaged.TryRemove(name, out _) ? DamagedCopyOf(name) : CopyOf(name);
                Directory.CreateDirectory(Path.GetDirectoryName(old)!);
                File.Move(file, old, overwrite: true);
            }
            File.Move(next, file, overwrite: true);
        }
    }

    void AppendNow(string name, string lines)
    {
        try
        {
            lock (disk)
            {
                if (File.Exists(Inside(name)) && new FileInfo(Inside(name)).Length > LongestLog)
                {
                    Directory.CreateDirectory(Inside(".before"));
                    File.Move(Inside(name), CopyOf(name), overwrite: true);
                }
                File.AppendAllText(Inside(name), lines);
            }
        }
        catch (Exception e) when (IsDiskTrouble(e))
        {
            Trace.TraceWarning($"{name} can't be written: {e.Message}");
        }
    }

    static bool HasContents(string file, byte[] contents) =>
        File.Exists(file) && new FileInfo(file).Length == contents.Length && File.ReadAllBytes(file).AsSpan().SequenceEqual(contents);

    internal static void WriteThrough(string file, ReadOnlySpan<byte> contents)
    {
        using var stream = new FileStream(file, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0);
        stream.Write(contents);
        stream.Flush(flushToDisk: true);
    }

    /// <summary>One game at a time writes into a folder. The claim ends with the process, however it ends.</summary>
    static (FileStream? Claim, bool UsedElsewhere) Claim(string file)
    {
        try
        {
            return (new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None), false);
        }
        catch (IOException) when (File.Exists(file))
        {
            try
            {
                // A read-only disk lets a lock be read, another game doesn't.
                return (new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.None), false);
            }
            catch (IOException)
            {
                return (null, true);
            }
        }
    }

    static bool IsDiskTrouble(Exception e) => e is IOException or UnauthorizedAccessException;

    static string Describe(Exception e) => $"Your progress can't be saved right now: {e.Message} The game goes on and keeps trying.";

    static void Check(string name)
    {
        if (name.Split('/').Any(part => part.Length == 0 || part[0] == '.' || part.AsSpan().ContainsAny(InvalidCharacters)))
        {
            throw new ArgumentException($"Not a name inside the save folder: \"{name}\"", nameof(name));
        }
    }

    static readonly System.Buffers.SearchValues<char> InvalidCharacters =
        System.Buffers.SearchValues.Create(['\\', ':', '*', '?', '"', '<', '>', '|', .. Enumerable.Range(0, 32).Select(code => (char)code)]);
}
