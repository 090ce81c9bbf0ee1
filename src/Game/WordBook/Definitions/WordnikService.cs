using System.Text.Json;

namespace Gridlume;

/// <summary>The dictionary that answers with a flat list, and takes its key in the address.</summary>
static class WordnikService
{
    const string Query = "limit=200&includeRelated=false&sourceDictionaries=webster&useCanonical=false&includeTags=false";

    public static bool IsSet => Settings.Get("wordnikHost") != "";

    public static WebRequest Request(string word)
    {
        var (site, key) = (DictionaryService.Address(Settings.Get("wordnikHost")), Uri.EscapeDataString(Settings.Get("wordnikKey")));
        return new($"{site}/v4/word.json/{DictionaryService.Escape(word)}/definitions?{Query}&api_key={key}")
        {
            Headers = { ["Content-Type"] = "application/json" },
        };
    }

    /// <summary>A part of speech goes before the next text, also when that stands in the next entry.</summary>
    public static IEnumerable<string> Definitions(JsonElement answer)
    {
        var prefix = "";
        foreach (var member in answer.EnumerateArray().SelectMany(entry => entry.EnumerateObject()))
        {
            if (member.NameEquals("partOfSpeech")) prefix = $"({member.Value.GetString()})";
            if (!member.NameEquals("text")) continue;
            yield return prefix + member.Value.GetString();
            prefix = "";
        }
    }
}
