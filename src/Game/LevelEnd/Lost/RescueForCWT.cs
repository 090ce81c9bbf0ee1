using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The rescue of a level that has one clock for all its words.</summary>
public sealed class RescueForCWT : Rescue
{
    protected override string Location => "ingame_rescue_classic_with_timer";

    public static Node Layout() => Layout(new RescueForCWT(), "txtOnTheClock");

    protected override void OnEnable()
    {
        base.OnEnable();
        (UserProfile.Instance.DoShow_NeedExtraTimePopup, UserProfile.Instance.Counter_NeedExtraTimePoup) = (true, 0);
        StackManager.Instance.Prepare(GamePlayData.instance?.Mode is RisingMode ? "LevelFail" : "LevelFailOfCWT");
    }

    protected override void GoOn(GamePlay puzzle)
    {
        if (puzzle.Mode is RisingMode) puzzle.CallOnDelay_GameStartFromRescue();
        else GamePlayUI.Instance!.AddTimeToContinueGame(isFromPowerCombo: false);
    }
}
