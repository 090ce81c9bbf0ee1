using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Lets the sparkle of a screen rest while another one lies over it.</summary>
public sealed class episodeParticleHide : Component
{
    public required IReadOnlyList<Node> ParticleContainers { get; init; }

    /// <summary>Name of the screen that it belongs to.</summary>
    public required string PopupToCheck { get; init; }

    protected override void OnEnable()
    {
        StackManager.OnScreenStatusChangedEvent += OnScreenStatusChanged;
        After(1, SetPaticleStatus);
    }

    protected override void OnDisable() => StackManager.OnScreenStatusChangedEvent -= OnScreenStatusChanged;

    // The screen isn't on the stack yet when it is announced.
    void OnScreenStatusChanged(string name, bool opened) => After(0, SetPaticleStatus);

    /// <summary>A help overlay doesn't count: it explains what lies below it.</summary>
    void SetPaticleStatus()
    {
        var isInFront = UserProfile.isHelpEnable || StackManager.Instance.PeekScreenName() == PopupToCheck;
        foreach (var container in ParticleContainers) container.Active = isInFront;
    }
}
