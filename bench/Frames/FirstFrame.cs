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
    const double WantedFirstFrame = 1.2, WantedClassic = 2.9;

    static readonly string[] Moments = ["floor", "game", "classic", "modes"];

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
        // In turns, so that whatever else the machine does meets all of them alike.
        var starts = Enumerable.Repeat(Moments, Times).SelectMany(turn => turn).ToLookup(what => what, Time);
        var (floor, game, classic) = (Median("floor"), Median("game"), Median("classic"));
        Console.WriteLine($"first frame: game {game:0} ms, one rectangle {floor:0} ms, {game / floor:0.00} times as long (wanted: {WantedFirstFrame:0.00} at most)");
        Console.WriteLine($"Classic can be pressed after {classic:0} ms, {classic / game:0.0} times the first frame (wanted: {WantedClassic} at most)");
        Console.WriteLine($"the last mode after {Median("modes"):0} ms");
        return game / floor <= WantedFirstFrame && classic / game <= WantedClassic ? 0 : 1;

        double Median(string what) => starts[what].Order().ElementAt(Times / 2);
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

    static double Time(string what)
    {
        using var child = ChildProcess.Start("first-frame-show", what);
        var milliseconds = double.Parse(child.StandardOutput.ReadLine()!);
        child.WaitForExit();
        return milliseconds;
    }
}
