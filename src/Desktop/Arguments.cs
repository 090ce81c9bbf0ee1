namespace Gridlume.Desktop;

/// <param name="Server">To be stored in the settings; none leaves them as they are.</param>
sealed record Arguments(string DataFolder, string? Server = null, bool IsForTesters = false, int? Seed = null)
{
    public const string Usage = """
        Usage: Gridlume [--data DIR] [--server ADDRESS] [--tester] [--seed NUMBER]
          --data DIR          holds your progress; without it, a folder of your user account does
          --server ADDRESS    plays on that server from now on; "" goes back to playing on this computer
          --tester            shows the testers' tools and keeps a log in the data folder, for this start only
          --seed NUMBER       deals the same boards and draws the same gifts each time, to repeat what was played
        """;

    static string UsualFolder =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Gridlume");

    /// <summary>The program's arguments, or null where they make no sense.</summary>
    public static Arguments? Read(string[] args) => args switch
    {
        [] => new(UsualFolder),
        ["--data", var folder, .. var rest] when folder != "" && Read(rest) is { } others => others with { DataFolder = Path.GetFullPath(folder) },
        ["--server", var server, .. var rest] when IsServer(server) && Read(rest) is { } others => others with { Server = server },
        ["--tester", .. var rest] when Read(rest) is { } others => others with { IsForTesters = true },
        ["--seed", var number, .. var rest] when int.TryParse(number, out var seed) && Read(rest) is { } others => others with { Seed = seed },
        _ => null,
    };

    static bool IsServer(string address) =>
        address == "" || !address.Any(char.IsControl) && Online.ServerAddress.Read(address) is not null;
}
