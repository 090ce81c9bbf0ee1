using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The player's data is going to be erased: when, and how to keep it.</summary>
public sealed class PersonalizeDataDeleteInfo : ErasureScreen
{
    public static Node Layout()
    {
        PersonalizeDataDeleteInfo info = null!;
        var screen = new Node("PersonalizeDataDeleteInfo");
        var (sheet, keep) = AddDeadline(screen, () => info.OnCancelDataDeleteReq());
        sheet.AddClose("btnBack", () => info.OnBackButtonPress());
        info = screen.Add(new PersonalizeDataDeleteInfo { Action = keep });
        return screen;
    }

    public void OnBackButtonPress() => this.Press(OnBack, closedFor: .5f, delay: .3f);

    public void OnCancelDataDeleteReq() => Keep(closedFor: 3);

    public override bool AllowsBack()
    {
        if (!IsCancelled) OnBack();
        return IsCancelled;
    }

    /// <summary>While the request stands, the only way out leads home.</summary>
    void OnBack()
    {
        var stack = StackManager.Instance;
        while (stack.PeekScreenName() is not ("" or "MainScreen") && stack.PopScreen() is { } screen)
        {
            if (screen.Name == "EpisodeScreen") screen.Active = false;
            else screen.Destroy();
        }
        if (stack.PeekScreen() is { } home) home.Active = true;
        else stack.SpawnUIScreen("MainScreen");
        stack.ManageUIInput(false);
    }
}
