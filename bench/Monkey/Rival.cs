using Gridlume.Online;
using MULTI_PLAYER;
using Quillmoor.Controllers;

namespace Gridlume.Bench;

/// <summary>Another game on the player's server. It searches when he does, finds a word now and then, likes a rematch, and has a bad line too.</summary>
sealed class Rival : IDisposable
{
    readonly Session game;
    readonly BadLine line;
    readonly Random dice;

    public Rival(IRooms rooms, Func<double> clock, int seed)
    {
        var player = Run.Current;
        (dice, game) = (new(seed), new(seed: seed));
        ConnectionManager.instance.Rooms = line = new(rooms, clock) { Delay = () => dice.NextDouble() / 4 };
        game.OpenSearch();
        player.MakeCurrent();
    }

    /// <returns>The errors that his game has logged.</returns>
    public IReadOnlyList<string> Frame()
    {
        var player = Run.Current;
        game.Run.MakeCurrent();
        line.Carry();
        if (dice.Next(60) == 0) Act();
        game.Frame();
        player.MakeCurrent();
        return game.TakeErrors();
    }

    public void Dispose()
    {
        var player = Run.Current;
        game.Dispose();
        line.Carry();
        player.MakeCurrent();
    }

    void Act()
    {
        if (dice.Next(60) == 0) line.Cut(dice.Next(2) == 0 ? dice.Next(10) : dice.Next(100));
        if (!InputController.CanInput) return;
        if (MatchPlay.IsBoardOpen && MatchPlay.OpenWords is [var word, ..] && dice.Next(3) == 0) game.Flick(word);
        else (game.TryGet("rematchButton") ?? game.TryGet("Playbutton"))?.Get<Button>()!.Press();
    }
}
