namespace Gridlume.Bench;

/// <summary>What promotion costs the frames of a real window: while it downloads, once it has, and on its screen.</summary>
static class PromotionFrames
{
    public static int Time()
    {
        using var game = new TimedGame();
        game.Turn(6);
        TimedGame.Report("home without promotion", game.Turn(4));

        game.Run.Preferences.SetInt("SpotAd_Download_Start_SessionCount", 0);
        game.Run.Preferences.SetInt("TotalCompletedLevels", 50);
        Restart(game);
        TimedGame.Report("home while it downloads", game.Turn(120, () => SpotAdController.instance is { IsSpotAdAvailable: true }));
        if (SpotAdController.instance is not { IsSpotAdAvailable: true }) return 1;
        TimedGame.Report("home with all pictures cached", game.Turn(4));

        game.Open(MainScreen.instance!.SpotAdObject.Name, "MoreGamesMainMenu");
        TimedGame.Report("pages turning by themselves", game.Turn(13));
        return 0;
    }

    /// <summary>Whether to download is decided once, when the controller starts.</summary>
    static void Restart(TimedGame game)
    {
        SpotAdController.instance!.Node.Destroy();
        game.Measure();
        game.Run.Root.Add("SpotAdController").Add<SpotAdController>();
    }
}
