namespace Gridlume;

/// <summary>The coins in the puzzle's header. What a win brings is the player's at once, but the result screen is to show it arriving.</summary>
public sealed class LevelPurse(Text count) : Component
{
    protected override void OnEnable()
    {
        UserProfile.OnGameDataUpdatedEvent += OnWalletChanged;
        Show();
    }

    protected override void OnDisable() => UserProfile.OnGameDataUpdatedEvent -= OnWalletChanged;

    public void Show() => count.Value = UserProfile.Instance.GetTotalCoin().Grouped();

    void OnWalletChanged(GameDataType kind, int total)
    {
        if (!UserProfile.Instance.isLevelComplete) Show();
    }
}
