using Quillmoor.Controllers;
using SkiaSharp;

namespace Gridlume.Bench;

/// <summary>
/// Plays levels of all modes and matches in one game, and draws them. The first stage fills the caches; from then on, home must
/// not find more in memory than the records of those levels explain, nor any screen that was closed long ago.
/// </summary>
sealed class Growth : IDisposable
{
    const int Stages = 6;

    /// <summary>Bytes that a level may leave behind: its record, and its words in the word book. A screen that is kept weighs several times that.</summary>
    const int PerLevel = 8192;

    /// <summary>The share by which the whole process may vary: the allocators keep what they like.</summary>
    const double Slack = .15;

    static readonly GameMode[] Modes =
        [GameMode.Classic_WithTimer, GameMode.Classic_WithoutTimer, GameMode.Casual, GameMode.RushMode, GameMode.UpWord_Timer, GameMode.UpWord_NoTimer, GameMode.ExtraMode];

    sealed record Size(long Heap, long Process, int Nodes, int ClosedScreens);

    readonly Session game = new();
    readonly SKSurface window = SKSurface.Create(new SKImageInfo(320, 568));
    readonly List<WeakReference<Node>> screens = [];
    int levelsPlayed, matchesPlayed;

    public static int Check(int levels, int matches)
    {
        using var growth = new Growth();
        var sizes = Enumerable.Range(1, Stages).Select(stage => growth.PlayUpTo(levels * stage / Stages, matches * stage / Stages)).ToList();
        // Pooled buffers come and go, so of two neighboring stages the smaller one counts.
        var (warm, last) = (sizes[1..3].MinBy(size => size.Heap)!, sizes[^2..].MinBy(size => size.Heap)!);
        var perLevel = (last.Heap - warm.Heap) / ((levels + matches) / 2);
        var grows = perLevel > PerLevel || last.ClosedScreens > warm.ClosedScreens + 1
            || last.Process > warm.Process * (1 + Slack) || last.Nodes > warm.Nodes * (1 + Slack);
        Console.WriteLine($"{perLevel} bytes more for each level or match: the game {(grows ? "GROWS" : "keeps its size")}.");
        return grows ? 1 : 0;
    }

    Growth()
    {
        game.Run.Stage.Resize(320, 568);
        game.Run.Root.Add("Window").Add(new Drawing(window.Canvas));
        StackManager.GameWindowStackChangedEvent += (pushed, _) =>
        {
            if (pushed is not null) screens.Add(new(pushed));
        };
        game.Wait(1);
    }

    static string Top => StackManager.Instance.PeekScreenName();

    public void Dispose()
    {
        game.Dispose();
        window.Dispose();
    }

    Size PlayUpTo(int levels, int matches)
    {
        for (; levelsPlayed < levels; levelsPlayed++) PlayLevel(Modes[levelsPlayed % Modes.Length], 1 + levelsPlayed / Modes.Length % 9);
        for (; matchesPlayed < matches; matchesPlayed++) PlayMatch();
        // Pictures that aren't shown any more go after a while.
        game.Wait(120);
        var size = Measure();
        Console.WriteLine($"{levels,4} levels, {matches,3} matches: heap {size.Heap / 1e6:0.00} MB, process {size.Process / 1e6:0} MB, {size.Nodes} nodes, {size.ClosedScreens} closed screens kept");
        return size;
    }

    void PlayLevel(GameMode mode, int level)
    {
        UserProfile.CurrentSpecialMode = $"{(SubExtraMode)(level % 3)}";
        UserProfile.Instance.upword_wot_grid_id = 1;
        game.StartLevel(mode, "Animals", level);
        GoHome();
    }

    void PlayMatch()
    {
        LifeController.instance.RefillLifeOnInfiniteEnergy();
        game.StartMatch(grids: 1 + matchesPlayed % 2);
        game.FindInMatch();
        GoHome();
    }

    /// <summary>Through the level to its win, and past whatever ads, offers and results come with it.</summary>
    void GoHome()
    {
        for (var step = 0; step < 1000; step++)
        {
            game.Wait(Top == "GamePlay" ? .2 : 1);
            game.WaitFor("open gate", () => InputController.CanInput || game.TryGet("btnCloseAd") is not null, atMost: 30);
            if (game.Ad() is not null) game.SkipVideo();
            else if (Top == "MainScreen") return;
            else if (Top != "GamePlay") game.Back();
            else if (!UserProfile.Instance.isLevelComplete && PuzzlePlay.NextWord is { } word) game.DragWord(word);
        }
        throw new Fault($"No way leads home from {Top}.");
    }

    Size Measure()
    {
        game.Run.Files.Flush();
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        screens.RemoveAll(screen => !screen.TryGetTarget(out _));
        var closed = screens.Count(screen => screen.TryGetTarget(out var node) && !node.IsAlive);
        return new(GC.GetTotalMemory(forceFullCollection: false), Environment.WorkingSet, Count(game.Run.Root), closed);
    }

    static int Count(Node node) => 1 + node.Children.Sum(Count);

    /// <summary>A window that shows two frames a second, which is enough to have every picture made.</summary>
    sealed class Drawing(SKCanvas canvas) : Component, IUpdate
    {
        public void Update()
        {
            if (Run.Clock.Frame % 30 == 0) Run.Stage.Draw(canvas);
        }
    }
}
