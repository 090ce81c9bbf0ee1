using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Gridlume.Tests;

/// <summary>A server whose certificate comes from an authority.</summary>
public sealed class CertificateTests : IDisposable
{
    readonly TemporaryFolder folder = new();
    readonly X509Certificate2 root, middle;

    public CertificateTests()
    {
        root = Issue("root", issuer: null);
        middle = Issue("middle", root);
    }

    public void Dispose() => folder.Dispose();

    [Fact]
    public async Task A_renewed_certificate_is_shown_without_a_restart_and_a_damaged_file_changes_nothing()
    {
        var (file, next) = (folder.File("shared.pem"), folder.File("next.pem"));
        File.WriteAllText(file, NewPem("first"));
        using var server = await ServerProcess.Start(folder.Path, "--certificate", file);
        Assert.Equal("CN=first", await Shown(server));

        File.WriteAllText(file, NewPem("second")[..^100]);
        await Patience.Until(() => server.Log.Contains("keeps to its old certificate"));
        Assert.Equal("CN=first", await Shown(server));

        File.WriteAllText(next, NewPem("second"));
        File.Move(next, file, overwrite: true);
        await Patience.Until(async () => await Shown(server) == "CN=second");
    }

    static X509Certificate2 Issue(string name, X509Certificate2? issuer, bool isAuthority = true)
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest($"CN={name}", key, HashAlgorithmName.SHA256);
        request.CertificateExtensions.Add(new X509BasicConstraintsExtension(isAuthority, false, 0, true));
        var (from, to) = (DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddDays(1));
        if (issuer is null)
            return request.CreateSelfSigned(from, to);

        using var made = request.Create(issuer, from, issuer.NotAfter, RandomNumberGenerator.GetBytes(8));
        return made.CopyWithPrivateKey(key);
    }

    string NewPem(string name)
    {
        using var leaf = Issue(name, middle, isAuthority: false);
        return $"{leaf.ExportCertificatePem()}\n{middle.ExportCertificatePem()}\n{leaf.GetECDsaPrivateKey()!.ExportPkcs8PrivateKeyPem()}\n";
    }

    /// <summary>Who the server is for a game that trusts the root alone.</summary>
    async Task<string> Shown(ServerProcess server)
    {
        using var client = new TcpClient("127.0.0.1", server.Address.Cloud.Port);
        using var tls = new SslStream(client.GetStream());
        var trust = new X509ChainPolicy { TrustMode = X509ChainTrustMode.CustomRootTrust, RevocationMode = X509RevocationMode.NoCheck };
        trust.CustomTrustStore.Add(root);
        await tls.AuthenticateAsClientAsync(new SslClientAuthenticationOptions
        {
            TargetHost = "any",
            CertificateChainPolicy = trust,
            RemoteCertificateValidationCallback = (_, _, _, errors) => errors is SslPolicyErrors.None or SslPolicyErrors.RemoteCertificateNameMismatch,
        });
        return tls.RemoteCertificate!.Subject;
    }
}
