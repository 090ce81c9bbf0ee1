using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>For a popup that asks about the offer of more time within a word. Either answer goes back to the word.</summary>
public sealed class DailuChallangeInGameRescue : Component
{
    public void OnExtraTimeAddInGameRescueButtonPressed() => this.Press(GoOn, Tap.None, delay: 0);

    public void OnExtraTimeSkipInGameRescueButtonPressed() => this.Press(GoOn, Tap.None, delay: 0);

    static void GoOn()
    {
        StackManager.Instance.DeSpawnUIScreen();
        dailypuzzle_gameplay.instance?.continueWithPriviousTime();
    }
}

/// <summary>For a popup that gives the missed words another turn, whichever button is pressed.</summary>
public sealed class DailyChallangeMainRescue : Component
{
    public void WatchAVideoButtonPressed() => this.Press(GoOn, Tap.None, delay: 0);

    public void CoinButtonPressed() => this.Press(GoOn, Tap.None, delay: 0);

    static void GoOn()
    {
        StackManager.Instance.DeSpawnUIScreen();
        dailypuzzle_gameplay.instance?.set_ans_dailypuzzle();
    }
}
