using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Gridlume.Engine;

/// <summary>Reads and writes single files so that every failure shows.</summary>
static class DiskFile
{
    const int ReadTries = 3;

    // What the system answers when it was interrupted, and where it has no way to sync.
    const int Interrupted = 4, Invalid = 22, NotSupported = 95;

    public static bool IsTrouble(Exception e) => e is IOException or UnauthorizedAccessException;

    /// <summary>None when there is no such file. Throws when there is one that can't be read, also at the last try.</summary>
    public static byte[]? Read(string file)
    {
        for (var tries = 1; ; tries++)
        {
            try
            {
                return File.ReadAllBytes(file);
            }
            catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException)
            {
                return null;
            }
            catch (IOException) when (tries < ReadTries)
            {
                // A scanner has it open, or a disk is waking up.
                Thread.Sleep(20 * tries);
            }
        }
    }

    /// <summary>Makes a new file, and returns when its contents are on the disk itself.</summary>
    public static void WriteThrough(string file, ReadOnlySpan<byte> contents)
    {
        // What lies there may be a link, which writing would follow.
        File.Delete(file);
        using var handle = File.OpenHandle(file, FileMode.CreateNew, FileAccess.Write, FileShare.None);
        RandomAccess.Write(handle, contents, 0);
        if (OperatingSystem.IsLinux()) Sync(handle);
        else RandomAccess.FlushToDisk(handle);
    }

    /// <summary>On Linux the runtime's own flush keeps quiet about a failure.</summary>
    static void Sync(SafeFileHandle handle)
    {
        while (fsync((int)handle.DangerousGetHandle()) != 0)
        {
            var error = Marshal.GetLastPInvokeError();
            if (error is Invalid or NotSupported) return;
            if (error != Interrupted) throw new IOException(Marshal.GetPInvokeErrorMessage(error), error);
        }
    }

    [DllImport("libc", SetLastError = true)]
    static extern int fsync(int descriptor);
}
