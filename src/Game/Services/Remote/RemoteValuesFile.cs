using System.Text.Json;

namespace Gridlume;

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
