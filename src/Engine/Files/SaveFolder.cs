using System.Buffers;
using System.Diagnostics;

namespace Gridlume.Engine;

/// <summary>
/// All that a player owns, in one folder. What changes during a frame is seen by reads at once and reaches the disk as one at
/// <see cref="Commit"/>: whole, or not at all. The copy before stays beside each file and stands in when the file is damaged.
/// When the disk refuses, the game goes on in memory and the folder tries again.
/// </summary>
/// <remarks>
/// A file is called by its name inside the folder ("UserData.xml", "Sales/banner.png"). Names that begin with a dot belong to the
/// folder itself. All calls come from the game's thread.
/// </remarks>
public sealed class SaveFolder : IDisposable
{
    const int FramesBetweenTries = 300;

    static readonly SearchValues<char> InvalidCharacters =
        SearchValues.Create(['\\', ':', '*', '?', '"', '<', '>', '|', .. Enumerable.Range(0, 32).Select(code => (char)code)]);

    readonly SaveDisk disk;
    readonly FileStream? claim;
    readonly bool usedElsewhere;
    readonly Dictionary<string, SaveChange> frame = [];

    /// <summary>Committed and not surely on disk yet. Locked while used.</summary>
    readonly Dictionary<string, SaveChange> waiting;

    volatile int commits;
    Task writing = Task.CompletedTask;
    int framesSinceTry;

    public SaveFolder(string path)
    {
        disk = new(Path.GetFullPath(path));
        try
        {
            claim = disk.Claim();
            usedElsewhere = claim is null;
        }
        catch (Exception e) when (SaveDisk.IsTrouble(e))
        {
            Problem = Describe(e);
        }
        if (usedElsewhere)
            Problem = SaveProblem.UsedElsewhere;
        // What was committed before a crash counts from here on, and is on its way to its files.
        waiting = SaveJournal.Read(disk.Journal);
        if (waiting.Count > 0)
            StartWriting();
    }

    /// <summary>Raised first in every <see cref="Commit"/>, for those who write a file once a frame however often it changed.</summary>
    public event Action? Committing;

    /// <summary>Why the last changes aren't on disk. None while all is well.</summary>
    public SaveProblem? Problem { get; private set; }

    public bool Exists(string name) => Versions(name).Any();

    /// <summary>None when there is no such file.</summary>
    public byte[]? Read(string name) => Versions(name).FirstOrDefault();

    /// <summary>What the reader makes of the file or, when it fails or answers none, of the copy before.</summary>
    public T? Read<T>(string name, Func<byte[], T?> reader) where T : class
    {
        foreach (var contents in Versions(name))
        {
            try
            {
                if (reader(contents) is { } value)
                    return value;
            }
            catch (Exception e)
            {
                // Damaged bytes can break a reader in any way.
                Trace.TraceWarning($"{name} can't be read: {e.Message}");
            }
            if (Pending(name) is null)
                disk.MarkAsDamaged(name);
        }
        return null;
    }

    /// <summary>Every file that is there or can be brought back from an older copy.</summary>
    public IReadOnlyCollection<string> Names()
    {
        var names = new HashSet<string>(frame.Keys.Concat(disk.Names()));
        lock (waiting)
        {
            names.UnionWith(waiting.Keys);
        }
        names.RemoveWhere(name => Pending(name) is { Contents: null });
        return names;
    }

    public void Write(string name, byte[] contents)
    {
        Check(name);
        frame[name] = new SaveChange(contents).After(frame.GetValueOrDefault(name));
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
            Delete(name);
    }

    /// <summary>
    /// Adds to a log, soon and in the background. A log is no save file: it may lose its last lines, and when it has grown long it
    /// begins anew and the lines so far become its older copy.
    /// </summary>
    public void Append(string name, string lines)
    {
        Check(name);
        Later(() => disk.Append(name, lines));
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
                    waiting[name] = change.After(waiting.GetValueOrDefault(name));
                commits++;
            }
            frame.Clear();
            StartWriting();
        }
        else if (Problem is not null && ++framesSinceTry >= FramesBetweenTries)
        {
            StartWriting();
        }
    }

    /// <summary>Commits, and waits until everything is on disk or the disk has refused.</summary>
    public void Flush()
    {
        Commit();
        if (Problem is not null)
            StartWriting();
        writing.Wait();
    }

    public void Dispose()
    {
        Flush();
        claim?.Dispose();
    }

    IEnumerable<byte[]> Versions(string name)
    {
        Check(name);
        var change = Pending(name);
        var stored = change is { Afresh: true } ? [] : disk.Versions(name);
        return change?.Contents is { } newest ? stored.Prepend(newest) : stored;
    }

    SaveChange? Pending(string name)
    {
        if (frame.TryGetValue(name, out var change))
            return change;
        lock (waiting)
        {
            return waiting.GetValueOrDefault(name);
        }
    }

    void StartWriting()
    {
        framesSinceTry = 0;
        Later(WriteWaiting);
    }

    /// <summary>One thing after the other, beside the game.</summary>
    void Later(Action work)
    {
        if (!usedElsewhere)
            writing = writing.ContinueWith(_ => work(), TaskScheduler.Default);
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
            return;
        try
        {
            SaveJournal.Write(disk.Journal, changes);
            foreach (var (name, change) in changes)
            {
                if (commits != upTo)
                    return;
                disk.Apply(name, change);
                lock (waiting)
                {
                    if (waiting[name] == change)
                        waiting.Remove(name);
                }
            }
            File.Delete(disk.Journal);
            Problem = null;
        }
        catch (Exception e) when (SaveDisk.IsTrouble(e))
        {
            Problem = Describe(e);
        }
    }

    static SaveProblem Describe(Exception e) => e switch
    {
        UnauthorizedAccessException => SaveProblem.NotAllowed,
        IOException { HResult: 28 or unchecked((int)0x80070070) } => SaveProblem.DiskFull,
        _ => SaveProblem.Unknown,
    };

    internal static void Check(string name)
    {
        if (name.Split('/').Any(part => part.Length == 0 || part[0] == '.' || part.AsSpan().ContainsAny(InvalidCharacters)))
            throw new ArgumentException($"Not a name inside the save folder: \"{name}\"", nameof(name));
    }
}
