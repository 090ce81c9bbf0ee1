namespace Gridlume.Bench;

/// <summary>The longest level map beside the classic chooser: how long each takes to open, and what the map's frames cost while it scrolls.</summary>
static class MapFrames
{
    public static int Time()
    {
        using var game = new TimedGame();
        game.Run.Preferences.SetInt("CasualLastUnlockedLevel", UserProfile.TotalCasualLevels);
        game.Turn(seconds: 4);
        game.Visit("btnClassic", "EpisodeScreen");
        game.Visit("btnCasual", "EpisodeScreenCasual");
        game.Open("btnCasual", "EpisodeScreenCasual");
        game.Scroll("the map");
        var pages = EpisodeScreenCasual.Instance!.Road.Node.Children.Count;
        Console.WriteLine($"{pages} pages are built");
        return pages <= 3 ? 0 : 1;
    }
}
