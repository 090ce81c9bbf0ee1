using Gridlume.Online;
using MPLR_Integration;
using MULTI_PLAYER;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Two games that share their rooms, and are played frame by frame side by side.</summary>
public sealed class Duel : IDisposable
{
    public Duel(int seed = 1)
    {
        Rooms = new(() => Time);
        (A, B) = (new(this, 2 * seed), new(this, 2 * seed + 1));
        Wait(1);
    }

    public LocalRooms Rooms { get; private set; }

    public double Time { get; private set; }

    public Duelist A { get; }

    public Duelist B { get; }

    public Duelist[] Both => [A, B];

    public void Frame()
    {
        Time += Session.FrameTime;
        foreach (var player in Both) player.Frame();
    }

    public void Wait(double seconds)
    {
        for (var end = Time + seconds; Time < end;) Frame();
    }

    public void WaitFor(string what, Func<bool> condition, double atMost = 30)
    {
        for (var end = Time + atMost; !condition(); Frame())
            if (Time > end) throw new TimeoutException($"After {atMost} s: no {what}.\nA: {A}\nB: {B}");
    }

    /// <summary>Both go from home to the search and press Play, A a moment sooner.</summary>
    public void Search(int grids = 1, float seconds = 180)
    {
        foreach (var player in Both) player.Tap("btnMultiplayer");
        foreach (var player in Both)
        {
            player.Do(() => MatchPlay.Deal(grids));
            player.Do(() => RemoteConfig.instance.multiplayer_totalTimeForGamePlayPart1 = seconds);
            player.Tap("Playbutton");
        }
    }

    public void WaitForBoards() => WaitFor("two boards", () => Both.All(player => player.Ask(() => MatchPlay.IsBoardOpen)));

    public void WaitForResults(double atMost = 30) =>
        WaitFor("two results", () => Both.All(player => player.Ask(() => StatesManager.IsWinnerScreen && InputController.CanInput)), atMost);

    /// <summary>The server is started anew, and has forgotten its rooms.</summary>
    public void LoseRooms()
    {
        Rooms = new(() => Time);
        foreach (var player in Both) player.Line.Cut(1);
    }

    public void Dispose()
    {
        using (A.Game) B.Game.Dispose();
    }
}

/// <summary>One of the two games. All that is asked of it goes through <see cref="Ask"/> or <see cref="Do"/>, which make it the current one.</summary>
public sealed class Duelist
{
    readonly Duel duel;

    internal Duelist(Duel duel, int seed)
    {
        this.duel = duel;
        Game = new(seed: seed);
        ConnectionManager.instance.Rooms = Line = new(new CurrentRooms(duel), () => duel.Time);
    }

    public Session Game { get; }

    public BadLine Line { get; }

    public States State => Ask(() => MatchPlay.State);

    public int Coins => Ask(() => MatchPlay.Coins);

    public int Lives => Ask(() => MatchPlay.Lives);

    /// <summary>The own words and the opponent's, as the screen counts them.</summary>
    public (int Own, int Other) Score => Ask(() => (GamePlayer_Manager.LocalPlayer.score, GamePlayer_Manager.GetOpponent_Vs2Player.score));

    public T Ask<T>(Func<T> question)
    {
        Game.Run.MakeCurrent();
        return question();
    }

    public void Do(Action action)
    {
        Game.Run.MakeCurrent();
        action();
    }

    public bool Sees(string text) => Ask(() => Game.Sees(text));

    /// <summary>As soon as it can be pressed.</summary>
    public void Tap(string button)
    {
        duel.WaitFor(button, () => Ask(() => InputController.CanInput && Game.TryGet(button) is { Scale.X: 1 }));
        Game.Touch(TouchKind.Down, Game.Get(button).Middle());
        Game.Touch(TouchKind.Up, Game.Get(button).Middle());
        duel.Frame();
    }

    /// <summary>Drags one of the grid's words, by its place in the list, in the next frame.</summary>
    public void Flick(int word) => Do(() => Game.Flick(PuzzlePlay.Grid.filledWords[word]));

    /// <summary>Finds so many words, or all that are left, through all rounds.</summary>
    public void Find(int count = int.MaxValue)
    {
        for (; count > 0; count--)
        {
            duel.WaitFor("next word", () => Ask(() => !StatesManager.isPlaying || MatchPlay.IsBoardOpen && MatchPlay.OpenWords.Count > 0));
            if (State != States.IsPlaying) return;
            Do(() => Game.Flick(MatchPlay.OpenWords[0]));
            duel.Wait(.3);
        }
    }

    public override string ToString() => $"{State}: {string.Join(" | ", Game.Texts)}";

    internal void Frame()
    {
        Line.Carry();
        if (Game.Run.IsEnding) return;
        Game.Run.MakeCurrent();
        if (Game.Run.IsPaused) Game.Run.Rest(Session.FrameTime);
        else Game.Frame();
    }

    sealed class CurrentRooms(Duel duel) : IRooms
    {
        public IRoomLink Open(Packet hello) => duel.Rooms.Open(hello);

        public void Dispose() { }
    }
}
