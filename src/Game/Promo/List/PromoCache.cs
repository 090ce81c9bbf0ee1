using System.Text;

namespace Gridlume;

/// <summary>The files of promotion on this device. Texts lie there enciphered, pictures with their bytes in reverse order.</summary>
static class PromoCache
{
    public const string Folder = "SpotAdData";

    const int LargestPicture = 4 << 20, LongestSide = 2048;

    static CacheFolder Cache => Run.Current.Cache;

    public static bool Has(string file) => Cache.Exists($"{Folder}/{file}");

    /// <summary>Hands over a file's text, if there is one, and ends then.</summary>
    public static IEnumerator<Wait> ReadText(string file, Action<string> read)
    {
        var cache = Cache;
        var reading = CacheWork.Do(() => cache.Read($"{Folder}/{file}"));
        yield return Wait.Until(reading);
        if (reading.Result is [_, ..] bytes) read(DataEncryptor.Decrypt(Encoding.UTF8.GetString(bytes)));
    }

    public static void WriteText(string file, string text)
    {
        var (cache, bytes) = (Cache, Encoding.UTF8.GetBytes(DataEncryptor.Encrypt(text)));
        CacheWork.Do(() => cache.Write($"{Folder}/{file}", bytes));
    }

    /// <summary>None when there is no such file.</summary>
    public static Artwork? Picture(string file)
    {
        var cache = Cache;
        return Has(file) ? new(() => cache.Read($"{Folder}/{file}") is { } bytes ? Decode(Reversed(bytes)) : null) : null;
    }

    /// <summary>Answers whether it was a picture of a sensible size, and is kept.</summary>
    public static Task<bool> WritePicture(string file, byte[] bytes)
    {
        var cache = Cache;
        return CacheWork.Do(() => Decode(bytes) is not null && cache.Write($"{Folder}/{file}", Reversed(bytes)));
    }

    static Photo? Decode(byte[] bytes) => bytes.Length <= LargestPicture ? Photo.Decode(bytes, LongestSide) : null;

    static byte[] Reversed(byte[] bytes) => [.. Enumerable.Reverse(bytes)];
}
