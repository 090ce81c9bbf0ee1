using System.Globalization;

namespace Gridlume;

/// <summary>Preferences by the type of their values. A flag is stored as 1 or 0.</summary>
public static class PlayerPF
{
    static Preferences Stored => Run.Current.Preferences;

    public static T Get<T>(string key) => (T)(default(T) switch
    {
        int => Stored.GetInt(key),
        float => Stored.GetFloat(key),
        bool => Stored.GetInt(key) == 1,
        _ => Convert.ChangeType(Stored.GetString(key), typeof(T), CultureInfo.InvariantCulture),
    });

    public static void Set(string key, int value) => Stored.SetInt(key, value);
    public static void Set(string key, float value) => Stored.SetFloat(key, value);
    public static void Set(string key, string value) => Stored.SetString(key, value);
    public static void Set(string key, bool value) => Stored.SetInt(key, value ? 1 : 0);
}
