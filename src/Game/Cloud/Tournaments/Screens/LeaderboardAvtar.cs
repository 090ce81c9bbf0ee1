namespace Gridlume;

/// <summary>Keeps a portrait showing the player's own picture.</summary>
public sealed class LeaderboardAvtar : Component
{
    public required Portrait Avtar { get; init; }

    protected override void OnEnable()
    {
        SS_Customise.OnAvatarChanged += AssignRank;
        AssignRank();
    }

    protected override void OnDisable() => SS_Customise.OnAvatarChanged -= AssignRank;

    void AssignRank() => Avtar.Show(UserProfile.Instance.playerAvatar);
}
