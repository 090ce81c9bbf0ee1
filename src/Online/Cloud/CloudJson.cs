/*
 * Turns rows, requests and answers into UTF-8 JSON and back. The public writers pass a lambda for
 * their members to the private Write, which adds the outer braces; the readers pass a lambda to
 * Read, which parses the bytes and turns a wrong shape into null. WriteValues and RowOf are each
 * other's counterpart for the flat values of a row, so a new kind of value needs a change in both.
 */
using System.Buffers;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Gridlume.Online;

/// <summary>Requests, answers and rows as they travel and are stored. Reading gives null for whatever isn't one.</summary>
public static class CloudJson
{
    public const string MediaType = "application/json";

    /// <summary>None of this ends up in a web page, and a saved game is full of quotes that would take six bytes each.</summary>
    static readonly JsonWriterOptions Compact = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static byte[] Write(Row row) => Write(json => WriteValues(json, row));

    public static byte[] Write(Request request) => Write(json =>
    {
        json.WriteString("code", request.Code.Secret);
        json.WriteString("region", request.Region);
        json.WriteString("op", request.Op.ToString());
        json.WriteString("table", request.Table);
        json.WriteString("key", request.Key);
        json.WriteStartObject("values");
        WriteValues(json, request.Values);
        json.WriteEndObject();
    });

    public static byte[] Write(Answer answer) => Write(json =>
    {
        json.WriteString("outcome", answer.Outcome.ToString());
        // SpecifyKind marks the time as UTC without shifting it. An unspecified kind would be
        // written without an offset, and ReadAnswer would then take it for local time.
        json.WriteString("time", DateTime.SpecifyKind(answer.Time, DateTimeKind.Utc));
        json.WriteBase64String("bytes", answer.Bytes);
        json.WriteStartArray("rows");
        foreach (var row in answer.Rows)
        {
            json.WriteStartObject();
            WriteValues(json, row);
            json.WriteEndObject();
        }
        json.WriteEndArray();
    });

    public static Row? ReadRow(ReadOnlyMemory<byte> bytes) => Read(bytes, RowOf);

    /// <summary>
    /// Each member is required, as GetProperty throws for a missing one and Read makes that null.
    /// The code passes through PlayerCode.Read, so lower case and dashes are accepted here too.
    /// </summary>
    public static Request? ReadRequest(ReadOnlyMemory<byte> bytes) => Read(bytes, json =>
    {
        var code = PlayerCode.Read(Text(json, "code")) ?? throw new FormatException();
        var values = RowOf(json.GetProperty("values"));
        return new Request(code, Member<Op>(json, "op"), Text(json, "table"), Text(json, "key"), values) { Region = Text(json, "region") };
    });

    public static Answer? ReadAnswer(ReadOnlyMemory<byte> bytes) => Read(bytes, json => new Answer(Member<Outcome>(json, "outcome"))
    {
        Time = json.GetProperty("time").GetDateTimeOffset().UtcDateTime,
        Bytes = json.GetProperty("bytes").GetBytesFromBase64(),
        Rows = [.. json.GetProperty("rows").EnumerateArray().Select(RowOf)],
    });

    static byte[] Write(Action<Utf8JsonWriter> writeMembers)
    {
        var buffer = new ArrayBufferWriter<byte>();
        using (var json = new Utf8JsonWriter(buffer, Compact))
        {
            json.WriteStartObject();
            writeMembers(json);
            json.WriteEndObject();
        }
        // The writer's block has to end first: disposing the writer flushes its last bytes into
        // the buffer.
        return buffer.WrittenSpan.ToArray();
    }

    static void WriteValues(Utf8JsonWriter json, Row row)
    {
        foreach (var (name, value) in row)
        {
            if (value.Number is { } number)
                json.WriteNumber(name, number);
            else if (value.Flag is { } flag)
                json.WriteBoolean(name, flag);
            else
                json.WriteString(name, value.Text ?? "");
        }
    }

    /// <summary>
    /// The document is disposed on return, so the lambda must copy out all it needs and may not
    /// hand back a JsonElement or a lazy sequence over one. Exceptions other than the four listed
    /// pass through to the caller.
    /// </summary>
    static T? Read<T>(ReadOnlyMemory<byte> bytes, Func<JsonElement, T> read) where T : class
    {
        try
        {
            using var document = JsonDocument.Parse(bytes);
            return read(document.RootElement);
        }
        catch (Exception error) when (error is JsonException or FormatException or InvalidOperationException or KeyNotFoundException)
        {
            return null;
        }
    }

    static Row RowOf(JsonElement json)
    {
        var row = new Row();
        foreach (var member in json.EnumerateObject())
        {
            // Null, arrays and objects fall through to GetBoolean, which throws, so one nested
            // value rejects the whole text. A number outside decimal's range does the same. Of two
            // members with the same name the later one wins.
            row[member.Name] = member.Value.ValueKind switch
            {
                JsonValueKind.String => member.Value.GetString()!,
                JsonValueKind.Number => member.Value.GetDecimal(),
                _ => member.Value.GetBoolean(),
            };
        }
        return row;
    }

    static string Text(JsonElement json, string name) => json.GetProperty(name).GetString() ?? throw new FormatException();

    /// <summary>
    /// TryParse also takes digits: "99" parses although no member has that value, and IsDefined is
    /// what turns it down.
    /// </summary>
    static T Member<T>(JsonElement json, string name) where T : struct, Enum =>
        Enum.TryParse<T>(Text(json, name), out var member) && Enum.IsDefined(member) ? member : throw new FormatException();
}
