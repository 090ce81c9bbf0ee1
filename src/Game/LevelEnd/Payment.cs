using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Paying on the way.</summary>
static class Payment
{
    /// <summary>Takes coins, or keys. Who has too few is shown where to get more, and finds the offer open when he comes back.</summary>
    public static bool Pay(this Component offer, int price, GameDataType currency = GameDataType.Coin)
    {
        var (profile, inKeys) = (UserProfile.Instance, currency == GameDataType.Key);
        // A price below nothing would be a gift.
        if (price < 0) return false;
        if (price > (inKeys ? profile.GetTotalKey() : profile.GetTotalCoin()))
        {
            offer.Open(inKeys ? "P_KeyPurchase1" : "P_CoinPurchase1");
            return false;
        }
        if (inKeys) profile.UpdateTotalKey(-price, KeyType.spentKeys);
        else profile.UpdateTotalCoin(-price, CoinType.spentCoins);
        UIAudioController.Instance.OnPlayAudioOneShot(Clips.Coin_Purchased_Sound, 0);
        return true;
    }

    /// <summary>What a button costs, behind its word.</summary>
    public static void AddPriced(this Button button, string text, int price, float size = 44, IconKind currency = IconKind.Coin)
    {
        var node = button.Node;
        var coin = new Image(new Icon(currency, size * 1.25f) { Shade = .25f });
        node.AddRow("Price", 16, 0, node.Width - 32, node.Height - 8, new Label(text, size), coin, new Label($"{price}", size));
    }
}
