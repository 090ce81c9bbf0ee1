using GamePlayLogic;
using Gridlume;
using MPLR_Integration;
using MULTI_PLAYER;

namespace AI2P;

/// <summary>The computer as an opponent. It finds one word after the other, faster the more the player has won lately.</summary>
public sealed class AI2Player : AI2Player_Vars, IUpdate
{
    /// <summary>Between the rounds it rests for so long.</summary>
    const float RoundBreak = 7;

    double nextTimeToFindAWord;

    /// <summary>Bounds of the whole seconds between two finds. The very first comes after five.</summary>
    (int Least, int Most) responseTime = (5, 5);

    public static AI2Player? instance => AI2PlayerManager.instance.Node.GetBelow<AI2Player>();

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
        if (AIBehaviour_2P.IsFoundAnyWord(out var word)) OnFoundAWord(word);
    }

    protected override void OnWake() => ConnectionManager.instance.OnPreDisconnect += Node.Destroy;

    protected override void OnDestroy() => ConnectionManager.instance.OnPreDisconnect -= Node.Destroy;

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

    void OnFoundAWord(WORD word)
    {
        nextTimeToFindAWord = Now + GetAiResponseTime() + .25;
        MPLR_GamePlayData.instance.OnAIWordCompleteEvent(word, this);
    }

    float GetAiResponseTime()
    {
        var seconds = Run.Random.Next(responseTime.Least, Math.Max(responseTime.Least, responseTime.Most));
        return seconds > 0 ? seconds : Between(3, 5.75f);
    }
}
