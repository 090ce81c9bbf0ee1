using System.Globalization;

namespace Gridlume.Online;

/// <summary>What a row holds under a name: a text, a number or a truth value. Just one of the three is set.</summary>
public sealed record Value
{
    Value()
    {
    }

    public string? Text { get; private init; }

    public decimal? Number { get; private init; }

    public bool? Flag { get; private init; }

    /// <summary>The number, if it is a whole one that fits.</summary>
    public int? Whole => Number is { } number and >= int.MinValue and <= int.MaxValue && decimal.IsInteger(number) ? (int)number : null;

    public static implicit operator Value(string text) => new() { Text = text };

    public static implicit operator Value(decimal number) => new() { Number = number };

    public static implicit operator Value(bool flag) => new() { Flag = flag };

    public override string ToString() => Text ?? Number?.ToString(CultureInfo.InvariantCulture) ?? $"{Flag}";
}
