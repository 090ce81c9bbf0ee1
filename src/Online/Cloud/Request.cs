namespace Gridlume.Online;

/// <summary>One question to the cloud. Whose rows it means follows from the code alone.</summary>
/// <param name="Key">Tells the player's rows in one table apart. Not read where a player has just one row.</param>
public sealed record Request(PlayerCode Code, Op Op, string Table = "", string Key = "", Row? Values = null)
{
    public const int MaxBytes = 256 * 1024;
    public const int MaxValues = 64;
    public const int MaxKeyLength = 128;

    public Row Values { get; init; } = Values ?? [];

    /// <summary>What stands before the players' ids in the answer.</summary>
    public string Region { get; init; } = "us-west-2";

    public bool IsWithinLimits => Values.Count <= MaxValues && IsKey(Key) && IsKey(Region) && Values.Keys.All(IsKey);

    static bool IsKey(string text) => text.Length <= MaxKeyLength && !text.Any(char.IsControl);
}
