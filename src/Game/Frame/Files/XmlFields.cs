using System.Globalization;
using System.Xml;
using System.Xml.Linq;

namespace Gridlume;

/// <summary>
/// The fields of a record in an XML element, for writing or for reading. When reading, a field that is
/// missing keeps its value, and what the record doesn't know is skipped.
/// </summary>
public sealed class XmlFields
{
    readonly XElement element = null!;

    /// <summary>None when reading.</summary>
    readonly XmlWriter? writer;

    int found;
    bool isList = true;

    /// <summary>Reads them.</summary>
    public XmlFields(XElement element) => this.element = element;

    /// <summary>Writes them, the attributes first, into the element that was begun last.</summary>
    public XmlFields(XmlWriter writer) => this.writer = writer;

    /// <summary>
    /// An attribute that can't be read counts as missing. For long lists, where one bad entry must not cost the others;
    /// anywhere else it means that the file is damaged.
    /// </summary>
    public bool IsForgiving { get; init; }

    public void Attribute<T>(string name, ref T value) where T : IParsable<T>
    {
        isList = false;
        if (writer is not null)
            writer.WriteAttributeString(name, Text(value));
        else if (element.Attribute(name) is { } stored && (!IsForgiving || T.TryParse(stored.Value, CultureInfo.InvariantCulture, out _)))
            value = Parse<T>(stored.Value);
    }

    public void Element<T>(string name, ref T value) where T : IParsable<T>
    {
        isList = false;
        if (writer is not null)
            Write(name, Text(value));
        else if (element.Element(name) is { } stored)
            value = Parse<T>(stored.Value);
    }

    /// <summary>One element for each text, directly in the record's own.</summary>
    public void Elements(string name, List<string> texts)
    {
        if (writer is not null)
        {
            foreach (var text in texts) Write(name, Storable(text));
            return;
        }
        foreach (var stored in element.Elements(name))
        {
            texts.Add(stored.Value);
            found++;
        }
    }

    /// <summary>One element for each record, directly in this record's own.</summary>
    public void Elements<T>(string name, List<T> records) where T : IXmlRecord, new()
    {
        if (writer is not null)
        {
            foreach (var record in records) Inside(name, record.Exchange);
            return;
        }
        foreach (var stored in element.Elements(name))
        {
            var record = new T();
            var fields = new XmlFields(stored);
            record.Exchange(fields);
            fields.ExpectSome();
            records.Add(record);
            found++;
        }
    }

    /// <summary>Fields that lie together in an element of their own.</summary>
    public void Inside(string name, Action<XmlFields> exchange)
    {
        if (writer is not null)
        {
            writer.WriteStartElement(name);
            exchange(this);
            writer.WriteEndElement();
        }
        else if (element.Element(name) is { } inner)
        {
            var fields = new XmlFields(inner);
            exchange(fields);
            found += fields.found;
        }
    }

    /// <summary>
    /// An element of which the record knows nothing is that of another record. Only a list may be empty.
    /// </summary>
    internal void ExpectSome()
    {
        var isEmptyList = isList && !element.HasElements && element.Attributes().All(attribute => attribute.IsNamespaceDeclaration);
        if (found == 0 && !isEmptyList)
            throw new FormatException($"Nothing known in <{element.Name}>");
    }

    T Parse<T>(string text) where T : IParsable<T>
    {
        found++;
        return T.Parse(text, CultureInfo.InvariantCulture);
    }

    /// <summary>An empty text keeps its two tags.</summary>
    void Write(string name, string text)
    {
        writer!.WriteStartElement(name);
        writer.WriteString(text);
        writer.WriteFullEndElement();
    }

    static string Text<T>(T value) => value switch
    {
        string text => Storable(text),
        bool flag => XmlConvert.ToString(flag),
        IFormattable number => number.ToString(null, CultureInfo.InvariantCulture),
        _ => throw new NotSupportedException($"{typeof(T)} has no text."),
    };

    /// <summary>A character that XML can't hold, typed into a name, must not keep the whole record from being saved.</summary>
    static string Storable(string text) => text.AsSpan().ContainsAnyExceptInRange(' ', '\uD7FF')
        ? string.Concat(text.EnumerateRunes().Where(rune => !rune.IsBmp || XmlConvert.IsXmlChar((char)rune.Value)))
        : text;
}
