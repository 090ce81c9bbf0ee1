namespace Gridlume;

/// <summary>A downloaded banner, and the name of its file.</summary>
public sealed record BannerImage(string name, Photo Picture);

// The pictures that go with shared messages: two of the game's own, and those of the operator, which nothing fetches at present.
public sealed partial class UserDataManager
{
    public const int numberOfBannerImagesNeedToDownload = 5;

    /// <summary>A folder of the cache. It is made with its first file; a banner lies there with its bytes in reverse order.</summary>
    public const string nativeShareBannerImagesStoragePath = "NativeShareBanners/";

    public const int LongestBannerSide = 2048;

    const int LargestBannerFile = 4 << 20;

    public List<BannerImage> nativeShareBannerImages { get; } = [];

    public Picture defaultNativeShareBanner => new ShareBanner(new WordTeaser(72, CSVManager.LanguageCode) { Turn = 5 });

    public Picture LeaderBoardShareBanner => new ShareBanner(new Icon(IconKind.Trophy, 320));

    /// <summary>Reads the banners that were downloaded earlier. A file that is none is passed over.</summary>
    public void GetNativeShareBannerImagesFromStorePath()
    {
        nativeShareBannerImages.Clear();
        foreach (var path in Run.Current.Cache.Names(nativeShareBannerImagesStoragePath))
        {
            if (DownloadImageFromPath(path) is { } picture) nativeShareBannerImages.Add(new(Path.GetFileName(path), picture));
        }
    }

    /// <summary>None for a file that is no picture, or too large a one.</summary>
    public Photo? DownloadImageFromPath(string path)
    {
        var cache = Run.Current.Cache;
        if (!cache.Exists(path) || new FileInfo(cache.PathOf(path)).Length > LargestBannerFile || cache.Read(path) is not { } bytes) return null;
        Array.Reverse(bytes);
        return Photo.Decode(bytes, LongestBannerSide);
    }
}
