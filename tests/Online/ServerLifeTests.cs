using System.Net;
using System.Net.Sockets;
using Gridlume.Server;

namespace Gridlume.Tests;

/// <summary>Starting a server, its limits for an address, and ending it.</summary>
public sealed class ServerLifeTests : IDisposable
{
    readonly TemporaryFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public async Task A_server_keeps_its_limits_ends_on_a_signal_and_comes_back_as_itself_without_its_rooms()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Sends a signal.");
        var (stays, goes) = (PlayerCode.New(), PlayerCode.New());
        using var first = await ServerProcess.Start(folder.Path, "--sockets", "2", "--joins", "1");
        using var cloud = new ServerCloud(first.Address);
        using var rooms = new ServerRooms(first.Address);
        await cloud.Send(new(stays, Op.Put, Tables.Profile));
        await cloud.Send(new(goes, Op.Put, Tables.Profile));
        await cloud.Send(new(goes, Op.Set, Tables.Erasures, Values: new() { ["Delete_Time"] = "2020-01-01 23:59:00" }));

        var (ann, _) = await ServerTests.Meet(rooms, rooms);
        var third = new Guest(rooms, "Cyd");
        await third.Until(() => third.Seat.IsLost);
        Assert.NotEqual(Outcome.Busy, (await cloud.Send(new(stays, Op.Put, Tables.Slots))).Outcome);
        Assert.Equal(Outcome.Busy, (await cloud.Send(new(goes, Op.Put, Tables.Slots))).Outcome);

        Assert.Equal(0, await first.Stop());
        await ann.Until(() => ann.Seat.CanRejoin);
        Assert.Equal(Outcome.Failed, (await cloud.Send(new(stays, Op.Time))).Outcome);
        Assert.Equal(["Cloud.db", "certificate.pem"], Directory.GetFiles(folder.Path).Select(Path.GetFileName).Order(StringComparer.Ordinal));
        Assert.DoesNotContain(stays.Secret, first.Log + File.ReadAllText(folder.File("Cloud.db")));
        Assert.DoesNotContain("fail:", first.Log);

        using var second = await ServerProcess.Start(folder.Path);
        Assert.Equal(first.Address.ToString().Split('#')[1], second.Address.ToString().Split('#')[1]);
        using var cloudAgain = new ServerCloud(second.Address);
        using var roomsAgain = new ServerRooms(second.Address);
        ann.Heard();
        ann.Rooms = roomsAgain;
        ann.Seat.Rejoin();
        await ann.Hears("NoRoom");
        await ann.Until(() => second.Log.Contains("erased"));
        Assert.Single((await cloudAgain.Send(new(stays, Op.Read, Tables.Profile))).Rows);
        Assert.Empty((await cloudAgain.Send(new(goes, Op.Read, Tables.Profile))).Rows);
    }

    [Theory]
    [InlineData("--postgres", "Host=127.0.0.1;Port=1;Username=me;Password=sesame", "--postgres: Failed to connect")]
    [InlineData("--postgres", "postgres://me:sesame@127.0.0.1/db?sslmode=require", "The connection string of --postgres")]
    [InlineData("--redis", "127.0.0.1:1,password=open,sesame=", "The connection string of --redis")]
    [InlineData("--redis", "127.0.0.1:1,password=sesame", "--redis: There is no connection")]
    [InlineData("--peers", "192.0.2.1:11111", "--peers 192.0.2.1:11111: ")]
    [InlineData("--listen", "192.0.2.1", "--listen 192.0.2.1:0: ")]
    public async Task A_server_that_cannot_work_says_why_and_no_password(string option, string value, string reason)
    {
        var error = await Assert.ThrowsAsync<InvalidOperationException>(() => ServerProcess.Start(folder.Path, option, value));
        Assert.StartsWith($"The server ended with 1: The server can't run: {reason}", error.Message);
        Assert.DoesNotContain("sesame", error.Message);
        Assert.DoesNotContain("   at ", error.Message);
    }

    [Theory]
    [InlineData("certificate.pem")]
    [InlineData("Cloud.db")]
    public async Task A_damaged_file_is_named(string name)
    {
        File.WriteAllText(folder.File(name), new string('x', 4096));
        var error = await Assert.ThrowsAsync<InvalidOperationException>(() => ServerProcess.Start(folder.Path));
        Assert.StartsWith($"The server ended with 1: The server can't run: {folder.File(name)}: ", error.Message);
    }

    [Fact]
    public async Task An_operators_folder_with_nothing_of_use_is_told_of()
    {
        using var server = await ServerProcess.Start(folder.Path, "--operator", folder.Path);
        await Patience.Until(() => server.Log.Contains($"{folder.Path} has none of tournament.json"));
    }

    [Fact]
    public async Task A_database_that_the_server_may_only_read_ends_its_start()
    {
        var file = folder.File("Cloud.db");
        using (var database = new SqliteDatabase(file))
            await database.Scrub();
        using (var bytes = File.OpenWrite(file))
        {
            // SQLite writes to no file that a later format forbids it to, whoever runs this.
            bytes.Position = 18;
            bytes.WriteByte(3);
        }
        var error = await Assert.ThrowsAsync<InvalidOperationException>(() => ServerProcess.Start(folder.Path));
        Assert.Contains($"{file}: SQLite Error 8", error.Message);
    }

    [Fact]
    public async Task One_address_gets_three_connections_for_each_socket_and_so_many_requests_and_others_still_get_in()
    {
        Assert.SkipWhen(OperatingSystem.IsMacOS(), "Has one address on the loopback.");
        using var server = await ServerProcess.Start(folder.Path, "--sockets", "1", "--requests", "1");
        var address = new IPEndPoint(IPAddress.Loopback, server.Address.Cloud.Port);
        var silent = Enumerable.Range(0, 5).Select(_ => new TcpClient("127.0.0.1", address.Port)).ToList();
        var ends = silent.Select(client => Record.ExceptionAsync(() => client.GetStream().ReadAsync(new byte[1]).AsTask()).AsTask()).ToList();
        while (ends.Count(end => end.IsCompleted) < 2)
            await Task.Delay(5);
        Assert.Equal(3, ends.Count(end => !end.IsCompleted));

        using var handler = server.Address.NewHandler();
        handler.ConnectCallback = async (_, stop) =>
        {
            var socket = new Socket(SocketType.Stream, ProtocolType.Tcp);
            socket.Bind(new IPEndPoint(IPAddress.Parse("127.0.0.2"), 0));
            await socket.ConnectAsync(address, stop);
            return new NetworkStream(socket, ownsSocket: true);
        };
        using var friend = new HttpClient(handler);
        Assert.Equal("ok\n", await friend.GetStringAsync(new Uri(server.Address.Cloud, "/health")));

        var answers = new List<HttpStatusCode>();
        while (answers.Count < 30)
            answers.Add((await friend.PostAsync(server.Address.Cloud, null)).StatusCode);
        Assert.Equal((HttpStatusCode.OK, true), (answers[4], answers.Contains(HttpStatusCode.TooManyRequests)));
        silent.ForEach(client => client.Dispose());
    }

    [Theory]
    [InlineData("--port 70000", "--port can't have that value.")]
    [InlineData("--joins -1", "--joins can't have that value.")]
    [InlineData("--data --port 1", "--data needs a value.")]
    [InlineData("--port", "--port needs a value.")]
    [InlineData("--colour red", "There is no option --colour.")]
    [InlineData("--operator nowhere", "--operator names no folder.")]
    [InlineData("--postgres=Password=sesame", "Options are given as --name value.")]
    public void A_wrong_option_is_named(string line, string message) =>
        Assert.Equal(message, Assert.Throws<FormatException>(() => Options.Read(line.Split(' '), _ => null)).Message);

    [Fact]
    public void Limits_are_for_each_household_and_grow_back()
    {
        var clock = new Clock();
        var limits = new AddressLimits(new() { Sockets = 1 }, clock);
        int Granted(Func<IPAddress, bool> ask, string address) => Enumerable.Range(0, 1000).Count(_ => ask(IPAddress.Parse(address)));

        Assert.Equal((100, 0), (Granted(limits.TryRequest, "2001:db8::1"), Granted(limits.TryRequest, "2001:db8::2")));
        Assert.Equal((50, 0), (Granted(limits.TryJoin, "192.0.2.1"), Granted(limits.TryJoin, "::ffff:192.0.2.1")));
        Assert.Equal(50, Granted(limits.TryJoin, "::ffff:192.0.2.2"));
        var socket = limits.TryOpenSocket(IPAddress.Loopback);

        clock.Seconds += 1;
        limits.Sweep();
        Assert.Equal((20, 0), (Granted(limits.TryRequest, "2001:db8::1"), Granted(limits.TryJoin, "192.0.2.1")));
        Assert.Null(limits.TryOpenSocket(IPAddress.Loopback));
        socket!.Dispose();
        Assert.NotNull(limits.TryOpenSocket(IPAddress.Loopback));
        Assert.NotNull(new AddressLimits(new() { Sockets = int.MaxValue }, clock).TryConnect(IPAddress.Loopback));
        var friend = IPAddress.Parse("192.0.2.3");
        var connections = Enumerable.Range(0, 3).Select(_ => limits.TryConnect(friend)).ToList();
        Assert.DoesNotContain(null, connections);

        // What is still held counts, however long ago it was taken.
        clock.Seconds += 24 * 60 * 60;
        limits.Sweep();
        Assert.Equal(50, Granted(limits.TryJoin, "192.0.2.1"));
        Assert.Equal((null, null), (limits.TryOpenSocket(IPAddress.Loopback), limits.TryConnect(friend)));
    }

    [Fact]
    public void Sockets_that_are_dropped_can_be_opened_again_but_no_faster_than_their_seats_are_given_up()
    {
        var clock = new Clock();
        int Dropped(AddressLimits limits) => Enumerable.Range(0, 1000).Count(_ =>
        {
            using var socket = limits.TryOpenSocket(IPAddress.Loopback);
            return socket is not null;
        });

        var limits = new AddressLimits(new() { Sockets = 2 }, clock);
        Assert.Equal(14, Dropped(limits));
        clock.Seconds += 64;
        limits.Sweep();
        Assert.Equal(0, Dropped(limits));
        clock.Seconds += 1;
        Assert.Equal(14, Dropped(limits));
        Assert.Equal(1000, Dropped(new(Options.Read(["--sockets", "0"], _ => null), clock)));
    }

    sealed class Clock : TimeProvider
    {
        public long Seconds { get; set; }

        public override long TimestampFrequency => 1;

        public override long GetTimestamp() => Seconds;
    }
}
