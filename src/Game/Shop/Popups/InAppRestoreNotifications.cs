using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Says what has come of restoring purchases.</summary>
public sealed class InAppRestoreNotifications : Component
{
    public required Label txtTitle { get; init; }
    public required Label txtMsg { get; init; }

    public static Node Layout()
    {
        InAppRestoreNotifications notice = null!;
        var screen = new Node("InAppRestoreNotifications");
        var (title, text, _) = screen.AddShopNotice("txt_note", new Icon(IconKind.NoAds, 132), "txt_restoreSucess", () => notice.onOkBtnPressed());
        notice = screen.Add(new InAppRestoreNotifications { txtTitle = title, txtMsg = text });
        return screen;
    }

    /// <summary>With the ids of two texts.</summary>
    public static void Open(string title, string message) =>
        StackManager.Instance.SpawnUIScreen("InAppRestoreNotifications")!.Get<InAppRestoreNotifications>()!.setInfo(title, message);

    public void setInfo(string title, string message)
    {
        txtTitle.setTextWithID(title);
        txtMsg.setTextWithID(message);
    }

    public void onOkBtnPressed() => this.Press(this.GoBack);
}
