using Quillmoor.Controllers;

namespace Gridlume.WindowTest;

/// <summary>
/// A newcomer to a mode drags on below its tip, turns to another window in the middle of the level, comes back with one press,
/// and finds the next word at once.
/// </summary>
static class ShortBreak
{
    /// <summary>From the press until the pause is gone. The buttons behind it answer later.</summary>
    const double UntilBoard = .45;

    public static void Play()
    {
        using DataFolder folder = DataFolder.OfRegular(Lesson.RandomCategory), elsewhere = new();
        using var other = new RealGame(elsewhere.Path);
        using var player = new Player(folder);
        other.Place(x: 548, width: 540);
        player.Game.Place(x: 0, width: 540);
        player.Game.Activate();

        player.Tap("btnCasual");
        player.Twin.WaitFor("tip", () => StackManager.Instance.PeekScreenName() == Lesson.RandomCategory.Screen);
        player.Wait(3);
        player.Drag(PuzzlePlay.NextWord!);

        player.Wait(3);
        player.TurnTo(other, seconds: 2);
        player.Game.Look("left");
        player.TapNow("btnKeepPlaying");
        player.Wait(UntilBoard);
        player.Drag(PuzzlePlay.NextWord!);
        player.FindWords();
        player.Wait(3);
        player.CloseAndCompare();
    }
}
