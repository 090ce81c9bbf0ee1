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

    /// <summary>The server is off for so many seconds, and has then forgotten its rooms.</summary>
    public void LoseRooms(double seconds)
    {
        Rooms = new(() => Time);
        foreach (var player in Both) player.Line.Cut(seconds);
    }

    public void Dispose()
    {
        using (A.Game) B.Game.Dispose();
    }
}
