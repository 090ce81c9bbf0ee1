using System.Globalization;

namespace Gridlume;

/// <summary>Tuned values come as lists joined by "_", an item for each difficulty or size.</summary>
public static class RemoteLists
{
    /// <param name="otherwise">For an item that is missing, or no number above 0.</param>
    public static int Item(this string list, int index, int otherwise) => list.Amount(index, 0) is > 0 and var number ? number : otherwise;

    /// <summary>A price or a reward, which may also be 0.</summary>
    /// <param name="otherwise">For an item that is missing, or no such number.</param>
    public static int Amount(this string list, int index, int otherwise) =>
        int.TryParse(list.Split('_').ElementAtOrDefault(index), out var number) && number >= 0 ? number : otherwise;

    /// <inheritdoc cref="Item(string, int, int)"/>
    public static float Item(this string list, int index, float otherwise) =>
        float.TryParse(list.Split('_').ElementAtOrDefault(index), CultureInfo.InvariantCulture, out var number) && number > 0 && float.IsFinite(number)
            ? number
            : otherwise;
}
