using System.Xml;
using System.Xml.Linq;

namespace Gridlume;

/// <summary>Reads XML documents from the game or the save folder and writes them there, enciphered as a whole if asked.</summary>
public static class XMLParser
{
    public enum FileLocation
    {
        ApplicationResource = 1,
        PersistantResource = 2,
    }

    /// <summary>Folders inside the save folder. Everything in use lies in the save folder itself, which is <see cref="None"/>.</summary>
    public enum PersistantDirectory
    {
        CommonLevels,
        SpecialLevels,
        Episodelevels,
        None,
    }

    static readonly XmlWriterSettings Format = new() { OmitXmlDeclaration = true, Indent = true, Encoding = DataEncryptor.Utf8 };

    static SaveFolder Folder => Run.Current.Files;

    /// <summary>None when there is no such document, or neither the file nor its spare can be read.</summary>
    public static XDocument? ParseXML(string fileName, FileLocation location, bool isEncrypted, string directoryName = nameof(PersistantDirectory.None))
    {
        return location switch
        {
            FileLocation.ApplicationResource => Noted(fileName, () => ParseResource(fileName)),
            FileLocation.PersistantResource => Read(InDirectory(directoryName, fileName), isEncrypted, document => document),
            _ => null,
        };
    }

    /// <summary>
    /// What <paramref name="reader"/> makes of a stored document. Where it fails or gives none, the file is damaged
    /// or another's, and the spare gets its turn.
    /// </summary>
    public static T? Read<T>(string fileName, bool isEncrypted, Func<XDocument, T?> reader) where T : class =>
        Noted(fileName, () => Folder.Read(fileName, contents => reader(Parse(contents, isEncrypted))));

    public static void SaveXML(XDocument xDoc, string fileName, bool doEncrypt) => SaveXML(xDoc.WriteTo, fileName, doEncrypt);

    public static void SaveXML(Action<XmlWriter> write, string fileName, bool doEncrypt)
    {
        var tag = fileName.ToLowerInvariant().Replace(".xml", "");
        FirebaseController.LogCrashlyticsLogsDebug("save_xml_start_" + tag);
        Save(write, fileName, doEncrypt);
        FirebaseController.LogCrashlyticsLogsDebug("save_xml_end_" + tag);
    }

    public static bool FileExists(string path, FileLocation location) => location switch
    {
        FileLocation.ApplicationResource => true,
        FileLocation.PersistantResource => Folder.Exists(path),
        _ => false,
    };

    public static bool FileExistsInDirectory(string fileName, string directoryName, bool doEncrypt) =>
        Folder.Exists((doEncrypt ? DataEncryptor.GetEncryptedString(directoryName) : directoryName) + "/" + fileName);

    public static bool DirectoryExists(string directoryName) => FilesIn(directoryName).Any();

    public static void DeleteDirectory(string directoryName)
    {
        foreach (var file in FilesIn(directoryName))
            Folder.Delete(file);
    }

    /// <summary>Both names are given plain and stand enciphered in the folder.</summary>
    public static void DeleteFile(string fileName, string directoryName)
    {
        if (fileName != "" && directoryName != "")
            Folder.Delete(DataEncryptor.GetEncryptedString(directoryName) + "/" + DataEncryptor.GetEncryptedString(fileName));
    }

    /// <param name="head">What stands before the document.</param>
    internal static void Save(Action<XmlWriter> write, string fileName, bool doEncrypt, ReadOnlySpan<byte> head = default)
    {
        // The same memory each time: files grow with the years, and new memory of such a size has the garbage collected in this frame.
        var text = Run.Current.State<MemoryStream>();
        text.SetLength(0);
        text.Write(head);
        using (var writer = XmlWriter.Create(text, Format)) write(writer);
        var bytes = text.GetBuffer().AsSpan(0, (int)text.Length);
        Folder.Write(fileName, doEncrypt ? DataEncryptor.Encrypt(bytes) : bytes.ToArray());
    }

    /// <summary>A crash report shows which file was being read.</summary>
    static T? Noted<T>(string fileName, Func<T?> read)
    {
        var tag = fileName.Replace(".xml", "");
        FirebaseController.LogCrashlyticsLogsDebug("parse_xml_start_" + tag);
        var result = read();
        FirebaseController.LogCrashlyticsLogsDebug("parse_xml_end_" + tag);
        return result;
    }

    static XDocument? ParseResource(string path)
    {
        try
        {
            return Run.Current.Resources.Text(path) is { } text ? XDocument.Parse(text) : null;
        }
        catch (XmlException e)
        {
            Run.Current.Log.Exception(e);
            return null;
        }
    }

    static XDocument Parse(byte[] contents, bool isEncrypted)
    {
        var text = DataEncryptor.Utf8.GetString(contents).TrimStart('\uFEFF');
        // Older versions stored plain text. It is enciphered when it is saved next.
        return XDocument.Parse(isEncrypted && !text.StartsWith('<') ? DataEncryptor.Decrypt(text) : text);
    }

    static string InDirectory(string directoryName, string fileName) =>
        directoryName == nameof(PersistantDirectory.None) ? fileName : DataEncryptor.GetEncryptedString(directoryName) + "/" + fileName;

    static IEnumerable<string> FilesIn(string directoryName)
    {
        var directory = DataEncryptor.GetEncryptedString(directoryName) + "/";
        return Folder.Names().Where(name => name.StartsWith(directory));
    }
}
