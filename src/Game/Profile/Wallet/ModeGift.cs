namespace Gridlume;

/// <summary>The gift that the levels of a mode fill.</summary>
/// <param name="Amount">In percent, as it was when this was asked for.</param>
/// <param name="Prize">What is in it: "coin-50,hint-1".</param>
public sealed record ModeGift(int Amount, Action<float> Add, string Prize)
{
    /// <summary>The preference that counts the levels of modes with a gift, from 1.</summary>
    public const string LevelKey = "GiftLevel";

    /// <summary>The makers can keep gifts from a player's first levels.</summary>
    public static bool HaveBegun => Run.Current.Preferences.GetInt(LevelKey) > Constants.GiftCapLevelNo;

    /// <summary>None in a mode without a gift.</summary>
    public static ModeGift? Current => PuzzleModes.Of(UserProfile.CurrentGameMode).Gift?.Invoke();
}
