namespace Gridlume;

/// <summary>Where a game begins.</summary>
public static class Launch
{
    public static string Version { get; } = typeof(Launch).Assembly.GetName().Version!.ToString(3);

    public static Run Start(RunOptions options)
    {
        var run = new Run(options);
        GDPRController.Prepare();
        // Begins to read the texts, so that they are there when the first scene has been built.
        _ = LocaleManager.Instance;
        AddScreens(run.Resources);
        run.Scenes.Load("MainScene");
        return run;
    }

    /// <summary>Every screen and scene, under the path by which it is opened.</summary>
    static void AddScreens(Resources resources)
    {
        resources.Add("Scenes/MainScene", MainScene.Layout);
        resources.Add("GamePlay/GamePlay_Regular", GamePlayLayout.Build);
    }
}
