using System.Numerics;
using Quillmoor.Controllers;

namespace Gridlume.Bench;

/// <summary>The frames of a level in which much moves. The target without a graphics card: under 8 ms in 95 of 100.</summary>
static class ModeFrames
{
    const double Target = 8;

    /// <summary>Frames of a finger on the board, and of the rows going on before the next.</summary>
    const int Dragging = 30, Moving = 60;

    /// <summary>Bytes of garbage that a frame may make where a large window is shared among the cores.</summary>
    const int Sharing = 4096;

    static GamePlay Screen => GamePlayData.instance!;

    /// <summary>The last section of the untimed rows, on the board that moves fastest and on the fullest. Moving alone makes next to no garbage.</summary>
    public static int Rising()
    {
        using var game = Start();
        var isMet = true;
        foreach (var size in new[] { 2, 3 })
        {
            UserProfile.Instance.upword_wot_grid_id = size;
            game.OpenLevel(GameMode.UpWord_NoTimer, "Animals");
            var mode = (RisingMode)Screen.Mode;
            // The same play in the slower sections warms everything up.
            while (mode.currentTimeScale < mode.Size.Pace + 1) DragAndWait(game, [], []);

            List<TimedFrame> dragged = [], moved = [];
            while (!UserProfile.Instance.isLevelComplete) DragAndWait(game, dragged, moved);
            isMet &= Report($"rising rows, {mode.Size.Name}, with drags", [.. dragged, .. moved]);
            var garbage = moved.Select(frame => frame.Garbage).Order().ToList();
            Console.WriteLine($"  only moving: {garbage[garbage.Count / 2]} bytes usually, any at all in {garbage.Count(bytes => bytes > 0)} of {garbage.Count} frames (new rows)");
            isMet &= garbage[garbage.Count / 2] <= Sharing;
            game.Turn(3);
        }
        return isMet ? 0 : 1;
    }

    /// <summary>Magnifiers and the combo on the largest board.</summary>
    public static int Powers()
    {
        using var game = Start();
        UserProfile.Instance.SetPowerCount(GameDataType.WordRevealPower, 99);
        List<TimedFrame> reveals = [], combos = [];
        for (var level = 0; level < 4; level++)
        {
            game.Run.Preferences.Delete("FreePowerComboGiven");
            game.OpenLevel(GameMode.Classic_WithoutTimer, "Ocean");
            for (var i = 0; i < 3; i++) Use(game, "btnMagnify", reveals);
            Use(game, "btnPowerCombo", combos);
        }
        var board = UserProfile.Instance.CurrentGridSize;
        return Report($"magnifier, {board}", reveals) & Report($"combo, {board}", combos) ? 0 : 1;
    }

    static TimedGame Start()
    {
        var game = new TimedGame();
        // No ads are to come between.
        Settings.Set("offline", "true");
        game.Turn(3);
        return game;
    }

    /// <summary>A finger sweeps along a row and finds nothing; then the rows go on.</summary>
    static void DragAndWait(TimedGame game, List<TimedFrame> dragged, List<TimedFrame> moved)
    {
        var start = Screen.Board.Window.Middle() with { X = -240 };
        game.Run.Touch(TouchKind.Down, start);
        for (var i = 1; i <= Dragging; i++)
        {
            game.Run.Touch(TouchKind.Move, start + new Vector2(480f * i / Dragging, 0));
            dragged.Add(game.Measure());
        }
        game.Run.Touch(TouchKind.Up, start);
        for (var i = 0; i < Moving && !UserProfile.Instance.isLevelComplete; i++) moved.Add(game.Measure());
    }

    static void Use(TimedGame game, string button, List<TimedFrame> frames)
    {
        game.Tap(button);
        do frames.Add(game.Measure());
        while (!InputController.CanInput);
        game.Turn(.5);
    }

    static bool Report(string what, List<TimedFrame> frames) => TimedGame.Report(what, [.. frames.Select(frame => frame.Milliseconds)]) < Target;
}
