namespace Gridlume;

/// <summary>Which of the cloud's pools of identities a player belongs to: the makers' own for tests, or that of everybody.</summary>
public enum GameUser { NotDefined, Local, Live }

/// <summary>What the game knows of the device: its time, and whether it is one of the makers'. No address is asked for, despite the name.</summary>
public sealed class IpAddressManager : Singleton<IpAddressManager>
{
    sealed class Listeners
    {
        public Action? Fetched;
    }

    /// <summary>The kind of user is known.</summary>
    public static event Action? OnIpAddressFetched
    {
        add => Run.Current.State<Listeners>().Fetched += value;
        remove => Run.Current.State<Listeners>().Fetched -= value;
    }

    /// <summary>UTC. It goes on while the game is paused or a frame takes long.</summary>
    public DateTime newServerTime => Run.Clock.Now.UtcDateTime;

    /// <summary>The makers mark their devices by a tag in the name.</summary>
    public bool isTestDevice { get; private set; }

    public GameUser gameUserType { get; private set; }

    public IEnumerator<Wait> CheckForLocalUser(Action<GameUser>? callback = null)
    {
        gameUserType = GameUser.Live;
        Run.State<Listeners>().Fetched.Raise();
        callback?.Invoke(gameUserType);
        yield return Wait.Frame;
    }

    public string GetCountryCodeOrCurrancyCode() => InAppDataManager.instance.CurruncyCode is { Length: > 0 } code ? code : "Unknown";

    protected override void OnEnable()
    {
        OrientationDetector.OnAppPauseResumeHandle += OnAppPauseResumeHandle;
        Start(CheckForLocalUser());
        isTestDevice = Settings.Get("testDeviceTag") is { Length: > 0 } tag && Run.Platform.Device.Name.ToUpperInvariant().Contains(tag);
    }

    protected override void OnDisable() => OrientationDetector.OnAppPauseResumeHandle -= OnAppPauseResumeHandle;

    static void OnAppPauseResumeHandle(bool isPausing) => FirebaseController.LogCrashlyticsLogs(isPausing ? "game_background" : "game_foreground");
}
