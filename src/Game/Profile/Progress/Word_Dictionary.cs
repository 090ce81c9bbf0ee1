namespace Gridlume;

/// <summary>Every word of the classic levels that the player has won, by language and category.</summary>
public sealed class Word_Dictionary : IXmlRecord
{
    const string FileName = "Dictionary_Data_5";

    sealed class Word_Dictionary_Data : IXmlRecord
    {
        public string Language = "";
        public string Category = "";
        public readonly List<string> Words = [];

        public void Exchange(XmlFields fields)
        {
            fields.Attribute("Language", ref Language);
            fields.Attribute("category", ref Category);
            fields.Elements("word", Words);
        }
    }

    readonly List<Word_Dictionary_Data> entries = [];

    internal static Word_Dictionary Open() => XmlToClass.Open(FileName, () => new Word_Dictionary());

    public void Exchange(XmlFields fields) => fields.Elements("WordsData", entries);

    /// <summary>The words of a won level stand before those of earlier ones; the category played last stands last.</summary>
    public void Add(string language, string category, IEnumerable<string> words)
    {
        var entry = entries.Find(entry => entry.Language == language && entry.Category == category) ?? new() { Language = language, Category = category };
        entries.Remove(entry);
        entries.Add(entry);
        entry.Words.InsertRange(0, words);
        XmlToClass.ClassToXml(this, FileName);
    }

    /// <summary>Each word once, in capitals.</summary>
    public List<string> In(string language, string category) =>
        [.. Of(language).Where(entry => entry.Category == category).SelectMany(entry => entry.Words).Select(word => word.ToUpperInvariant()).Distinct()];

    /// <summary>A word counts as often as it was found.</summary>
    public int Count(string language) => Of(language).Sum(entry => entry.Words.Count);

    IEnumerable<Word_Dictionary_Data> Of(string language) => entries.Where(entry => entry.Language == language);
}
