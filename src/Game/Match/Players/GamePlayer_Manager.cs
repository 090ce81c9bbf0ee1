using AI2P;
using Gridlume;

namespace MULTI_PLAYER;

/// <summary>The players of the match, the own one first: their scores and rounds, and who has won.</summary>
public static class GamePlayer_Manager
{
    internal sealed class Registry
    {
        public readonly List<GamePlayer> Players = [];
        public List<GamePlayer> Sorted = [];
        public int LastComputerId;
        public Action<GamePlayer>? PlayerInited;
        public Action? AllFound;
        public Action<string, int>? ScoreUpdated;
    }

    public static event Action<GamePlayer>? OnPlayerInited { add => State.PlayerInited += value; remove => State.PlayerInited -= value; }

    /// <summary>The second player has been registered.</summary>
    public static event Action? OnAllPlayersFound { add => State.AllFound += value; remove => State.AllFound -= value; }

    public static IReadOnlyList<GamePlayer> gamePlayers => State.Players;

    /// <summary>The result, the higher score first; empty until it is fixed.</summary>
    public static IReadOnlyList<GamePlayer> sortedGamePlayers => State.Sorted;

    public static bool resultDataSorted => State.Sorted.Count > 0;

    public static GamePlayer LocalPlayer => State.Players.Find(player => player.isLocalPlayer) ?? new();

    public static GamePlayer GetOpponent_Vs2Player => State.Players.Find(player => !player.isLocalPlayer) ?? new();

    public static string localPlayerId => LocalPlayer.userId;

    public static bool Hast2PlayersData => State.Players.Count == 2;

    /// <summary>1 for a win, 0 for a tie, -1 for a loss. Whoever is left alone has won.</summary>
    public static int I_mWinner =>
        UserProfile.multiplayerSubmode == MultiPlayer_SubMode.None ? -1
        : UserProfile.Instance.OpponentLeftTheMatch || !GetUserScores(out var mine, out var theirs) ? 1
        : Math.Sign(mine - theirs);

    /// <summary>Each is larger than the one before.</summary>
    public static int newIDForAI => State.LastComputerId += Run.Current.Random.Next(1, 1000);

    internal static Registry State => Run.Current.State<Registry>();

    public static void Init()
    {
        StatesManager.OnStateChanged += OnCurrentStateChanges;
        MyPhotonEvents.OnPhotonEvent += OnPhotonEvents;
        RoomClient.instance.OnRejoined += () => GetOpponent_Vs2Player.isPaused = false;
    }

    public static void OnPlayerJoinedRoom(RoomMember player, bool isMine) => CreatePlayerData(new()
    {
        userId = player.UserId,
        actorNum = player.Actor,
        nikName = PlayerCard.NameIn(player.Properties),
        isLocalPlayer = isMine,
        properties = player.Properties,
    });

    public static void OnAIInited(AI2Player.Data computer) =>
        CreatePlayerData(new() { userId = computer.userId, nikName = computer.nikName, isAI = true, properties = computer.properties });

    /// <summary>A match has two players: nobody takes the place of one who has left.</summary>
    public static void CreatePlayerData(GamePlayer player)
    {
        if (Hast2PlayersData || GetPlayerById(player.userId) is not null)
        {
            Run.Current.Log.Debug("<b>this player is already added in the list</b>");
            return;
        }
        State.Players.Add(player);
        State.PlayerInited.Raise(player);
        if (Hast2PlayersData) State.AllFound.Raise();
    }

    public static GamePlayer? GetPlayerById(string userId) => State.Players.Find(player => player.userId == userId);

    public static GamePlayer? GetPlayerByActor(int actor) => State.Players.Find(player => player.actorNum == actor);

    public static bool IsOtherPlayer(string userId) => GetPlayerById(userId) is { isAI: false, isLocalPlayer: false };

    public static int InCreasePlayerScore(string userId, int amount) => GetPlayerById(userId)?.AddScore(amount).score ?? 0;

    public static void OnPlayerScoreUpdated(string userId, int score) => GetPlayerById(userId)?.UpdateScore(score);

    /// <summary>Counts the round that has just ended. The opponent is told of an own win, but counts for themselves too.</summary>
    public static void CalculateCurrentMatchResult()
    {
        if (!Hast2PlayersData) return;
        var (me, opponent) = (LocalPlayer, GetOpponent_Vs2Player);
        var lead = me.score - me.score2 - (opponent.score - opponent.score2);
        if (lead < 0) opponent.matchWinCount++;
        if (lead > 0) MyPhotonEvents.SendToOthers(PhotonSubEventCode.PlayerDataUpdate, addToCache: true, "plrdt", me.userId, ++me.matchWinCount);
        (me.score2, opponent.score2) = (me.score, opponent.score);
    }

    /// <summary>Fixes the result, once in a match.</summary>
    public static void SortGamePlayers_ScoreBased()
    {
        if (resultDataSorted) return;
        CalculateCurrentMatchResult();
        State.Sorted = [.. State.Players.OrderByDescending(player => player.score)];
    }

    public static string[] GetSortedPlayerIds() => [.. State.Sorted.Select(player => player.userId)];

    public static bool GetUserScores(out int myScore, out int otherScore)
    {
        (myScore, otherScore) = (LocalPlayer.score, GetOpponent_Vs2Player.score);
        return State.Sorted.Count == 2;
    }

    /// <summary>Ends the match for an opponent who has been away too long. It counts once the room has passed it on.</summary>
    public static void OnOpponentTimeOut() => OnOpponentTimeOut(GetOpponent_Vs2Player.actorNum, GetOpponent_Vs2Player.userId);

    public static void OnOpponentTimeOut(int actor, string userId)
    {
        MyPhotonEvents.SendToOthers(PhotonSubEventCode.I_M_KickedOut, addToCache: true);
        MyPhotonEvents.SendToAll(PhotonSubEventCode.PlayerLeft, addToCache: false, "leavG", actor, userId);
        Run.Current.Log.Debug("its in here to kik out player");
    }

    public static void ClearData()
    {
        State.Players.Clear();
        State.Sorted = [];
    }

    /// <summary>The same two begin again.</summary>
    public static void OnlyResetCurrentPlayers_Data()
    {
        State.Sorted = [];
        foreach (var player in State.Players) player.ResetData();
    }

    static void OnCurrentStateChanges(States left, States entered)
    {
        if (entered is States.OpponentSearchStarted or States.StartNewGameWithNewOpponent) ClearData();
        if (entered is States.PreparingForRematch or States.OpponentScreenForRematch) OnlyResetCurrentPlayers_Data();
    }

    static void OnPhotonEvents(PhotonSubEventCode code, PhotonEventData record)
    {
        // The end of a pause may be lost in a drop, but only a game that runs asks whether the room answers.
        if (code is PhotonSubEventCode.PlayerPaused or PhotonSubEventCode.PlayerUnPaused or PhotonSubEventCode.MyResponseChecker)
            GetPlayerByActor(record.senderActor)?.isPaused = code == PhotonSubEventCode.PlayerPaused;
    }
}
