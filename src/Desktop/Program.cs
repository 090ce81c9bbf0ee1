using Gridlume;
using Gridlume.Desktop;
using SDL;

if (Arguments.Read(args) is not { } arguments) return End(2, Arguments.Usage);

try
{
    if (arguments.Server is { } server) Settings.Write(arguments.DataFolder, "server", server);
}
catch (Exception error) when (error is IOException or UnauthorizedAccessException)
{
    return End(1, $"The server's address can't be stored: {error.Message}");
}

NativeHeap.Share();
Launch.WarmUp();
try
{
    using var window = new Window("Gridlume");
    while (true)
    {
        using var run = Launch.Start(new()
        {
            DataFolder = arguments.DataFolder,
            Platform = new DesktopPlatform(window),
            Content = typeof(Launch).Assembly,
            Logged = Report,
            IsForTesters = arguments.IsForTesters,
            Seed = arguments.Seed,
        });
        if (!window.Play(run)) return 0;
    }
}
catch (NoDisplayException error)
{
    return End(1, error.Message);
}

static unsafe int End(int code, string message)
{
    Console.Error.WriteLine(message);
    // There, a program without a console has no error stream.
    if (OperatingSystem.IsWindows()) SDL3.SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, "Gridlume", message, null);
    return code;
}

static void Report(LogEntry entry)
{
    if (entry.Kind < LogKind.Warning) return;
    try
    {
        Console.Error.WriteLine($"[{entry.Kind.ToString().ToLowerInvariant()}] {entry.Message}");
        if (entry.Stack != "") Console.Error.WriteLine(entry.Stack);
    }
    catch (Exception error) when (error is IOException or UnauthorizedAccessException)
    {
        // There is no terminal, or no longer, or the desktop's log lies on the full disk that the game warns of.
    }
}
