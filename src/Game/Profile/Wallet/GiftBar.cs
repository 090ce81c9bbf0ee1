namespace Gridlume;

/// <summary>How full the gift of a mode is, in whole percent. At 100 the gift is given and the rest counts for the next.</summary>
public readonly record struct GiftBar(string Key)
{
    public static GiftBar Casual => new("Casual_InGameGiftBarAmount_1");

    /// <summary>Extra modes and rush together.</summary>
    public static GiftBar Extramode => new("Extramode_InGameGiftBarAmount_1");

    public static GiftBar UPNoTimer => new("UPNoTimer_InGameGiftBarAmount_1");

    public static GiftBar Untimed(DifficultyType difficulty, int categoryId) => new($"CWOT_GiftBarAmout_{difficulty}_{categoryId}");

    public static GiftBar Timed(int categoryId) => new($"Random_GiftBarAmout_{categoryId}");

    public int Amount
    {
        get => Run.Current.Preferences.GetInt(Key);
        set => Run.Current.Preferences.SetInt(Key, value);
    }

    public void Add(float percent)
    {
        var sum = Amount + percent;
        Amount = (int)(sum >= 100 ? sum - 100 : sum);
    }

    /// <summary>Takes over what older versions kept as real numbers, without a category.</summary>
    internal static void ConvertOld()
    {
        if (TakeOld("CWOT_InGameGiftBarAmount_1") is { } untimed)
            Untimed(DifficultyType.Easy, Run.Current.Preferences.GetInt(CategoryList.LastPlayedKey, 1)).Add(untimed);
        foreach (var bar in new[] { Casual, Extramode, UPNoTimer })
        {
            if (TakeOld(bar.Key[..^2]) is { } amount)
                Run.Current.Preferences.SetInt(bar.Key, amount);
        }
    }

    static int? TakeOld(string key)
    {
        var preferences = Run.Current.Preferences;
        if (!preferences.Has(key))
            return null;
        var amount = (int)preferences.GetFloat(key);
        preferences.Delete(key);
        return amount;
    }
}
