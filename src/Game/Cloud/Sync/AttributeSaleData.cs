namespace Gridlume;

/// <summary>The stamp of one of the sale's sheets.</summary>
public sealed record AttributeSaleData(string DataName, string Value)
{
    /// <summary>None for a row without a name or a stamp.</summary>
    public static AttributeSaleData? From(CloudRow row) => row.Text("ConstantName") is { } name && row.Text("Value") is { } stamp ? new(name, stamp) : null;
}
