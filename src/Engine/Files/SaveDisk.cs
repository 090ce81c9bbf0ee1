using System.Collections.Concurrent;
using System.Diagnostics;

namespace Gridlume.Engine;

/// <summary>
/// The files of a <see cref="SaveFolder"/> as they lie on the disk, each with the copy before. Reads come from the game's thread
/// while another writes.
/// </summary>
sealed class SaveDisk(string path)
{
    const int LongestLog = 1 << 20;

    readonly Lock files = new();

    /// <summary>Files that their readers refused. The value says nothing.</summary>
    readonly ConcurrentDictionary<string, bool> damaged = [];

    public string Journal => Inside(".journal");

    /// <summary>The contents of a file, newest first.</summary>
    public IEnumerable<byte[]> Versions(string name)
    {
        foreach (var file in new[] { Inside(name), CopyOf(name) })
        {
            if (Read(file) is { } contents)
                yield return contents;
        }
    }

    public void MarkAsDamaged(string name) => damaged[name] = true;

    /// <summary>Every file that is there or has an older copy.</summary>
    public IEnumerable<string> Names() =>
        from root in new[] { path, Inside(".before"), Inside(".damaged") }
        where Directory.Exists(root)
        from file in Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories)
        let name = Path.GetRelativePath(root, file).Replace('\\', '/')
        where !name.StartsWith('.')
        select name;

    public void Apply(string name, SaveChange change)
    {
        var file = Inside(name);
        if (change.Afresh)
        {
            lock (files)
            {
                foreach (var old in new[] { file, CopyOf(name), DamagedCopyOf(name) }.Where(File.Exists))
                    File.Delete(old);
            }
        }
        if (change.Contents is null || HasContents(file, change.Contents))
            return;
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var next = Inside(".next");
        WriteThrough(next, change.Contents);
        var wasDamaged = damaged.TryRemove(name, out _);
        lock (files)
        {
            if (File.Exists(file))
            {
                // The good copy before outlives a damaged file, which is put aside: it may be all
                // that is left of something, or come from a newer game.
                var old = wasDamaged ? DamagedCopyOf(name) : CopyOf(name);
                Directory.CreateDirectory(Path.GetDirectoryName(old)!);
                File.Move(file, old, overwrite: true);
            }
            File.Move(next, file, overwrite: true);
        }
    }

    public void Append(string name, string lines)
    {
        try
        {
            lock (files)
            {
                if (File.Exists(Inside(name)) && new FileInfo(Inside(name)).Length > LongestLog)
                {
                    Directory.CreateDirectory(Inside(".before"));
                    File.Move(Inside(name), CopyOf(name), overwrite: true);
                }
                File.AppendAllText(Inside(name), lines);
            }
        }
        catch (Exception e) when (IsTrouble(e))
        {
            Trace.TraceWarning($"{name} can't be written: {e.Message}");
        }
    }

    /// <summary>
    /// One game at a time writes into a folder. The claim ends with the process, however it ends. None when another game has it.
    /// </summary>
    public FileStream? Claim()
    {
        Directory.CreateDirectory(path);
        var file = Inside(".lock");
        try
        {
            return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException) when (File.Exists(file))
        {
            try
            {
                // A read-only disk lets a lock be read, another game doesn't.
                return new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.None);
            }
            catch (IOException)
            {
                return null;
            }
        }
    }

    public static bool IsTrouble(Exception e) => e is IOException or UnauthorizedAccessException;

    /// <summary>Returns when the contents are on the disk itself.</summary>
    public static void WriteThrough(string file, ReadOnlySpan<byte> contents)
    {
        using var stream = new FileStream(file, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0);
        stream.Write(contents);
        stream.Flush(flushToDisk: true);
    }

    string Inside(string name) => Path.Combine(path, name);
    string CopyOf(string name) => Path.Combine(path, ".before", name);
    string DamagedCopyOf(string name) => Path.Combine(path, ".damaged", name);

    byte[]? Read(string file)
    {
        lock (files)
        {
            try
            {
                return File.Exists(file) ? File.ReadAllBytes(file) : null;
            }
            catch (Exception e) when (IsTrouble(e))
            {
                Trace.TraceWarning($"{file} can't be read: {e.Message}");
                return null;
            }
        }
    }

    static bool HasContents(string file, byte[] contents) =>
        File.Exists(file) && new FileInfo(file).Length == contents.Length && File.ReadAllBytes(file).AsSpan().SequenceEqual(contents);
}
