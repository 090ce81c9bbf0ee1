namespace Gridlume;

/// <summary>Shows the home screen's ways to matches and to the profile only while matches are offered.</summary>
public sealed class ManageMainSceneForMultiplayer : Component
{
    public required Node MultiplayerButton { get; init; }
    public required Node ProfileButton { get; init; }

    protected override void OnEnable()
    {
        if (TestSettings.instance.IsDevelopmentBuild) Run.Preferences.SetInt(MatchEntry.OfferedKey, 1);
        MultiplayerButton.Active = ProfileButton.Active = MatchEntry.IsOffered;
    }
}
