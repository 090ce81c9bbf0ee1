using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Says that nothing was bought.</summary>
public sealed class S_PurchaseFailed : Component
{
    public static Node Layout()
    {
        var screen = new Node("P_PurchaeFailed");
        screen.AddShopNotice("txtPurchaseFailedTitle", new Treasure(TreasureKind.Purse, 150), "txtPurchaseFailed", screen.Add<S_PurchaseFailed>().onOkBtnPressed);
        return screen;
    }

    /// <summary>In the form that offers a video, if there is one.</summary>
    public static void Open() => StackManager.Instance.SpawnUIScreen(VideoOffer.IsReady ? "P_PurchaeFailed_Video" : "P_PurchaeFailed");

    public void onOkBtnPressed() => this.Press(this.GoBack);
}
