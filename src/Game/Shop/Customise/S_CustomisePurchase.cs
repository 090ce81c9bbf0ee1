namespace Gridlume;

/// <summary>Shows the item that the player has just obtained, and says where it will be seen.</summary>
public sealed class S_CustomisePurchase : Component
{
    public required Label msg { get; init; }
    public required Image Item { get; init; }

    public static Node Layout()
    {
        S_CustomisePurchase notice = null!;
        var screen = new Node("P_CustomisePurchase");
        var (_, text, item) = screen.AddShopNotice("txtItemYours", new Icon(IconKind.Star, 100), ItemKind.Pattern.Message, () => notice.onOkBtnPressed());
        item.Node.Scale = new(1.3f);
        item.Node.Parent!.AddSpray(Spray.Sparkle, 132, 60, 280, 160);
        notice = screen.Add(new S_CustomisePurchase { msg = text, Item = item });
        return screen;
    }

    /// <param name="kind">The number of the item's tab.</param>
    public void SetMsg(int kind)
    {
        if (ItemKind.All.ElementAtOrDefault(kind - 1) is { } known) msg.setTextWithID(known.Message);
    }

    public void onOkBtnPressed() => this.Press(this.GoBack);
}
