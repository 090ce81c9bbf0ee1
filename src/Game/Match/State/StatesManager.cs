using Gridlume;
using MPLR_Integration;
using PlayerSearch;

namespace MULTI_PLAYER;

/// <summary>
/// The one state of the match. Its parts don't call each other to say that play begins or that the player went home: they request a
/// state, and listen for changes.
/// </summary>
public static class StatesManager
{
    sealed class Machine
    {
        public States Current, Previous;
        public Action<States, States>? Changed, Set;
        public bool IsInited;
    }

    /// <summary>The state that was left and the one that was entered. A listener may request another; that runs to its end first.</summary>
    public static event Action<States, States>? OnStateChanged { add => State.Changed += value; remove => State.Changed -= value; }

    /// <summary>Raised for every request that is taken, also when nothing changes.</summary>
    public static event Action<States, States>? OnSetState { add => State.Set += value; remove => State.Set -= value; }

    public static States currentState
    {
        get => State.Current;
        set
        {
            var machine = State;
            // Once the result screen is on its way, no late result pulls the match back.
            if (value is >= States.ResultsCalculated and <= States.OnPreWinnerScreen && machine.Previous >= States.OnPreWinnerScreen) return;
            machine.Current = value;
            if (value != machine.Previous)
            {
                machine.Changed.Raise(machine.Previous, value);
                machine.Previous = value;
            }
            machine.Set.Raise(value, value);
            if (value is States.Aborted_OnOpponentSearchScreen or States.ExitFromWinnerScreen or States.ExitFromRunningGame) currentState = States.OnHomeScreen;
        }
    }

    public static bool isPlaying => currentState == States.IsPlaying;

    public static bool IsFinderScreen => currentState is States.OpponentSearchStarted or States.OpponentScreenForRematch;

    public static bool IsWinnerScreen => currentState == States.OnWinnerScreenShown;

    public static bool IsHome => currentState == States.OnHomeScreen;

    public static bool AlreadyResultCalculated => currentState == States.ResultsCalculated;

    /// <summary>No match is sought, played or looked back on.</summary>
    public static bool IsIdle => currentState is States.None or States.OnHomeScreen;

    /// <summary>The players have begun, and the result isn't fixed yet.</summary>
    public static bool IsUndecided => currentState is States.IsPlaying or States.OnComletedLastWord or States.OnTimeUp;

    /// <summary>The result is fixed and booked, and no rematch has begun.</summary>
    public static bool HasResult => AlreadyResultCalculated || currentState is >= States.OnPreWinnerScreen and < States.OpponentScreenForRematch;

    static Machine State => Run.Current.State<Machine>();

    public static bool IsOneTimeState(States state) => state is States.ResultsCalculated or States.OnWinnerScreenShown or States.OnOpponentLeftMatch;

    public static void AddListener_OnStateChanged(Action<States, States> listener) => OnStateChanged += listener;

    public static void AddListener_OnSetState(Action<States, States> listener) => OnSetState += listener;

    /// <summary>Changes the state without a word to anybody.</summary>
    public static void Overwrite(States state) => State.Current = state;

    /// <summary>The screens listen last, when the match's own parts have done their work.</summary>
    public static void Init()
    {
        if (State.IsInited) return;
        State.IsInited = true;
        OnStateChanged += GamePlayHelper.OnStateChange;
        OnStateChanged += opponentFindScreen.OnStateChange;
        OnStateChanged += WinnerScreen.OnStateChange;
        OnStateChanged += GridTransition.OnStatesChange;
        OnStateChanged += MatchTimer.OnStateChange;
    }
}
