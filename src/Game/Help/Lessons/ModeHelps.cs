namespace Gridlume;

/// <summary>The word whose turn it is and its clock, in the daily puzzle and in rush.</summary>
public sealed class HelpDailyPuzzleGamePlay : SpotHelp
{
    protected override Explanation Explanation =>
        new("txtHelpWordClock", Spot.Of((Puzzle?.Mode.Targets as WordBar)?.Node, 32), Spot.Of(Puzzle?.Clock.Node, 28, 6)) { Confirmed = OnCloseDPHelp };

    protected override float UntilText => UserProfile.CurrentGameMode == GameMode.RushMode ? Delay : .5f;

    public void OnCloseDPHelp() => Confirm(Lesson.WordClock.MarkSeen);
}

public sealed class HelpDpFirstWordComplete : SpotHelp
{
    protected override Explanation Explanation => new("txtHelpFirstWord", Spot.Of(Puzzle?.Setup.Counter.Node, 20)) { Confirmed = OnOkButtonPressed };

    /// <summary>The word's letters and its coin arrive first.</summary>
    protected override float Delay => 1.2f;

    protected override float UntilText => 2;

    public void OnOkButtonPressed() => Confirm(Lesson.FirstDailyWord.MarkSeen);
}

/// <summary>The strip of words above the rising rows.</summary>
public sealed class Helpupwordtargetword : SpotHelp
{
    protected override Explanation Explanation => new("txtHelpRisingWords", Spot.Of((Puzzle?.Mode.Targets as WordStrip)?.Node.Parent)) { Confirmed = btnOk };

    /// <summary>It follows the first word that was found.</summary>
    protected override float Delay => .9f;

    public void btnOk() => Confirm(() =>
    {
        if (UserProfile.CurrentGameMode == GameMode.UpWord_Timer && Lesson.RisingClock.IsDue) helpOfGame.instance.Ask(Lesson.RisingClock);
        else Lesson.RisingDrag.MarkSeen();
    });
}

public sealed class HelpupwordTimer : SpotHelp
{
    protected override Explanation Explanation => new("txtHelpRisingClock", Spot.Of(Puzzle?.Clock.Node, 28, 6)) { Confirmed = btnOk };

    protected override float Delay => 0;

    protected override float UntilText => .5f;

    public void btnOk() => Confirm(() =>
    {
        Lesson.RisingDrag.MarkSeen();
        Lesson.RisingClock.MarkSeen();
    });
}
