namespace Gridlume;

/// <summary>The player's name on a match's result. The ranking, which opens over that screen, asks a guest for a nickname.</summary>
public sealed class OwnName(Label label) : Component
{
    protected override void OnEnable()
    {
        UserProfile.OnWalletSaved += Show;
        Show();
    }

    protected override void OnDisable() => UserProfile.OnWalletSaved -= Show;

    void Show()
    {
        if (UserProfile.Instance.GetDisplayName(out var name)) label.Value = name;
    }
}
