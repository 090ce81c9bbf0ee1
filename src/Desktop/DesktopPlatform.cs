using System.Net.NetworkInformation;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Gridlume.Desktop;

sealed unsafe class DesktopPlatform(Window window) : Platform
{
    bool hasNetwork;
    long askAgainAt;

    /// <summary>Some screens ask in every frame, and the system looks through all its adapters each time: an answer holds for a second.</summary>
    public override bool HasNetwork
    {
        get
        {
            var now = Environment.TickCount64;
            if (now >= askAgainAt) (hasNetwork, askAgainAt) = (NetworkInterface.GetIsNetworkAvailable(), now + 1000);
            return hasNetwork;
        }
    }

    public override string Language { get; } = PreferredLanguage();

    public override DeviceDescription Device => new(
        Environment.MachineName, $"{SDL_GetPlatform()} {RuntimeInformation.OSArchitecture}", "Desktop",
        RuntimeInformation.OSDescription, SDL_GetSystemRAM(), window.Graphics);

    public override void AcceptText(bool accepts) => window.AcceptText(accepts);

    public override void ShowHand(bool shows) => window.ShowHand(shows);

    public override bool OpenAddress(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "https" or "http" or "mailto" && SDL_OpenURL(address);

    public override void OpenDateSettings()
    {
        if (OperatingSystem.IsWindows()) SDL_OpenURL("ms-settings:dateandtime");
        if (OperatingSystem.IsMacOS()) SDL_OpenURL("x-apple.systempreferences:com.apple.preference.datetime");
    }

    /// <summary>
    /// The data folder lies in a hidden one, which Ubuntu's browsers may not read: they are confined. The same pages lie beside the program.
    /// </summary>
    public override bool OpenPage(string file, string section)
    {
        var own = Path.Combine(AppContext.BaseDirectory, Path.GetFileName(file));
        return SDL_OpenURL($"{new Uri(File.Exists(own) ? own : file).AbsoluteUri}#{section}");
    }

    public override void Copy(string text) => SDL_SetClipboardText(text);

    /// <summary>A desktop has no sheet for that: the text goes to the clipboard, and the picture among the player's own.</summary>
    public override string Share(string pictureFile, string subject, string title, string text)
    {
        Copy(text);
        var pictures = Environment.GetFolderPath(Environment.SpecialFolder.MyPictures);
        if (!Directory.Exists(pictures)) return pictureFile;
        try
        {
            var name = $"{Path.GetFileNameWithoutExtension(pictureFile)} {DateTime.Now:yyyy-MM-dd HH.mm.ss}.jpg";
            return new FileInfo(pictureFile).CopyTo(Path.Combine(pictures, name)).FullName;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return pictureFile;
        }
    }

    public override void Quit() => window.Close();

    public override void Restart() => window.Close(andBeginAnew: true);

    static string PreferredLanguage()
    {
        using var locales = SDL_GetPreferredLocales();
        if (locales is null || locales.Count == 0) return "EN";
        return new string((sbyte*)locales[0].language).ToUpperInvariant();
    }
}
