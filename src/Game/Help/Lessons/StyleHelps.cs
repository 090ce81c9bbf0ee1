using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Points at one of the buttons for the board's look. Unlike a power, it can be skipped.</summary>
public abstract class StyleHelp(Lesson lesson) : SpotHelp
{
    protected override float HandRoom => 20;

    protected override float UntilText => .5f;

    public void OnSkipButtonPressed() => Confirm(() =>
    {
        UserProfile.Instance.isHelpLineAndFontClicked = false;
        lesson.MarkSeen();
    });

    protected Explanation About(string text, string button, Action pressed) =>
        new(text, Spot.Of(Puzzle?.Setup.Layout.StyleButtons.Find(button), 18)) { Pressed = pressed, Skipped = OnSkipButtonPressed };
}

public sealed class HelpForLineAndFont() : StyleHelp(Lesson.LineAndFont)
{
    protected override Explanation Explanation => About("txtHelpLineAndFont", "btnLineAndFont", Hand.LineAndFontButtonPressed);
}

public sealed class HelpForFontSize() : StyleHelp(Lesson.FontSize)
{
    protected override Explanation Explanation => About("txtHelpFontSize", "btnFontSize", Hand.FontsizeButtonPressed);
}

/// <summary>Lies over the customisation shop.</summary>
public sealed class HelpSelectPatternLine : SpotHelp
{
    /// <summary>The line that every player has and hasn't switched on.</summary>
    public static Node? Item => StackManager.Instance.Find<SS_Customise>()?.patternObj?.Parent?.Find("patternItem_1");

    protected override Explanation Explanation => new("txtHelpPattern", Spot.Of(Item))
    {
        Pressed = Hand.OnSelectPatternLineButtonPressed,
        Skipped = () => Confirm(MarkSeen),
    };

    protected override void GiveUp()
    {
        Close();
        MarkSeen();
    }

    static void MarkSeen()
    {
        Lesson.LineAndFont.MarkSeen();
        Lesson.Pattern.MarkSeen();
    }
}

/// <summary>Above the panel for the letters' size, whose buttons end it too.</summary>
public sealed class HelpFontSizeIncressPopUp() : PassingTip("txtHelpFontPanel", Lesson.FontSize, Lesson.FontPanel)
{
    protected override Spot? Subject => Spot.Of(Sheet, 32);

    protected override Explanation Explanation => base.Explanation with { Lit = [Subject, Spot.Of(Sheet?.Find("btnClose"), 18)] };

    static Node? Sheet => Puzzle?.Mode.Node.GetBelow<FontSizePopup>()?.Node.Find("Sheet");

    protected override void Furnish(Node screen)
    {
        base.Furnish(screen);
        // In front of the panel, which takes every touch beside it.
        screen.Layer = 2;
    }
}
