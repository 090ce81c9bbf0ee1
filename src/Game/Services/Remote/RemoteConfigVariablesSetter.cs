using System.Globalization;
using System.Reflection;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Gridlume;

/// <summary>The tunables as their file in the save folder holds them, and how a value from outside becomes one of them.</summary>
public sealed class RemoteConfigVariablesSetter(RemoteConfig values)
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

    /// <summary>What a new file holds until the first values are applied.</summary>
    public RemoteConfigVariablesSetter() : this(new RemoteConfig
    {
        cwt_needextratime_count = "30_5",
        dailypuzzle_gameplay_perword_reward = "3_5_7",
        upword_gameboard_scroll_speed = "3.0_3.6_3.6",
        banner_ads_cap_level = 20,
        inter_ads_cap_level = 15,
        other_mode_screen_freq = "2_10_15",
        rushmode_rescue_playon_coins = "30_30_30",
        nativereview_google_enabled = 0,
        ideal_hint_anim_uptolevel = 3,
        ideal_hint_anim_start_time = 5,
    })
    {
    }

    /// <summary>Stores a record's text. Without one, it only sees to it that there is a file.</summary>
    public static void Write(string json)
    {
        if (json == "" && Run.Current.Files.Exists(FileName))
            return;
        Run.Current.Files.Write(FileName, Encoding.UTF8.GetBytes(DataEncryptor.Encrypt(json == "" ? new RemoteConfigVariablesSetter().ToJson() : json)));
    }

    /// <summary>None without a file that can be read.</summary>
    public static RemoteConfigVariablesSetter? Read()
    {
        if (Run.Current.Files.Read(FileName, bytes => RemoteValuesJson.Read(DataEncryptor.Decrypt(Encoding.UTF8.GetString(bytes)))) is not { } members)
            return null;
        var record = new RemoteConfigVariablesSetter();
        record.Take(members, keyOf: member => member);
        return record;
    }

    /// <summary>Takes over the values that fit their tunables. Answers the keys of those that don't.</summary>
    /// <param name="keyOf">Under which key a member's value comes.</param>
    public List<string> Take(IReadOnlyDictionary<string, JsonElement> offered, Func<string, string> keyOf)
    {
        List<string> refused = [];
        foreach (var field in Fields)
        {
            var key = keyOf(field.Name);
            if (!offered.TryGetValue(key, out var json))
                continue;
            if (TextOf(json) is { } text && ValueOf(field, text) is { } value) field.SetValue(values, value);
            else refused.Add(key);
        }
        return refused;
    }

    public void CopyTo(RemoteConfig other)
    {
        foreach (var field in Fields)
            field.SetValue(other, field.GetValue(values));
    }

    public string ToJson()
    {
        // The game reads none of these, but they belong to the file.
        var json = new JsonObject
        {
            ["withtimer_rescue_coin_val"] = "50",
            ["DailyPuzzle_Easy_Timer"] = 10,
            ["DailyPuzzle_Medium_Timer"] = 10,
            ["DailyPuzzle_Hard_Timer"] = 10,
            ["rushmode_levelcomplete_reward_amazon"] = "5_10_15",
            [nameof(values.multiplayer_Rank_Value_For_LeagueList)] = ToJson(values.multiplayer_Rank_Value_For_LeagueList),
            [nameof(values.MultiPlayer_firstMode_SecondMode_List)] = ToJson(values.MultiPlayer_firstMode_SecondMode_List),
            [nameof(values.MultiPlayer_AI_Emoji_Display_List)] = ToJson(values.MultiPlayer_AI_Emoji_Display_List),
            [nameof(values.MultiPlayer_AI_RematchFrequency_List)] = ToJson(values.MultiPlayer_AI_RematchFrequency_List),
        };
        foreach (var field in Fields)
            json[field.Name] = ToJson(field.GetValue(values)!);
        return json.ToJsonString();
    }

    static string? TextOf(JsonElement json)
    {
        try
        {
            return json.ValueKind is JsonValueKind.Object or JsonValueKind.Array or JsonValueKind.Null ? null : json.ToString();
        }
        catch (InvalidOperationException)
        {
            // JSON can spell half a character, which no text can hold.
            return null;
        }
    }

    static object? ValueOf(FieldInfo field, string text)
    {
        var type = field.FieldType;
        if (type == typeof(string))
            return !NumberLists.Contains(field.Name) || text.Split(',').All(part => int.TryParse(part, out _)) ? text : null;
        if (NumberOf(text) is not { } number)
            return null;
        if (type == typeof(float))
            return float.IsFinite((float)number) ? (float)number : null;
        return type == typeof(int) ? unchecked((int)(long)number) : number != 0;
    }

    static double? NumberOf(string text) =>
        bool.TryParse(text, out var flag) ? flag ? 1 : 0
        : double.TryParse(text, CultureInfo.InvariantCulture, out var number) && double.IsFinite(number) ? number
        : null;

    static JsonNode ToJson(object value) => value switch
    {
        int number => JsonValue.Create(number),
        float number => JsonValue.Create(number),
        bool flag => JsonValue.Create(flag),
        List<int> numbers => new JsonArray([.. numbers.Select(number => JsonValue.Create(number))]),
        _ => JsonValue.Create((string)value),
    };
}
