namespace Gridlume;

/// <summary>Points at a power's button, which is lit with its badge.</summary>
public abstract class PowerHelp : SpotHelp
{
    protected static PowerBar? Bar => Puzzle?.Powers;

    protected static Explanation About(string text, Component? power, Action? pressed)
    {
        var badge = power?.Node.Find("badgeCount") is { Active: true } count ? count : power?.Node.Find("badgeAdd");
        return new(text, Spot.Of(power?.Node), Spot.Of(badge, margin: 1)) { Pressed = pressed };
    }
}

public sealed class HelpRevealFullWordPower : PowerHelp
{
    protected override Explanation Explanation => About("txtHelpMagnifier", Bar?.Reveal, Hand.OnPowerButtonHelp);
}

public sealed class HelpSingeLetterPower : PowerHelp
{
    protected override Explanation Explanation => About("txtHelpPencil", Bar?.Letter, Hand.OnPowerSingleLetterButtonHelp);
}

public sealed class HelpOfEyePower : PowerHelp
{
    protected override Explanation Explanation => About("txtHelpEye", Bar?.Eye, Hand.OnEyePowerButtonHelp);
}

/// <summary>The button opens this whenever it is pressed, so any press leaves it again.</summary>
public sealed class HelpTapPower : PowerHelp
{
    protected override Explanation Explanation =>
        About("txtHelpTapPower", Bar?.Tap, LeadsOn ? Hand.OnPowerTApButtonHelp : null) with { Confirmed = () => Confirm() };

    /// <summary>To the lesson on the word itself. That comes once, and there may be no word just now.</summary>
    static bool LeadsOn => Lesson.TapWord.IsDue && Puzzle?.Mode.Hinted(GameDataType.TapRevealPower) is not null;
}

public sealed class HelpFreeHighlightPower : SpotHelp
{
    protected override Explanation Explanation => new("txtHelpTapWord", Spot.OfWord(FirstWord)) { Pressed = Hand.OnfreeHighlightwordpressed };

    protected override float UntilText => .8f;

    static TargetLabel? FirstWord => Puzzle?.Mode.Hinted(GameDataType.TapRevealPower) is { } word ? Puzzle.Mode.Targets.LabelOf(word) : null;
}

public sealed class HelpPowerCombo : SpotHelp
{
    protected override Explanation Explanation => new("txtHelpCombo", Spot.Of(Button), Spot.Of(Button?.Find("Tag")))
    {
        Pressed = Hand.OnPowerComboButtonHelp,
        Skipped = OnPowerComboHelpCloseBtnPressed,
    };

    static Node? Button => Puzzle?.Powers?.Combo?.Node;

    public void OnPowerComboHelpCloseBtnPressed() => Confirm(tap: Tap.Close);

    protected override void OnClosed()
    {
        base.OnClosed();
        OnPowerComboHelpCloseBtn();
    }

    /// <summary>However it was closed, the player is timed from here on.</summary>
    static void OnPowerComboHelpCloseBtn()
    {
        if (Puzzle is { } puzzle) UserProfile.Instance.DD_Instance.StartTimerFromPowerCombo(puzzle.SpentTime.TotalLevelSpentTime);
    }
}
