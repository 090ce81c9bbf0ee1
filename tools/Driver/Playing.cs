using GamePlayLogic;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Levels, played as a player who sees every word at once.</summary>
public static class Playing
{
    static PuzzleBoard Board => GamePlayData.instance!.Board;

    /// <summary>Opens a level and waits until it can be played.</summary>
    public static void OpenLevel(this Session session, GameMode mode, int level = 2, string category = "Ocean", DifficultyType difficulty = DifficultyType.Medium)
    {
        session.Wait(1);
        UserProfile.CurrentGameMode = mode;
        UserProfile.mode = mode == GameMode.Classic_WithTimer ? DifficultyType.WithTimer : difficulty;
        UserProfile.category = CSVManager.Instance.SetCategoryAsCurrent(category);
        UserProfile.CurrentLevel = level;
        StackManager.Instance.SpawnUIScreen("GamePlay");
        session.WaitForBoard();
    }

    public static void WaitForBoard(this Session session) =>
        session.WaitFor("board to play on", () => StackManager.Instance.PeekScreenName() == "GamePlay" && InputController.CanInput && Board.Grid.filledWords.Exists(word => !word.isCompleted));

    /// <summary>Drags over words that are still to be found.</summary>
    public static void FindWords(this Session session, int count = int.MaxValue)
    {
        foreach (var word in Board.Grid.filledWords.Where(word => !word.isCompleted).Take(count).ToArray())
        {
            session.Drag([Middle(word.First), Middle(word.Last)]);
            session.Wait(.1);
        }
    }

    /// <summary>Finds all words and waits for the screen that follows.</summary>
    public static void WinLevel(this Session session, string followedBy = "LevelComplete")
    {
        session.FindWords();
        session.WaitFor(followedBy, () => StackManager.Instance.PeekScreenName() == followedBy);
    }

    static System.Numerics.Vector2 Middle(Cell cell) => Board.Node.ToCanvas(Board.Middle(cell));
}
