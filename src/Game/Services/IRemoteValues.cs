using System.Text.Json;
using System.Text.Json.Serialization;

namespace Gridlume;

/// <summary>Where the maker's tuning comes from.</summary>
public interface IRemoteValues
{
    /// <summary>The values by remote key, or none when they can't be had. Called once a launch, and waited for in the background.</summary>
    Task<Dictionary<string, JsonElement>?> Fetch();
}

/// <summary>A JSON file, on this machine or at a web address.</summary>
public sealed class RemoteValuesFile(string address) : IRemoteValues
{
    public async Task<Dictionary<string, JsonElement>?> Fetch()
    {
        try
        {
            var reading = address.StartsWith("https://") ? Download() : Task.Run<string?>(() => File.ReadAllText(address));
            return await reading.ConfigureAwait(false) is { } text ? RemoteValuesJson.Read(text) : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException or JsonException)
        {
            return null;
        }
    }

    async Task<string?> Download()
    {
        var answer = await new WebRequest(address) { Timeout = TimeSpan.FromSeconds(20) }.Send().ConfigureAwait(false);
        return answer.IsSuccess ? answer.Text : null;
    }
}

[JsonSerializable(typeof(Dictionary<string, JsonElement>))]
sealed partial class RemoteValuesJson : JsonSerializerContext
{
    public static Dictionary<string, JsonElement>? Read(string json) => JsonSerializer.Deserialize(json, Default.DictionaryStringJsonElement);
}
