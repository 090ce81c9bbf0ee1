namespace Gridlume;

/// <summary>A sale's pictures and music, ready for use. It is read on a pool thread; what is missing or damaged is left out.</summary>
public sealed class SaleArt
{
    /// <summary>On the home screen's button, for those who have never paid and for those who have.</summary>
    public const string Button = "M_img_95", PayerButton = "M_img_80";

    /// <summary>Hangs behind the home screen.</summary>
    public const string HomeBackdrop = "T_MainMenuBg";

    /// <summary>Above the offers.</summary>
    public const string Banner = "S_Banner";

    public const string SoundFile = "ThemeSound.wav";

    const int LongestSide = 2048;

    readonly Dictionary<string, Photo?> pictures;

    public SaleArt(CacheFolder cache, string zipName)
    {
        pictures = new[] { Button, PayerButton, HomeBackdrop, Banner }
            .ToDictionary(name => name, name => Read($"{name}.png") is { } file ? Photo.Decode(file, LongestSide) : null);
        try
        {
            Music = Read(SoundFile) is { } sound ? Clip.FromWave("ThemeSound", sound) : null;
        }
        catch (InvalidDataException fault)
        {
            MusicFault = fault.Message;
        }

        byte[]? Read(string name) => cache.Read($"{SaleArchive.FolderOf(zipName)}/{name}") is { } bytes ? SaleArchive.Scramble(name, bytes) : null;
    }

    public Clip? Music { get; }

    public string? MusicFault { get; }

    public Photo? Picture(string name) => pictures.GetValueOrDefault(name);
}
