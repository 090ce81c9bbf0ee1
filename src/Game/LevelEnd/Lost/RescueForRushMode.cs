namespace Gridlume;

/// <summary>The rescue of a level that is played word by word: the missed ones have another turn.</summary>
public sealed class RescueForRushMode : Rescue
{
    protected override int coinVal => !IsDaily ? UsualPrice : UserProfile.mode switch
    {
        DifficultyType.Medium => 15,
        DifficultyType.Hard => 20,
        _ => 10,
    };

    protected override string Location => "ingame_rescue_rushmode";

    static bool IsDaily => dailypuzzle_gameplay.instance is not null;

    public static Node Layout() => Layout(new RescueForRushMode(), Left == 1 ? "txtOnTheClock" : "txtForEachWord");

    protected override void OnEnable()
    {
        base.OnEnable();
        if (IsDaily) (UserProfile.Instance.DoShow_NeedExtraTimePopup_Upword, UserProfile.Instance.Counter_NeedExtraTimePoup_Upword) = (true, 0);
    }

    protected override void GoOn(GamePlay puzzle)
    {
        if (puzzle.Mode is dailypuzzle_gameplay daily) daily.set_ans_dailypuzzle();
        else puzzle.CallSetTargetForRushWord();
    }
}
