/*
 * Tells a receiver what a PhotonEventData is about, through its eCode. Each number is written out,
 * so members can change places without changing what goes over the wire.
 */
using Gridlume;
using MPLR_Integration;

namespace MULTI_PLAYER;

/// <summary>What an event says. The numbers go over the wire; those at the end are taken, but never sent.</summary>
public enum PhotonSubEventCode : byte
{
    None = 0,
    MyResponseChecker = 1,
    MasterPaused = 5,
    PlayerPaused = 6,
    PlayerUnPaused = 8,
    GameStartTime = 18,
    WordCompleteEvent = 30,
    AI_WordCompleteEvent = 31,
    AllWordsCompleteEvent = 34,
    SortedScoreDataEvent = 36,
    ScoreSortingCompleted = 37,
    PlayerDataUpdate = 40,
    RematchRequest = 51,
    RematchRequestAccepted = 52,
    Ready_ToStartRematchGamePlay = 54,
    StartRematchOpponentScreen = 55,
    Round1Finished = 61,
    Round2Finished = 62,
    PlayerLeft = 70,
    Emoji = 92,
    I_M_KickedOut = 151,

    /// <summary>
    /// These lie between the numbers above, as 2 to 4 do between 1 and 5. A new event must avoid
    /// both groups: the compiler accepts a duplicate, and the two names would be one event.
    /// </summary>
    BoxTapEvent = 2,
    MiniGameStarted = 3,
    ChatStarted = 4,
    AIDataInit = 11,
    AIDataUpdate = 12,
    MatchTimeSpanData = 14,
    PrepareCasualGame = 15,
    CasualGamePlayData = 16,
    StartgPlayCountDown = 19,
    MultiPlayerGameStart = 20,
    RematchRequestRejected = 53,
    RematchGameStarted = 56,
    NextRoundStart = 64,
    CheckMasterStatus = 140,
    MasterCheckResponse = 150,
}
