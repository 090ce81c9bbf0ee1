namespace Gridlume;

/// <summary>A record that is stored as a file of its own, or inside one.</summary>
public interface IXmlRecord
{
    /// <summary>Name of the root element when it is a file.</summary>
    static virtual string XmlRoot => "Resources";

    /// <summary>Names every stored field once, in the order of the file. The same list reads and writes.</summary>
    void Exchange(XmlFields fields);
}
