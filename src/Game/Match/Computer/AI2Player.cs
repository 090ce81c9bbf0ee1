using Gridlume;
using MPLR_Integration;
using MULTI_PLAYER;

namespace AI2P;

/// <summary>The computer as an opponent. It has a name and a face, and finds one word after the other, faster the more the player has won lately.</summary>
public sealed class AI2Player : MatchListener, IUpdate
{
    public enum AILevel { Easy, Medium, Hard, Extream, Unknown }

    public sealed record Data(string userId, string nikName, AILevel aiLevel, IReadOnlyDictionary<string, object> properties);

    const string NameKey = "AIPlayerNameIndex";

    /// <summary>Between the rounds it rests for so long.</summary>
    const float RoundBreak = 7;

    static readonly IReadOnlyList<int> AIAvatarImage_M = [1, 2, 4, 5, 6, 10, 11, 14, 17, 18, 20, 23, 25, 27, 29, 33, 34, 38];
    static readonly IReadOnlyList<int> AIAvatarImage_F = [3, 7, 8, 9, 12, 13, 15, 16, 19, 21, 22, 24, 26, 30, 31, 32, 37];

    double nextTimeToFindAWord, pausedTime;

    /// <summary>Bounds of the whole seconds between two finds. The very first comes after five.</summary>
    (int Least, int Most) responseTime = (5, 5);

    public static AI2Player? instance => AI2PlayerManager.instance.Node.GetBelow<AI2Player>();

    public Data _data { get; private set; } = null!;

    /// <summary>Makes an opponent and registers it.</summary>
    public static Data InitAIData()
    {
        var computer = AI2PlayerManager.instance.Node.Add("AI2Player").Add<AI2Player>();
        var data = computer._data = computer.CreateNewAIProfile();
        GamePlayer_Manager.OnAIInited(data);
        Analytics.LogMultiplayerAIConnectEvent($"{data.aiLevel}");
        return data;
    }

    public static void ActivateAI()
    {
        if (instance is { _data: var data }) AI2PlayerManager.instance.Announce(data);
        StatesManager.currentState = States.ActivateAI;
    }

    /// <summary>By the player's wins, or losses, in a row. Whoever has never played meets an easy one.</summary>
    public static AILevel InitAILevel()
    {
        var (run, config) = (Run.Current, RemoteConfig.instance);
        var streak = UserProfile.Instance.UserProfileData_.TwoPlayerWinstick;
        if (run.Preferences.GetInt("Multiplayer_isPlayFirstTime") == 0 || streak < config.multiplayer_lose_X_number_of_games_to_Easy) return AILevel.Easy;
        if (streak > config.multiplayer_won_X_number_of_games_to_High) return AILevel.Extream;
        if (streak > config.multiplayer_won_X_number_of_games_to_Hard) return AILevel.Hard;
        return streak < 0 && run.Random.Next(2) == 0 ? AILevel.Easy : AILevel.Medium;
    }

    /// <summary>Each word's share of the match's time, and a little more or less by the level.</summary>
    public static (int Least, int Most) ResponseTime(AILevel level, int wordCount)
    {
        var config = RemoteConfig.instance;
        var share = wordCount > 0 ? (int)config.multiplayer_totalTimeForGamePlayPart1 / wordCount : 0;
        var (least, most) = level switch
        {
            AILevel.Easy => (config.multiplayer_EasyAI_MinTime, config.multiplayer_EasyAI_MaxTime),
            AILevel.Hard => (config.multiplayer_HardAI_MinTime, config.multiplayer_HardAI_MaxTime),
            AILevel.Extream => (config.multiplayer_ExtremeAI_MinTime, config.multiplayer_ExtremeAI_MaxTime),
            _ => (config.multiplayer_MediumAI_MinTime, config.multiplayer_MediumAI_MaxTime),
        };
        return (share + least, share + most);
    }

    public void Update()
    {
        if (!MPLR_GamePlayData.instance.IsBoardOpen || Now < nextTimeToFindAWord) return;
        if (!AIBehaviour_2P.IsFoundAnyWord(out var word)) return;
        nextTimeToFindAWord = Now + GetAiResponseTime() + .25;
        MPLR_GamePlayData.instance.OnAIWordCompleteEvent(word, this);
    }

    protected override void OnWake()
    {
        Run.Paused += OnPaused;
        ConnectionManager.instance.OnPreDisconnect += Node.Destroy;
    }

    protected override void OnDestroy()
    {
        Run.Paused -= OnPaused;
        ConnectionManager.instance.OnPreDisconnect -= Node.Destroy;
    }

    protected override void OnState(States entered)
    {
        if (entered != States.IsPlaying) return;
        nextTimeToFindAWord = Now + GetAiResponseTime();
        responseTime = ResponseTime(_data.aiLevel, RoomManager.instance.Ledger?.WordCount ?? 0);
    }

    protected override void OnEvent(PhotonSubEventCode code, PhotonEventData record)
    {
        if (code is PhotonSubEventCode.Round1Finished or PhotonSubEventCode.Round2Finished) nextTimeToFindAWord += RoundBreak;
    }

    Data CreateNewAIProfile()
    {
        var profile = UserProfile.Instance;
        var (names, faces) = Run.Random.Next(2) == 0 ? (profile.AIPlayerNameList_F, AIAvatarImage_F) : (profile.AIPlayerNameList_M, AIAvatarImage_M);
        var place = Run.Preferences.GetInt(NameKey) is var next and >= 0 && next < names.Count ? next : 0;
        Run.Preferences.SetInt(NameKey, place + 1);
        var league = Leagues.Clamp(profile.GetUserLeague(false) + Run.Random.Next(-2, 2));
        var card = PlayerCard.Make(profile.GetUserRank(false), league, names[place], names[place], new Avatar(AnyOf(faces), 1));
        return new($"{GamePlayer_Manager.newIDForAI}", names[place], InitAILevel(), card);
    }

    float GetAiResponseTime()
    {
        var seconds = Run.Random.Next(responseTime.Least, Math.Max(responseTime.Least, responseTime.Most));
        return seconds > 0 ? seconds : Between(3, 5.75f);
    }

    void OnPaused(bool paused)
    {
        if (paused) pausedTime = Now;
        else if (StatesManager.isPlaying && Now - pausedTime >= TestSettings.instance.backgroundTimeout) StatesManager.currentState = States.ExitFromRunningGame;
    }
}
