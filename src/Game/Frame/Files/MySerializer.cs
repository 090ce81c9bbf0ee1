using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Gridlume;

/// <summary>A record that the two players of a match may send each other.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class PayloadAttribute : Attribute;

/// <summary>
/// Turns what goes from one player to the other into bytes and back. The bytes say what they hold, but only
/// plain values, lists of them and classes marked as <see cref="PayloadAttribute"/> are ever made from them.
/// </summary>
public static class MySerializer
{
    /// <summary>Three times the largest board with all its words.</summary>
    const int LargestPayload = 256 * 1024;

    static readonly IReadOnlyDictionary<string, Type> PlainTypes = new Type[]
    {
        typeof(bool), typeof(byte), typeof(int), typeof(long), typeof(float), typeof(double), typeof(string),
        typeof(byte[]), typeof(int[]), typeof(string[]), typeof(List<int>), typeof(List<string>), typeof(Dictionary<string, object>),
    }.ToDictionary(NameOf);

    static readonly JsonSerializerOptions Options = new() { IncludeFields = true, MaxDepth = 16, Converters = { new AnyValue() } };

    public static byte[] GetDataBytes(object obj) => JsonSerializer.SerializeToUtf8Bytes<object>(obj, Options);

    /// <summary>None when the bytes are damaged, too many, or hold what no player of this game would send.</summary>
    public static object? GetObjFromBytes(byte[] bytes)
    {
        try
        {
            return bytes.Length <= LargestPayload ? JsonSerializer.Deserialize<object>(bytes, Options) : null;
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

    static Type? FindType(string? name) =>
        name is null ? null
        : PlainTypes.TryGetValue(name, out var plain) ? plain
        : typeof(MySerializer).Assembly.GetType(name) is { } type && IsPayload(type) ? type
        : null;

    static bool IsPayload(Type type) => type.IsDefined(typeof(PayloadAttribute), inherit: false);

    /// <summary>Wherever anything may stand, a pair of the type's name and the value stands.</summary>
    sealed class AnyValue : JsonConverter<object>
    {
        public override object? Read(ref Utf8JsonReader reader, Type declared, JsonSerializerOptions options)
        {
            if (reader.TokenType != JsonTokenType.StartArray || !reader.Read() || reader.TokenType != JsonTokenType.String
                || FindType(reader.GetString()) is not { } type || !reader.Read())
            {
                throw new JsonException();
            }
            var value = JsonSerializer.Deserialize(ref reader, type, options);
            return reader.Read() && reader.TokenType == JsonTokenType.EndArray ? value : throw new JsonException();
        }

        public override void Write(Utf8JsonWriter writer, object value, JsonSerializerOptions options)
        {
            var type = value.GetType();
            if (!PlainTypes.Values.Contains(type) && !IsPayload(type))
                throw new ArgumentException($"{type} is no payload.");
            writer.WriteStartArray();
            writer.WriteStringValue(NameOf(type));
            JsonSerializer.Serialize(writer, value, type, options);
            writer.WriteEndArray();
        }
    }
}
