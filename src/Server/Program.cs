using Gridlume.Server;

if (args.Contains("--help") || args.Contains("-h"))
{
    Console.WriteLine(Options.Help);
    return 0;
}

Options options;
try
{
    options = Options.Read(args, Environment.GetEnvironmentVariable);
}
catch (FormatException error)
{
    Console.Error.WriteLine($"{error.Message} See --help.");
    return 2;
}

try
{
    await GameServer.Run(options, onReady: Console.WriteLine);
    return 0;
}
catch (Exception error)
{
    Console.Error.WriteLine($"The server can't run: {error.Message}");
    return 1;
}
