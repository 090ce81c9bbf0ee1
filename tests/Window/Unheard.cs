using System.Diagnostics;

namespace Gridlume.WindowTest;

/// <summary>The game has something to warn of, but its terminal is closed, or the desktop's log lies on a full disk.</summary>
static class Unheard
{
    public static void Play()
    {
        using var folder = new DataFolder();
        File.CreateSymbolicLink(Path.Combine(folder.Path, Settings.FileName), "/proc/self/mem");
        using var game = Process.Start("sh", ["-c", "exec \"$0\" --data \"$1\" 2>/dev/full", RealGame.Program, folder.Path]);
        var ended = game.WaitForExit(5000);
        game.Kill();
        game.WaitForExit();
        if (ended) throw new GameFault($"The game ended with code {game.ExitCode}, since nobody could read its warning.");
    }
}
