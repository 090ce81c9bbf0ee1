namespace Gridlume.WindowTest;

/// <summary>A purchase in the test store, a video for coins, and a power.</summary>
static class Spending
{
    public static void Play()
    {
        using var folder = DataFolder.OfRegular();
        using var player = new Player(folder);
        player.Tap("btnAddCoins", "coin1");
        player.Twin.WaitForStore();
        player.Wait(2);
        player.Game.Look("store");
        player.TapNow("btnStoreBuy");
        player.Tap("btnOk", "videoButton");
        player.Wait(3);
        player.Game.Look("video");
        player.Twin.WatchVideo();
        player.Tap("btnOk", "btnClose", "btnClassic", "category-1", "btnMagnify");
        player.Wait(2);
        player.Game.Look("power");
        player.CloseAndCompare();
    }
}
