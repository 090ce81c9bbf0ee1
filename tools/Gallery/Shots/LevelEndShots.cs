/*
 * Brings a level to its end, or to a popup that interrupts it, one named entry for each picture.
 * Win plays a level through to its end, while OverPuzzle opens one, finds three words and lays a
 * popup over it. Entries that need an earlier state, such as levels already unlocked, write it
 * into the profile first, so that it is there when the level is won.
 */
namespace Gridlume.Gallery;

/// <summary>A level is won, lost, paused or left.</summary>
static class LevelEndShots
{
    public static readonly IReadOnlyDictionary<string, Action<Session>> All = new Dictionary<string, Action<Session>>
    {
        ["complete"] = session => Win(session, GameMode.Classic_WithoutTimer),
        ["complete-casual"] = session => Win(session, GameMode.Casual),
        ["complete-difficulty"] = session =>
        {
            session.Wait(1);
            UserProfile.Instance.CatDetailsList_WithoutTimer[0].lastUnlockedLevelMedium = 20;
            // 20 matches the level just set as last unlocked. Win is given no theme and so opens
            // Animals, which entry 0 has to be for the two to meet.
            Win(session, GameMode.Classic_WithoutTimer, 20);
        },
        ["complete-theme"] = session =>
        {
            const string theme = "Valentine";
            session.Wait(1);
            UserProfile.Instance.CatDetailsList_WithTimer.Find(category => category.categoryName == theme)!.categoryLastUnlockedLevels = 40;
            Win(session, GameMode.Classic_WithTimer, 40, theme);
        },
        ["complete-short"] = session =>
        {
            session.Wait(1);
            session.OpenLevel(GameMode.DailyPuzzle, difficulty: DifficultyType.Easy);
            session.FindWords(2);
            // Ends the level directly after two words, without the rest being found.
            GamePlayData.instance!.LevelResult();
            session.Wait(4);
        },
        ["gift"] = session =>
        {
            session.Wait(1);
            // Goes in before the win, so that whatever the win adds comes on top of 95.
            GiftBar.Casual.Add(95);
            Win(session, GameMode.Casual);
            session.Wait(2);
        },
        ["unlock"] = session =>
        {
            session.Wait(1);
            session.OpenLevel(GameMode.Classic_WithoutTimer);
            session.WinLevel();
            session.Wait(2);
            session.Tap("btnNextLevel");
            session.Wait(1);
        },
        ["rescue"] = session => OverPuzzle(session, "RescueForCWT", GameMode.Classic_WithTimer),
        ["fail"] = session => OverPuzzle(session, "LevelFailOfCWT", GameMode.Classic_WithTimer),
        ["without-timer"] = session => OverPuzzle(session, "PlayWithOutTimer", GameMode.Classic_WithTimer),
        ["pause"] = session => OverPuzzle(session, "GamePauseScreen"),
        ["quit-level"] = session => OverPuzzle(session, "QuitLevelScreen"),
    };

    static void Win(Session session, GameMode mode, int level = 12, string theme = "Animals")
    {
        session.Wait(1);
        session.OpenLevel(mode, theme, level);
        session.WinLevel();
        session.Wait(2);
    }

    /// <summary>A popup over a level in which some words have been found.</summary>
    static void OverPuzzle(Session session, string screen, GameMode mode = GameMode.Classic_WithoutTimer)
    {
        session.Wait(1);
        session.OpenLevel(mode, level: 12);
        session.FindWords(3);
        // A tournament is running, and loses points if the level is left.
        session.Run.Preferences.SetInt("IsTournamentRunning", 1);
        // Shown last, so that the popup finds the three words and the tournament flag in place.
        session.Show(screen);
    }
}
