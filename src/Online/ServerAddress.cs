using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Gridlume.Online;

/// <summary>
/// Where a server is, as it prints it: "https://HOST:PORT#FINGERPRINT". With a fingerprint that one certificate is trusted
/// and no other; without one, the usual authorities are.
/// </summary>
public sealed record ServerAddress
{
    public const string CloudPath = "v1/cloud";
    public const string RoomPath = "v1/room";

    static readonly TimeSpan ConnectTime = TimeSpan.FromSeconds(5);

    /// <summary>Sooner than the server closes an idle connection: a request that meets that on its way would be lost.</summary>
    static readonly TimeSpan IdleTime = TimeSpan.FromSeconds(10);

    readonly Uri root;
    readonly string fingerprint;

    ServerAddress(Uri root, string fingerprint) => (this.root, this.fingerprint) = (root, fingerprint);

    public string Host => root.Host;

    /// <summary>What stays when the server moves: its certificate. The address itself, where authorities vouch for that.</summary>
    public string Name => fingerprint == "" ? ToString() : fingerprint;

    public bool IsLoopback => root.IsLoopback;

    /// <summary>The certificate that the server has shown last isn't valid for this address, which may be an old one, or half of one.</summary>
    public bool IsMistrusted { get; private set; }

    public Uri Cloud => new(root, CloudPath);

    public Uri Room => new UriBuilder(new Uri(root, RoomPath)) { Scheme = Uri.UriSchemeWss }.Uri;

    /// <summary>Null for a text that is no such address. Plain http is none: the player's code would travel in the clear.</summary>
    public static ServerAddress? Read(string text)
    {
        if (!Uri.TryCreate(text.Trim(), UriKind.Absolute, out var uri) || uri.Scheme != Uri.UriSchemeHttps || uri.UserInfo != "")
            return null;

        var fingerprint = uri.Fragment.TrimStart('#').ToUpperInvariant();
        if (fingerprint != "" && (fingerprint.Length != 2 * SHA256.HashSizeInBytes || !fingerprint.All(char.IsAsciiHexDigit)))
            return null;
        return new(new Uri(uri.GetLeftPart(UriPartial.Path).TrimEnd('/') + "/"), fingerprint);
    }

    public static string FingerprintOf(X509Certificate certificate) => certificate.GetCertHashString(HashAlgorithmName.SHA256);

    public override string ToString() => root.AbsoluteUri.TrimEnd('/') + (fingerprint == "" ? "" : "#" + fingerprint);

    /// <summary>Makes connections that trust this server alone, and that follow it nowhere else.</summary>
    public SocketsHttpHandler NewHandler() => new()
    {
        SslOptions = { RemoteCertificateValidationCallback = (_, shown, _, errors) => !(IsMistrusted = !IsValid(shown, errors)) },
        ConnectTimeout = ConnectTime,
        PooledConnectionIdleTimeout = IdleTime,
        AllowAutoRedirect = false,
        UseCookies = false,
        UseProxy = !IsLoopback,
    };

    bool IsValid(X509Certificate? certificate, SslPolicyErrors errors) =>
        fingerprint == "" ? errors == SslPolicyErrors.None : certificate is not null && FingerprintOf(certificate) == fingerprint;
}
