global using CloudRow = Gridlume.Online.Row;

namespace Gridlume;

/// <summary>Reads values out of a row of the cloud. One that is missing, or of another type, is none.</summary>
public static class CloudRows
{
    public static string? Text(this CloudRow row, string name) => row.Find(name)?.Text;

    public static int? Number(this CloudRow row, string name) => row.Find(name)?.Whole;

    public static bool? Flag(this CloudRow row, string name) => row.Find(name)?.Flag;

    /// <summary>Those of the values that writing them would change.</summary>
    public static AttributeField[] Lacks(this CloudRow row, IEnumerable<AttributeField> fields) =>
        [.. fields.Where(field => row.Find(field.fieldKey) != field.ToValue())];
}
