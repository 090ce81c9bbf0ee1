using System.Numerics;
using GamePlayLogic;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Plays levels in a session, as a player who knows where the words are.</summary>
public static class PuzzlePlay
{
    public static Grid Grid => GamePlayData.instance!.Board.Grid;

    /// <summary>Opens a level as the screens that choose one do, and waits until it can be played.</summary>
    public static void OpenLevel(this Session session, GameMode mode, string category, int level, DifficultyType difficulty = DifficultyType.Medium)
    {
        UserProfile.CurrentGameMode = mode;
        UserProfile.mode = mode == GameMode.Classic_WithTimer ? DifficultyType.WithTimer : difficulty;
        UserProfile.category = CSVManager.Instance.SetCategoryAsCurrent(category);
        UserProfile.CurrentLevel = level;
        StackManager.Instance.SpawnUIScreen("GamePlay");
        session.WaitFor("board to play on", () => InputController.CanInput);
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
