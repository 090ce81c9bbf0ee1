/*
 * Measures frames while a simulated finger sweeps over a board of the Ocean theme. It first waits
 * for the banner, opens the level and marks ten words by dragging over them, and then holds one
 * long drag during which Sweep moves the finger and measures each frame. The result is 0 only if
 * the figure from TimedGame.Report stays under the wanted time with the banner in sight.
 */
using System.Numerics;
using GamePlayLogic;

namespace Gridlume.Bench;

/// <summary>What a frame costs, drawn and shown, while a finger drags over the largest board, with ten marked words, the powers and a banner.</summary>
static class DragFrames
{
    const double WantedMilliseconds = 3;
    const int Marked = 10, WarmUp = 600, Frames = 1200;

    public static int Time()
    {
        using var game = new TimedGame(completedLevels: 100);
        game.Turn(10, until: () => BannerAdListener.Instance.isBannerAdLoaded);
        game.OpenLevel(GameMode.Classic_WithoutTimer, "Ocean");
        var board = GamePlayData.instance!.Board;
        foreach (var word in board.Grid.filledWords.Take(Marked))
        {
            Touch(TouchKind.Down, board.Middle(word.First));
            Touch(TouchKind.Move, board.Middle(word.Last));
            Touch(TouchKind.Up, board.Middle(word.Last));
            game.Turn(.1);
        }
        game.Turn(3);

        var middle = board.Middle(new Cell(6, 5));
        // There is no Up after this, so all the sweeps belong to one drag.
        Touch(TouchKind.Down, middle);
        var frames = Enumerable.Range(0, WarmUp + Frames).Select(Sweep).ToList()[WarmUp..];

        var (found, window) = (board.Grid.filledWords.Count(word => word.isCompleted), game.Run.Stage.Window);
        var what = $"{board.Grid.cols} x {board.Grid.rows}, {found} marked words, {(BannerAdListener.IsSeen ? "a" : "NO")} banner, {window.Width} x {window.Height} pixels";
        var most = TimedGame.Report(what, frames.ConvertAll(frame => frame.Milliseconds));
        Console.WriteLine($"garbage in {frames.Count(frame => frame.Garbage > 0)} of {Frames} frames, {frames.Max(frame => frame.Garbage)} bytes at most");
        // Without the banner the frames would lack part of what is to be measured, so that fails
        // too.
        return most < WantedMilliseconds && BannerAdListener.IsSeen ? 0 : 1;

        // Round the board in long sweeps, through every direction and length.
        TimedFrame Sweep(int frame)
        {
            // A full turn takes about 565 frames, while the length goes from 0 to 280 and back in
            // about 116. Frame 58 is at full length, some (224, 168) from the middle.
            var (sin, cos) = MathF.SinCos(frame / 90f);
            Touch(TouchKind.Move, middle + new Vector2(cos, sin) * 280 * MathF.Abs(MathF.Sin(frame / 37f)));
            return game.Measure();
        }

        void Touch(TouchKind kind, Vector2 place) => game.Run.Touch(kind, board.Node.ToCanvas(place));
    }
}
