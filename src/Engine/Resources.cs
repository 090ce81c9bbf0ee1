using System.Reflection;

namespace Gridlume.Engine;

/// <summary>Built-in files, pictures, sounds and trees of scene objects, by path and without ending. What is missing is none, and logged once.</summary>
public sealed class Resources
{
    readonly Run run;
    readonly Assembly? content;
    readonly Dictionary<string, string> files = [];
    readonly Dictionary<string, string> texts = [];
    readonly Dictionary<string, Func<Node>> trees = [];
    readonly Dictionary<string, Picture> pictures = [];
    readonly Dictionary<string, Clip> sounds = [];
    readonly HashSet<string> missed = [];

    internal Resources(Run run, Assembly? content)
    {
        (this.run, this.content) = (run, content);
        foreach (var name in content?.GetManifestResourceNames() ?? []) files[Path.ChangeExtension(name, null)] = name;
    }

    /// <summary>Registers a screen or template: a function that builds it, asleep.</summary>
    public void Add(string path, Func<Node> build) => trees[path] = build;

    public void Add(string path, Picture picture) => pictures[path] = picture;

    /// <summary>A text in place of a built-in file.</summary>
    public void Add(string path, string text) => texts[path] = text;

    /// <summary>All screens and templates, by path.</summary>
    public IReadOnlyDictionary<string, Func<Node>> Trees => trees;

    public bool Has(string path) => files.ContainsKey(path) || texts.ContainsKey(path) || trees.ContainsKey(path) || pictures.ContainsKey(path);

    /// <summary>A new copy of a registered tree, loose and asleep.</summary>
    public Node? Tree(string path) => trees.TryGetValue(path, out var build) ? build() : Miss<Node>(path);

    public Picture? Picture(string path) => pictures.TryGetValue(path, out var picture) ? picture : Miss<Picture>(path);

    public string? Text(string path)
    {
        if (texts.TryGetValue(path, out var text)) return text;
        if (!files.TryGetValue(path, out var file)) return Miss<string>(path);
        return ReadText(content!, file);
    }

    /// <summary>A built-in text, however the checkout or the editor that it comes from ends lines.</summary>
    public static string ReadText(Assembly content, string file)
    {
        using var reader = new StreamReader(content.GetManifestResourceStream(file) ?? throw new FileNotFoundException(file));
        return reader.ReadToEnd().ReplaceLineEndings("\n");
    }

    /// <summary>A clip by name; it is read in the background.</summary>
    public Clip? Sound(string name)
    {
        if (sounds.TryGetValue(name, out var clip)) return clip;
        if (!files.TryGetValue("sounds/" + name, out var file)) return Miss<Clip>("sounds/" + name);
        return sounds[name] = Clip.Read(name, () => content!.GetManifestResourceStream(file)!);
    }

    T? Miss<T>(string path) where T : class
    {
        if (missed.Add(path)) run.Log.Warning($"There is no {typeof(T).Name.ToLowerInvariant()} \"{path}\".");
        return null;
    }
}
