using Gridlume.Online;
using MULTI_PLAYER;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Another game on the player's server. It searches when he does, finds a word now and then, and likes a rematch.</summary>
sealed class Rival
{
    readonly Session game;
    readonly Random dice;

    public Rival(IRooms rooms, int seed)
    {
        (dice, game) = (new(seed), new(seed: seed));
        ConnectionManager.instance.Rooms = rooms;
        game.OpenSearch();
    }

    /// <returns>The errors that its game has logged.</returns>
    public IReadOnlyList<string> Frame()
    {
        game.Run.MakeCurrent();
        if (dice.Next(60) == 0) Act();
        game.Frame();
        return game.TakeErrors();
    }

    /// <returns>The errors that its game has logged.</returns>
    public IReadOnlyList<string> Close()
    {
        game.Close();
        var errors = game.TakeErrors();
        game.Dispose();
        return errors;
    }

    void Act()
    {
        if (!InputController.CanInput) return;
        if (MatchPlay.IsBoardOpen && MatchPlay.OpenWords is [var word, ..] && dice.Next(3) == 0) game.Flick(word);
        else (game.TryGet("rematchButton") ?? game.TryGet("Playbutton"))?.Get<Button>()!.Press();
    }
}
