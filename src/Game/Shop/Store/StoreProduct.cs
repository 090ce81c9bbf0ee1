namespace Gridlume;

/// <param name="Price">As the player reads it.</param>
/// <param name="Currency">Its three-letter code.</param>
public sealed record StoreProduct(string Id, string Price, string Currency)
{
    /// <summary>The purchase that the store is answering.</summary>
    public string Transaction { get; init; } = "";

    /// <summary>Empty unless it has been paid.</summary>
    public string Receipt { get; init; } = "";
}
