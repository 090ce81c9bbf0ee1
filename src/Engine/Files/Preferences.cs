using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Gridlume.Engine;

/// <summary>
/// Small values under text keys: whole numbers, real numbers and texts. A value read as another type
/// than it was written answers the default. Changes reach the disk with the rest of the frame.
/// </summary>
public sealed class Preferences
{
    internal const string FileName = "Preferences.txt";

    readonly Dictionary<string, object> values;
    bool changed;

    public Preferences(SaveFolder folder)
    {
        values = folder.Read(FileName, Parse) ?? [];
        folder.Committing += () =>
        {
            if (changed)
            {
                folder.Write(FileName, Format());
                changed = false;
            }
        };
    }

    public int GetInt(string key, int otherwise = 0) => Get(key, otherwise);
    public float GetFloat(string key, float otherwise = 0) => Get(key, otherwise) is var value && float.IsFinite(value) ? value : otherwise;
    public string GetString(string key, string otherwise = "") => Get(key, otherwise);

    public void SetInt(string key, int value) => Set(key, value);
    public void SetFloat(string key, float value) => Set(key, value);
    public void SetString(string key, string value) => Set(key, value);

    /// <summary>Adds one to a counter, which begins at 0.</summary>
    public void Increment(string key) => SetInt(key, GetInt(key) + 1);

    /// <summary>Puts a value, if there is one, under another key.</summary>
    public void Move(string key, string to)
    {
        if (!values.Remove(key, out var value)) return;
        values[to] = value;
        changed = true;
    }

    public bool Has(string key) => values.ContainsKey(key);

    public void Delete(string key) => changed |= values.Remove(key);

    public void DeleteAll()
    {
        values.Clear();
        changed = true;
    }

    T Get<T>(string key, T otherwise) => values.TryGetValue(key, out var value) && value is T typed ? typed : otherwise;

    void Set(string key, object value)
    {
        if (!value.Equals(values.GetValueOrDefault(key)))
        {
            values[key] = value;
            changed = true;
        }
    }

    /// <summary>One line a value: its type, its key, the value; the first line is the sum of the others.</summary>
    byte[] Format()
    {
        var lines = new StringBuilder();
        foreach (var (key, value) in values)
        {
            var type = value switch { int => 'i', float => 'f', _ => 's' };
            var text = Convert.ToString(value, CultureInfo.InvariantCulture)!;
            lines.Append($"{type} {Uri.EscapeDataString(key)} {Uri.EscapeDataString(text)}\n");
        }
        return Encoding.UTF8.GetBytes($"{Sum(lines.ToString())}\n{lines}");
    }

    static Dictionary<string, object>? Parse(byte[] contents)
    {
        var (sum, lines) = Encoding.UTF8.GetString(contents).Split('\n', 2) is [var first, var rest] ? (first, rest) : ("", "");
        if (sum != Sum(lines))
            return null;
        var values = new Dictionary<string, object>();
        foreach (var line in lines.Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = line.Split(' ');
            var text = Uri.UnescapeDataString(parts[2]);
            values[Uri.UnescapeDataString(parts[1])] = parts[0] switch
            {
                "i" => int.Parse(text, CultureInfo.InvariantCulture),
                "f" => float.Parse(text, CultureInfo.InvariantCulture),
                _ => text,
            };
        }
        return values;
    }

    static string Sum(string lines) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(lines)));
}
