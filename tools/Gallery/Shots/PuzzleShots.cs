namespace Gridlume.Gallery;

/// <summary>The puzzle in its other lights.</summary>
static class PuzzleShots
{
    public static void Night(Session session)
    {
        session.Wait(1);
        UserProfile.Instance.ToggleNightModeStatus();
        Play(session, DifficultyType.Extreme, found: 5);
    }

    public static void Extreme(Session session) => Play(session, DifficultyType.Extreme, found: 6);

    public static void Easy(Session session) => Play(session, DifficultyType.Easy, found: 1);

    /// <summary>A word was found just now.</summary>
    public static void Found(Session session)
    {
        Play(session, DifficultyType.Hard, found: 2, drags: false);
        session.DragWord(2);
        session.Wait(.3);
    }

    public static void Refused(Session session)
    {
        Play(session, DifficultyType.Hard, found: 2);
        session.Touch(TouchKind.Up, PuzzlePlay.Middle(PuzzlePlay.Grid.filledWords[2].Cells.ElementAt(1)));
        session.Wait(.2);
    }

    public static void LastSeconds(Session session)
    {
        session.Wait(1);
        session.OpenLevel(GameMode.Classic_WithTimer, "Space", 7);
        session.DragWord(0);
        session.WaitFor("end of the time", () => TimerController.Instance.RemainingTime < 8, atMost: 120);
    }

    public static void Special(Session session)
    {
        session.Wait(1);
        session.OpenLevel(GameMode.Classic_WithoutTimer, "Music", 5);
        UserProfile.Instance.isSpecialLevel = true;
        GamePlayData.instance!.LevelLoad(5);
        session.WaitForScreen("SpecialLevelNotification");
        session.Wait(1);
    }

    public static void Won(Session session)
    {
        Play(session, DifficultyType.Medium, found: 99, drags: false);
        session.Wait(1.1);
    }

    static void Play(Session session, DifficultyType difficulty, int found, bool drags = true)
    {
        session.Wait(1);
        session.OpenLevel(GameMode.Classic_WithoutTimer, "Ocean", 12, difficulty);
        for (var i = 0; i < Math.Min(found, PuzzlePlay.Grid.filledWords.Count); i++)
        {
            session.DragWord(i);
            session.Wait(.1);
        }
        if (!drags)
            return;
        session.Wait(5);
        var next = PuzzlePlay.Grid.filledWords[found];
        session.Touch(TouchKind.Down, PuzzlePlay.Middle(next.First));
        session.Touch(TouchKind.Move, PuzzlePlay.Middle(next.Cells.ElementAt(next.Text.Length - 2)));
        session.Wait(.5);
    }
}
