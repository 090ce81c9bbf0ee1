namespace Gridlume;

/// <summary>What is fixed when the game is built. Values that a server may change are in <c>RemoteConfig</c>.</summary>
public static class Constants
{
    /// <summary>The few that change while the game runs.</summary>
    sealed class Switches
    {
        public bool CloudReady, SocialAvailable;
    }

    /// <summary>The first-time helps are on.</summary>
    public const bool isHelpshow = true;
    public const bool isGPGSEnable = true;

    /// <summary>Seconds between a press and what it does.</summary>
    public const float methodInvokeDelay = .2f;

    public const int CasualEpisodeTotalLevels = 500;
    public const int ClassicWithTimerTotalLevels = 40;
    public const int ClassicWithoutTimerTotalLevels = 80;
    public const int ClassicWithoutTimerCategoryLevels = 20;

    // An entry n: a special level follows ordinary level n. Its own number is its place in the list, from 1.
    public static readonly IReadOnlyList<int> easyModeSpecialLevels = [3, 10, 16];
    public static readonly IReadOnlyList<int> mediumModeSpecialLevels = [4, 11, 18];
    public static readonly IReadOnlyList<int> hardModeSpecialLevels = [2, 6, 12, 17];
    public static readonly IReadOnlyList<int> extremeModeSpecialLevels = [3, 7, 13, 18];
    public static readonly IReadOnlyList<int> withTimerSpecialLevels = [4, 9, 24, 38];
    public static readonly IReadOnlyList<int> withTimerGiftLevels = [3, 16, 31];

    public const int WatchVideoCoins = 10;
    public const int GiftCapLevelNo = -1;

    /// <summary>Finished levels before the rate button is offered.</summary>
    public const int RateUsBtnCnt = 5;

    /// <summary>The player's cloud identity is known.</summary>
    public static bool AWSSync { get => State.CloudReady; set => State.CloudReady = value; }

    public static bool isFacebookAvaiable { get => State.SocialAvailable; set => State.SocialAvailable = value; }

    /// <summary>Finished levels before sales are offered.</summary>
    public static int DynamicSale_MinLevel => Run.Current.Preferences.GetInt("SingleDaySaleCapLevel", 5);

    static Switches State => Run.Current.State<Switches>();
}
