/*
 * Starts the game in a window with a fresh data folder, taps its way to the theme chooser three
 * times, scrolls there, then starts a level, printing frame times for each stage. Everything runs
 * through Frame, which turns the game once and measures it; Turn repeats that for a time or until
 * a condition holds, and Report prints the figures. The steps depend on each other, since the taps
 * are at fixed places and need the screen that the step before has left open. It sets no target
 * and returns 0.
 */
using System.Diagnostics;
using System.Numerics;
using Gridlume.Desktop;
using Quillmoor.Controllers;

namespace Gridlume.Bench;

/// <summary>What a player feels of the way to a theme: how long the chooser takes to open, and what its frames cost while it scrolls.</summary>
static class ChooserFrames
{
    const int Frames = 900;

    public static int Time()
    {
        var folder = Directory.CreateTempSubdirectory("gridlume-bench-").FullName;
        using var window = new Window("Gridlume");
        using var run = Launch.Start(new() { DataFolder = folder, Content = typeof(Launch).Assembly, Seed = 1 });
        run.Preferences.SetInt("GDPRPopup", 1);
        run.Preferences.SetInt("PersionalizeEnabled", 1);
        run.Preferences.SetInt("HandHelp_MainScreen", 2);
        while (!LoadingScene.HasLeft) window.Turn(run);
        Turn(seconds: 4);

        for (var visit = 1; visit <= 3; visit++)
        {
            Tap(new(0, 110));
            var open = Stopwatch.GetTimestamp();
            var opening = Turn(3, () => StackManager.Instance.PeekScreenName() == "EpisodeScreen" && !GameUIController.Instance.IsLoading);
            Report($"visit {visit}: there after {Stopwatch.GetElapsedTime(open).TotalMilliseconds:0} ms", opening);
            Report("  then", Turn(1));
            // The last visit leaves the chooser open for the scrolling below.
            if (visit == 3) break;
            Tap(new(-268, 516));
            Turn(2);
        }

        var times = new List<double>();
        for (var i = 0; i < Frames; i++)
        {
            // Flung down and up again, as fast as a thumb does.
            if (i % 60 == 0) run.Wheel(run.Stage.Window.Width / 2f, run.Stage.Window.Height / 2f, i / 60 % 8 < 4 ? -6 : 6);
            times.Add(Frame());
        }
        Report($"scrolling at {run.Stage.Window.Width} x {run.Stage.Window.Height}", times);
        Turn(2);
        Tap(new(0, 250));
        var begun = Stopwatch.GetTimestamp();
        var starting = Turn(5, () => StackManager.Instance.PeekScreenName() == "GamePlay" && !GameUIController.Instance.IsLoading);
        Report($"level: there after {Stopwatch.GetElapsedTime(begun).TotalMilliseconds:0} ms", starting);
        Directory.Delete(folder, recursive: true);
        return 0;

        double Frame()
        {
            var start = Stopwatch.GetTimestamp();
            window.Turn(run);
            var time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            // Fills the frame up to about 16 ms, as a 60 Hz screen would. The wait is not in the
            // returned time: 5.4 ms of work is followed by a sleep of 10 ms.
            if (time < 16) Thread.Sleep((int)(16 - time));
            return time;
        }

        List<double> Turn(double seconds, Func<bool>? until = null)
        {
            var times = new List<double>();
            // The condition is asked before each frame, so one that already holds gives an empty
            // list. Without a condition the full time is used.
            for (var start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < seconds && until?.Invoke() != true;) times.Add(Frame());
            return times;
        }

        void Tap(Vector2 point)
        {
            run.Touch(TouchKind.Down, point);
            run.Touch(TouchKind.Up, point);
        }

        void Report(string what, List<double> times)
        {
            // Sorts the caller's list in place, and needs at least one time in it.
            times.Sort();
            Console.WriteLine($"{what}; frames {times[times.Count / 2]:0.0} ms usually, {times[times.Count * 95 / 100]:0.0} ms in 95 of 100, {times[^1]:0.0} ms at most");
        }
    }
}
