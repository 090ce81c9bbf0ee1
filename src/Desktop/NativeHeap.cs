using System.Runtime.InteropServices;

namespace Gridlume.Desktop;

/// <summary>
/// Where pictures get their memory. Left alone, the C library of Linux keeps a heap for each thread that has ever baked one, and hands
/// a frame's large layers back to the system, only to fetch them again, page by page, for the next frame.
/// </summary>
static class NativeHeap
{
    const int TrimThreshold = -1, MapThreshold = -3, MostHeaps = -8;

    /// <summary>Before other threads begin to draw.</summary>
    public static void Tune()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            mallopt(MostHeaps, 1);
            mallopt(MapThreshold, 32 << 20);
            mallopt(TrimThreshold, 32 << 20);
        }
        catch (Exception error) when (error is EntryPointNotFoundException or DllNotFoundException)
        {
            // Another C library, with ways of its own.
        }
    }

    [DllImport("libc")]
    static extern int mallopt(int parameter, int value);
}
