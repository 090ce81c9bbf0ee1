using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>How the shops credit a reward and thank for it.</summary>
public static class Thanking
{
    /// <summary>What a video in a shop pays.</summary>
    public const int VideoCoins = 25;

    /// <summary>A shop's video has been watched: its reward is credited now, and shown when the player is back.</summary>
    /// <param name="location">What the offer is called in the statistics.</param>
    public static void RewardVideo(this Component shop, Thanks reason, int amount, string location)
    {
        reason.Credit(amount);
        shop.AfterVideo(location, () => S_ThankYou.Show(reason, amount));
    }

    public static void AfterVideo(this Component shop, string? location, Action show)
    {
        if (location is not null) Analytics.LogWatchVideoOtherLocationEvent(location);
        InputController.Instance.DisableInputForDelay(2);
        // The thank-you for a purchase that was answered during the video waits for this one.
        var turn = InputController.Hold(shop);
        shop.After(.5f, () =>
        {
            using (turn) show();
        });
    }

    /// <summary>Puts a reward into the wallet. What was bought for money isn't among them: the purchase manager has credited that.</summary>
    public static void Credit(this Thanks reason, int amount)
    {
        var profile = UserProfile.Instance;
        switch (reason)
        {
            case Thanks.VideoCoins or Thanks.PowerShopVideoCoins or Thanks.FreeCoins: profile.UpdateTotalCoin(amount, CoinType.freeCoins); break;
            case Thanks.VideoKeys: profile.UpdateTotalKey(amount, KeyType.freeKeys); break;
            case Thanks.BoughtKeys: profile.UpdateTotalKey(amount, KeyType.purchasedKeys); break;
        }
    }
}
