using System.Numerics;
using SkiaSharp;

namespace Gridlume;

/// <summary>
/// Plays the game without a window: time passes only when told to, and it is touched, read and left as a player would. An error
/// that the game logs fails the session, unless it was expected.
/// </summary>
public sealed class Session : IDisposable
{
    public const double FrameTime = 1 / 60.0;

    /// <summary>When a game begins unless it is told otherwise: a Monday, at noon.</summary>
    public static readonly DateTimeOffset FirstDay = new(2026, 6, 1, 12, 0, 0, TimeSpan.Zero);

    readonly TemporaryFolder? ownFolder;
    readonly List<string> errors = [];
    bool ended;

    /// <param name="folder">Where the player's data is; without one, a new player begins in a folder that goes with the session.</param>
    /// <param name="start">
    /// Starts a run: by default at the home screen, for a player who has agreed to the privacy terms and seen every help.
    /// <see cref="Launch.Start"/> begins as the program does.
    /// </param>
    public Session(string? folder = null, Func<RunOptions, Run>? start = null, DateTimeOffset? now = null, int seed = 1)
    {
        Folder = folder ?? (ownFolder = new()).Path;
        var options = new RunOptions { DataFolder = Folder, Seed = seed, Now = now ?? FirstDay, Content = typeof(Launch).Assembly };
        Run = (start ?? AtHome)(options);
        Run.Log.Written += entry =>
        {
            if (entry.Kind >= LogKind.Error) errors.Add(entry.Message + entry.Stack);
        };
    }

    /// <summary>A frame is over.</summary>
    public event Action? Framed;

    public Run Run { get; }

    public string Folder { get; }

    /// <summary>Takes each frame of the game in hand, to time it or to draw after it. It is given the frame to run.</summary>
    public Action<Action> Host { get; set; } = frame => frame();

    /// <summary>All texts on the screen, in drawing order.</summary>
    public IEnumerable<string> Texts => Labels.Select(t => t.Value);

    public IEnumerable<Text> Labels => Visible(Run.Root).SelectMany(n => n.GetAll<Text>()).Where(t => t.IsRunning && t.Value != "");

    /// <summary>Whether a frame waits until the pool threads have made their pictures. A host that keeps real time doesn't want that.</summary>
    public bool AwaitsPictures { get; set; } = true;

    public void Frame() => FrameWith(null);

    /// <summary>A frame that begins with something done to the game, as a press would do it.</summary>
    public void FrameWith(Action? deed)
    {
        // Simulated time must not outrun the threads that draw beforehand, nor the cloud.
        if (AwaitsPictures) Run.Stage.Images.Preparing.Wait();
        Run.State<CloudLink>().Idle.Wait();
        Run.State<CacheWork>().Await();
        Host(() =>
        {
            deed?.Invoke();
            Run.Frame(FrameTime);
        });
        Run.Sound.Advance(FrameTime);
        Framed?.Invoke();
    }

    public void Wait(double seconds)
    {
        for (var end = Run.Clock.RealTime + seconds - FrameTime / 2; Run.Clock.RealTime < end;) Frame();
    }

    /// <summary>Waits for something to become true, and says what was missing if it doesn't.</summary>
    public void WaitFor(string what, Func<bool> condition, double atMost = 10)
    {
        for (var end = Run.Clock.RealTime + atMost; !condition();)
        {
            if (Run.Clock.RealTime > end) throw new TimeoutException($"After {atMost} s: no {what}. On screen: {string.Join(" | ", Texts)}");
            Frame();
        }
    }

    /// <summary>Makes the player one who has won so many levels.</summary>
    public void HasWon(int levels) => Run.Preferences.SetInt(Career.LevelsWonKey, levels);

    public bool Sees(string text) => Texts.Any(t => t.Contains(text));

    /// <summary>The frontmost node of that name that is shown.</summary>
    public Node Get(string name) => TryGet(name) ?? throw new OutOfReachException($"There is no \"{name}\" on the screen: {string.Join(" | ", Texts)}");

    public Node? TryGet(string name) => Visible(Run.Root).LastOrDefault(n => n.Name == name);

    public void Tap(string name) => Tap(Get(name));

    public void Tap(Node node)
    {
        var middle = node.Middle();
        if ((Run.Stage.Hit(middle) as Component)?.Node is not { } hit || !IsWithin(hit, node) && !IsWithin(node, hit))
            throw new OutOfReachException($"\"{node.Name}\" can't be touched: {(Run.Stage.Hit(middle) as Component)?.ToString() ?? "nothing"} is in the way.");
        Touch(TouchKind.Down, middle);
        Frame();
        Touch(TouchKind.Up, middle);
        Frame();
    }

    /// <summary>Drags through points of the canvas, a frame for each step of the way.</summary>
    public void Drag(IReadOnlyList<Vector2> points, int stepsBetween = 4)
    {
        Touch(TouchKind.Down, points[0]);
        Frame();
        for (var i = 1; i < points.Count; i++)
        {
            for (var step = 1; step <= stepsBetween; step++)
            {
                Touch(TouchKind.Move, Vector2.Lerp(points[i - 1], points[i], step / (float)stepsBetween));
                Frame();
            }
        }
        Touch(TouchKind.Up, points[^1]);
        Frame();
    }

    public void Touch(TouchKind kind, Vector2 point) => Run.Touch(kind, point);

    public void Back()
    {
        Run.Press(Key.Back);
        Frame();
    }

    /// <summary>Draws the screen into a PNG file, as a window of that size would show it.</summary>
    public void Save(string file, int width = 640, int height = 1136)
    {
        var stage = Run.Stage;
        stage.Resize(width, height);
        Wait(.25);
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        stage.Draw(surface.Canvas, always: true);
        using var image = surface.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        File.WriteAllBytes(file, png.ToArray());
    }

    /// <summary>The errors logged so far; reading them forgives them.</summary>
    public IReadOnlyList<string> TakeErrors()
    {
        var taken = errors.ToArray();
        errors.Clear();
        return taken;
    }

    /// <summary>Closes the game as closing the window does. The data folder stays, for the next session.</summary>
    public void Close()
    {
        if (ended) return;
        ended = true;
        Run.Dispose();
    }

    public void Dispose()
    {
        Close();
        ownFolder?.Dispose();
        if (errors.Count > 0) throw new InvalidOperationException("The game logged errors:\n" + string.Join("\n", errors));
    }

    public static Run AtHome(RunOptions options) => AtHome(Launch.Prepare(options));

    /// <param name="run">One that shows nothing yet.</param>
    public static Run AtHome(Run run)
    {
        AtHomeWithDailyCard(run);
        DailyRewardManager.Instance.DailyRewardCollected();
        // Nor is the day's puzzle announced.
        run.Preferences.SetInt("NewDailyPuzlePopUp", 1);
        return run;
    }

    /// <summary>Today's card hasn't been turned yet, so it greets a player who comes back.</summary>
    public static Run AtHomeWithDailyCard(RunOptions options) => AtHomeWithDailyCard(Launch.Prepare(options));

    static Run AtHomeWithDailyCard(Run run)
    {
        run.Preferences.SetInt("GDPRPopup", 1);
        run.Preferences.SetInt("PersionalizeEnabled", 1);
        run.SeeAllHelps();
        run.Scenes.Load("MainScene");
        // A tournament would walk into every story with its invitation; see JoinTournament.
        TournamentController.Instance.Enabled = false;
        run.Frame(0);
        return run;
    }

    static bool IsWithin(Node? node, Node other)
    {
        for (; node is not null; node = node.Parent)
            if (node == other) return true;
        return false;
    }

    static IEnumerable<Node> Visible(Node node) =>
        !node.Active || node.Opacity <= 0 || node.Scale == default ? [] : node.Children.SelectMany(Visible).Prepend(node);
}
