using Gridlume.Online;
using MPLR_Integration;
using MULTI_PLAYER;
using Quillmoor.Controllers;

namespace Gridlume;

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
        if (Game.Run.IsResting) Game.Run.Rest(Session.FrameTime);
        else Game.Frame();
    }

    sealed class CurrentRooms(Duel duel) : IRooms
    {
        public IRoomLink Open(Packet hello) => duel.Rooms.Open(hello);

        public void Dispose() { }
    }
}
