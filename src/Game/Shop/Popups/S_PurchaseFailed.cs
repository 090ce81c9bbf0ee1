using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Says that nothing was bought.</summary>
public sealed class S_PurchaseFailed : Component
{
    public static Node Layout()
    {
        var screen = new Node("P_PurchaeFailed");
        screen.AddShopNotice(
            "txtPurchaseFailedTitle", new Treasure(TreasureKind.Purse, 150), "txtPurchaseFailed", screen.Add<S_PurchaseFailed>().onOkBtnPressed);
        return screen;
    }

    /// <summary>One notice stands for all failures that come while it is open.</summary>
    /// <param name="offersVideo">In the other form, if a video is ready.</param>
    public static void Open(bool offersVideo)
    {
        var screens = StackManager.Instance;
        if (screens.GameWindowStack.Any(screen => screen.Name.StartsWith("P_PurchaeFailed"))) return;
        screens.SpawnUIScreen(offersVideo && VideoOffer.IsReady ? "P_PurchaeFailed_Video" : "P_PurchaeFailed");
    }

    public void onOkBtnPressed() => this.Press(this.GoBack);
}
