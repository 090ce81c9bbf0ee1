using System.Diagnostics;
using System.Numerics;
using GamePlayLogic;
using Gridlume.Desktop;
using Quillmoor.Controllers;

namespace Gridlume.Bench;

/// <summary>
/// What a frame costs, drawn and shown, while a finger drags over the largest board with ten marked words. The target without a
/// graphics card: under 8 ms in 95 of 100 frames, without garbage.
/// </summary>
static class DragFrames
{
    const int Marked = 10, Warmup = 6000, Frames = 1200;

    public static int Time()
    {
        var folder = Directory.CreateTempSubdirectory("gridlume-bench-").FullName;
        using var window = new Window("Gridlume");
        using var run = Launch.Start(new() { DataFolder = folder, Content = typeof(Launch).Assembly, Seed = 1 });
        run.Preferences.SetInt("GDPRPopup", 1);
        run.Preferences.SetInt("PersionalizeEnabled", 1);
        run.SeeAllHelps();
        while (!LoadingScene.HasLeft)
            window.Turn(run);
        Wait(window, run, 1);

        UserProfile.CurrentGameMode = GameMode.Classic_WithoutTimer;
        UserProfile.mode = DifficultyType.Extreme;
        UserProfile.category = CSVManager.Instance.SetCategoryAsCurrent("Ocean");
        UserProfile.CurrentLevel = 20;
        // As on the player's way there, the home screen is gone: open behind the puzzle, it would count in every frame.
        StackManager.Instance.DeSpawnUIScreen();
        StackManager.Instance.SpawnUIScreen("GamePlay");
        Wait(window, run, 2.5);

        var board = GamePlayData.instance!.Board;
        foreach (var word in board.Grid.filledWords.Take(Marked))
        {
            Touch(TouchKind.Down, word.First);
            Touch(TouchKind.Move, word.Last);
            Touch(TouchKind.Up, word.Last);
            Wait(window, run, .1);
        }
        Wait(window, run, 3);

        // Round the board in long sweeps, through every direction and length.
        var middle = board.Middle(new Cell(6, 5));
        Touch(TouchKind.Down, new Cell(6, 5));
        var times = new double[Frames];
        var garbage = new long[Frames];
        for (var i = -Warmup; i < Frames; i++)
        {
            var (sin, cos) = MathF.SinCos(i / 90f);
            TouchAt(TouchKind.Move, middle + new Vector2(cos, sin) * 280 * MathF.Abs(MathF.Sin(i / 37f)));
            var (start, bytes) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
            window.Turn(run);
            if (i < 0)
                continue;
            (times[i], garbage[i]) = (Stopwatch.GetElapsedTime(start).TotalMilliseconds, GC.GetAllocatedBytesForCurrentThread() - bytes);
        }
        Array.Sort(times);
        Array.Sort(garbage);
        var found = board.Grid.filledWords.Count(word => word.isCompleted);
        Console.WriteLine($"{board.Grid.cols} x {board.Grid.rows}, {found} marked words, {run.Stage.Window.Width} x {run.Stage.Window.Height} pixels");
        Console.WriteLine($"frame: {times[Frames / 2]:0.0} ms usually, {times[Frames * 95 / 100]:0.0} ms in 95 of 100, {times[^1]:0.0} ms at most");
        Console.WriteLine($"garbage: {garbage[Frames / 2]} bytes usually, {garbage[Frames * 95 / 100]} in 95 of 100, {garbage[^1]} at most");
        Directory.Delete(folder, recursive: true);
        return times[Frames * 95 / 100] < 8 ? 0 : 1;

        void Touch(TouchKind kind, Cell cell) => TouchAt(kind, board.Middle(cell));

        void TouchAt(TouchKind kind, Vector2 place) => run.Touch(kind, board.Node.ToCanvas(place));
    }

    static void Wait(Window window, Run run, double seconds)
    {
        for (var end = Stopwatch.GetTimestamp() + seconds * Stopwatch.Frequency; Stopwatch.GetTimestamp() < end;)
            window.Turn(run);
    }
}
