namespace Gridlume;

/// <summary>Which of the registered screens and templates have been shown, in all the games that it watches.</summary>
public sealed class Sightings
{
    /// <summary>How the paths of those begin that are opened by name.</summary>
    public const string Screens = "UIScreen/";

    readonly HashSet<string> registered = [], seen = [];
    readonly Lock turn = new();

    /// <summary>Their paths.</summary>
    public IReadOnlyList<string> Unseen
    {
        get
        {
            lock (turn) return [.. registered.Except(seen).Order()];
        }
    }

    /// <summary>Their names.</summary>
    public IEnumerable<string> UnseenScreens => Unseen.Where(path => path.StartsWith(Screens)).Select(path => path[Screens.Length..]);

    /// <summary>A game that begins as the program does, and is watched.</summary>
    public Run Start(RunOptions options) => Launch.Begin(Prepare(options));

    /// <summary>A game that shows nothing yet, and is watched.</summary>
    public Run Prepare(RunOptions options)
    {
        var run = Launch.Prepare(options);
        foreach (var (path, build) in run.Resources.Trees.ToArray())
        {
            Note(registered, path);
            run.Resources.Add(path, () =>
            {
                var tree = build();
                tree.Add(new Witness(() => Note(seen, path)));
                return tree;
            });
        }
        return run;
    }

    void Note(HashSet<string> paths, string path)
    {
        lock (turn) paths.Add(path);
    }

    /// <summary>A tree that is only built for its pictures never wakes.</summary>
    sealed class Witness(Action shown) : Component
    {
        protected override void OnEnable() => shown();
    }
}
