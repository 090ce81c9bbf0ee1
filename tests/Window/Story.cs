using System.Diagnostics;

namespace Gridlume.WindowTest;

/// <summary>Something that is played in real windows, from a new data folder.</summary>
sealed record Story(string Name, Action Play)
{
    /// <summary>A machine that stalls makes a click come too early. That doesn't happen three times in a row; a fault of the game does.</summary>
    const int Tries = 3;

    public bool Passes() => Enumerable.Range(1, Tries).Any(_ => TryOnce());

    bool TryOnce()
    {
        var watch = Stopwatch.StartNew();
        try
        {
            Play();
            Console.WriteLine($"{Name}: played in {watch.Elapsed.TotalSeconds:0} s");
            return true;
        }
        catch (Exception error) when (error is InvalidOperationException or TimeoutException)
        {
            Console.Error.WriteLine($"{Name}: {error.Message}");
            return false;
        }
    }
}
