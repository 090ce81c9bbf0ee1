using System.Net;
using System.Net.WebSockets;

namespace Gridlume.Tests;

/// <summary>The real server, as a process, with the game's own links. Its tests take turns, since there is one lobby.</summary>
public sealed class ServerTests(ServerTests.Running running) : IClassFixture<ServerTests.Running>, IDisposable
{
    readonly PlayerCode me = PlayerCode.New();
    readonly ServerRooms rooms = new(running.Server.Address);

    ServerAddress Address => running.Server.Address;

    string Root => Address.ToString().Split('#')[0];

    public void Dispose() => rooms.Dispose();

    [Fact]
    public async Task The_cloud_answers_as_the_local_one_does_but_has_only_people()
    {
        using var cloud = new ServerCloud(Address);
        var tournaments = await cloud.Send(new(me, Op.Scan, Tables.Tournaments));
        var week = tournaments.Rows[0]["Tournament_Id"].Text!;
        _ = cloud.Send(new(me, Op.Put, Tables.Slots, week, new() { ["UserName"] = "Zoë" }));
        var board = await cloud.Send(new(me, Op.Board, Tables.Slots, week) { Region = "test" });

        Assert.Equal<Value>([me.Identity("test"), "Zoë"], [Assert.Single(board.Rows)["Unique_Id"], board.Rows[0]["UserName"]]);
        Assert.InRange(board.Time, DateTime.UtcNow.AddMinutes(-5), DateTime.UtcNow);
        Assert.Equal(Running.Picture, (await cloud.Send(new(me, Op.Object, Key: "large.png"))).Bytes);
        Assert.Equal(Outcome.Forbidden, (await cloud.Send(new(me, Op.Put, Tables.Constants))).Outcome);
    }

    [Fact]
    public async Task Nonsense_and_too_much_are_refused_and_the_server_stays_healthy()
    {
        using var http = new HttpClient(Address.NewHandler());
        using var cloud = new ServerCloud(Address);
        Task<HttpResponseMessage> Post(byte[] body) => http.PostAsync(Address.Cloud, new ByteArrayContent(body));

        using var toNonsense = await Post("{"u8.ToArray());
        Assert.Equal(Outcome.Invalid, CloudJson.ReadAnswer(await toNonsense.Content.ReadAsByteArrayAsync())?.Outcome);

        // The server may hang up before it has all been sent.
        var tooLarge = new Request(me, Op.Put, Tables.Profile, Values: new() { ["text"] = new string('x', Request.MaxBytes) });
        await Record.ExceptionAsync(() => Post(CloudJson.Write(tooLarge)));
        Assert.True(await cloud.Send(new(me, Op.Read, Tables.Profile)) is { IsOk: true, Rows: [] });

        Assert.Equal(HttpStatusCode.BadRequest, (await http.GetAsync($"{Root}/v1/room")).StatusCode);
        Assert.Equal("ok\n", await http.GetStringAsync($"{Root}/health"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("#00112233445566778899AABBCCDDEEFF00112233445566778899AABBCCDDEEFF")]
    public async Task A_server_is_not_trusted_without_its_fingerprint(string fingerprint)
    {
        var address = ServerAddress.Read(Root + fingerprint)!;
        using var cloud = new ServerCloud(address);
        using var strangers = new ServerRooms(address);
        using var ann = new Guest(strangers, "Ann");

        Assert.Equal(Outcome.Failed, (await cloud.Send(new(me, Op.Time))).Outcome);
        await ann.Until(() => ann.Seat.IsLost);
        Assert.Empty(ann.Heard());
        Assert.True(address.IsMistrusted);
    }

    [Fact]
    public async Task Players_who_search_at_once_all_meet()
    {
        var guests = Enumerable.Range(0, 20).Select(n => new Guest(rooms, $"{n}")).ToList();
        await Task.WhenAll(guests.Select(guest => guest.Until(() => guest.Seat.Players.Count == 2)));
        Assert.Equal(10, guests.DistinctBy(guest => guest.Seat.UserId(1)).Count());
    }

    [Fact]
    public async Task A_match_survives_a_drop_and_the_last_packets_leave_when_the_game_closes()
    {
        using var closing = new ServerRooms(Address);
        var (ann, bob) = await Meet(rooms, closing);
        ann.Write("grid", "abc".PadRight(200 * 1024));
        await bob.Hears("1 sets grid=abc");

        bob.Drop();
        await ann.Hears("1 sets grid=abc", "Left 2 Held");
        ann.Say("missed", Marks.Kept);
        bob.Say("lost", Marks.Kept);
        bob.Seat.Rejoin();
        await bob.Hears("Joined 2 Again", "1: missed");

        bob.Say("bye");
        bob.Dispose();
        closing.Dispose();
        await ann.Hears("Entered 2 Again", "2: lost", "2: bye", "Left 2");
    }

    [Fact]
    public async Task A_flood_puts_out_only_its_sender()
    {
        var (ann, bob) = await Meet(rooms, rooms);
        for (var n = 0; n < 200; n++)
            bob.Say("flood".PadRight(20 * 1024));

        await bob.Hears("PutOut");
        await ann.Until(() => ann.Seat.Players[2].Presence == Presence.Gone);
        ann.Heard();
        ann.Say("still here", Marks.ToAll);
        await ann.Hears("1: still here");
    }

    [Theory]
    [InlineData(5)]
    [InlineData(Packet.MaxBytes + 5000)]
    public async Task A_first_packet_that_is_none_gets_no_seat(int size)
    {
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(60));
        using var http = new HttpMessageInvoker(Address.NewHandler());
        using var socket = new ClientWebSocket();
        await socket.ConnectAsync(Address.Room, http, patience.Token);
        var packets = new PacketSocket(socket);
        await packets.Send(new byte[size], patience.Token);

        Assert.Equal(Packet.Dismiss(Dismissal.PutOut).ToBytes(), await packets.Receive(patience.Token));
        Assert.Null(await packets.Receive(patience.Token));
    }

    internal static async Task<(Guest Ann, Guest Bob)> Meet(IRooms annsRooms, IRooms bobsRooms)
    {
        var ann = new Guest(annsRooms, "Ann");
        await ann.Hears("Joined 1");
        var bob = new Guest(bobsRooms, "Bob");
        await bob.Hears("Joined 2");
        await ann.Hears("Entered 2");
        return (ann, bob);
    }

    public sealed class Running : IAsyncLifetime
    {
        /// <summary>More than any other answer may hold.</summary>
        public static readonly byte[] Picture = [.. Enumerable.Range(0, 2 * Answer.MaxBytes).Select(n => (byte)n)];

        readonly TemporaryFolder folder = new();

        public ServerProcess Server { get; private set; } = null!;

        public async ValueTask InitializeAsync()
        {
            Directory.CreateDirectory(folder.File("objects"));
            File.WriteAllBytes(folder.File("objects/large.png"), Picture);
            Server = await ServerProcess.Start(folder.Path, ["--operator", folder.Path, .. ServerProcess.NoLimits]);
        }

        public ValueTask DisposeAsync()
        {
            Server?.Dispose();
            folder.Dispose();
            return ValueTask.CompletedTask;
        }
    }
}
