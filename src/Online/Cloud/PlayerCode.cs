using System.Security.Cryptography;
using System.Text;

namespace Gridlume.Online;

/// <summary>The secret that makes a player who they are, on any machine. There are no accounts beside it.</summary>
public sealed record PlayerCode
{
    public const int Length = 20;

    /// <summary>Base 32 without the letters that are mistaken for digits or for each other.</summary>
    const string Alphabet = "0123456789ABCDEFGHJKMNPQRSTVWXYZ";

    PlayerCode(string secret) => Secret = secret;

    public string Secret { get; }

    /// <summary>The secret as it is shown to its owner: four groups of five.</summary>
    public string Grouped => string.Join('-', Secret.Chunk(5).Select(group => new string(group)));

    /// <summary>What others may know. The code can't be found from it.</summary>
    public Guid Id => new(SHA256.HashData(Encoding.ASCII.GetBytes(Secret)).AsSpan(0, 16), bigEndian: true);

    public static PlayerCode New() => new(RandomNumberGenerator.GetString(Alphabet, Length));

    /// <summary>A code as a person types it, in any case and with any dashes and blanks; null for what is none.</summary>
    public static PlayerCode? Read(string typed)
    {
        var secret = string.Concat(typed.ToUpperInvariant().Where(c => c != '-' && !char.IsWhiteSpace(c)).Select(AsMeant));
        return secret.Length == Length && secret.All(Alphabet.Contains) ? new(secret) : null;
    }

    public string Identity(string region) => $"{region}:{Id}";

    /// <summary>Never the secret, so that no log shows it by accident.</summary>
    public override string ToString() => Id.ToString();

    static char AsMeant(char typed) => typed switch { 'O' => '0', 'I' or 'L' => '1', _ => typed };
}
