using System.Diagnostics;

namespace Gridlume.Bench;

/// <summary>This program once more, for what takes a process of its own: a start to time, a game to kill.</summary>
static class ChildProcess
{
    /// <summary>What it prints can be read.</summary>
    public static Process Start(params string[] arguments)
    {
        var start = Describe(arguments);
        start.RedirectStandardOutput = true;
        return Process.Start(start)!;
    }

    /// <summary>Runs it to its end, with a collector on every core, and gives its exit code. It prints where this program does.</summary>
    public static int RunWithServerCollector(params string[] arguments)
    {
        var start = Describe(arguments);
        start.Environment["DOTNET_gcServer"] = "1";
        using var child = Process.Start(start)!;
        child.WaitForExit();
        return child.ExitCode;
    }

    static ProcessStartInfo Describe(string[] arguments)
    {
        var program = Environment.ProcessPath!;
        if (Path.GetFileNameWithoutExtension(program) == "dotnet") arguments = [Environment.GetCommandLineArgs()[0], .. arguments];
        return new(program, arguments);
    }
}
