namespace Gridlume;

/// <summary>Keeps a counter up to date with what the player has.</summary>
public sealed class TextStatusUpdater : Component
{
    public required GameDataType curruntDataType { get; init; }
    public required Text curruntText { get; init; }

    // What may stand beside a power: its number, a plus, a video that gives one.
    public Node? badgeCount { get; init; }
    public Node? badgeAdd { get; init; }
    public Node? badgeVideo { get; init; }

    protected override void OnEnable()
    {
        UserProfile.OnGameDataUpdatedEvent += OnGameDataUpdated;
        LocaleManager.OnLocaleChangedEvent += OnLocaleChanged;
        ShowOwned();
    }

    protected override void OnDisable()
    {
        UserProfile.OnGameDataUpdatedEvent -= OnGameDataUpdated;
        LocaleManager.OnLocaleChangedEvent -= OnLocaleChanged;
    }

    void OnLocaleChanged(Locale locale) => ShowOwned();

    void ShowOwned()
    {
        var profile = UserProfile.Instance;
        var count = curruntDataType switch
        {
            GameDataType.Coin => profile.GetTotalCoin(),
            GameDataType.Key => profile.GetTotalKey(),
            GameDataType.WordRevealPower or GameDataType.CharRevealPower or GameDataType.EyePower => profile.GetPowerCount(curruntDataType),
            _ => -1,
        };
        if (count >= 0) Show(count);
    }

    void OnGameDataUpdated(GameDataType type, int value)
    {
        if (type != curruntDataType) return;
        Show(value);
        if (value == 0 || type is < GameDataType.WordRevealPower or > GameDataType.TapRevealPower) return;
        if (badgeCount is not null) badgeCount.Active = true;
        if (badgeAdd is not null) badgeAdd.Active = false;
        if (badgeVideo is not null && type is GameDataType.CharRevealPower or GameDataType.EyePower) badgeVideo.Active = false;
    }

    void Show(int count) => curruntText.Value = count.Grouped();
}
