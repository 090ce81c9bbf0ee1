using System.Text.Json;
using System.Text.Json.Serialization;

namespace Gridlume;

[JsonSerializable(typeof(Dictionary<string, JsonElement>))]
sealed partial class RemoteValuesJson : JsonSerializerContext
{
    public static Dictionary<string, JsonElement>? Read(string json) => JsonSerializer.Deserialize(json, Default.DictionaryStringJsonElement);
}
