using System.Diagnostics;
using Gridlume.Desktop;
using Quillmoor.Controllers;
using SkiaSharp;

namespace Gridlume.Bench;

/// <summary>
/// Time from the start of a process to its first picture, for the game and for the least that any program with a window does: one
/// rectangle. Only the published bench starts as the players' program does.
/// </summary>
static class FirstFrame
{
    const int Times = 15;

    record Rectangle : Picture
    {
        public override SKSize Size => new(200, 100);

        public override void Draw(SKCanvas canvas)
        {
            using var paint = new SKPaint { Color = SKColors.Orange };
            canvas.DrawRect(SKRect.Create(-100, -50, 200, 100), paint);
        }
    }

    public static int Compare()
    {
        var floor = Median("floor");
        var game = Median("game");
        Console.WriteLine($"first frame: game {game:0} ms, one rectangle {floor:0} ms, {game / floor:0.00} times as long");
        Console.WriteLine($"home screen: Classic can be pressed after {Median("classic"):0} ms, the last mode after {Median("modes"):0} ms");
        return 0;
    }

    /// <summary>The child process: shows one frame, or plays until a button of the home screen answers, and tells how old the process is.</summary>
    public static int Show(string what)
    {
        using var folder = new TemporaryFolder();
        if (what != "floor") Launch.WarmUp();
        using (var window = new Window("Gridlume"))
        {
            var options = new RunOptions { DataFolder = folder.Path, Content = typeof(Launch).Assembly };
            using var run = what == "floor" ? new Run(options) : Launch.Start(options);
            if (what == "floor") run.Root.Add(new Image(new Rectangle()));
            // The second launch of a player who has agreed to the privacy terms.
            run.Preferences.SetInt("PersionalizeEnabled", 1);
            window.Turn(run);
            if (what == "classic") while (!Answers("btnClassic")) window.Turn(run);
            if (what == "modes") while (!Answers("btnMultiplayer")) window.Turn(run);

            bool Answers(string button) =>
                LoadingScene.Leaves && InputController.CanInput && run.Root.FindBelow(button) is { Scale.X: >= 1 };
            Console.WriteLine((DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds);
        }
        return 0;
    }

    static double Median(string what)
    {
        var times = new List<double>();
        for (var i = 0; i < Times; i++)
        {
            using var child = ChildProcess.Start("first-frame-show", what);
            times.Add(double.Parse(child.StandardOutput.ReadLine()!));
            child.WaitForExit();
        }
        times.Sort();
        return times[Times / 2];
    }
}
