using System.Xml;
using System.Xml.Linq;

namespace Gridlume;

/// <summary>
/// Levels by difficulty, ordinary and special ones: a classic table holds one for each level number, that of a board size holds
/// templates.
/// </summary>
public sealed class ClassicXMLData
{
    readonly Dictionary<string, List<Level>> ordinary = [];
    readonly Dictionary<string, List<SpecialLevel>> special = [];

    /// <param name="refused">Told of every level that can't be used.</param>
    public static ClassicXMLData Read(string text, Action<string>? refused = null)
    {
        var table = new ClassicXMLData();
        try
        {
            var root = XElement.Parse(text);
            ReadGroups(root.Elements("Classic"), table.ordinary, refused);
            ReadGroups(root.Elements("Special"), table.special, refused);
        }
        catch (XmlException e)
        {
            refused?.Invoke(e.Message);
        }
        return table;
    }

    public IReadOnlyList<Level> Ordinary(ModesForLevel mode) => ordinary.GetValueOrDefault(mode.ToString(), []);

    public IReadOnlyList<SpecialLevel> Special(ModesForLevel mode) => special.GetValueOrDefault(mode.ToString(), []);

    static void ReadGroups<T>(IEnumerable<XElement> groups, Dictionary<string, List<T>> levels, Action<string>? refused)
        where T : Level, new()
    {
        foreach (var group in groups)
        {
            var list = new List<T>();
            foreach (var element in group.Elements("Level"))
            {
                var level = ReadLevel<T>(element);
                if (level.IsPlayable)
                    list.Add(level);
                else
                    refused?.Invoke(element.ToString());
            }
            levels.TryAdd((string?)group.Attribute("Mode") ?? "", list);
        }
    }

    static T ReadLevel<T>(XElement element) where T : Level, new()
    {
        var level = new T
        {
            Id = Number("Id"),
            MatrixSize = Text("MartixSize"),
            TotalWords = Number("TotalWords"),
            WordsSlot = Text("Slot"),
            Swap = Number("Swap"),
            BeforeAfter = Number("BeforeAfter"),
            CrossWords = Number("CrossWords"),
            Directions = Text("Directions"),
            TimerSlot = Number("TimerSlot"),
        };
        if (level is SpecialLevel special)
            special.ExtraModeId = Number("ExtraMode");
        return level;

        string Text(string name) => (string?)element.Attribute(name) ?? "";
        int Number(string name) => int.TryParse(Text(name), out var number) ? number : 0;
    }
}
