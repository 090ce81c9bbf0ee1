using System.Xml.Linq;

namespace Gridlume;

/// <summary>How the achievements' file spells its values.</summary>
static class AchievementAttributes
{
    public static XAttribute Required(this XElement element, string name) =>
        element.Attribute(name) ?? throw new FormatException($"<{element.Name}> lacks \"{name}\".");

    public static bool Flag(this XElement element, string name) => bool.TryParse(element.Attribute(name)?.Value, out var isSet) && isSet;

    /// <summary>With a capital, which XML's own way of writing a flag hasn't.</summary>
    public static void SetFlag(this XElement element, string name, bool value) => element.SetAttributeValue(name, $"{value}");
}
