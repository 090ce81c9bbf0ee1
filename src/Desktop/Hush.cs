using System.Runtime.InteropServices;

namespace Gridlume.Desktop;

/// <summary>
/// Keeps the error stream silent for a moment. On Linux the libraries for sound and windows write there of every device that they
/// try in vain, and have no switch for it. What really fails is told by the game, afterwards.
/// </summary>
sealed class Hush : IDisposable
{
    const int ErrorStream = 2;

    readonly int kept = -1;

    public Hush()
    {
        if (!OperatingSystem.IsLinux() || !File.Exists("/dev/null")) return;
        using var nowhere = File.OpenHandle("/dev/null", FileMode.Open, FileAccess.Write, FileShare.ReadWrite);
        kept = dup(ErrorStream);
        if (kept >= 0) _ = dup2((int)nowhere.DangerousGetHandle(), ErrorStream);
    }

    public void Dispose()
    {
        if (kept < 0) return;
        _ = dup2(kept, ErrorStream);
        _ = close(kept);
    }

    [DllImport("libc")]
    static extern int dup(int descriptor);

    [DllImport("libc")]
    static extern int dup2(int descriptor, int copy);

    [DllImport("libc")]
    static extern int close(int descriptor);
}
