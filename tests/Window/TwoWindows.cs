using System.Diagnostics;
using System.Numerics;
using GamePlayLogic;
using MPLR_Integration;

namespace Gridlume.WindowTest;

/// <summary>
/// Two real windows side by side play a match and a rematch through a real server, and one of them loses its connection for half a
/// minute. Only one has the focus at any time.
/// </summary>
static class TwoWindows
{
    public static void Play()
    {
        using var folder = new DataFolder();
        using var server = ServerProcess.Start(Path.Combine(folder.Path, "server"), ServerProcess.NoLimits).Result;
        using var twin = new Session();
        var buttons = FindButtons(twin);
        using var left = new Side(Path.Combine(folder.Path, "left"), server, twin, column: 0, grids: 1);
        using var right = new Side(Path.Combine(folder.Path, "right"), server, twin, column: 1, grids: 3);

        foreach (var side in (Side[])[left, right])
        {
            side.Click(buttons.TwoPlayers, after: 3);
            side.Click(buttons.Play, after: 2);
        }
        right.Game.Wait(4);
        left.Game.Look("match-found");
        PlayWithADrop(left, right);
        left.Game.Look("match-won");
        right.Game.Look("match-lost");

        right.Relay.Forget();
        right.Click(buttons.Rematch, after: 0);
        left.Click(buttons.Rematch, after: 1);
        foreach (var (round, grid) in right.WaitForGrids().Index())
            foreach (var word in grid.filledWords) right.Find(grid, word, round + 1);
        right.Game.Wait(Side.UntilResult);
        right.Game.Look("rematch-won");

        left.CloseAndExpectOneWinAndOneLoss();
        right.CloseAndExpectOneWinAndOneLoss();
    }

    /// <summary>The right player finds a word before the drop and the last one after it; the left one all the others.</summary>
    static void PlayWithADrop(Side left, Side right)
    {
        var grid = left.WaitForGrids().Single();
        var words = grid.filledWords;
        right.Find(grid, words[0]);
        right.Relay.IsCut = true;
        var drop = Stopwatch.StartNew();
        foreach (var word in words[1..^1]) left.Find(grid, word);
        right.Game.Look("match-dropped");
        right.Game.Wait(Math.Max(0, 30 - drop.Elapsed.TotalSeconds));
        right.Relay.IsCut = false;
        right.Game.Wait(4);
        right.Game.Look("match-back");
        right.Find(grid, words[^1]);
        right.Game.Wait(Side.UntilResult);
    }

    /// <summary>Plays against the computer to see where the buttons are, and is left on a board.</summary>
    static (Vector2 TwoPlayers, Vector2 Play, Vector2 Rematch) FindButtons(Session twin)
    {
        twin.Wait(3);
        var twoPlayers = twin.Get("btnMultiplayer").Middle();
        twin.OpenSearch();
        var play = twin.Get("Playbutton").Middle();
        twin.Tap("Playbutton");
        twin.WaitForMatchBoard();
        twin.FindInMatch();
        twin.WaitForResult();
        var rematch = twin.Get("rematchButton").Middle();
        twin.Back();
        twin.StartMatch();
        return (twoPlayers, play, rematch);
    }

    /// <summary>One player's window, with its own line to the server.</summary>
    sealed class Side : IDisposable
    {
        /// <summary>From the last word until the result's buttons answer.</summary>
        public const double UntilResult = 10;

        const int Tries = 30;

        readonly string folder;
        readonly Session twin;

        /// <param name="grids">How many the matches have that this side deals.</param>
        public Side(string folder, ServerProcess server, Session twin, int column, int grids)
        {
            (this.folder, this.twin, Relay) = (folder, twin, new(server.Address));
            var values = folder + ".json";
            File.WriteAllText(values, $$"""{ "MultiPlayer_firstMode_SecondMode": "{{grids / 3}}", "multiplayer_opponentWaitTime": 90 }""");
            using (var newcomer = new Session(folder, now: DateTimeOffset.Now, seed: column + 7))
            {
                Settings.Set("server", Relay.Address);
                Settings.Set("remoteValues", values);
                newcomer.Run.Preferences.Delete("currentSessionCount");
            }
            Game = new(folder);
            Game.Place(x: column * 548, width: 540);
            Game.Wait(3);
        }

        public RealGame Game { get; }

        public Relay Relay { get; }

        public void Click(Vector2 point, double after)
        {
            Game.Activate();
            Game.Wait(after);
            Game.Click(point);
        }

        public List<Grid> WaitForGrids()
        {
            Retry("No grids were dealt.", () => Relay.Grids.Count > 0, () => Game.Wait(1));
            return Relay.Grids;
        }

        /// <summary>Drags the word until the room has it: a board that isn't open yet takes none.</summary>
        public void Find(Grid grid, WORD word, int gridNumber = 1)
        {
            twin.Run.MakeCurrent();
            GamePlayData.instance!.Board.Show(grid);
            var (from, to) = (PuzzlePlay.Middle(word.First), PuzzlePlay.Middle(word.Last));
            Game.Activate();
            Retry($"{word.Text} was not taken.", () => Relay.HasHeard(word, gridNumber), () =>
            {
                Game.Drag(from, to, steps: 4);
                Game.Wait(.7);
            });
        }

        public void CloseAndExpectOneWinAndOneLoss()
        {
            Game.Close();
            using var reader = new Session(folder, now: DateTimeOffset.Now);
            var wallet = UserProfile.Instance.UserProfileData_;
            var books = (wallet.TotalMultiplayerWon, wallet.TotalMultiplayerLost, wallet.TotalCoins, LifeController.instance.livesCount);
            if (books != (1, 1, 50, 4)) throw new InvalidOperationException($"Wins, losses, coins and lives are {books}.");
        }

        public void Dispose()
        {
            Game.Dispose();
            Relay.Dispose();
        }

        void Retry(string failure, Func<bool> isDone, Action attempt)
        {
            for (var i = 0; i < Tries && !isDone(); i++) attempt();
            if (isDone()) return;
            Game.Look("match-stuck");
            throw new InvalidOperationException(failure);
        }
    }
}
