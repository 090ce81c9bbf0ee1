/*
 * Variants of the help card that differ in title, text and letters, and in how three of them fill
 * the well above the letter row; the base card supplies the upper-case word and the rest of the
 * sheet.
 */
namespace Gridlume;

public sealed class HelpExtraModeUpperLower() : HelpCard(Lesson.UpperLower, "txtBigAndSmall", "txtHelpMixedCase", "txtMixCaseHelp");

public sealed class HelpExtraModeFillTheBlanks() : HelpCard(Lesson.FillTheBlanks, "txtFillTheGaps", "txtHelpBlanks", "txtLostLtrsHelp")
{
    /// <summary>
    /// Blanks the second letter, so "WORD" is written "W_RD"; the word needs at least two letters.
    /// </summary>
    protected override void AddTarget(Node well, string word) => base.AddTarget(well, $"{word[0]}_{word[2..]}");
}

public sealed class HelpExtraModeFindTheWord() : HelpCard(Lesson.FindTheWord, "txtHiddenWords", "txtHelpHidden", "txtLostLtrsHelp")
{
    /// <summary>The word is seen for a moment, and then no more.</summary>
    protected override void AddTarget(Node well, string word)
    {
        var boxes = well.Add("Boxes").Add(new LetterBoxes(42, 50) { Word = word });
        boxes.Every(FindTheWordTwist.Glimpse, () => boxes.IsLit = !boxes.IsLit);
    }
}

/// <summary>Rush has no preference of its own.</summary>
public sealed class HelpRushMode() : HelpCard(Lesson.UpperLower, "txtRush", "txtHelpRush", "txtRushModeHelpLetters")
{
    protected override void AddTarget(Node well, string word)
    {
        // The word ends at 52, where the bar begins.
        base.AddTarget(well.AddArea("Above", 0, 2, well.Width, 50), word);
        well.AddBar("Time", 24, 52, well.Width - 48, 12, share: .7f);
    }
}
