using System.Diagnostics;

namespace Gridlume.Bench;

/// <summary>This program once more, for what takes a process of its own: a start to time, a game to kill.</summary>
static class ChildProcess
{
    /// <summary>What it prints can be read.</summary>
    public static Process Start(params string[] arguments)
    {
        var program = Environment.ProcessPath!;
        if (Path.GetFileNameWithoutExtension(program) == "dotnet") arguments = [Environment.GetCommandLineArgs()[0], .. arguments];
        return Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true })!;
    }
}
