namespace Gridlume;

public static class WebPage
{
    /// <summary>Whether a browser can do something with an address. Those of the settings are written by hand.</summary>
    public static bool CanOpen(string address) => Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "https" or "http";
}
