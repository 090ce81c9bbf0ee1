using System.Diagnostics;
using Gridlume.Desktop;
using Quillmoor.Controllers;

namespace Gridlume.Bench;

/// <param name="Garbage">Bytes.</param>
readonly record struct TimedFrame(double Milliseconds, long Garbage);

/// <summary>A game in a real window, at its home screen, whose frames are timed.</summary>
sealed class TimedGame : IDisposable
{
    readonly TemporaryFolder folder = new();
    readonly Window window = new("Gridlume");

    public TimedGame(int completedLevels = 0)
    {
        Run = Launch.Start(new() { DataFolder = folder.Path, Content = typeof(Launch).Assembly, Seed = 1 });
        Run.Preferences.SetInt("GDPRPopup", 1);
        Run.Preferences.SetInt("PersionalizeEnabled", 1);
        Run.Preferences.SetInt("TotalCompletedLevels", completedLevels);
        Run.SeeAllHelps();
        while (!LoadingScene.HasLeft) window.Turn(Run);
    }

    public Run Run { get; }

    /// <returns>Milliseconds of each frame.</returns>
    public List<double> Turn(double seconds, Func<bool>? until = null)
    {
        var times = new List<double>();
        for (var start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < seconds && until?.Invoke() != true;) times.Add(Frame());
        return times;
    }

    public TimedFrame Measure()
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        var time = Frame();
        return new(time, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>Taps what has that name on the screen in front, once no notice lies over it.</summary>
    public void Tap(string name)
    {
        var point = StackManager.Instance.PeekScreen()!.FindBelow(name)!.Middle();
        Turn(10, until: () => Run.Stage.Hit(point) is not TouchShield);
        Run.Touch(TouchKind.Down, point);
        Run.Touch(TouchKind.Up, point);
    }

    /// <summary>Taps, and reports how long it takes until a screen is there.</summary>
    public void Open(string button, string screen)
    {
        Tap(button);
        var start = Stopwatch.GetTimestamp();
        var times = Turn(5, until: IsThere);
        if (!IsThere()) throw new Fault($"{button} leads to {StackManager.Instance.PeekScreenName()}, not to {screen}.");
        Report($"{button} to {screen}: there after {Stopwatch.GetElapsedTime(start).TotalMilliseconds:0} ms", times);
        Report("  then", Turn(1));

        bool IsThere() => StackManager.Instance.PeekScreenName() == screen && !GameUIController.Instance.IsLoading;
    }

    /// <summary>Opens a screen as <see cref="Open"/> does, and closes it again.</summary>
    public void Visit(string button, string screen)
    {
        Open(button, screen);
        Tap("btnClose");
        Turn(2);
    }

    /// <summary>A late level of the hardest kind, with nothing open behind it, as on the player's way there.</summary>
    public void OpenLevel(GameMode mode, string theme)
    {
        while (StackManager.Instance.PeekScreen() is not null) StackManager.Instance.DeSpawnUIScreen();
        Turn(1);
        (UserProfile.CurrentGameMode, UserProfile.mode, UserProfile.CurrentLevel) = (mode, DifficultyType.Extreme, 20);
        UserProfile.category = CSVManager.Instance.SetCategoryAsCurrent(theme);
        StackManager.Instance.SpawnUIScreen("GamePlay");
        Turn(2.5);
    }

    /// <summary>Flings what is in the middle down and back up, twice, as fast as a thumb does.</summary>
    public void Scroll(string what)
    {
        const int frames = 960;
        var times = new List<double>();
        for (var i = 0; i < frames; i++)
        {
            if (i % 60 == 0) Run.Wheel(Run.Stage.Window.Width / 2f, Run.Stage.Window.Height / 2f, i / 60 % 8 < 4 ? -6 : 6);
            times.Add(Frame());
        }
        Report($"scrolling {what} at {Run.Stage.Window.Width} x {Run.Stage.Window.Height}", times);
        Turn(2);
    }

    /// <returns>What 95 of 100 frames stay under.</returns>
    public static double Report(string what, List<double> times)
    {
        times.Sort();
        Console.WriteLine($"{what}; frames {times[times.Count / 2]:0.0} ms usually, {times[times.Count * 95 / 100]:0.0} ms in 95 of 100, {times[^1]:0.0} ms at most");
        return times[times.Count * 95 / 100];
    }

    public void Dispose()
    {
        Run.Dispose();
        window.Dispose();
        folder.Dispose();
    }

    double Frame()
    {
        var start = Stopwatch.GetTimestamp();
        window.Turn(Run);
        var time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        if (time < 16) Thread.Sleep((int)(16 - time));
        return time;
    }
}
