using System.Globalization;

namespace Gridlume;

/// <summary>
/// Keeps the lives that matches cost. They come back by themselves, one in each period, also while the game is closed: by the device's
/// clock, from the moment at which the last one came.
/// </summary>
public sealed class LifeController : Singleton<LifeController>
{
    const string CountKey = "livesCount", StampKey = "lastLifeRefilledTime";
    const string WindowKey = "InfinteEnergyTimerState", WindowEndKey = "InfinteEnergyEndTimer", WindowPauseKey = "InfinteEnergyPauseTimer";

    sealed class Listeners
    {
        public Action<string>? Timer;
        public Action<int, bool>? Count;
    }

    bool isGameStart;

    public static LifeController instance => Instance;

    /// <summary>The time until the next life, as "mm:ss".</summary>
    public static event Action<string>? OnLifeTimerUpdateEvent { add => Events.Timer += value; remove => Events.Timer -= value; }

    /// <summary>How many lives there are, and whether that is all.</summary>
    public static event Action<int, bool>? OnLifeCountUpdatedEvent { add => Events.Count += value; remove => Events.Count -= value; }

    public int livesCount { get => field = Math.Min(field, maxLivesCount); set; }

    // The makers' values as they came last. A launch begins with the built-in ones, by which lives would be lost or won until the fetch.

    public int maxLivesCount => Math.Max(0, Stored.GetInt(nameof(maxLivesCount), RemoteConfig.instance.Energy_maxLivesCount));

    public int refillDurationSeconds => Stored.GetInt(nameof(refillDurationSeconds), RemoteConfig.instance.Energy_refillDurationSeconds);

    /// <summary>Seconds until the next life.</summary>
    public int RefillTime { get; private set; }

    public bool IsFull => livesCount >= maxLivesCount;

    public string Countdown => $"{RefillTime / 60:00}:{RefillTime % 60:00}";

    static Listeners Events => Run.Current.State<Listeners>();

    Preferences Stored => Run.Preferences;

    DateTime Now => Run.Clock.Now.UtcDateTime;

    /// <summary>Spends a life, if there is one. While lives are endless it costs none.</summary>
    public bool ReduceLife(int count)
    {
        if (livesCount <= 0) return false;
        if (IsFull) StoreLivesData();
        if (CheckForInfiniteEnergyTimer() <= 0) livesCount--;
        Changed();
        return true;
    }

    /// <summary>Gives lives, up to the maximum.</summary>
    public void OnLifeRefilled(int count, bool isAutoRefilled)
    {
        livesCount += count;
        Changed();
    }

    public void RefillLifeOnInfiniteEnergy() => OnLifeRefilled(maxLivesCount, true);

    /// <summary>Tells everybody who listens how many lives there are.</summary>
    public void UpdateLivesData() => Events.Count.Raise(livesCount, IsFull);

    /// <summary>Seconds for which lives are still endless, or -1. Turning the clock back ends that time. Nothing begins it at present.</summary>
    public float CheckForInfiniteEnergyTimer()
    {
        if (Stored.GetString(WindowKey) != "started") return -1;
        var (now, end) = (GetCurrentTimeStamp(), StoredNumber(WindowEndKey));
        if (now >= StoredNumber(WindowPauseKey) && end >= now) return end - now;
        Stored.SetString(WindowKey, "ended");
        return -1;
    }

    /// <summary>One second of the countdown.</summary>
    public void StartLifeTimer()
    {
        RefillTime = Math.Max(0, RefillTime - 1);
        Events.Timer.Raise(Countdown);
        if (RefillTime > 0) return;
        RefillTime = refillDurationSeconds;
        OnLifeRefilled(1, false);
        StoreLivesData();
    }

    /// <summary>Catches up with the time that has passed since the last life came.</summary>
    public void CalculateLifeTimersData()
    {
        var (stamp, now) = (ReadStamp(), Now);
        // The clock was ahead and has been put right. Lives would else stand still until it gets there again.
        if (stamp > now) stamp = now;
        var period = refillDurationSeconds;
        var passed = (now - stamp).TotalSeconds;
        var earned = period > 0 ? (long)passed / period : 0;
        livesCount = (int)Math.Clamp(Stored.GetInt(CountKey, maxLivesCount) + earned, 0, maxLivesCount);
        if (IsFull)
        {
            StoreLivesData();
        }
        else
        {
            RefillTime = period > 0 ? period - (int)Math.Round(passed % period) : 0;
            WriteStamp(stamp.AddSeconds(earned * period));
        }
        Changed();
    }

    /// <summary>A new period begins now.</summary>
    public void StoreLivesData()
    {
        Stored.SetInt(CountKey, livesCount);
        WriteStamp(Now);
    }

    public long GetCurrentTimeStamp() => Run.Clock.Now.ToUnixTimeSeconds();

    protected override void OnEnable()
    {
        OrientationDetector.OnAppPauseResumeHandle += OnPaused;
        FirebaseController.OnFirebaseRemoteConfigServiceReady += TakeRemoteValues;
        CalculateLifeTimersData();
        After(2, StartGame);
    }

    protected override void OnDisable()
    {
        OrientationDetector.OnAppPauseResumeHandle -= OnPaused;
        FirebaseController.OnFirebaseRemoteConfigServiceReady -= TakeRemoteValues;
    }

    void StartGame() => isGameStart = true;

    /// <summary>They come at every launch, and must not begin the countdown anew.</summary>
    void TakeRemoteValues()
    {
        Stored.SetInt(nameof(maxLivesCount), RemoteConfig.instance.Energy_maxLivesCount);
        Stored.SetInt(nameof(refillDurationSeconds), RemoteConfig.instance.Energy_refillDurationSeconds);
        CalculateLifeTimersData();
    }

    void OnPaused(bool paused)
    {
        if (!isGameStart) return;
        if (!paused) CalculateLifeTimersData();
        else if (CheckForInfiniteEnergyTimer() > 0) Stored.SetString(WindowPauseKey, $"{GetCurrentTimeStamp() - 10}");
    }

    /// <summary>Saves the count and tells of it. The countdown runs as long as a life is missing.</summary>
    void Changed()
    {
        if (IsFull)
        {
            RefillTime = refillDurationSeconds;
            Cancel(StartLifeTimer);
        }
        else if (!IsPending(StartLifeTimer))
        {
            Every(1, StartLifeTimer, first: 1);
        }
        Stored.SetInt(CountKey, livesCount);
        UpdateLivesData();
    }

    /// <summary>Universal time, which no change to summer time moves. Older stamps hold local time, and say so themselves.</summary>
    DateTime ReadStamp()
    {
        try
        {
            return DateTime.FromBinary(long.Parse(Stored.GetString(StampKey, "0"), CultureInfo.InvariantCulture)).ToUniversalTime();
        }
        catch (Exception error) when (error is FormatException or OverflowException or ArgumentException)
        {
            return Now;
        }
    }

    void WriteStamp(DateTime time) => Stored.SetString(StampKey, $"{time.ToBinary()}");

    long StoredNumber(string key) => long.TryParse(Stored.GetString(key), CultureInfo.InvariantCulture, out var number) ? number : -1;
}
