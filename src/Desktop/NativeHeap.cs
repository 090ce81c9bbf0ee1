using System.Runtime.InteropServices;

namespace Gridlume.Desktop;

/// <summary>
/// Where pictures get their memory. Left alone, the C library of Linux keeps a heap for each thread that has ever baked one, and hands
/// a frame's large layers back to the system, only to fetch them again, page by page, for the next frame.
/// </summary>
static class NativeHeap
{
    enum Setting { FreeBytesKept = -1, LargestBlockKept = -3, MostHeaps = -8 }

    /// <summary>Before other threads begin to draw.</summary>
    public static void Share() => Set(Setting.MostHeaps, 1);

    /// <summary>What frames of that size need is kept for the next. Larger blocks are rare, and would leave holes that nothing fills.</summary>
    public static void KeepFor(int frameBytes)
    {
        Set(Setting.LargestBlockKept, frameBytes + frameBytes / 25);
        Set(Setting.FreeBytesKept, 3 * frameBytes);
    }

    static void Set(Setting setting, int value)
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            _ = mallopt(setting, value);
        }
        catch (Exception error) when (error is EntryPointNotFoundException or DllNotFoundException)
        {
            // Another C library, with ways of its own.
        }
    }

    [DllImport("libc")]
    static extern int mallopt(Setting setting, int value);
}
