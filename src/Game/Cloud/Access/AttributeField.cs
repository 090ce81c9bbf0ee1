using System.Globalization;
using System.Text.Json.Serialization;
using Gridlume.Online;

namespace Gridlume;

public enum DataType { String, Number, Boolean }

/// <summary>One value of a row that is to be written, as text and with its type.</summary>
[method: JsonConstructor]
public sealed record AttributeField(string fieldKey, string fieldValue, DataType fieldDataType)
{
    public AttributeField(string key, string text) : this(key, text, DataType.String) { }

    public AttributeField(string key, int number) : this(key, number.ToString(CultureInfo.InvariantCulture), DataType.Number) { }

    public AttributeField(string key, bool flag) : this(key, $"{flag}", DataType.Boolean) { }

    /// <exception cref="FormatException">The text isn't of its type.</exception>
    public Value ToValue() => fieldDataType switch
    {
        DataType.String => fieldValue,
        DataType.Boolean => bool.Parse(fieldValue),
        _ => decimal.Parse(fieldValue, CultureInfo.InvariantCulture),
    };
}
