using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>A plain notice, under which the clock of a daily puzzle's word stands.</summary>
public sealed class CommonScreen : Component
{
    Hold? clockStands;

    public static Node Layout()
    {
        var screen = new Node("CommonScreen");
        var notice = screen.Add<CommonScreen>();
        screen.AddInvitation(new Icon(IconKind.Lantern, 140), "txt_note", "txtTakeYourTime",
            ("btnOk", "txtOk", notice.OnOkButtonPressed), notice.OnCloseButtonPressed);
        screen.HideBoard();
        return screen;
    }

    public void OnOkButtonPressed() => this.Press(() => StackManager.Instance.DeSpawnUIScreen(), delay: 0);

    public void OnCloseButtonPressed() => OnOkButtonPressed();

    protected override void OnEnable()
    {
        if (dailypuzzle_gameplay.instance is not null) clockStands = PlayTime.Hold(this);
    }

    protected override void OnDisable() => clockStands?.Dispose();
}
