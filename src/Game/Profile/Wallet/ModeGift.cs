namespace Gridlume;

/// <summary>The gift that the levels of a mode fill.</summary>
/// <param name="Amount">In percent, as it was when this was asked for.</param>
public sealed record ModeGift(int Amount, Action<float> Add)
{
    /// <summary>The preference that counts the levels of modes with a gift, from 1.</summary>
    public const string LevelKey = "GiftLevel";

    /// <summary>The makers keep gifts from a player's first levels.</summary>
    public static bool HaveBegun => Run.Current.Preferences.GetInt(LevelKey) > Constants.GiftCapLevelNo;

    /// <summary>None in a mode without a gift.</summary>
    public static ModeGift? Current
    {
        get
        {
            var (profile, theme) = (UserProfile.Instance, Categories.CurrentId);
            return UserProfile.CurrentGameMode switch
            {
                GameMode.Classic_WithTimer =>
                    new(profile.GetRandom_InGameGiftBarAmount(theme), step => profile.UpdateRandom_InGameGiftBarAmount(step, theme)),
                GameMode.Classic_WithoutTimer =>
                    new(profile.GetCWOT_InGameGiftBarAmount(UserProfile.mode, theme), step => profile.UpdateCWOT_InGameGiftBarAmount(step, theme)),
                GameMode.Casual => new(profile.Casual_InGameGiftBarAmount, profile.UpdateCasual_InGameGiftBarAmount),
                GameMode.ExtraMode or GameMode.RushMode => new(profile.Extramode_InGameGiftBarAmount, profile.UpdateExtramode_InGameGiftBarAmount),
                GameMode.UpWord_NoTimer => new(profile.UPNoTimer_InGameGiftBarAmount, profile.UpdateUPNoTimer_InGameGiftBarAmount),
                _ => null,
            };
        }
    }
}
