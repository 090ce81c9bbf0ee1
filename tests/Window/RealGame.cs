using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Gridlume.WindowTest;

/// <summary>The program crashed or logged an error. No second try excuses that.</summary>
sealed class GameFault(string message) : Exception(message);

/// <summary>The real program in a real window, played by xdotool as a person would with the mouse.</summary>
sealed class RealGame : IDisposable
{
    /// <summary>A published program, where the variable GRIDLUME names one; else the one that was built with this test.</summary>
    public static readonly string Program = Environment.GetEnvironmentVariable("GRIDLUME") ?? Path.Combine(AppContext.BaseDirectory, "Gridlume");

    readonly Process process;
    readonly List<string> written = [], errors = [];
    readonly string window;

    public RealGame(string dataFolder, params string[] arguments)
    {
        process = Process.Start(new ProcessStartInfo(Program, ["--data", dataFolder, .. arguments]) { RedirectStandardError = true })!;
        process.ErrorDataReceived += (_, line) =>
        {
            if (line.Data is null) return;
            written.Add(line.Data);
            // Others write there too: the sound system, for one, when it finds no device. Behind an error comes its stack.
            if (!line.Data.StartsWith('[') && errors.Count == 0) return;
            Console.Error.WriteLine("  game: " + line.Data);
            if (line.Data.StartsWith("[error]") || line.Data.StartsWith("[exception]")) errors.Add(line.Data);
        };
        process.BeginErrorReadLine();
        window = WaitForWindow();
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

    /// <summary>Many drags, as fast as the window takes them.</summary>
    public void Flick(IEnumerable<(Vector2 From, Vector2 To)> strokes)
    {
        var size = Size;
        Tool("xdotool", string.Join(' ', strokes.Select(stroke => $"{Move(stroke.From, size)} mousedown 1 {Move(stroke.To, size)} mouseup 1")));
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
        if (process.ExitCode != 0) throw new GameFault($"The program ended with {process.ExitCode}.");
        if (errors.Count > 0) throw new GameFault($"The program logged {errors.Count} errors.");
    }

    public void Dispose()
    {
        if (!process.HasExited) process.Kill();
        else if (process.ExitCode != 0) TellLastLines();
        process.Dispose();
    }

    /// <summary>What ended the program may stand there: a library's error, or a crash with its stack.</summary>
    void TellLastLines()
    {
        // Only then have all lines come.
        process.WaitForExit();
        Console.Error.WriteLine($"The program ended with {process.ExitCode}, and wrote last:\n{string.Join('\n', written.TakeLast(30))}");
    }

    /// <summary>A game that doesn't come up in time is ended, or it would stand in the way of the next try.</summary>
    string WaitForWindow()
    {
        try
        {
            return Tool("timeout", $"30 xdotool search --sync --all --onlyvisible --pid {process.Id} --name ^Gridlume$").Split('\n')[0];
        }
        catch (InvalidOperationException)
        {
            Dispose();
            throw;
        }
    }

    void MoveTo(Vector2 point) => Tool("xdotool", Move(point, Size));

    Vector2 Size
    {
        get
        {
            var geometry = Tool("xdotool", $"getwindowgeometry --shell {window}").Split('\n')
                .Select(l => l.Split('=')).Where(l => l.Length == 2).ToDictionary(l => l[0], l => int.Parse(l[1], CultureInfo.InvariantCulture));
            return new(geometry["WIDTH"], geometry["HEIGHT"]);
        }
    }

    /// <param name="point">Of the canvas: from its middle, y upwards.</param>
    string Move(Vector2 point, Vector2 size)
    {
        var scale = Math.Min(size.X / Stage.Width, size.Y / Stage.Height);
        return $"mousemove --window {window} {(int)(size.X / 2 + point.X * scale)} {(int)(size.Y / 2 - point.Y * scale)}";
    }

    static string Tool(string name, string arguments)
    {
        using var tool = Process.Start(new ProcessStartInfo(name, arguments) { RedirectStandardOutput = true })!;
        var output = tool.StandardOutput.ReadToEnd();
        tool.WaitForExit();
        return tool.ExitCode == 0 ? output.Trim() : throw new InvalidOperationException($"{name} {arguments} failed.");
    }
}
