using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Gridlume.Tests;

public partial class TranslationTests
{
    public static TheoryData<string> Languages => [.. LocaleData.LocaleManagerData.Select(locale => locale.languageLocale)];

    [Theory, MemberData(nameof(Languages))]
    public void A_language_has_each_English_text_once_and_with_the_same_placeholders(string language)
    {
        var (english, texts) = (Texts("EN"), Texts(language));
        List<string> faults = [];
        foreach (var id in english.Concat(texts).Select(same => same.Key).Distinct())
        {
            if (!english.Contains(id))
                faults.Add($"{id} has no English text");
            else if (texts[id].Count() != 1)
                faults.Add($"{id} is there {texts[id].Count()} times");
            else if (!Placeholders(texts[id].First()).SequenceEqual(Placeholders(english[id].First())))
                faults.Add($"{id} has other placeholders or markup");
        }
        Assert.True(faults.Count == 0, $"strings-{language}.xml:\n{string.Join('\n', faults)}");
    }

    static ILookup<string, string> Texts(string language) =>
        XDocument.Parse(Shipped.Read($"Locales/strings-{language}.xml")).Descendants("string")
            .ToLookup(text => (string)text.Attribute("name")!, text => text.Value);

    static IEnumerable<string> Placeholders(string text) => Placeholder().Matches(text).Select(match => match.Value).Order();

    [GeneratedRegex("##/##|###|@@@|<[^>]+>")]
    private static partial Regex Placeholder();
}
