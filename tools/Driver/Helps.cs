using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Most stories are told of a player whom no help stops any more.</summary>
public static class Helps
{
    /// <summary>Those that open by themselves.</summary>
    static readonly IReadOnlyList<Lesson> Lessons =
    [
        Lesson.Drag, Lesson.TimeLimit, Lesson.RandomCategory, Lesson.TapWord, Lesson.Eye, Lesson.Combo,
        Lesson.LineAndFont, Lesson.Pattern, Lesson.FontSize, Lesson.FontPanel,
        Lesson.SpecialLevel, Lesson.Skip, Lesson.SkipQuestion, Lesson.UpperLower, Lesson.FillTheBlanks, Lesson.FindTheWord,
        Lesson.WordClock, Lesson.FirstDailyWord, Lesson.RisingDrag, Lesson.RisingClock, Lesson.Difficulties, Lesson.FirstMapLevel,
    ];

    static IEnumerable<string> Keys => Lessons.Select(lesson => lesson.Key).Concat(["CategoryHelpShown", "GridHelpShown"]);

    public static void SeeAllHelps(this Run run)
    {
        run.Preferences.SetInt("HandHelp_MainScreen", 2);
        foreach (var key in Keys) run.Preferences.SetInt(key, 1);
    }

    /// <summary>Makes the player one who hasn't seen these helps; without any, a newcomer to all beyond the home screen.</summary>
    public static void Forget(this Session session, params Lesson[] lessons)
    {
        foreach (var key in lessons.Length > 0 ? lessons.Select(lesson => lesson.Key) : Keys) session.Run.Preferences.Delete(key);
    }

    /// <summary>Until it has said what it has to say, and can be answered.</summary>
    public static void WaitForHelp(this Session session, string screen)
    {
        session.WaitFor(screen, () => StackManager.Instance.PeekScreenName() == screen, atMost: 15);
        var help = StackManager.Instance.PeekScreen()!;
        session.Frame();
        session.WaitFor("its text", () => help.GetBelow<Label>() is not null && InputController.CanInput);
        session.Wait(.5);
    }
}
