using System.Net.NetworkInformation;
using static SDL.SDL3;

namespace Gridlume.Desktop;

sealed unsafe class DesktopPlatform(Window window) : Platform
{
    public override bool HasNetwork => NetworkInterface.GetIsNetworkAvailable();

    public override string Language { get; } = PreferredLanguage();

    public override void AcceptText(bool accepts) => window.AcceptText(accepts);

    public override void OpenAddress(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "https" or "http" or "mailto") SDL_OpenURL(address);
    }

    public override void Copy(string text) => SDL_SetClipboardText(text);

    public override void Quit() => window.Close();

    public override void Restart() => window.Close(andBeginAnew: true);

    static string PreferredLanguage()
    {
        using var locales = SDL_GetPreferredLocales();
        if (locales is null || locales.Count == 0) return "EN";
        return new string((sbyte*)locales[0].language).ToUpperInvariant();
    }
}
