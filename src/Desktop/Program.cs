using Gridlume;
using Gridlume.Desktop;

if (Arguments.Read(args) is not { } arguments)
{
    Console.Error.WriteLine(Arguments.Usage);
    return 2;
}

try
{
    if (arguments.Server is { } server) Settings.Write(arguments.DataFolder, "server", server);
}
catch (Exception error) when (error is IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine($"The server's address can't be stored: {error.Message}");
    return 1;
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
    Console.Error.WriteLine(error.Message);
    return 1;
}

static void Report(LogEntry entry)
{
    if (entry.Kind < LogKind.Warning) return;
    Console.Error.WriteLine($"[{entry.Kind.ToString().ToLowerInvariant()}] {entry.Message}");
    if (entry.Stack != "") Console.Error.WriteLine(entry.Stack);
}
