using System.Globalization;

namespace Gridlume;

/// <summary>What one place of a tournament wins.</summary>
public sealed record RewardType(int Rank, int CoinValue = 0, int HintCount = 0, int MagnifierCount = 0)
{
    /// <summary>All that there is some of, in the order in which it is shown.</summary>
    public IReadOnlyList<(GameDataType Kind, int Count)> Items
    {
        get
        {
            (GameDataType Kind, int Count)
                coins = (GameDataType.Coin, CoinValue),
                hints = (GameDataType.CharRevealPower, HintCount),
                magnifiers = (GameDataType.WordRevealPower, MagnifierCount);
            var items = CoinValue > 0 ? new[] { coins, hints, magnifiers } : [magnifiers, hints];
            return [.. items.Where(item => item.Count > 0)];
        }
    }

    /// <summary>Puts it into the wallet.</summary>
    public void Give(int times = 1)
    {
        foreach (var (kind, count) in Items)
        {
            if (kind == GameDataType.Coin) UserProfile.Instance.UpdateTotalCoin(count * times, CoinType.freeCoins);
            else UserProfile.Instance.UpdatePowerCount(kind, count * times);
        }
    }

    /// <summary>Reads "2_coin-150,hint-1". None for a text of another form.</summary>
    public static RewardType? Read(string text, int rank)
    {
        if (text.Split('_', 2) is not [_, var items]) return null;
        var tier = new RewardType(rank);
        foreach (var item in items.Split(','))
        {
            // No reward is as large as to overflow a wallet.
            if (item.Split('_')[0].Split('-', 2) is not [var kind, var number]
                || !ushort.TryParse(number, CultureInfo.InvariantCulture, out var count))
            {
                return null;
            }
            bool Is(string name) => kind.Contains(name, StringComparison.OrdinalIgnoreCase);
            tier = Is("coin") ? tier with { CoinValue = count }
                : Is("hint") ? tier with { HintCount = count }
                : Is("magnifier") ? tier with { MagnifierCount = count }
                : tier;
        }
        return tier;
    }
}
