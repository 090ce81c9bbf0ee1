using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Keeps a portrait showing the player's own picture, which may be another one whenever a screen over it has closed.</summary>
public sealed class LeaderboardAvtar : Component
{
    public required Portrait Avtar { get; init; }

    protected override void OnEnable()
    {
        StackManager.OnScreenStatusChangedEvent += OnScreenChanged;
        AssignRank();
    }

    protected override void OnDisable() => StackManager.OnScreenStatusChangedEvent -= OnScreenChanged;

    void OnScreenChanged(string name, bool opened) => AssignRank();

    void AssignRank() => Avtar.Show(UserProfile.Instance.playerAvatar);
}
