using System.Net.Security;

namespace Gridlume.Server;

/// <summary>
/// A certificate from an authority is renewed every few months, and games refuse the old one once it has run out. So its file is read again
/// and again: the whole text, since tools replace the file, or lead a link elsewhere, and any time stamp may stay.
/// </summary>
sealed class CertificateRenewal(Options options, ILogger<CertificateRenewal> log) : BackgroundService
{
    static readonly TimeSpan Pause = TimeSpan.FromSeconds(2);

    /// <summary>What the file held at the last look. Null if it couldn't be read.</summary>
    string? known = "";

    /// <summary>What new connections are shown, once it has been read. The one before isn't disposed: a handshake may still use it.</summary>
    public SslStreamCertificateContext? Latest { get; private set; }

    protected override async Task ExecuteAsync(CancellationToken stop)
    {
        if (options.Certificate is not { } file)
            return;

        using var timer = new PeriodicTimer(Pause);
        do
            Look(file);
        while (await timer.WaitForNextTickAsync(stop));
    }

    void Look(string file)
    {
        string? found = null;
        try
        {
            found = File.ReadAllText(file);
            if (found == known)
                return;

            var certificate = ServerCertificate.Read(found);
            Latest = SslStreamCertificateContext.Create(certificate.Leaf, certificate.Chain);
            log.LogInformation("The certificate is valid until {End:yyyy-MM-dd HH:mm} UTC.", certificate.Leaf.NotAfter.ToUniversalTime());
        }
        catch (Exception error)
        {
            if (found != known)
                log.LogWarning("The server keeps to its old certificate, since {File} can't be used: {Reason}", file, error.Message);
        }
        known = found;
    }
}
