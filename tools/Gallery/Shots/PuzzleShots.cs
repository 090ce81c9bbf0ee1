namespace Gridlume.Gallery;

/// <summary>The classic puzzle in all its lights.</summary>
static class PuzzleShots
{
    public static readonly IReadOnlyDictionary<string, Action<Session>> All = new Dictionary<string, Action<Session>>
    {
        ["puzzle"] = session =>
        {
            session.Wait(1);
            session.OpenLevel(GameMode.Classic_WithoutTimer, "Ocean", 3);
            for (var i = 0; i < 3; i++)
            {
                session.DragWord(i);
                session.Wait(2);
            }
            HoldWord(session, 3);
        },
        ["puzzle-easy"] = Easy,
        ["puzzle-extreme"] = Extreme,
        ["puzzle-night"] = Night,
        ["puzzle-found"] = Found,
        ["puzzle-refused"] = Refused,
        ["puzzle-won"] = Won,
        ["timed"] = LastSeconds,
        ["special-notice"] = Special,
    };

    static void Night(Session session)
    {
        session.Wait(1);
        UserProfile.Instance.ToggleNightModeStatus();
        Play(session, DifficultyType.Extreme, found: 5);
    }

    static void Extreme(Session session) => Play(session, DifficultyType.Extreme, found: 6);

    static void Easy(Session session) => Play(session, DifficultyType.Easy, found: 1);

    /// <summary>A word was found just now.</summary>
    static void Found(Session session)
    {
        Play(session, DifficultyType.Hard, found: 2, drags: false);
        session.DragWord(2);
        session.Wait(.3);
    }

    static void Refused(Session session)
    {
        Play(session, DifficultyType.Hard, found: 2);
        session.Touch(TouchKind.Up, PuzzlePlay.Middle(PuzzlePlay.Grid.filledWords[2].Cells.ElementAt(1)));
        session.Wait(.2);
    }

    static void LastSeconds(Session session)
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

    static void Won(Session session)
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
        HoldWord(session, found);
    }

    /// <summary>The finger has come to the last letter but one.</summary>
    static void HoldWord(Session session, int index)
    {
        var next = PuzzlePlay.Grid.filledWords[index];
        session.Touch(TouchKind.Down, PuzzlePlay.Middle(next.First));
        session.Touch(TouchKind.Move, PuzzlePlay.Middle(next.Cells.ElementAt(next.Text.Length - 2)));
        session.Wait(.5);
    }
}
