using System.Collections.Concurrent;
using System.Diagnostics;
using Gridlume.Online;

namespace Gridlume;

/// <summary>The real server as a process of its own, on a free port of the loopback. It has to be built already.</summary>
public sealed class ServerProcess : IDisposable
{
    /// <summary>For a test or bench whose many players all come from one address.</summary>
    public static readonly string[] NoLimits = ["--sockets", "0", "--requests", "0", "--joins", "0"];

    static readonly TimeSpan Patience = TimeSpan.FromSeconds(90);

    readonly Process process;
    readonly ConcurrentQueue<string> log = [];

    ServerProcess(string folder, string[] options)
    {
        var start = new ProcessStartInfo("dotnet", [Program(), "--listen", "127.0.0.1", "--port", "0", "--data", folder, .. options])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        start.Environment.Remove("GRIDLUME_POSTGRES");
        start.Environment.Remove("GRIDLUME_REDIS");
        process = Process.Start(start)!;
        process.ErrorDataReceived += (_, line) => log.Enqueue(line.Data ?? "");
        process.BeginErrorReadLine();
    }

    public ServerAddress Address { get; private set; } = null!;

    public string Log => string.Join('\n', log);

    /// <summary>The most bytes that it has held, and how long it has kept cores busy.</summary>
    public (long Memory, TimeSpan Work) Used
    {
        get
        {
            process.Refresh();
            return (process.PeakWorkingSet64, process.TotalProcessorTime);
        }
    }

    /// <summary>Ends when the server answers. Options stand over the usual ones, "--port" too.</summary>
    public static async Task<ServerProcess> Start(string folder, params string[] options)
    {
        var server = new ServerProcess(folder, options);
        try
        {
            var printed = await server.process.StandardOutput.ReadLineAsync().WaitAsync(Patience);
            if (ServerAddress.Read(printed ?? "") is null)
                throw new InvalidOperationException($"The server ended with {await server.Exit()}: {server.Log}");
            server.Address = ServerAddress.Read(printed!)!;
            return server;
        }
        catch
        {
            server.Dispose();
            throw;
        }
    }

    /// <summary>Asks it to end, as a service manager does, and gives its exit code.</summary>
    public Task<int> Stop()
    {
        Signal("TERM");
        return Exit();
    }

    /// <summary>From now on it says nothing, and takes nothing in: as after a power cut, no connection of its ends.</summary>
    public void Freeze() => Signal("STOP");

    /// <summary>Waits until it ends by itself, and gives its exit code.</summary>
    public async Task<int> Exit()
    {
        await process.WaitForExitAsync().WaitAsync(Patience);
        return process.ExitCode;
    }

    /// <summary>Ends it as a power cut would.</summary>
    public void Kill()
    {
        process.Kill();
        process.WaitForExit();
    }

    public void Dispose()
    {
        Kill();
        process.Dispose();
    }

    void Signal(string name)
    {
        using var kill = Process.Start("sh", ["-c", $"kill -{name} {process.Id}"]);
        kill.WaitForExit();
    }

    /// <summary>The server that was built as this program was.</summary>
    static string Program()
    {
        var framework = new DirectoryInfo(AppContext.BaseDirectory);
        var root = framework;
        while (!File.Exists(Path.Combine(root.FullName, "Gridlume.slnx")))
            root = root.Parent ?? throw new DirectoryNotFoundException("This runs only inside the checkout.");
        return Path.Combine(root.FullName, "src", "Server", "bin", framework.Parent!.Name, framework.Name, "Gridlume.Server.dll");
    }
}
