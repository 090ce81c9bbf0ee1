using System.Xml;
using System.Xml.Linq;

namespace Gridlume;

/// <summary>Texts by id. Files named first come first; of one that is damaged, nothing counts.</summary>
sealed class LocaleTexts
{
    public readonly Dictionary<string, string> ById = [], Ids = [];
    public readonly List<string> Faults = [];

    public LocaleTexts(string[] files)
    {
        foreach (var file in files)
        {
            try
            {
                Read(XDocument.Parse(file));
            }
            catch (XmlException fault)
            {
                Faults.Add(fault.Message);
            }
        }
    }

    void Read(XDocument file)
    {
        foreach (var text in file.Descendants("string"))
        {
            if (text.Attribute("name") is not { } id)
                Faults.Add($"\"{text.Value}\" has no name.");
            else if (ById.TryAdd(id.Value, text.Value))
                Ids.TryAdd(text.Value, id.Value);
        }
    }
}
