using System.IO.Compression;

namespace Gridlume;

/// <summary>
/// Unpacks a sale's art into the cache. It comes from outside, so all of it is read and checked before a file is written. Any thread
/// may call this.
/// </summary>
public static class SaleArchive
{
    public const string Folder = "DynamicSaledata/SaleAsset";
    public const int MostEntries = 64, MostBytes = 32 << 20;

    public static string FolderOf(string zipName) => $"{Folder}/{zipName}";

    public static bool IsUnpacked(CacheFolder cache, string zipName) => Directory.Exists(cache.PathOf(FolderOf(zipName)));

    /// <summary>Pictures lie in the cache with their bytes in reverse order, the sound as it is. Doing this again undoes it.</summary>
    public static byte[] Scramble(string name, byte[] bytes)
    {
        if (!name.Contains("ThemeSound")) Array.Reverse(bytes);
        return bytes;
    }

    /// <summary>Replaces the sale's folder by the archive's of the same name, whole or not at all.</summary>
    /// <exception cref="InvalidDataException">The archive is refused.</exception>
    /// <exception cref="IOException">The disk doesn't take it.</exception>
    public static void ZipFileExtractFunction(byte[] archive, CacheFolder cache, string zipName)
    {
        var files = Read(archive, zipName);
        var unfinished = $"{Folder}/unpacking";
        cache.Delete(unfinished);
        foreach (var (name, bytes) in files)
        {
            if (!cache.Write($"{unfinished}/{zipName}/{name}", Scramble(name, bytes))) throw new IOException($"\"{name}\" can't be written.");
        }
        cache.Delete(FolderOf(zipName));
        Directory.Move(cache.PathOf($"{unfinished}/{zipName}"), cache.PathOf(FolderOf(zipName)));
        cache.Delete(unfinished);
    }

    /// <summary>The files, by their paths inside the top folder.</summary>
    static List<(string Name, byte[] Bytes)> Read(byte[] archive, string zipName)
    {
        using var zip = new ZipArchive(new MemoryStream(archive));
        if (zip.Entries.Count > MostEntries) throw new InvalidDataException("It has too many entries.");
        var files = new List<(string, byte[])>();
        long room = MostBytes;
        foreach (var entry in zip.Entries)
        {
            var path = entry.FullName.TrimEnd('/').Split('/');
            if (path[0] != zipName || !path.All(CacheFolder.IsPlainName)) throw new InvalidDataException($"\"{entry.FullName}\" doesn't lie in its folder.");
            if (entry.Name == "" || path.Length == 1) continue;
            if (entry.Length < 0 || (room -= entry.Length) < 0) throw new InvalidDataException("Its content is too large.");
            // No more is read than the entry has owned up to.
            var bytes = new byte[entry.Length];
            using var content = entry.Open();
            content.ReadExactly(bytes);
            files.Add((string.Join('/', path[1..]), bytes));
        }
        return files.Count > 0 ? files : throw new InvalidDataException("It is empty.");
    }
}
