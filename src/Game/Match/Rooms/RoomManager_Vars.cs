using GamePlayLogic;
using MPLR_Integration;

namespace MULTI_PLAYER;

/// <summary>What lies in the room, and the keys that it lies under. <see cref="RoomManager"/> writes it and takes it in.</summary>
public abstract class RoomManager_Vars : MatchService<RoomManager>
{
    protected const string multiplayerSubmodeKey = "mpsm", gameStartTimeKey = "gst", gameDurationKey = "gD", dataResetKey = "R1";
    protected const string gamePlayStartTimeKey = "gpst", completedWordsKey = "CW", completedWordCountKey = "cwc";

    protected static readonly IReadOnlyList<string> GridKeys = ["g1", "g2", "g3"];

    public RoomProps roomPropsToCreatWith { get; set; } = RoomProps.ForTwo;

    /// <summary>The grid that is played, from 1.</summary>
    public int currentGridNumber { get; set; } = 1;

    /// <summary>The match that is dealt, played or just over.</summary>
    public MatchLedger? Ledger { get; protected set; }

    /// <summary>By all that has come from the room so far, nothing can change the result any more.</summary>
    public bool IsMatchOver => Ledger?.IsOverAt(Client.Stamp) == true;

    public int otherPlayerCount => Client.Other is { IsAway: false } ? 1 : 0;

    public bool HasGameGridData() => Ledger is not null;

    public GamePlayDataCarrier? GetGameGridData() => Ledger?.Grids.ElementAtOrDefault(currentGridNumber - 1);

    public bool HasStartTime(out double start, out double length)
    {
        (start, length) = (Ledger?.StartTime ?? 0, Ledger?.Duration ?? 0);
        return Ledger is not null;
    }

    /// <summary>0 until one of the two has begun.</summary>
    public double GetGamePlayStartTime() => Ledger?.PlayStartTime ?? 0;

    /// <summary>The word has an owner already, though the board may not show that yet.</summary>
    public bool WordIsCompleted(WORD word) => Ledger?.FinderOf(currentGridNumber, word.Text) is not null;
}
