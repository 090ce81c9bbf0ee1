using System.Numerics;
using GamePlayLogic;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Plays levels in a session, as a player who knows where the words are.</summary>
public static class PuzzlePlay
{
    public static Grid Grid => GamePlayData.instance!.Board.Grid;

    /// <summary>Opens a level as the screens that choose one do, and waits until it can be played.</summary>
    public static void OpenLevel(this Session session, GameMode mode, string category = "Ocean", int level = 2, DifficultyType difficulty = DifficultyType.Medium)
    {
        UserProfile.CurrentGameMode = mode;
        UserProfile.mode = mode == GameMode.Classic_WithTimer ? DifficultyType.WithTimer : difficulty;
        UserProfile.category = CSVManager.Instance.SetCategoryAsCurrent(category);
        UserProfile.CurrentLevel = level;
        StackManager.Instance.SpawnUIScreen("GamePlay");
        session.WaitForBoard();
    }

    public static void WaitForBoard(this Session session) =>
        session.WaitFor("board to play on", () => StackManager.Instance.PeekScreenName() == "GamePlay" && InputController.CanInput);

    /// <summary>Finds words that are still to be found.</summary>
    public static void FindWords(this Session session, int count = int.MaxValue)
    {
        for (; count > 0 && Grid.filledWords.FindIndex(word => !word.isCompleted) is >= 0 and var next; count--)
        {
            var word = Grid.filledWords[next];
            session.DragWord(next);
            if (!word.isCompleted) throw new InvalidOperationException($"\"{word.Text}\" was not taken. On screen: {string.Join(" | ", session.Texts)}");
            session.Wait(.1);
        }
    }

    /// <summary>Finds all words and waits for the screen that follows.</summary>
    public static void WinLevel(this Session session)
    {
        session.FindWords();
        session.WaitFor("end of the level", () => StackManager.Instance.PeekScreenName() != "GamePlay");
    }

    public static void DragWord(this Session session, int index)
    {
        var word = Grid.filledWords[index];
        session.Drag([Middle(word.First), Middle(word.Last)]);
    }

    /// <summary>Middle of a cell, as a point of the canvas.</summary>
    public static Vector2 Middle(Cell cell)
    {
        var board = GamePlayData.instance!.Board;
        return board.Node.ToCanvas(board.Middle(cell));
    }
}
