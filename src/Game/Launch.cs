namespace Gridlume;

/// <summary>Where a game begins.</summary>
public static class Launch
{
    public static Run Start(RunOptions options)
    {
        var run = new Run(options);
        return run;
    }
}
