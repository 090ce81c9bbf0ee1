using System.Xml;
using System.Xml.Linq;

namespace Gridlume;

/// <summary>A document of levels in groups by difficulty. One that can't be read has no groups.</summary>
/// <param name="refused">Told of everything that can't be used.</param>
sealed class LevelXml(string text, Action<string>? refused)
{
    readonly XElement root = Parse(text, refused);

    /// <summary>The groups that bear a name, each with those of its levels that can be played.</summary>
    public IEnumerable<(ModesForLevel Mode, List<T> Levels)> Groups<T>(string name) where T : Level, new()
    {
        foreach (var group in root.Elements(name))
        {
            if (Enum.TryParse((string?)group.Attribute("Mode"), out ModesForLevel mode))
                yield return (mode, ReadLevels<T>(group));
        }
    }

    static XElement Parse(string text, Action<string>? refused)
    {
        try
        {
            return XElement.Parse(text);
        }
        catch (XmlException e)
        {
            refused?.Invoke(e.Message);
            return new("Resources");
        }
    }

    List<T> ReadLevels<T>(XElement group) where T : Level, new()
    {
        List<T> levels = [];
        foreach (var element in group.Elements("Level"))
        {
            var level = ReadLevel<T>(element);
            if (level.IsPlayable)
                levels.Add(level);
            else
                refused?.Invoke(element.ToString());
        }
        return levels;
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
