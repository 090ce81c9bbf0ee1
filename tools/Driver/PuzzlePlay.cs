using System.Numerics;
using GamePlayLogic;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Plays levels in a session, as a player who knows where the words are.</summary>
public static class PuzzlePlay
{
    public static Grid Grid => GamePlayData.instance!.Board.Grid;

    public static PuzzleMode Mode => GamePlayData.instance!.Mode;

    /// <summary>One that counts just now, and can be reached.</summary>
    public static WORD? NextWord => Mode.Hinted(Mode is RisingMode ? GameDataType.WordRevealPower : GameDataType.CharRevealPower);

    public static void OpenExtraLevel(this Session session, SubExtraMode twist, int level = 2)
    {
        UserProfile.CurrentSpecialMode = $"{twist}";
        session.OpenLevel(GameMode.ExtraMode, level: level);
    }

    /// <summary>Opens a level as the screens that choose one do, and waits until it can be played.</summary>
    public static void OpenLevel(this Session session, GameMode mode, string category = "Ocean", int level = 2, DifficultyType difficulty = DifficultyType.Medium)
    {
        session.StartLevel(mode, category, level, difficulty);
        session.WaitForBoard();
    }

    /// <summary>The same without the wait, for a level that begins with a help or a notice.</summary>
    public static void StartLevel(this Session session, GameMode mode, string category = "Ocean", int level = 2, DifficultyType difficulty = DifficultyType.Medium)
    {
        UserProfile.CurrentGameMode = mode;
        UserProfile.mode = mode == GameMode.Classic_WithTimer ? DifficultyType.WithTimer : difficulty;
        UserProfile.category = CSVManager.Instance.SetCategoryAsCurrent(category);
        UserProfile.CurrentLevel = level;
        StackManager.Instance.SpawnUIScreen("GamePlay");
    }

    public static void WaitForBoard(this Session session) =>
        session.WaitFor("board to play on", () => StackManager.Instance.PeekScreenName() == "GamePlay" && InputController.CanInput);

    /// <summary>Finds words that are still to be found.</summary>
    public static void FindWords(this Session session, int count = int.MaxValue)
    {
        for (; count > 0 && !UserProfile.Instance.isLevelComplete; count--)
        {
            session.WaitFor("word to find", () => UserProfile.Instance.isLevelComplete || NextWord is not null && InputController.CanInput);
            if (UserProfile.Instance.isLevelComplete) return;
            var word = NextWord!;
            session.DragWord(word);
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

    public static void DragWord(this Session session, int index) => session.DragWord(Grid.filledWords[index]);

    public static void DragWord(this Session session, WORD word) => session.Drag([Middle(word.First), Middle(word.Last)]);

    /// <summary>Middle of a cell, as a point of the canvas.</summary>
    public static Vector2 Middle(Cell cell)
    {
        var board = GamePlayData.instance!.Board;
        return board.Node.ToCanvas(board.Middle(cell));
    }
}
