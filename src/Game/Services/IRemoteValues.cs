using System.Text.Json;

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
    public Task<Dictionary<string, JsonElement>?> Fetch() => Task.Run(async () =>
    {
        try
        {
            var text = address.StartsWith("https://") ? await Download() : await File.ReadAllTextAsync(address);
            return JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(text);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or HttpRequestException or OperationCanceledException or JsonException)
        {
            return null;
        }
    });

    async Task<string> Download()
    {
        using var client = new HttpClient { Timeout = TimeSpan.FromSeconds(20), MaxResponseContentBufferSize = 1 << 20 };
        return await client.GetStringAsync(address);
    }
}
