/*
 * Builds and runs the button of a gift that must be waited for, with the end of the wait kept as a
 * UTC time in the preferences. Refresh switches the node off and on, and OnEnable then hides it,
 * begins or resumes the wait, or marks the gift as free. HugeGiftTimer counts the seconds and
 * calls OnTimerCompletion at zero. The profile's IsHugeGiftTimerCompleted decides what a press
 * opens: the rewards, or a popup with the time that is left.
 */
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The button of the gift that is free half an hour after it was first offered. It hides itself while none is offered.</summary>
public sealed class HugeGiftHandler : Component
{
    internal const string EndKey = "HugeGiftTimer";

    /// <summary>
    /// HugeGiftTimer looks for this name from the root when its count ends, so a count that runs
    /// out in the popup frees the button too.
    /// </summary>
    public const string ButtonName = "btn-hugeGift";

    const int WaitSeconds = 1800;

    public required HugeGiftTimer Timer { get; init; }
    public required Node TxtHugeGift { get; init; }
    public required Node TxtClaimNow { get; init; }

    public Func<bool> IsAvailable { get; set; } = () => UserProfile.Instance.IsHugeGiftAvailable();

    /// <summary>None while no wait is running.</summary>
    double? SecondsLeft => (StoredTime.ReadUtc(Run.Preferences.GetString(EndKey)) - TrustedClock.UtcNow)?.TotalSeconds;

    /// <summary>216 wide and 60 high, and hidden.</summary>
    public static HugeGiftHandler Add(Node parent, float x, float y)
    {
        var button = parent.AddButton(ButtonName, x, y, 216, 60, Tone.Dusk, null, 18, 4);
        var node = button.Node;
        node.Active = false;
        node.AddPicture("GiftImages", 32, 28, new Gift(GiftColor.Blue, 44));
        var time = node.AddText("TimerContainer", 60, 29, 148, 22, new("", 16, Palette.QuietOnDusk, Fonts.Reading) { Align = Align.Start });
        var handler = node.Add(new HugeGiftHandler
        {
            Timer = time.Node.Add(new HugeGiftTimer { txtToSet = time }),
            TxtHugeGift = node.AddText("TxtHugeGift", 60, 5, 148, 26, new("txtHugeGift", 18) { Align = Align.Start }).Node,
            TxtClaimNow = node.AddText("TxtClaimNow", 60, 0, 148, 56, new("btnClaim", 25)).Node,
        });
        button.Pressed += handler.OnGiftButtonPressed;
        return handler;
    }

    /// <summary>Has it look again whether there is a gift.</summary>
    public void Refresh()
    {
        // Off first, so that a button already shown goes through OnEnable again and reads the
        // stored end anew.
        Node.Active = false;
        Node.Active = IsAvailable();
    }

    /// <summary>Who was away before the gift is free begins the wait anew.</summary>
    public void OnSessionChanged(SessionInfo session)
    {
        // Without time in the background there is nothing to restart, and a gift whose wait is
        // over stays free.
        if (session.sessionBackgroundDuration == default || UserProfile.Instance.IsHugeGiftTimerCompleted) return;
        Run.Preferences.SetString(EndKey, "");
        Refresh();
    }

    public void OnGiftButtonPressed() => this.Press(OnGiftButton);

    public void OnTimerCompletion() => ShowCaptions(isFree: true);

    protected override void OnEnable()
    {
        if (!IsAvailable())
        {
            Node.Active = false;
            return;
        }
        // An end that has passed gives a negative number: with the end at 12:30 and the time
        // 12:40, left is -600 and the gift is free at once. With no end stored, the wait begins
        // here at 1800.
        var left = SecondsLeft ?? BeginWait();
        ShowCaptions(isFree: left <= 0);
        if (left > 0) Timer.StartTimer(left);
        else UserProfile.Instance.IsHugeGiftTimerCompleted = true;
    }

    int BeginWait()
    {
        Run.Preferences.SetString(EndKey, StoredTime.Write(TrustedClock.UtcNow.AddSeconds(WaitSeconds)));
        return WaitSeconds;
    }

    void ShowCaptions(bool isFree)
    {
        Timer.Node.Active = TxtHugeGift.Active = !isFree;
        TxtClaimNow.Active = isFree;
    }

    void OnGiftButton()
    {
        var stack = StackManager.Instance;
        if (UserProfile.Instance.IsHugeGiftTimerCompleted)
        {
            // Read before the spawn, which may put another screen on top.
            var isAfterLevel = stack.PeekScreenName() == "LevelComplete";
            stack.SpawnUIScreen("HugeGiftRewardsScreen")!.Get<HugeGiftRewardsScreen>()!.IsFromLevelCompleteScreen = isAfterLevel;
            Node.Active = false;
        }
        else if (SecondsLeft is > 0 and var left)
        {
            stack.SpawnUIScreen("HugeGiftScreen")!.Get<HugeGiftScreen>()!.RemainingTime = left;
        }
    }
}
