using System.Numerics;
using Gridlume.Engine;
using Quillmoor.Controllers;

namespace Gridlume.Bench;

/// <summary>How long the shops take to open, beside the chooser, and what the longest list costs while it scrolls.</summary>
static class ShopFrames
{
    public static int Time()
    {
        using var game = new TimedGame();
        game.Turn(seconds: 4);
        Visit("btnAddCoins", "P_CoinPurchase1");
        Open("btnClassic", "EpisodeScreen");
        Visit("btnAddKeys", "P_KeyPurchase1");
        Open("btnFont", "P_Customise");
        game.Tap(Place("Avatar"));
        game.Turn(1);
        game.Scroll("the avatars");
        return 0;

        void Visit(string button, string screen)
        {
            Open(button, screen);
            game.Tap(Place("btnClose"));
            game.Turn(1);
        }

        void Open(string button, string screen) =>
            game.Open($"{button} to {screen}", Place(button), () => StackManager.Instance.PeekScreenName() == screen && !GameUIController.Instance.IsLoading);
    }

    static Vector2 Place(string button) => StackManager.Instance.PeekScreen()!.FindBelow(button)!.Middle();
}
