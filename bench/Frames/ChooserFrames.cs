namespace Gridlume.Bench;

/// <summary>What a player feels of the way to a theme: how long the chooser takes to open, and what its frames cost while it scrolls.</summary>
static class ChooserFrames
{
    public static int Time()
    {
        using var game = new TimedGame();
        game.Turn(seconds: 4);
        game.Visit("btnClassic", "EpisodeScreen");
        game.Open("btnClassic", "EpisodeScreen");
        game.Scroll("the themes");
        game.Open($"category-{CSVManager.Instance.Find("Animals")!.Id}", "GamePlay");
        return 0;
    }
}
