namespace Gridlume.Bench;

/// <summary>How long the shops take to open, beside the chooser, and what the longest list costs while it scrolls.</summary>
static class ShopFrames
{
    public static int Time()
    {
        using var game = new TimedGame();
        game.Turn(seconds: 4);
        game.Visit("btnAddCoins", "P_CoinPurchase1");
        game.Open("btnClassic", "EpisodeScreen");
        game.Visit("btnAddKeys", "P_KeyPurchase1");
        game.Open("btnFont", "P_Customise");
        game.Tap("Avatar");
        game.Turn(1);
        game.Scroll("the avatars");
        return 0;
    }
}
