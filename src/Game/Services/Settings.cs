namespace Gridlume;

/// <summary>The addresses, ids and keys of content/settings.txt.</summary>
public sealed class Settings
{
    readonly Dictionary<string, string> values = [];

    public Settings()
    {
        foreach (var line in Run.Current.Resources.Text("settings")!.Split('\n'))
        {
            if (!line.StartsWith('#') && line.Split('=', 2, StringSplitOptions.TrimEntries) is [var name, var value])
            {
                values[name] = value;
            }
        }
    }

    /// <summary>Empty when there is none.</summary>
    public static string Get(string name) => Run.Current.State<Settings>().values.GetValueOrDefault(name, "");
}
