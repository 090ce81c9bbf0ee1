using System.Diagnostics;

namespace Gridlume.WindowTest;

/// <summary>The game has something to warn of, but the desktop's log lies on a full disk, or there is neither log nor terminal.</summary>
static class Unheard
{
    public static void Play()
    {
        foreach (var errors in new[] { "2>/dev/full", "2>&-" })
        {
            using var folder = new DataFolder();
            File.CreateSymbolicLink(Path.Combine(folder.Path, Settings.FileName), "/proc/self/mem");
            using var game = Process.Start("sh", ["-c", $"exec \"$0\" --data \"$1\" {errors}", RealGame.Program, folder.Path]);
            var ended = game.WaitForExit(3000);
            game.Kill();
            game.WaitForExit();
            if (ended) throw new GameFault($"The game ended with code {game.ExitCode}, since nobody could read its warning.");
        }
    }
}
