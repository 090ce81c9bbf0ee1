namespace Gridlume;

/// <summary>Shows a button that leads to a match only while matches are offered.</summary>
public sealed class ManageMultiplayerButton : Component
{
    protected override void OnEnable() => Node.Active = MatchEntry.IsOffered;
}
