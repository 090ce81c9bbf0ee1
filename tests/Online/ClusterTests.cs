namespace Gridlume.Tests;

/// <summary>Two server processes over Redis and PostgreSQL.</summary>
public sealed class ClusterTests : IDisposable
{
    readonly Folder folder = new();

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
