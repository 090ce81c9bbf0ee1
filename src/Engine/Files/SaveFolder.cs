using System.Buffers;

namespace Gridlume.Engine;

/// <summary>
/// All that a player owns, in one folder. What changes during a frame is seen by reads at once and reaches the disk as one at
/// <see cref="Commit"/>: whole, or not at all. Each file has a spare copy, which stands in when the file is damaged.
/// When the disk refuses, the game goes on in memory and the folder tries again.
/// </summary>
/// <remarks>
/// A file is called by its name inside the folder ("UserData.xml", "Sales/banner.png"). Names that begin with a dot belong to the
/// folder itself. All calls come from the game's thread.
/// </remarks>
public sealed class SaveFolder : IDisposable
{
    const int FramesBetweenTries = 300, LongestName = 200;

    static readonly SearchValues<char> InvalidCharacters =
        SearchValues.Create(['\\', ':', '*', '?', '"', '<', '>', '|', .. Enumerable.Range(0, 32).Select(code => (char)code)]);

    readonly SaveDisk disk;
    readonly Log log;
    readonly SaveClaim claim;
    readonly Dictionary<string, SaveChange> frame = [];

    /// <summary>Committed and not surely on disk yet. Locked while used.</summary>
    readonly Dictionary<string, SaveChange> waiting = [];

    /// <summary>Why nothing more is committed. It lasts as long as this game does.</summary>
    volatile Stop? stop;

    /// <summary>What the last writing failed with.</summary>
    volatile Exception? failure;

    string? loggedFailure;
    volatile int commits;
    Task writing = Task.CompletedTask;
    int framesSinceTry;

    public SaveFolder(string path, Log? log = null)
    {
        path = Path.TrimEndingDirectorySeparator(Path.GetFullPath(path));
        (disk, claim, this.log) = (new(path), new(path), log ?? new());
        Try(claim.Take);
        var file = ".mark";
        try
        {
            claim.Recognise();
            disk.Recognise();
            file = ".journal";
            // What was committed before a crash counts from here on, and is on its way to its files.
            waiting = SaveJournal.Read(disk.Journal);
        }
        catch (Exception e) when (DiskFile.IsTrouble(e))
        {
            StopAt(file, e.Message);
        }
        if (waiting.Count > 0)
            StartWriting();
    }

    /// <summary>Raised first in every <see cref="Commit"/>, for those who write a file once a frame however often it changed.</summary>
    public event Action? Committing;

    /// <summary>Why the last changes aren't on disk. None while all is well.</summary>
    public SaveProblem? Problem => stop?.Problem ?? failure switch
    {
        null => null,
        UnauthorizedAccessException => SaveProblem.NotAllowed,
        IOException { HResult: 28 or unchecked((int)0x80070070) } => SaveProblem.DiskFull,
        _ => SaveProblem.Unknown,
    };

    /// <summary>Nothing that happens from now on will be saved, whatever becomes of the disk.</summary>
    public bool HasStopped => stop is not null;

    /// <summary>The first file that is there and couldn't be read.</summary>
    public string? UnreadableFile => stop?.File;

    public bool Exists(string name) => Copies(name).Any(copy => copy.IsThere);

    /// <summary>None when there is no such file.</summary>
    public byte[]? Read(string name) => Read(name, contents => contents);

    /// <summary>
    /// What the reader makes of the file or, when it fails or answers none, of the spare. The good one of the two mends the other.
    /// A file that can't be read at all answers none too, and stops all saving.
    /// </summary>
    public T? Read<T>(string name, Func<byte[], T?> reader) where T : class
    {
        var copies = Copies(name);
        var isOnDisk = Pending(name) is null;
        foreach (var (place, copy) in copies.Index())
        {
            if (copy.Contents is not { } contents) continue;
            if (Interpret(name, contents, reader) is { } value)
            {
                if (isOnDisk && !copies.All(other => other.Holds(contents))) Write(name, contents);
                return value;
            }
            if (isOnDisk && place == 0) disk.MarkAsDamaged(name);
        }
        if (copies.Select(copy => copy.Failure).OfType<string>().FirstOrDefault() is { } reason) StopAt(name, reason);
        else if (isOnDisk && !copies.Any(copy => copy.IsThere) && disk.Expects(name)) StopAt(name, "The folder is away.");
        return null;
    }

    /// <summary>The files that the game has written. Others may lie in the folder too.</summary>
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

    /// <summary>Removes the file and every other copy of it.</summary>
    public void Delete(string name)
    {
        Check(name);
        frame[name] = new SaveChange(null);
    }

    /// <summary>Removes all that the game has written, and nothing else.</summary>
    public void DeleteAll()
    {
        foreach (var name in Names())
            Delete(name);
    }

    /// <summary>
    /// Adds to a log, soon and in the background. A log is no save file: it may lose its last lines, and when it has grown long it
    /// begins anew and the lines so far become its older copy.
    /// </summary>
    /// <param name="failed">Called on the thread that writes.</param>
    public void Append(string name, string lines, Action<Exception>? failed = null)
    {
        Check(name);
        Later(() =>
        {
            try
            {
                claim.Confirm();
                disk.Append(name, lines);
            }
            catch (Exception e) when (DiskFile.IsTrouble(e))
            {
                // The next save meets the same trouble, and tells the player of it.
                failed?.Invoke(e);
            }
        });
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
                log.Exception(e);
            }
        }
        LogFailure();
        if (frame.Count > 0 && !HasStopped)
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
        else if (failure is not null && ++framesSinceTry >= FramesBetweenTries)
        {
            StartWriting();
        }
    }

    /// <summary>Commits, and waits until everything is on disk or the disk has refused.</summary>
    public void Flush()
    {
        Commit();
        if (failure is not null)
            StartWriting();
        writing.Wait();
        LogFailure();
    }

    public void Dispose()
    {
        Flush();
        claim.Dispose();
    }

    /// <summary>Newest first.</summary>
    StoredCopy[] Copies(string name)
    {
        Check(name);
        var change = Pending(name);
        var stored = change is { Afresh: true } ? [] : disk.Copies(name);
        return change?.Contents is { } newest ? [new(newest), .. stored] : stored;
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
        if (stop?.Problem != SaveProblem.UsedElsewhere)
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
        Try(() =>
        {
            claim.Confirm();
            if (changes.Keys.Any(disk.IsReplaced))
                throw new SaveRefusedException(SaveProblem.Unreadable, "Other saves were put into the folder while the game was open.");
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
            failure = null;
        });
    }

    void Try(Action work)
    {
        try
        {
            work();
        }
        catch (Exception e) when (DiskFile.IsTrouble(e))
        {
            failure = e;
            if (e is SaveRefusedException refused) stop ??= new(refused.Problem);
        }
    }

    T? Interpret<T>(string name, byte[] contents, Func<byte[], T?> reader) where T : class
    {
        try
        {
            return reader(contents);
        }
        catch (Exception e)
        {
            // Damaged bytes can break a reader in any way.
            log.Warning($"A copy of {name} is damaged: {e.Message}");
            return null;
        }
    }

    void StopAt(string name, string reason)
    {
        log.Warning($"{name} can't be read, so nothing more is saved: {reason}");
        stop ??= new(SaveProblem.Unreadable, name);
    }

    /// <summary>Once for each, however often it is tried again.</summary>
    void LogFailure()
    {
        var message = failure?.Message;
        if (message is not null && message != loggedFailure) log.Warning($"Progress can't be saved: {message}");
        loggedFailure = message;
    }

    sealed record Stop(SaveProblem Problem, string? File = null);

    internal static bool IsName(string name) => name.Length <= LongestName
        && name.Split('/').All(part => part.Length > 0 && part[0] != '.' && !part.AsSpan().ContainsAny(InvalidCharacters));

    internal static void Check(string name)
    {
        if (!IsName(name))
            throw new ArgumentException($"Not a name inside the save folder: \"{name}\"", nameof(name));
    }
}
