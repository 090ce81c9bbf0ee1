using System.Globalization;
using System.Xml.Linq;
using GamePlayLogic;

namespace Gridlume;

/// <summary>A word and the cells of its first and last letters.</summary>
public readonly record struct StoredWord(string Name, Cell First, Cell Last);

/// <summary>
/// A classic puzzle as XML holds it: the one that was left in the middle, and the ready-made boards of the
/// first levels.
/// </summary>
public sealed record StoredPuzzle
{
    public const string ElementName = "Classic_Current_Details";

    public int SlotNo { get; init; }

    /// <summary>The letters, row by row.</summary>
    public required IReadOnlyList<string> Grid { get; init; }

    public required string Category { get; init; }
    public GameMode OtherMode { get; init; } = GameMode.Classic_WithoutTimer;
    public DifficultyType Mode { get; init; }
    public int Levelno { get; init; }

    /// <summary>All words to find, those already found among them.</summary>
    public required IReadOnlyList<StoredWord> Words { get; init; }

    public IReadOnlyList<string> Found { get; init; } = [];

    /// <summary>The word that the pencil has marked last, if any. It may have been found since.</summary>
    public string Marked { get; init; } = "";

    /// <summary>Begun, and not finished. Who has marked a word has paid for that.</summary>
    public bool CanGoOn => (Found.Count > 0 || Marked != "") && Found.Count != Words.Count;

    /// <summary>None when the element is missing or damaged.</summary>
    public static StoredPuzzle? Read(XElement? element)
    {
        if (element is null
            || !int.TryParse(element.Element("SlotNo")?.Value, CultureInfo.InvariantCulture, out var slot)
            || !int.TryParse(element.Element("Levelno")?.Value, CultureInfo.InvariantCulture, out var level)
            || !Enum.TryParse(element.Element("OtherMode")?.Value, ignoreCase: true, out GameMode mode)
            || !Enum.TryParse(element.Element("Mode")?.Value, ignoreCase: true, out DifficultyType difficulty)
            || !Enum.IsDefined(mode) || !Enum.IsDefined(difficulty)
            || element.Element("Category")?.Value is not { } category || CSVManager.Instance.Find(category) is null
            || ReadWords(element.Element("Hint")) is not { Count: > 0 } words)
        {
            return null;
        }
        return new()
        {
            SlotNo = slot,
            Grid = Split(element.Element("grid")?.Value),
            Category = category,
            OtherMode = mode,
            Mode = difficulty,
            Levelno = level,
            Words = words,
            Found = Split(element.Element("FindWord")?.Attribute("value")?.Value),
        };
    }

    public XElement Write() => new(ElementName,
        new XElement("SlotNo", SlotNo),
        new XElement("grid", string.Join(',', Grid)),
        new XElement("Extra_char"),
        new XElement("Progressbar"),
        new XElement("Category", Category),
        new XElement("OtherMode", OtherMode),
        new XElement("Mode", Mode),
        new XElement("Levelno", Levelno),
        new XElement("Hint", Words.Select((word, i) => WriteWord($"Hint{i + 1}", word))),
        new XElement("FindWord", new XAttribute("value", string.Join(',', Found))),
        new XElement("InGameGift", new XAttribute("Time", "")));

    internal static XElement WriteWord(string name, StoredWord word) =>
        new(name, new XAttribute("first", word.First), new XAttribute("last", word.Last), new XAttribute("Name", word.Name));

    /// <summary>None when one of them can't be read.</summary>
    internal static List<StoredWord>? ReadWords(XElement? parent)
    {
        List<StoredWord> words = [];
        foreach (var element in parent?.Elements() ?? [])
        {
            if (Cell.Parse(element.Attribute("first")?.Value) is not { } first
                || Cell.Parse(element.Attribute("last")?.Value) is not { } last
                || element.Attribute("Name")?.Value is not { Length: > 0 } name)
            {
                return null;
            }
            words.Add(new(name, first, last));
        }
        return words;
    }

    internal static string[] Split(string? text) => text?.Split(',', StringSplitOptions.RemoveEmptyEntries) ?? [];
}
