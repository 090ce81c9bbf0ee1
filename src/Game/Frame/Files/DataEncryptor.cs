using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;

namespace Gridlume;

/// <summary>
/// Keeps save files from being read and edited at a glance. One text always gives the same cipher text:
/// stored files and file names depend on it.
/// </summary>
public static class DataEncryptor
{
    /// <summary>Damaged bytes must not pass for letters.</summary>
    internal static readonly UTF8Encoding Utf8 = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    public static string Encrypt(string text) => Encoding.ASCII.GetString(Encrypt(Encoding.UTF8.GetBytes(text)));

    /// <summary>The same for a text and a cipher text that are bytes already.</summary>
    public static byte[] Encrypt(ReadOnlySpan<byte> text)
    {
        using var aes = CreateCipher();
        var cipher = new byte[Base64.GetMaxEncodedToUtf8Length(aes.GetCiphertextLengthEcb(text.Length, PaddingMode.PKCS7))];
        Base64.EncodeToUtf8InPlace(cipher, aes.EncryptEcb(text, cipher, PaddingMode.PKCS7), out _);
        return cipher;
    }

    /// <summary>The text itself when it isn't one of ours.</summary>
    public static string Decrypt(string text)
    {
        if (text.Length == 0)
        {
            Run.Current.Log.Warning("Decrypt called with null or empty string");
            return text;
        }
        try
        {
            using var aes = CreateCipher();
            return Utf8.GetString(aes.DecryptEcb(Convert.FromBase64String(text), PaddingMode.PKCS7));
        }
        catch (FormatException e)
        {
            Run.Current.Log.Warning(e.ToString());
            return text;
        }
        catch (Exception e) when (e is CryptographicException or DecoderFallbackException)
        {
            return text;
        }
    }

    /// <summary>A name that hides another and still is a valid file name.</summary>
    public static string GetEncryptedString(string name) => Encrypt(name).Replace('/', '#');

    static Aes CreateCipher()
    {
        var aes = Aes.Create();
        aes.Key = Encoding.UTF8.GetBytes(Settings.Get("saveKey"));
        return aes;
    }
}
