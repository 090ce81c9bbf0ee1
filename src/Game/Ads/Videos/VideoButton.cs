namespace Gridlume;

/// <summary>Shows a button while a video is ready for it. Belongs on a node that stays active, such as the screen's.</summary>
public sealed class VideoButton : Component
{
    const float LookEvery = .25f;

    public required Node Button { get; init; }

    /// <summary>Whether the screen has the offer to make just now.</summary>
    public Func<bool> IsOffered { get; init; } = () => true;

    public void Refresh() => Button.Active = IsOffered() && VideoOffer.IsReady;

    protected override void OnEnable() => Every(LookEvery, Refresh);

    protected override void OnStart() => Refresh();

    protected override void OnDisable() => Cancel(Refresh);
}
