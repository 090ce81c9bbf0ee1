namespace Gridlume;

/// <summary>Which of the registered screens and templates have been shown, in all the games that it watches.</summary>
public sealed class Sightings
{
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
