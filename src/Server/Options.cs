using System.Net;

namespace Gridlume.Server;

public sealed record Options
{
    public const string Help = """
        Gridlume's server: shared tournaments, saved games and two-player rooms.
        It prints its address. Each player starts the game once with --server ADDRESS.

          --port N             the port for players (7420; 0 takes a free one)
          --listen IP          listen on this address only (all)
          --host NAME          the name in the printed address (this machine's)
          --data DIR           where the certificate and the SQLite database lie
          --certificate FILE   a PEM file with certificate and key (one of its own, made once)
          --operator DIR       files that stand in for those of content/operator

        More machines:
          --postgres TEXT      a connection string; stores there, not in SQLite (or GRIDLUME_POSTGRES)
          --redis TEXT         where the servers find each other, as HOST:PORT (or GRIDLUME_REDIS)
          --cluster NAME       tells groups of servers on one Redis apart (gridlume)
          --peers IP[:PORT]    where the other servers reach this one (127.0.0.1, a free port).
                               This port has no lock: keep it in a private network.

        Limits for each address, 0 for none. Behind a balancer all players have one address.
          --sockets N          open rooms' connections (32), and three times as many of any kind
          --requests N         requests a second (20)
          --joins N            tournament joins a day (50)
        """;

    public int Port { get; init; } = 7420;

    public IPAddress? Listen { get; init; }

    public string? Host { get; init; }

    public string Data { get; init; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "GridlumeServer");

    public string? Certificate { get; init; }

    public string? Operator { get; init; }

    public string? Postgres { get; init; }

    public string? Redis { get; init; }

    public string Cluster { get; init; } = "gridlume";

    public IPEndPoint Peers { get; init; } = new(IPAddress.Loopback, 0);

    public int Sockets { get; init; } = 32;

    public int Requests { get; init; } = 20;

    public int Joins { get; init; } = 50;

    /// <summary>Throws a <see cref="FormatException"/> that says what is wrong. It never repeats a value, which may hold a password.</summary>
    public static Options Read(string[] args, Func<string, string?> environment)
    {
        string? Variable(string name) => environment(name) is [_, ..] value ? value : null;

        var options = new Options { Postgres = Variable("GRIDLUME_POSTGRES"), Redis = Variable("GRIDLUME_REDIS") };
        foreach (var pair in args.Chunk(2))
        {
            var name = pair[0];
            if (!name.StartsWith("--") || !name.All(c => c == '-' || char.IsAsciiLetter(c)))
                throw new FormatException("Options are given as --name value.");
            if (pair is not [_, not "" and var value] || value.StartsWith("--"))
                throw new FormatException($"{name} needs a value.");
            options = options.With(name, value) ?? throw new FormatException($"{name} can't have that value.");
        }
        return options;
    }

    /// <summary>Says nothing, for the sake of the connection strings.</summary>
    public override string ToString() => nameof(Options);

    Options? With(string name, string value) => name switch
    {
        "--port" => ushort.TryParse(value, out var port) ? this with { Port = port } : null,
        "--listen" => IPAddress.TryParse(value, out var address) ? this with { Listen = address } : null,
        "--host" => Uri.CheckHostName(value) != UriHostNameType.Unknown ? this with { Host = value } : null,
        "--data" => this with { Data = value },
        "--certificate" => File.Exists(value) ? this with { Certificate = value } : throw new FormatException($"{name} names no file."),
        "--operator" => Directory.Exists(value) ? this with { Operator = value } : throw new FormatException($"{name} names no folder."),
        "--postgres" => this with { Postgres = value },
        "--redis" => this with { Redis = value },
        "--cluster" => this with { Cluster = value },
        "--peers" => IPEndPoint.TryParse(value, out var peers) ? this with { Peers = peers } : null,
        "--sockets" => Limit(value) is { } sockets ? this with { Sockets = sockets } : null,
        "--requests" => Limit(value) is { } requests ? this with { Requests = requests } : null,
        "--joins" => Limit(value) is { } joins ? this with { Joins = joins } : null,
        _ => throw new FormatException($"There is no option {name}."),
    };

    static int? Limit(string text) => int.TryParse(text, out var limit) && limit >= 0 ? (limit == 0 ? int.MaxValue : limit) : null;
}
