namespace Gridlume;

/// <summary>What a product puts into the wallet.</summary>
public readonly record struct Grant(int Coins, int Hints = 0, int Magnifiers = 0, int Eyes = 0)
{
    /// <summary>Those of which there are any.</summary>
    public IEnumerable<(GameDataType Kind, int Count)> Powers =>
        new (GameDataType, int Count)[] { (GameDataType.CharRevealPower, Hints), (GameDataType.WordRevealPower, Magnifiers), (GameDataType.EyePower, Eyes) }
            .Where(power => power.Count > 0);

    /// <summary>Those that an offer names. Outside English no level hides its words, so an eye would be of no use there.</summary>
    public IEnumerable<(GameDataType Kind, int Count)> Offered =>
        Powers.Where(power => power.Kind != GameDataType.EyePower || CSVManager.LanguageCode == "EN");

    public void Credit()
    {
        UserProfile.Instance.UpdateTotalCoin(Coins, CoinType.purchasedCoins);
        foreach (var (kind, count) in Powers) UserProfile.Instance.UpdatePowerCount(kind, count);
    }
}
