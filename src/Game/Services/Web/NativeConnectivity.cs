using System.Net.NetworkInformation;

namespace Gridlume;

/// <summary>What "online" means: the game can reach the place where its cloud and its matches are.</summary>
public static class NativeConnectivity
{
    /// <summary>Only a server on another machine needs a network. The setting "offline" overrules everything.</summary>
    public static bool IsInternetAvailable() => !Settings.IsOn("offline") && (IsOnThisMachine(Settings.Get("server")) || HasNetwork());

    static bool IsOnThisMachine(string server) => server == "" || Uri.TryCreate(server, UriKind.Absolute, out var address) && address.IsLoopback;

    static bool HasNetwork()
    {
        try
        {
            return Run.Current.Platform.HasNetwork;
        }
        catch (Exception e) when (e is NetworkInformationException or IOException or UnauthorizedAccessException or NotSupportedException)
        {
            return false;
        }
    }
}
