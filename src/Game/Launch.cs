namespace Gridlume;

/// <summary>Where a game begins.</summary>
public static class Launch
{
    public static string Version { get; } = typeof(Launch).Assembly.GetName().Version!.ToString(3);

    public static Run Start(RunOptions options) => Begin(Prepare(options));

    /// <summary>Shows the first scene of a game that has been prepared.</summary>
    public static Run Begin(Run run)
    {
        run.Scenes.Load(run.Files.HasStopped ? SaveStop.Scene : "LoadingScene");
        return run;
    }

    /// <summary>Uses the time in which the window opens, on another thread.</summary>
    public static void WarmUp() => Task.Run(LoadingScene.Rehearse);

    /// <summary>A game that knows its screens, and shows none yet.</summary>
    public static Run Prepare(RunOptions options)
    {
        var run = new Run(options);
        FirebaseController.WatchForCrashes();
        GDPRController.Prepare();
        // Begins to read the texts, so that they are there when the first scene has been built.
        _ = LocaleManager.Instance;
        AddScreens(run.Resources);
        if (options.IsForTesters) TesterTools.SwitchOn();
        return run;
    }

    /// <summary>Each folder names its screens and scenes, by the paths under which they are opened.</summary>
    static void AddScreens(Resources resources)
    {
        AdScreens.AddTo(resources);
        CloudScreens.AddTo(resources);
        ConsentScreens.AddTo(resources);
        FrameScreens.AddTo(resources);
        HelpScreens.AddTo(resources);
        LevelEndScreens.AddTo(resources);
        LifeScreens.AddTo(resources);
        MatchScreens.AddTo(resources);
        MenuScreens.AddTo(resources);
        PromoScreens.AddTo(resources);
        PuzzleScreens.AddTo(resources);
        AchievementScreens.AddTo(resources);
        WordBookScreens.AddTo(resources);
        RatingScreens.AddTo(resources);
        SettingsScreens.AddTo(resources);
        StoreScreens.AddTo(resources);
        ShopScreens.AddTo(resources);
    }
}
