using System.Diagnostics;

namespace Gridlume.Tests;

/// <summary>Two server processes over Redis and PostgreSQL.</summary>
public sealed class ClusterTests : IDisposable
{
    readonly TemporaryFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public async Task Two_servers_share_the_cloud_and_a_match_and_one_goes_on_when_the_other_dies()
    {
        string[] options = [.. Outside.NewCluster(), "--postgres", await Outside.EmptyPostgres(), .. ServerProcess.NoLimits];
        using var east = await ServerProcess.Start(folder.Path, options);
        using var west = await ServerProcess.Start(folder.Path, options);
        using ServerCloud eastCloud = new(east.Address), westCloud = new(west.Address);
        using ServerRooms eastRooms = new(east.Address), westRooms = new(west.Address);

        var me = PlayerCode.New();
        await eastCloud.Send(new(me, Op.Put, Tables.Profile, Values: new() { ["coins"] = 5 }));
        Assert.Equal(5, (await westCloud.Send(new(me, Op.Read, Tables.Profile))).Rows[0]["coins"].Whole);

        var (ann, bob) = await ServerTests.Meet(eastRooms, westRooms);
        bob.FallSilent();
        bob.Say("lost", Marks.Kept);
        ann.Say("missed", Marks.Kept);
        bob.Rooms = eastRooms;
        bob.Seat.Rejoin();
        await bob.Hears("Joined 2 Again", "1: missed");
        await ann.Hears("2: lost");

        east.Kill();
        await SearchUntilTwoMeet(westRooms);
        Assert.Equal(0, await west.Stop());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task A_server_that_stops_or_dies_takes_no_room_along_that_lives_on_another(bool dies)
    {
        Assert.SkipWhen(!dies && OperatingSystem.IsWindows(), "Sends a signal.");
        string[] options = [.. Outside.NewCluster(), "--postgres", await Outside.EmptyPostgres(), .. ServerProcess.NoLimits];
        using var west = await ServerProcess.Start(folder.Path, options);
        using ServerRooms rooms = new(west.Address);

        // While west is alone, every room is made there.
        List<(Guest Ann, Guest Bob)> matches = [];
        while (matches.Count < 32)
            matches.Add(await ServerTests.Meet(rooms, rooms));
        using var east = await ServerProcess.Start(folder.Path, options);
        using ServerRooms eastRooms = new(east.Address);
        await SearchUntilTwoMeet(eastRooms);
        if (dies)
            east.Kill();
        else
            Assert.Equal(0, await east.Stop());
        await SearchUntilTwoMeet(rooms);

        foreach (var (ann, bob) in matches)
        {
            ann.Say("still here");
            await bob.Until(() => bob.Last?.Kind == Kind.Event || bob.Seat.IsLost);
        }
        Assert.Equal(0, matches.Count(match => match.Bob.Seat.IsLost));
    }

    /// <summary>A game that isn't told so gives up its seat after a minute, and the bet with it.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task The_matches_of_a_server_that_stops_or_falls_silent_are_called_off_in_time(bool stops)
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Sends a signal.");
        var cluster = Outside.NewCluster();
        using var east = await ServerProcess.Start(folder.Path, [.. cluster, .. ServerProcess.NoLimits]);
        using var west = await ServerProcess.Start(folder.Path, cluster);
        using ServerRooms rooms = new(east.Address);
        List<(Guest Ann, Guest Bob)> matches = [];
        while (matches.Count < 16)
            matches.Add(await ServerTests.Meet(rooms, rooms));

        if (stops)
        {
            var clock = Stopwatch.StartNew();
            var end = west.Stop();
            while (!end.IsCompleted)
            {
                matches.ForEach(match => match.Ann.Write("busy", "yes"));
                await Task.Delay(100);
            }
            Assert.Equal(0, await end);
            Assert.InRange(clock.Elapsed.TotalSeconds, 0, 25);
        }
        else
        {
            west.Freeze();
        }

        await Task.WhenAll(matches.Select(match => GoOnOrEnd(match.Ann, match.Bob)));
        Assert.InRange(matches.Count(match => match.Bob.Seat.Dismissed == Dismissal.NoRoom), 1, 15);
        Assert.Equal(0, await east.Stop());
        Assert.Equal(stops ? 0 : 1, east.Log.Split("has died").Length - 1);
    }

    [Fact]
    public async Task Servers_that_Redis_has_forgotten_end_so_that_they_can_find_each_other_again()
    {
        var cluster = Outside.NewCluster();
        using var east = await ServerProcess.Start(folder.Path, cluster);
        using var west = await ServerProcess.Start(folder.Path, cluster);
        await Outside.ForgetServers(cluster);
        Assert.Equal(1, await east.Exit());
        Assert.Equal(1, await west.Stop());
        Assert.Contains("Redis has lost its list of servers", east.Log);
    }

    [Fact]
    public async Task A_signal_ends_a_server_while_Redis_is_away()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Sends a signal.");
        var cluster = await Outside.NewClusterWithLogin();
        using var server = await ServerProcess.Start(folder.Path, cluster);
        await Outside.TakeRedisFrom(cluster);
        Assert.Equal(0, await server.Stop());
    }

    /// <summary>Ends when Bob has heard Ann, or that there is no room any more.</summary>
    static async Task GoOnOrEnd(Guest ann, Guest bob)
    {
        ann.Say("still here", Marks.Kept);
        await bob.Until(() =>
        {
            if (bob.Seat.CanRejoin)
                bob.Seat.Rejoin();
            return bob.Last?.Kind == Kind.Event || bob.Seat.Dismissed is not null;
        });
    }

    /// <summary>Searches fail until the others have noticed that a machine is dead.</summary>
    static async Task SearchUntilTwoMeet(IRooms rooms)
    {
        var giveUp = DateTime.UtcNow.AddSeconds(90);
        while (true)
        {
            using Guest first = new(rooms, "First"), second = new(rooms, "Second");
            foreach (var guest in new[] { first, second })
                await guest.Until(() => guest.Seat.IsJoined || guest.Seat.IsLost);
            if (first.Seat.IsJoined && first.Seat.UserId(1) == second.Seat.UserId(1))
                return;
            Assert.True(DateTime.UtcNow < giveUp, "Searches never worked again.");
            await Task.Delay(500);
        }
    }
}
