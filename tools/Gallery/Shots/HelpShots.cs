/*
 * Brings a session to each help, over the level, screen or theme list that it explains. Some helps
 * are brought up by the game itself: Meet, Drag, Skip and Tour forget that the player has seen
 * them, then play to where they appear. Others are spawned outright: Over does so above a running
 * level, Page without one. Follow chains the two ways. Most paths end in WaitForHelp, so the
 * picture is not taken before the help is there.
 */
using Quillmoor.Controllers;

namespace Gridlume.Gallery;

/// <summary>Every help, over what it explains.</summary>
static class HelpShots
{
    public static readonly IReadOnlyDictionary<string, Action<Session>> All = new Dictionary<string, Action<Session>>
    {
        ["help-drag"] = session => Drag(session, "Animals"),
        ["help-drag-across"] = session => Drag(session, "RoadTrip"),
        ["help-drag-night"] = session =>
        {
            // This toggles the mode and does not set it, so it relies on the session starting by
            // day.
            UserProfile.Instance.ToggleNightModeStatus();
            Drag(session, "Nature");
        },
        ["help-drag-rising"] = session => Meet(session, Lesson.RisingDrag, GameMode.UpWord_Timer, level: 1, seconds: 1),
        ["help-rising-words"] = session => Over(session, Lesson.RisingWords.Screen, GameMode.UpWord_Timer),
        ["help-rising-clock"] = session => Meet(session, Lesson.RisingClock, GameMode.UpWord_Timer),
        ["help-time-limit"] = session => Meet(session, Lesson.TimeLimit, GameMode.Classic_WithTimer),
        ["help-random-theme"] = session => Meet(session, Lesson.RandomCategory, GameMode.Casual),
        ["help-word-clock"] = session => Meet(session, Lesson.WordClock, GameMode.RushMode),
        ["help-rush-clock"] = session => Over(session, Lesson.RushClock.Screen, GameMode.RushMode, found: 0),
        ["help-first-daily-word"] = session => Over(session, Lesson.FirstDailyWord.Screen, GameMode.DailyPuzzle),
        ["help-gift"] = session => Over(session, Lesson.Gift.Screen, before: () => InGameGIftAnim.Add(PuzzlePlay.Mode)),
        ["help-power"] = session => Over(session, Lesson.Reveal.Screen),
        ["help-pencil"] = session => Over(session, Lesson.Letter.Screen),
        ["help-tap-button"] = session => Over(session, Lesson.TapButton.Screen, before: () => session.Forget(Lesson.TapWord)),
        ["help-tap-word"] = session => Over(session, Lesson.TapWord.Screen),
        ["help-combo"] = session => Meet(session, Lesson.Combo, GameMode.Classic_WithoutTimer),
        ["help-eye"] = session =>
        {
            // The special mode is read from the profile, so it has to be there before Meet starts
            // the level.
            UserProfile.CurrentSpecialMode = nameof(SubExtraMode.FindTheWord);
            Meet(session, Lesson.Eye, GameMode.ExtraMode, level: 1);
        },
        ["help-line-and-font"] = session => Over(session, Lesson.LineAndFont.Screen),
        ["help-pattern"] = session => Follow(session, Lesson.LineAndFont, Lesson.Pattern),
        ["help-font-size"] = session => Over(session, Lesson.FontSize.Screen),
        ["help-font-panel"] = session => Follow(session, Lesson.FontSize, Lesson.FontPanel),
        ["help-special"] = session => Over(session, Lesson.SpecialLevel.Screen),
        ["help-skip"] = Skip,
        ["help-skip-question"] = session => Over(session, Lesson.SkipQuestion.Screen),
        ["help-mixed-case"] = session => Page(session, Lesson.UpperLower.Screen),
        ["help-blanks"] = session => Page(session, Lesson.FillTheBlanks.Screen),
        ["help-hidden"] = session => Page(session, Lesson.FindTheWord.Screen),
        ["help-rush"] = session => Page(session, "HelpExtraModeRush"),
        ["help-daily"] = session => Page(session, "DailyChallangeInfo"),
        ["help-map"] = session =>
        {
            // Forgotten before the map is shown, because the map brings this help up by itself;
            // only the map's own name is given to Page.
            session.Forget(Lesson.FirstMapLevel);
            Page(session, "EpisodeScreenRush");
            session.WaitForHelp(Lesson.FirstMapLevel.Screen);
        },
        ["help-themes"] = session => Tour(session, "CategoryHelpShown"),
        ["help-difficulty-tour"] = session => Tour(session, "GridHelpShown"),
        ["help-difficulties"] = session =>
        {
            ChooserShots.Open(session);
            Page(session, Lesson.Difficulties.Screen);
        },
        ["help-first-timed"] = session => OverTimedThemes(session, Lesson.FirstTimedLevel.Screen),
        ["help-first-timed-theme"] = session => OverTimedThemes(session, "HelpClassicWithTimerEpisode1"),
        ["help-first-theme"] = session => OverTimedThemes(session, nameof(HelpClassicEpisodeFirstLevel)),
        ["help-video"] = session => Video(session, times: 0, nameof(HelpClassicEpisodeVideo)),
        ["help-video-again"] = session => Video(session, times: 1, nameof(HelpClassicEpisodeVideo1)),
    };

    /// <summary>
    /// The theme decides the look of the grid behind the help; the level is the first one at the
    /// easy setting, as a new player would meet it.
    /// </summary>
    static void Drag(Session session, string theme)
    {
        session.Wait(1);
        session.Forget(Lesson.Drag);
        session.StartLevel(GameMode.Classic_WithoutTimer, theme, 1, DifficultyType.Easy);
        session.WaitForHelp(Lesson.Drag.Screen);
        session.Wait(.8);
    }

    /// <summary>A help that the level brings by itself.</summary>
    static void Meet(Session session, Lesson lesson, GameMode mode, int level = 12, double seconds = 0)
    {
        session.Wait(1);
        // The lesson must be forgotten before the level starts, or the level would take it as
        // seen, and the wait for its screen would be in vain.
        session.Forget(lesson);
        session.StartLevel(mode, "Animals", level);
        session.WaitForHelp(lesson.Screen);
        session.Wait(seconds);
    }

    /// <summary>
    /// Unlike Meet, this spawns the help itself, so it need not be forgotten first. The action in
    /// before runs once the words are found and just before the help appears, for helps that need
    /// something on the level to point at. With found at 0 the grid is left untouched.
    /// </summary>
    static void Over(Session session, string screen, GameMode mode = GameMode.Classic_WithoutTimer, Action? before = null, int found = 1)
    {
        session.Wait(1);
        session.OpenLevel(mode, "Animals", 12);
        session.FindWords(found);
        session.Wait(1);
        before?.Invoke();
        StackManager.Instance.SpawnUIScreen(screen);
        session.WaitForHelp(screen);
    }

    /// <summary>The help that the hand of another leads to.</summary>
    static void Follow(Session session, Lesson first, Lesson second)
    {
        // Only the second lesson is forgotten: the first is spawned by Over in any case, while the
        // second has to come up by itself after the tap on the hand.
        session.Forget(second);
        Over(session, first.Screen);
        session.Tap("HandButton");
        session.WaitForHelp(second.Screen);
    }

    /// <summary>Long enough for the hand to be on its way.</summary>
    static void Page(Session session, string screen) => session.Show(screen, seconds: 1.6);

    static void OverTimedThemes(Session session, string screen)
    {
        // The timed list is opened first because these helps lie over it, as an old player sees
        // it.
        ChooserShots.Timed(session);
        Page(session, screen);
        session.WaitForHelp(screen);
    }

    /// <param name="times">How often a video help has been shown before.</param>
    static void Video(Session session, int times, string screen)
    {
        ChooserShots.Timed(session);
        // Set once the chooser is open but before callVideoHelp starts, so that the call below
        // finds this count.
        session.Run.Preferences.SetInt("videoHelp", times);
        var chooser = EpisodeScreen.Instance!;
        // Counts the open themes from the start of the list up to the first locked one: open,
        // open, locked, open gives 2, which is also the index of that locked theme. If the first
        // is locked the count is 0.
        chooser.Start(chooser.callVideoHelp(chooser.WithTimer.Displayed.TakeWhile(CategoryLocks.IsOpen).Count()));
        session.WaitForHelp(screen);
    }

    static void Skip(Session session)
    {
        // Forgotten before the special level is set up, since this help comes after btnPlay and
        // not from a spawn here.
        session.Forget(Lesson.Skip);
        PuzzleShots.Special(session);
        session.Tap("btnPlay");
        session.WaitForHelp(Lesson.Skip.Screen);
    }

    static void Tour(Session session, string key)
    {
        // With the key gone the chooser takes the tour as not yet shown. It must go before the
        // chooser opens, which happens here as for a newcomer.
        session.Run.Preferences.Delete(key);
        ChooserShots.Open(session);
    }
}
