using Quillmoor.Controllers;

namespace Gridlume;

// The button that leads to the makers' other games. Like the banner, it leaves a player's first levels alone.
public sealed partial class MainScreen
{
    public required Node SpotAdObject { get; init; }

    static bool IsPromotionAllowed => SpotAdController.instance is { IsSpotAdShow: true };

    static bool IsPromotionDue => Career.LevelsWon >= RemoteConfig.instance.banner_ads_cap_level;

    public void OnSpotAdButtonPressed()
    {
        if (InputController.CanInput) StackManager.Instance.Prepare(SpotAdController.MoreGamesScreen);
        this.Press(() => this.Open(SpotAdController.MoreGamesScreen));
    }

    public void SpotAdConditionCheck() => SpotAdObject.Active &= IsPromotionDue;

    public void SpotAdShow()
    {
        if (!GDPRController.HasConsent) return;
        SpotAdObject.Active &= IsPromotionAllowed;
        if (SpotAdObject.Active || !IsPromotionAllowed || !IsPromotionDue) return;
        SpotAdObject.Active = true;
        SpotAdObject.Appear();
    }

    public void ChangeSpotAdsIcon()
    {
        if (IsPromotionAllowed) SpotAdObject.Get<SpotAdMainScreen>()!.IconChange();
        else SpotAdObject.Active = false;
    }

    void FollowPromotion()
    {
        SpotAdController.SpotAdStart += SpotAdShow;
        After(.1f, SpotAdConditionCheck);
    }

    void LeavePromotion() => SpotAdController.SpotAdStart -= SpotAdShow;
}
