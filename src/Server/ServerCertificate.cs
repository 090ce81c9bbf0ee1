using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Gridlume.Server;

/// <summary>The certificate that the server shows, with those of its authority if it has one.</summary>
sealed record ServerCertificate(X509Certificate2 Leaf, X509Certificate2Collection Chain)
{
    const string FileName = "certificate.pem";

    /// <param name="pem">The certificate first, and its key, anywhere among those of the authority.</param>
    public static ServerCertificate Read(string pem)
    {
        var chain = new X509Certificate2Collection();
        chain.ImportFromPem(pem);

        // Windows does no TLS with a key that came straight from PEM.
        using var read = X509Certificate2.CreateFromPem(pem, pem);
        return new(X509CertificateLoader.LoadPkcs12(read.Export(X509ContentType.Pkcs12), password: null), chain);
    }

    /// <summary>The file of the server's own certificate. It is made once and then kept, since the players know the server by it.</summary>
    public static string Own(string folder)
    {
        var file = Path.Combine(folder, FileName);
        if (File.Exists(file))
            return file;

        DatabaseFolder.Make(folder);
        var draft = $"{file}.{Environment.ProcessId}";
        WriteSecret(draft, NewPem());
        try
        {
            File.Move(draft, file);
        }
        catch (IOException) when (File.Exists(file))
        {
            // Another server on this folder was quicker, and both show its certificate.
            File.Delete(draft);
        }
        return file;
    }

    static string NewPem()
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var now = DateTimeOffset.UtcNow;
        using var certificate = new CertificateRequest("CN=Gridlume server", key, HashAlgorithmName.SHA256).CreateSelfSigned(now.AddDays(-1), now.AddYears(30));
        return $"{certificate.ExportCertificatePem()}\n{key.ExportPkcs8PrivateKeyPem()}\n";
    }

    static void WriteSecret(string file, string text)
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, Options = FileOptions.WriteThrough };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using var writer = new StreamWriter(file, options);
        writer.Write(text);
    }
}
