using System.Diagnostics;

namespace Gridlume.Engine;

/// <summary>
/// Downloads and other files that can be had again. They lie beside the saves but outside their journal, and any thread may use them.
/// A file is there whole or not at all. What the disk refuses is simply not cached.
/// </summary>
/// <remarks>Names are those of a <see cref="SaveFolder"/> ("Sales/art.zip"). They may come from outside: any other names no file.</remarks>
public sealed class CacheFolder(string dataFolder)
{
    const int LongestName = 128;

    readonly string root = Path.Combine(dataFolder, ".game-cache");

    /// <summary>Whether a name from outside is fit for a file: it leads to no other folder and to no hidden file, on any system.</summary>
    public static bool IsPlainName(string name) =>
        name is [not '.', ..] and [.., not ('.' or ' ')] and { Length: <= LongestName }
        && name.All(c => char.IsLetterOrDigit(c) || c is '.' or '_' or '-' or ' ');

    /// <summary>Where a file lies or would lie, for handing it to another program.</summary>
    /// <exception cref="ArgumentException">The name leads out of the folder.</exception>
    public string PathOf(string name)
    {
        SaveFolder.Check(name);
        return Path.GetFullPath(name, root);
    }

    public bool Exists(string name) => Try(() => File.Exists(PathOf(name)));

    /// <summary>None when there is no such file.</summary>
    public byte[]? Read(string name) => Exists(name) ? Try(() => File.ReadAllBytes(PathOf(name))) : null;

    /// <summary>The files directly in a folder ("Sales"), by their full names and in order.</summary>
    public IReadOnlyList<string> Names(string folder)
    {
        folder = folder.TrimEnd('/');
        var files = Try(() => Directory.Exists(PathOf(folder)) ? Directory.GetFiles(PathOf(folder)) : []) ?? [];
        return [.. files.Select(file => $"{folder}/{Path.GetFileName(file)}").Order(StringComparer.Ordinal)];
    }

    /// <summary>Answers whether the file is there now.</summary>
    public bool Write(string name, byte[] contents) => Try(() =>
    {
        var file = PathOf(name);
        var unfinished = Path.Combine(root, "." + Path.GetRandomFileName());
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        try
        {
            File.WriteAllBytes(unfinished, contents);
            File.Move(unfinished, file, overwrite: true);
            return true;
        }
        finally
        {
            File.Delete(unfinished);
        }
    });

    /// <summary>Removes a file, or a folder with all that is in it.</summary>
    public void Delete(string name) => Try(() => Remove(PathOf(name.TrimEnd('/'))));

    public void Clear() => Try(() => Remove(root));

    static bool Remove(string path)
    {
        if (Directory.Exists(path)) Directory.Delete(path, recursive: true);
        else if (File.Exists(path)) File.Delete(path);
        return true;
    }

    static T? Try<T>(Func<T> work)
    {
        try
        {
            return work();
        }
        catch (Exception e) when (DiskFile.IsTrouble(e) || e is ArgumentException)
        {
            Trace.TraceWarning($"The cache can't be used: {e.Message}");
            return default;
        }
    }
}
