/*
 * Builds the request for a word and walks the answer's nested arrays down to the definitions; a
 * host in the settings switches it on.
 */
using System.Text.Json;

namespace Gridlume;

/// <summary>The dictionary that answers with a tree of senses, and takes its key in the headers.</summary>
static class OxfordService
{
    public static bool IsSet => Settings.Get("oxfordHost") != "";

    public static WebRequest Request(string word) =>
        new($"{DictionaryService.Address(Settings.Get("oxfordHost"))}/api/v2/entries/en-gb/{DictionaryService.Escape(word)}?strictMatch=false")
        {
            Headers = { ["Accept"] = "application/json", ["app_id"] = Settings.Get("oxfordAppId"), ["app_key"] = Settings.Get("oxfordKey") },
        };

    /// <summary>
    /// The query is lazy and GetProperty throws on a missing name. DictionaryService.Read therefore
    /// keeps the definitions before a sense that has none, and loses those after it.
    /// </summary>
    public static IEnumerable<string> Definitions(JsonElement answer) =>
        from result in answer.GetProperty("results").EnumerateArray()
        from lexical in result.GetProperty("lexicalEntries").EnumerateArray()
        from entry in lexical.GetProperty("entries").EnumerateArray()
        from sense in entry.GetProperty("senses").EnumerateArray()
        from definition in sense.GetProperty("definitions").EnumerateArray()
        select definition.GetString() ?? "";
}
