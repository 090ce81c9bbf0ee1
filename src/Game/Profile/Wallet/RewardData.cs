namespace Gridlume;

/// <summary>So many of something, given to the player.</summary>
public readonly record struct RewardData(GameDataType RewardType, int Value)
{
    /// <summary>Reads a list such as "coin-25,magnifyer-0,hint-1". What says nothing that can be given is passed over.</summary>
    public static List<RewardData> ReadList(string text)
    {
        List<RewardData> rewards = [];
        foreach (var item in text.Split(','))
        {
            if (item.Split('-') is [var name, var amount, ..] && KindOf(name) is { } kind && int.TryParse(amount, out var value) && value > 0)
                rewards.Add(new(kind, value));
        }
        return rewards;
    }

    static GameDataType? KindOf(string name) => name switch
    {
        "coin" => GameDataType.Coin,
        "key" => GameDataType.Key,
        "magnifyer" => GameDataType.WordRevealPower,
        "hint" => GameDataType.CharRevealPower,
        "eyepower" => GameDataType.EyePower,
        "avatar" => GameDataType.Avatar,
        "pattern" => GameDataType.Pattern,
        _ => null,
    };
}
