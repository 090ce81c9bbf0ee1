namespace Gridlume;

/// <summary>One of the operator's constants, as text whatever its type.</summary>
public sealed record AttributeData(string DataName, string DataValue, bool DataValueBool)
{
    /// <summary>None for a row without a name or a value.</summary>
    public static AttributeData? From(CloudRow row) =>
        row.Text("ConstantName") is { } name && row.Find("ConstantValue") is { } value ? new(name, $"{value}", value.Flag ?? false) : null;
}
