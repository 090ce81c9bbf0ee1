using System.Xml.Linq;

namespace Gridlume;

/// <summary>Reads the unlock file of early versions, in which a finished difficulty began again at its first level.</summary>
public sealed class ModeFlow_Manager : Singleton<ModeFlow_Manager>
{
    /// <summary>What that file says of the language, category and difficulty that are played.</summary>
    public XElement? level_path { get; private set; }

    public void Mode_change()
    {
        level_path = XMLParser.ParseXML("Level_UnLocked.xml", XMLParser.FileLocation.PersistantResource, isEncrypted: true)?.Root
            ?.Element($"{UserProfile.language}")?.Elements().FirstOrDefault(category => category.Name.LocalName == UserProfile.category)
            ?.Element($"{UserProfile.mode}");
        var isFinished = level_path?.Element("Mode_Status")?.Attribute("value")?.Value == "Complit";
        if (isFinished && UserProfile.mode is >= DifficultyType.Easy and <= DifficultyType.Extreme)
            UserProfile.CurrentLevel = 1;
    }
}
