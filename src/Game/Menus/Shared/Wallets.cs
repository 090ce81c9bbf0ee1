namespace Gridlume;

static class Wallets
{
    /// <summary>A purse along the upper edge that follows what the player has.</summary>
    /// <param name="more">What a plus beside the count does.</param>
    public static Purse AddWallet(this Node parent, GameDataType kind, float x, Action? more = null, float? width = null)
    {
        var name = kind switch
        {
            GameDataType.Coin => "Coins",
            GameDataType.Key => "Keys",
            GameDataType.WordRevealPower => "Magnifiers",
            _ => $"{kind}",
        };
        var purse = parent.AddPurse(name, x, 28, width ?? (more is null ? 144 : 164), Prize.IconOf(kind), "", more is null ? null : $"btnAdd{name}");
        purse.More?.Pressed += more;
        purse.Node.Add(new TextStatusUpdater { curruntDataType = kind, curruntText = purse.Count });
        return purse;
    }

    /// <summary>The player's coins, in the upper right corner.</summary>
    public static Purse AddCoins(this Node parent, Action? more = null) => parent.AddWallet(GameDataType.Coin, more is null ? 472 : 452, more);
}
