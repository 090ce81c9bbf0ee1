namespace Gridlume;

/// <summary>Shows a "new" badge each time its screen comes, until the player has seen what it marks.</summary>
public sealed class NewBadgeSetter : Component
{
    public required Node MainObject { get; init; }

    /// <summary>The preference that is 1 from then on.</summary>
    public required string PlayerPrefsName { get; init; }

    protected override void OnEnable() => new BadgeSetter(MainObject, PlayerPrefsName).Apply();
}
