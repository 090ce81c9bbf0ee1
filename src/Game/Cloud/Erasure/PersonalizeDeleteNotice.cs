using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Meets a player whose data is going to be erased. They can keep it and play on, or leave.</summary>
public sealed class PersonalizeDeleteNotice : ErasureScreen
{
    public static Node Layout()
    {
        PersonalizeDeleteNotice notice = null!;
        var screen = new Node("PersonalizeDeleteNotice");
        var (sheet, keep) = AddDeadline(screen, () => notice.OnEraseCancelButtonClick());
        sheet.AddClose("btnClose", () => notice.Press(notice.GoBack, Tap.Close));
        notice = screen.Add(new PersonalizeDeleteNotice { Action = keep });
        return screen;
    }

    public void OnEraseCancelButtonClick() => Keep();

    public override bool AllowsBack()
    {
        if (!IsCancelled) StackManager.Instance.SpawnUIScreen("GameQuitScreen");
        return IsCancelled;
    }
}
