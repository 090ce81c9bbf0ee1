using System.Text.Json;

namespace Gridlume;

/// <summary>What both dictionaries on the web have in common.</summary>
static class DictionaryService
{
    const int MostDefinitions = 200;

    /// <summary>Always enciphered, unless the service runs on this machine.</summary>
    public static string Address(string host) =>
        (Uri.TryCreate($"https://{host}", UriKind.Absolute, out var address) && address.IsLoopback ? "http://" : "https://") + host.TrimEnd('/');

    /// <summary>A word as it stands in an address.</summary>
    public static string Escape(string word) => Uri.EscapeDataString(word.ToLowerInvariant());

    /// <summary>The definitions of an answer, up to where it ceases to make sense.</summary>
    public static List<string> Read(string body, Func<JsonElement, IEnumerable<string>> definitions)
    {
        List<string> lines = [];
        try
        {
            using var answer = JsonDocument.Parse(body);
            foreach (var line in definitions(answer.RootElement).Take(MostDefinitions)) lines.Add(line);
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or KeyNotFoundException)
        {
            Run.Current.Log.Info("The dictionary's answer isn't what was expected.");
        }
        return lines;
    }
}
