using Quillmoor.Controllers;

namespace Gridlume.Bench;

/// <summary>The longest level map beside the classic chooser: how long each takes to open, and what the map's frames cost while it scrolls.</summary>
static class MapFrames
{
    public static int Time()
    {
        using var game = new TimedGame();
        game.Run.Preferences.SetInt("CasualLastUnlockedLevel", UserProfile.TotalCasualLevels);
        game.Turn(seconds: 4);
        game.Open("chooser", new(0, 110), () => IsThere("EpisodeScreen"));
        for (var visit = 1; visit <= 2; visit++)
        {
            game.Tap(new(-268, 516));
            game.Turn(2);
            game.Open($"map, visit {visit}", new(-150, -52), () => IsThere("EpisodeScreenCasual"));
        }
        game.Scroll("the map");
        var pages = EpisodeScreenCasual.Instance!.Road.Node.Children.Count;
        Console.WriteLine($"{pages} pages are built");
        return pages <= 3 ? 0 : 1;
    }

    static bool IsThere(string screen) => StackManager.Instance.PeekScreenName() == screen && !GameUIController.Instance.IsLoading;
}
