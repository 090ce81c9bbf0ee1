using MULTI_PLAYER;

namespace MPLR_Integration;

/// <summary>How far the puzzle screen has come in a match. <see cref="MPLR_GamePlayData"/> moves it on.</summary>
public abstract class MPLR_GamePlayData_Vars : MatchService<MPLR_GamePlayData>
{
    /// <summary>The letters and words of the current grid have arrived.</summary>
    public bool allReadyForGamePlay { get; set; }

    /// <summary>Words can be found just now.</summary>
    public bool IsBoardOpen =>
        IsGridInPlay && !Ledger!.IsOverAt(Client.Time) && !Ledger.IsGridSolved(GridNumber) && Rejoinmanager.instance.Is_ConnectedAndOK;

    /// <summary>All words of all grids are found, and the board has shown them.</summary>
    public bool IsAllShown => Ledger is { IsSolved: true } && shownFinds == Ledger.Finds.Count;

    protected static RoomManager Room => RoomManager.instance;

    protected static MatchLedger? Ledger => Room.Ledger;

    protected static int GridNumber => Room.currentGridNumber;

    protected bool IsGridInPlay => StatesManager.isPlaying && allReadyForGamePlay && Ledger is not null;

    /// <summary>How many of the ledger's finds the board has caught up with.</summary>
    protected int shownFinds { get; set; }

    /// <summary>The last round whose end a player has announced, and the ledger has confirmed.</summary>
    protected int finishedRound { get; set; }

    protected Dictionary<string, object> WordCompleteEventdata { get; } = [];

    /// <summary>Something that is to go with the next word that is reported.</summary>
    public void OnCollectGamePlayData(string key, object value) => WordCompleteEventdata[key] = value;
}
