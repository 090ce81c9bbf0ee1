namespace Gridlume;

/// <summary>What "--tester" adds to the game. A player's game has none of it: no control, no screen to open, no log.</summary>
public static class TesterTools
{
    public static void SwitchOn()
    {
        var run = Run.Current;
        GamePlayData.withCreator = run.State<DynamicDifficulty>().IsDDForTest = true;
        run.Resources.Add("LevelLoader", LevelLoader.Layout);
        run.Resources.Add("LevelPlayer", LevelPlayer.Layout);
        run.Resources.Add("ReplaceSound", ReplaceSounds.Layout);
        run.Resources.Add("UIScreen/DD_Variable", DD_Variable.Layout);
        run.Root.Add("DeviceLogger").Add<DeviceLogger>();
        run.Root.Add("AudioReplaceManager").Add<AudioReplaceManager>();
    }
}
