using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Paying with coins on the way.</summary>
static class Payment
{
    /// <summary>Takes coins. Who has too few is shown where to get more, and finds the offer open when he comes back.</summary>
    public static bool Pay(this Component offer, int coins)
    {
        if (UserProfile.Instance.GetTotalCoin() >= coins)
        {
            UserProfile.Instance.UpdateTotalCoin(-coins, CoinType.spentCoins);
            UIAudioController.Instance.OnPlayAudioOneShot(Clips.Coin_Purchased_Sound, 0);
            return true;
        }
        if (StackManager.Instance.Has("P_CoinPurchase1")) StackManager.Instance.SpawnUIScreen("P_CoinPurchase1");
        else Toast.Show(new Icon(IconKind.Coins, 78), "txtTooFewCoinsTitle", "txtTooFewCoins");
        return false;
    }

    /// <summary>The player's coins, in the upper right corner.</summary>
    public static void AddCoins(this Node body)
    {
        var purse = body.AddPurse("Coins", 472, 28, 144, IconKind.Coin, $"{UserProfile.Instance.GetTotalCoin():N0}");
        purse.Node.Add(new TextStatusUpdater { curruntDataType = GameDataType.Coin, curruntText = purse.Count });
    }

    /// <summary>What a button costs, behind its word.</summary>
    public static void AddPriced(this Button button, string text, int coins, float size = 44)
    {
        var node = button.Node;
        node.AddRow("Price", 16, 0, node.Width - 32, node.Height - 8, new Label(text, size), new Image(new Icon(IconKind.Coin, size * 1.25f) { Shade = .25f }), new Label($"{coins}", size));
    }
}
