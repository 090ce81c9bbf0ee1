namespace Gridlume;

/// <summary>
/// Addresses, ids and keys: those of content/settings.txt, and over them the lines of the player's own settings.txt in the data folder.
/// That one is written by hand, so it is no save file: it has no spare copy, and deleting it brings the built-in values back.
/// </summary>
public sealed class Settings
{
    public const string FileName = "settings.txt";

    /// <summary>Another key would lock the player out of all that is saved.</summary>
    const string Fixed = "saveKey";

    readonly Dictionary<string, string> values = [];

    public Settings()
    {
        var run = Run.Current;
        foreach (var (name, value) in Entries(run.Resources.Text("settings")!.Split('\n')))
            values[name] = value;
        try
        {
            foreach (var (name, value) in Entries(OwnLines(run.DataFolder)).Where(entry => entry.Name != Fixed))
            {
                if (!values.ContainsKey(name)) run.Log.Warning($"{FileName}: There is no setting \"{name}\".");
                values[name] = value;
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            run.Log.Warning($"{FileName} can't be read, so the built-in settings are used: {e.Message}");
        }
    }

    static Dictionary<string, string> Values => Run.Current.State<Settings>().values;

    /// <summary>Empty when there is none.</summary>
    public static string Get(string name) => Values.GetValueOrDefault(name, "");

    public static bool IsOn(string name) => Get(name).ToLowerInvariant() is "true" or "yes" or "on" or "1";

    /// <summary>Changes one of the player's settings, for this game and the following ones.</summary>
    public static void Set(string name, string value)
    {
        Write(Run.Current.DataFolder, name, value);
        Values[name] = value.Trim();
    }

    /// <summary>Puts one line into the player's file, in place of those of that name, and leaves all others as they are.</summary>
    public static void Write(string dataFolder, string name, string value)
    {
        if (name == Fixed || value.AsSpan().ContainsAny('\r', '\n'))
            throw new ArgumentException($"\"{name}\" can't be set to that.", nameof(value));
        var file = Path.Combine(dataFolder, FileName);
        var others = OwnLines(dataFolder).Where(line => Entry(line)?.Name != name);
        OwnFolder.Make(dataFolder);
        File.WriteAllLines(file + ".new", [.. others, $"{name} = {value}"]);
        File.Move(file + ".new", file, overwrite: true);
    }

    static string[] OwnLines(string dataFolder)
    {
        var file = Path.Combine(dataFolder, FileName);
        return File.Exists(file) ? File.ReadAllLines(file) : [];
    }

    static IEnumerable<(string Name, string Value)> Entries(string[] lines) => lines.Select(Entry).OfType<(string, string)>();

    static (string Name, string Value)? Entry(string line) =>
        !line.StartsWith('#') && line.Split('=', 2, StringSplitOptions.TrimEntries) is [var name, var value] ? (name, value) : null;
}
