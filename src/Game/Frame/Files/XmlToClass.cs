using System.Xml;
using System.Xml.Linq;

namespace Gridlume;

/// <summary>Keeps records as enciphered XML files in the save folder.</summary>
public static class XmlToClass
{
    /// <param name="fileName">Without its ending.</param>
    public static void ClassToXml<T>(T obj, string fileName) where T : IXmlRecord
    {
        XMLParser.Save(Write, fileName + ".xml", doEncrypt: true, "<?xml version=\"1.0\" encoding=\"utf-8\"?>\n"u8);

        void Write(XmlWriter writer)
        {
            writer.WriteStartElement(T.XmlRoot);
            writer.WriteAttributeString("xmlns", "xsi", null, "http://www.w3.org/2001/XMLSchema-instance");
            writer.WriteAttributeString("xmlns", "xsd", null, "http://www.w3.org/2001/XMLSchema");
            obj.Exchange(new XmlFields(writer));
            writer.WriteEndElement();
        }
    }

    /// <summary>None when there is no such file, or neither it nor the spare can be read.</summary>
    /// <param name="fileName">Without its ending.</param>
    public static T? xmlToClass<T>(string fileName) where T : class, IXmlRecord, new() =>
        XMLParser.Read(fileName + ".xml", isEncrypted: true, document => Read<T>(document.Root!));

    /// <summary>The stored record, or a new one that is stored at once.</summary>
    /// <param name="fileName">Without its ending.</param>
    public static T Open<T>(string fileName, Func<T> create) where T : class, IXmlRecord, new()
    {
        var record = xmlToClass<T>(fileName);
        // Set once the file is known to be enciphered. Older versions stored it plain.
        var enciphered = fileName + "_patch_encyption";
        if (record is null || Run.Current.Preferences.GetInt(enciphered) == 0)
        {
            ClassToXml(record ??= create(), fileName);
            Run.Current.Preferences.SetInt(enciphered, 1);
        }
        return record;
    }

    /// <exception cref="FormatException">The text is another record's.</exception>
    public static T stringToClass<T>(string text) where T : class, IXmlRecord, new() => Read<T>(XElement.Parse(text));

    static T Read<T>(XElement root) where T : IXmlRecord, new()
    {
        if (root.Name != T.XmlRoot)
            throw new FormatException($"<{root.Name}> instead of <{T.XmlRoot}>");
        var fields = new XmlFields(root);
        var record = new T();
        record.Exchange(fields);
        fields.ExpectSome();
        return record;
    }
}
