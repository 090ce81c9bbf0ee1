using Quillmoor.Controllers;

namespace Gridlume.Bench;

/// <summary>What a player feels of the way to a theme: how long the chooser takes to open, and what its frames cost while it scrolls.</summary>
static class ChooserFrames
{
    public static int Time()
    {
        using var game = new TimedGame();
        game.Turn(seconds: 4);
        for (var visit = 1; visit <= 3; visit++)
        {
            game.Open($"visit {visit}", new(0, 110), () => IsThere("EpisodeScreen"));
            if (visit == 3) break;
            game.Tap(new(-268, 516));
            game.Turn(2);
        }
        game.Scroll("the themes");
        game.Open("level", new(0, 250), () => IsThere("GamePlay"));
        return 0;
    }

    static bool IsThere(string screen) => StackManager.Instance.PeekScreenName() == screen && !GameUIController.Instance.IsLoading;
}
