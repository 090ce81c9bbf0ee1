using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using MPLR_Integration;
using MULTI_PLAYER;

namespace Gridlume;

/// <summary>
/// Turns what goes from one player to the other into bytes and back. The bytes say what they hold, but only
/// the types of one closed list are ever made from them.
/// </summary>
public static partial class MySerializer
{
    /// <summary>Three times the largest picture of a player, in base 64.</summary>
    const int LargestPayload = 256 * 1024;

    static readonly PayloadJson Json = new(new() { IncludeFields = true, MaxDepth = 16, Converters = { new AnyValue() } });

    /// <summary>All that a player may send. Each needs its line at <see cref="PayloadJson"/>.</summary>
    static readonly IReadOnlyDictionary<string, JsonTypeInfo> Payloads = new JsonTypeInfo[]
    {
        Json.Boolean, Json.Byte, Json.Int32, Json.Int64, Json.Single, Json.Double, Json.String,
        Json.ByteArray, Json.Int32Array, Json.StringArray, Json.ListInt32, Json.ListString, Json.DictionaryStringObject,
        Json.PhotonEventData, Json.WordCompleteEvent, Json.GamePlayDataCarrier,
    }.ToDictionary(payload => NameOf(payload.Type));

    public static byte[] GetDataBytes(object obj) => JsonSerializer.SerializeToUtf8Bytes(obj, Json.Object);

    /// <summary>None when the bytes are damaged, too many, or hold what no player of this game would send.</summary>
    public static object? GetObjFromBytes(byte[] bytes)
    {
        try
        {
            return bytes.Length <= LargestPayload ? JsonSerializer.Deserialize(bytes, Json.Object) : null;
        }
        catch (Exception e) when (e is JsonException or NotSupportedException or ArgumentException or InvalidOperationException)
        {
            return null;
        }
    }

    /// <summary>The same for a value of a known type; numbers and texts are converted to it.</summary>
    public static T? GetObjFromBytes<T>(byte[] bytes)
    {
        var value = GetObjFromBytes(bytes);
        try
        {
            return value is null or T ? (T?)value : (T)Convert.ChangeType(value, typeof(T), CultureInfo.InvariantCulture);
        }
        catch (Exception e) when (e is InvalidCastException or FormatException or OverflowException)
        {
            return default;
        }
    }

    static string NameOf(Type type) =>
        type.IsGenericType ? $"{type.Name}[{string.Join(',', type.GenericTypeArguments.Select(NameOf))}]" : type.FullName!;

    [JsonSerializable(typeof(bool))]
    [JsonSerializable(typeof(byte))]
    [JsonSerializable(typeof(long))]
    [JsonSerializable(typeof(float))]
    [JsonSerializable(typeof(double))]
    [JsonSerializable(typeof(byte[]))]
    [JsonSerializable(typeof(int[]))]
    [JsonSerializable(typeof(string[]))]
    [JsonSerializable(typeof(List<int>))]
    [JsonSerializable(typeof(List<string>))]
    [JsonSerializable(typeof(Dictionary<string, object>))]
    [JsonSerializable(typeof(PhotonEventData))]
    [JsonSerializable(typeof(WordCompleteEvent))]
    [JsonSerializable(typeof(GamePlayDataCarrier))]
    sealed partial class PayloadJson : JsonSerializerContext;

    /// <summary>Wherever anything may stand, a pair of the type's name and the value stands.</summary>
    sealed class AnyValue : JsonConverter<object>
    {
        public override object? Read(ref Utf8JsonReader reader, Type declared, JsonSerializerOptions options)
        {
            if (reader.TokenType != JsonTokenType.StartArray || !reader.Read() || reader.TokenType != JsonTokenType.String
                || !Payloads.TryGetValue(reader.GetString()!, out var payload) || !reader.Read())
            {
                throw new JsonException();
            }
            var value = JsonSerializer.Deserialize(ref reader, payload);
            return reader.Read() && reader.TokenType == JsonTokenType.EndArray ? value : throw new JsonException();
        }

        public override void Write(Utf8JsonWriter writer, object value, JsonSerializerOptions options)
        {
            var name = NameOf(value.GetType());
            if (!Payloads.TryGetValue(name, out var payload))
                throw new ArgumentException($"{name} is no payload.");
            writer.WriteStartArray();
            writer.WriteStringValue(name);
            JsonSerializer.Serialize(writer, value, payload);
            writer.WriteEndArray();
        }
    }
}
