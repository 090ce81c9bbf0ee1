using System.Xml;
using System.Xml.Linq;

namespace Gridlume;

/// <summary>Documents from the test server.</summary>
static class ForeignXml
{
    /// <summary>Elements nested by the thousand take minutes to read, and overflow the stack when their text is asked for.</summary>
    const int Deepest = 32;

    /// <exception cref="XmlException">It is no document, declares entities, or is nested too deeply.</exception>
    public static XDocument Parse(string text)
    {
        using var reader = XmlReader.Create(new StringReader(text));
        while (reader.Read())
        {
            if (reader.Depth > Deepest) throw new XmlException($"Elements are nested more than {Deepest} deep.");
        }
        return XDocument.Parse(text);
    }
}
