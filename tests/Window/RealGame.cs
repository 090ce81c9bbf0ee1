using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Gridlume.WindowTest;

/// <summary>The real program in a real window, played with the mouse by the tools that a person at the screen would be replaced by.</summary>
sealed class RealGame : IDisposable
{
    readonly Process process;
    readonly List<string> errors = [];
    readonly string window;

    public RealGame(string dataFolder)
    {
        process = Process.Start(new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Gridlume.dll"), "--data", dataFolder]) { RedirectStandardError = true })!;
        process.ErrorDataReceived += (_, line) =>
        {
            // Others write there too: the sound system, for one, when it finds no device. Behind an error comes its stack.
            if (line.Data is null || !line.Data.StartsWith('[') && errors.Count == 0) return;
            Console.Error.WriteLine("  game: " + line.Data);
            if (line.Data.StartsWith("[error]") || line.Data.StartsWith("[exception]")) errors.Add(line.Data);
        };
        process.BeginErrorReadLine();
        // Without a limit, a game that never comes up would be waited for for ever.
        window = Tool("timeout", $"30 xdotool search --sync --all --onlyvisible --pid {process.Id} --name ^Gridlume$").Split('\n')[0];
    }

    /// <summary>Puts the window at the top of the screen, in the shape of the canvas.</summary>
    public void Place(int x, int width) => Tool("xdotool", $"windowsize {window} {width} {(int)(width * Stage.Height / Stage.Width)} windowmove {window} {x} 0");

    /// <summary>Gives the window the focus.</summary>
    public void Activate() => Tool("xdotool", $"windowactivate --sync {window}");

    public void Click(Vector2 point)
    {
        MoveTo(point);
        Tool("xdotool", "click 1");
    }

    public void Drag(Vector2 from, Vector2 to, int steps = 12)
    {
        MoveTo(from);
        Tool("xdotool", "mousedown 1");
        for (var i = 1; i <= steps; i++)
        {
            MoveTo(Vector2.Lerp(from, to, i / (float)steps));
            Thread.Sleep(16);
        }
        Tool("xdotool", "mouseup 1");
    }

    public void Wait(double seconds) => Thread.Sleep((int)(seconds * 1000));

    /// <summary>Takes a picture of the window. Fails if there is hardly anything on it.</summary>
    public void Look(string name)
    {
        var file = $"out/window/{name}.png";
        Directory.CreateDirectory("out/window");
        Tool("import", $"-window {window} {file}");
        using var picture = SKBitmap.Decode(file);
        var colors = new HashSet<SKColor>();
        for (var y = 0; y < picture.Height; y += 8)
            for (var x = 0; x < picture.Width; x += 8) colors.Add(picture.GetPixel(x, y));
        if (colors.Count < 20) throw new InvalidOperationException($"The window is empty: {colors.Count} colours in {file}.");
    }

    /// <summary>Closes the window as a person does, and waits for the program to end.</summary>
    public void Close()
    {
        Tool("xdotool", $"windowactivate --sync {window} key --clearmodifiers alt+F4");
        if (!process.WaitForExit(10_000)) throw new InvalidOperationException("The program didn't end when its window was closed.");
        process.WaitForExit();
        if (process.ExitCode != 0) throw new InvalidOperationException($"The program ended with {process.ExitCode}.");
        if (errors.Count > 0) throw new InvalidOperationException($"The program logged {errors.Count} errors.");
    }

    public void Dispose()
    {
        if (!process.HasExited) process.Kill();
        process.Dispose();
    }

    /// <param name="point">Of the canvas: from its middle, y upwards.</param>
    void MoveTo(Vector2 point)
    {
        var size = Tool("xdotool", $"getwindowgeometry --shell {window}").Split('\n')
            .Select(l => l.Split('=')).Where(l => l.Length == 2).ToDictionary(l => l[0], l => int.Parse(l[1], CultureInfo.InvariantCulture));
        var scale = Math.Min(size["WIDTH"] / Stage.Width, size["HEIGHT"] / Stage.Height);
        var (x, y) = (size["WIDTH"] / 2f + point.X * scale, size["HEIGHT"] / 2f - point.Y * scale);
        Tool("xdotool", $"mousemove --window {window} {(int)x} {(int)y}");
    }

    static string Tool(string name, string arguments)
    {
        using var tool = Process.Start(new ProcessStartInfo(name, arguments) { RedirectStandardOutput = true })!;
        var output = tool.StandardOutput.ReadToEnd();
        tool.WaitForExit();
        return tool.ExitCode == 0 ? output.Trim() : throw new InvalidOperationException($"{name} {arguments} failed.");
    }
}
