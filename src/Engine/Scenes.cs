namespace Gridlume.Engine;

/// <summary>A scene that is being loaded.</summary>
public sealed class SceneLoading : IFinish
{
    internal SceneLoading(string name) => Name = name;

    public string Name { get; }

    /// <summary>0 to 1.</summary>
    public float Progress { get; internal set; }

    public bool IsFinished { get; internal set; }
}

/// <summary>
/// A scene is a registered tree "Scenes/..." that replaces all others but those marked to stay. Its pictures are made on pool
/// threads before it appears, so the scene before it goes on without a hitch.
/// </summary>
public sealed class Scenes
{
    readonly Run run;
    readonly HashSet<Node> staying = [];

    internal Scenes(Run run) => this.run = run;

    /// <summary>Raised with the scene's name when it has woken.</summary>
    public event Action<string>? Loaded;

    /// <summary>Keeps a node, taken to the top of the tree, when another scene is loaded.</summary>
    public void Keep(Node node)
    {
        if (node.Parent != run.Root) node.MoveTo(run.Root, keepPlace: true);
        staying.Add(node);
    }

    /// <summary>Loads a scene at once.</summary>
    public void Load(string name)
    {
        var scene = run.Resources.Tree("Scenes/" + name);
        if (scene is not null) Show(name, scene);
    }

    /// <summary>Loads a scene over some frames.</summary>
    public SceneLoading LoadSlowly(string name)
    {
        var loading = new SceneLoading(name);
        run.Root.Add("Loader").Add<Loader>().Begin(this, loading);
        return loading;
    }

    void Show(string name, Node scene)
    {
        staying.RemoveWhere(static n => !n.IsAlive);
        foreach (var node in run.Root.Children.ToArray())
            if (!staying.Contains(node)) node.Destroy();
        run.Root.Add(scene).ToBack();
        Loaded.Raise(name);
    }

    sealed class Loader : Component
    {
        public void Begin(Scenes scenes, SceneLoading loading) => Start(Load(scenes, loading));

        IEnumerator<Wait> Load(Scenes scenes, SceneLoading loading)
        {
            yield return Wait.Frame;
            var scene = Run.Resources.Tree("Scenes/" + loading.Name);
            loading.Progress = .3f;
            if (scene is not null)
            {
                yield return Wait.Frame;
                var pictures = Run.Stage.Prepare(scene);
                while (!pictures.IsCompleted)
                {
                    loading.Progress += (.9f - loading.Progress) * .05f;
                    yield return Wait.Frame;
                }
                scenes.Show(loading.Name, scene);
            }
            (loading.Progress, loading.IsFinished) = (1, true);
            Node.Destroy();
        }
    }
}
