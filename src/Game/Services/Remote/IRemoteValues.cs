using System.Text.Json;

namespace Gridlume;

/// <summary>Where the maker's tuning comes from.</summary>
public interface IRemoteValues
{
    /// <summary>The values by remote key, or none when they can't be had. Called once a launch, and waited for in the background.</summary>
    Task<Dictionary<string, JsonElement>?> Fetch();
}
