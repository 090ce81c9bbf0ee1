using System.Text.Json;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>
/// Fetches the remote values once a launch, when the player has agreed to it, and puts them into <see cref="RemoteConfig"/>. A copy of
/// all values lies in the save folder. Until the fetch, each launch begins with the built-in ones and what content/remote-values.json
/// makes of them. An open screen takes the prices and gives the rewards that it shows, so fetched values wait for home or the next level.
/// </summary>
public sealed class RemoteConfigUpdater : Singleton<RemoteConfigUpdater>
{
    readonly Dictionary<string, JsonElement> fetched = RemoteValuesJson.Read(Run.Current.Resources.Text("remote-values") ?? "{}")!;

    Dictionary<string, JsonElement>? waiting;
    bool isFetched;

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

        var record = new RemoteConfigVariablesSetter(values);
        foreach (var key in record.Take(fetched, KeyOf))
            Run.Log.Warning($"The remote value {key} = {fetched[key].GetRawText()} is of no use.");

        preferences.SetInt(nameof(values.show_huge_gift_reward_lifetime), values.show_huge_gift_reward_lifetime);
        preferences.SetInt(MatchEntry.OfferedKey, values.is_multiplayer_enabled ? 1 : 0);
        preferences.SetInt(nameof(values.openads_enable), values.openads_enable);
        preferences.SetString(nameof(values.openads_frequency), values.openads_frequency);
        preferences.SetFloat(nameof(values.openads_extraloading_time), values.openads_extraloading_time);

        UserProfile.Instance.WriteInJson(record.ToJson());
        InitializeServerVariables();
        // Where nothing will be fetched, the shipped values are all there are.
        if (isFetched || Source is null) FirebaseController.SetRemoteConfigServiceReady();
        Updated.Raise();
    }

    /// <summary>Takes the values from the file. One that can't be read changes nothing.</summary>
    public void InitializeServerVariables() => UserProfile.Instance.ReadFromJson()?.CopyTo(RemoteConfig.instance);

    /// <summary>Puts in what was fetched, if it still waits. For moments at which nothing on the screen goes by the old values.</summary>
    public void PutIn()
    {
        if (waiting is null) return;
        foreach (var (key, value) in waiting)
            fetched[key] = value;
        (waiting, isFetched) = (null, true);
        UpdateJsonFile();
    }

    IEnumerator<Wait> Fetch()
    {
        if (Source?.Fetch() is not { } fetching)
            yield break;
        yield return Wait.Until(fetching);
        if (fetching.Result is not { } values)
        {
            Run.Log.Warning("The setting \"remoteValues\" leads to no JSON object that can be read, so it changes nothing.");
            yield break;
        }

        Run.Log.Info($"Remote data loaded and ready (last fetch time {Run.Clock.Now:yyyy-MM-dd HH:mm:ss}).");
        waiting = values;
        yield return Wait.Until(() => waiting is null || StackManager.Instance.PeekScreenName() == "MainScreen");
        PutIn();
    }

    /// <summary>Three remote keys are not called like their fields.</summary>
    static string KeyOf(string field) => field switch
    {
        nameof(RemoteConfig._is_multiplayer_enabled) => "is_multiplayer_enabled",
        nameof(RemoteConfig.remove_ads_CoinValue) => "remove_ads_coinvalue",
        nameof(RemoteConfig.huge_gift_reward1) => "huge_gift_reward",
        _ => field,
    };
}
