using System.Globalization;
using System.Reflection;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Gridlume;

/// <summary>
/// Fetches the remote values once a launch, when the player has agreed to it, and puts them into <see cref="RemoteConfig"/>. A copy of
/// all values lies in the save folder. Until the fetch, each launch begins with the built-in ones and what content/remote-values.json
/// makes of them.
/// </summary>
public sealed class RemoteConfigUpdater : Singleton<RemoteConfigUpdater>
{
    public const string FileName = "RemoteConfigData.json";

    static readonly FieldInfo[] Fields = typeof(RemoteConfig).GetFields(BindingFlags.Public | BindingFlags.Instance);

    static readonly string[] NumberLists =
    [
        nameof(RemoteConfig.multiplayer_Rank_Value_For_League),
        nameof(RemoteConfig.MultiPlayer_firstMode_SecondMode),
        nameof(RemoteConfig.MultiPlayer_AI_Emoji_Display),
        nameof(RemoteConfig.MultiPlayer_AI_RematchFrequency),
        nameof(RemoteConfig.before_first_review_ads_lvls),
    ];

    readonly Dictionary<string, JsonElement> fetched = RemoteValuesJson.Read(Run.Current.Resources.Text("remote-values") ?? "{}")!;

    public IRemoteValues? Source { get; set; } = Settings.Get("remoteValues") is { Length: > 0 } address ? new RemoteValuesFile(address) : null;

    /// <summary>Raised when other values may be in use than before.</summary>
    public event Action? Updated;

    protected override void OnStart() => After(.2f, UpdateJsonFile);

    protected override void OnEnable() => FirebaseController.OnFirebaseInitializedEvent += FetchDataAsync;

    protected override void OnDisable() => FirebaseController.OnFirebaseInitializedEvent -= FetchDataAsync;

    public void FetchDataAsync() => Start(Fetch());

    /// <summary>Writes all values into the file, fetched or built-in, and takes them from there.</summary>
    public void UpdateJsonFile()
    {
        var preferences = Run.Preferences;
        var values = new RemoteConfig();
        values.openads_enable = preferences.GetInt(nameof(values.openads_enable), values.openads_enable);
        values.openads_frequency = preferences.GetString(nameof(values.openads_frequency), values.openads_frequency);
        values.openads_extraloading_time = preferences.GetFloat(nameof(values.openads_extraloading_time), values.openads_extraloading_time);

        foreach (var field in Fields)
        {
            if (fetched.TryGetValue(KeyOf(field.Name), out var value) && !TrySet(values, field, value))
                Run.Log.Warning($"The remote value {KeyOf(field.Name)} = {value} is of no use.");
        }

        preferences.SetInt(nameof(values.show_huge_gift_reward_lifetime), values.show_huge_gift_reward_lifetime);
        preferences.SetInt("is_multiplayer_enabled_New", values.is_multiplayer_enabled ? 1 : 0);
        preferences.SetInt(nameof(values.openads_enable), values.openads_enable);
        preferences.SetString(nameof(values.openads_frequency), values.openads_frequency);
        preferences.SetFloat(nameof(values.openads_extraloading_time), values.openads_extraloading_time);

        var json = new JsonObject(Fields.Select(field => KeyValuePair.Create(field.Name, ToJson(field.GetValue(values)!))));
        Run.Files.Write(FileName, Encoding.UTF8.GetBytes(DataEncryptor.Encrypt(json.ToJsonString())));
        InitializeServerVariables();
        Updated.Raise();
    }

    /// <summary>Takes the values from the file. One that can't be read changes nothing.</summary>
    public void InitializeServerVariables()
    {
        var json = Run.Files.Read(FileName, bytes => RemoteValuesJson.Read(DataEncryptor.Decrypt(Encoding.UTF8.GetString(bytes))));
        foreach (var field in Fields)
        {
            if (json?.TryGetValue(field.Name, out var value) == true)
                TrySet(RemoteConfig.instance, field, value);
        }
    }

    IEnumerator<Wait> Fetch()
    {
        if (Source?.Fetch() is not { } fetching)
            yield break;
        yield return Wait.Until(fetching);
        if (fetching.Result is not { } values)
            yield break;

        Run.Log.Info($"Remote data loaded and ready (last fetch time {Run.Clock.Now:yyyy-MM-dd HH:mm:ss}).");
        foreach (var (key, value) in values)
            fetched[key] = value;
        UpdateJsonFile();
        KeepForNextLaunch(RemoteConfig.instance);
    }

    /// <summary>What the first seconds of a launch need, before any fetch.</summary>
    void KeepForNextLaunch(RemoteConfig values)
    {
        Run.Preferences.SetInt(nameof(values.fb_login_reward), values.fb_login_reward);
        Run.Preferences.SetInt(nameof(values.multiplayer_betCoinValue), values.multiplayer_betCoinValue);
        Run.Preferences.SetString(nameof(values.app_lauch_rateus_freq), values.app_lauch_rateus_freq);
        Run.Preferences.SetString(nameof(values.app_lauch_fb_freq), values.app_lauch_fb_freq);
        Run.Preferences.SetInt(nameof(values.quickhint_enable), values.quickhint_enable);
    }

    /// <summary>Three remote keys are not called like their fields.</summary>
    static string KeyOf(string field) => field switch
    {
        nameof(RemoteConfig._is_multiplayer_enabled) => "is_multiplayer_enabled",
        nameof(RemoteConfig.remove_ads_CoinValue) => "remove_ads_coinvalue",
        nameof(RemoteConfig.huge_gift_reward1) => "huge_gift_reward",
        _ => field,
    };

    static bool TrySet(RemoteConfig values, FieldInfo field, JsonElement json)
    {
        var text = json.ToString();
        object? value = null;
        if (json.ValueKind is JsonValueKind.Object or JsonValueKind.Array or JsonValueKind.Null)
            return false;
        if (field.FieldType == typeof(string))
        {
            if (!NumberLists.Contains(field.Name) || text.Split(',').All(part => int.TryParse(part, out _)))
                value = text;
        }
        else if (bool.TryParse(text, out var flag))
        {
            value = field.FieldType == typeof(bool) ? flag : field.FieldType == typeof(int) ? flag ? 1 : 0 : null;
        }
        else if (double.TryParse(text, CultureInfo.InvariantCulture, out var number) && double.IsFinite(number))
        {
            value = field.FieldType == typeof(float) ? (float)number : field.FieldType == typeof(int) ? unchecked((int)(long)number) : number != 0;
        }
        if (value is not null)
            field.SetValue(values, value);
        return value is not null;
    }

    static JsonNode? ToJson(object value) => value switch
    {
        int number => JsonValue.Create(number),
        float number => JsonValue.Create(number),
        bool flag => JsonValue.Create(flag),
        _ => JsonValue.Create((string)value),
    };
}
