namespace Gridlume.Online;

/// <summary>Where a row lies: under its owner, always.</summary>
sealed record Place(string Owner, string Table, string Key);
