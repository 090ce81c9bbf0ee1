namespace Gridlume.Tests;

public sealed class LocalCloudTests : IDisposable
{
    readonly TemporaryFolder folder = new();
    readonly PlayerCode me = PlayerCode.New();
    DateTime now = new(2026, 6, 1, 0, 0, 0, DateTimeKind.Utc);

    public void Dispose() => folder.Dispose();

    [Fact]
    public async Task Requests_are_carried_out_in_order_also_those_sent_just_before_the_end()
    {
        using (var cloud = NewCloud())
        {
            Assert.Empty(Directory.GetFiles(folder.Path));
            for (var coins = 1; coins <= 100; coins++)
                _ = cloud.Send(new(me, Op.Put, Tables.Profile, Values: new() { ["coins"] = coins }));
        }

        using var again = NewCloud();
        Assert.Equal(100, (await again.Send(new(me, Op.Read, Tables.Profile))).Rows[0]["coins"].Whole);
    }

    [Fact]
    public async Task A_folder_that_is_made_for_a_database_is_closed_to_other_accounts()
    {
        if (OperatingSystem.IsWindows())
            return;
        using var database = new SqliteDatabase(folder.File("made/Cloud.db"));
        await database.Scrub();
        Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute, File.GetUnixFileMode(folder.File("made")));
    }

    [Fact]
    public async Task Erasing_leaves_no_file_and_an_empty_cloud()
    {
        using var cloud = NewCloud();
        _ = cloud.Send(new(me, Op.Put, Tables.Profile));
        Assert.True((await cloud.Erase()).IsOk);
        Assert.Empty(Directory.GetFiles(folder.Path));
        Assert.True(await cloud.Send(new(me, Op.Read, Tables.Profile)) is { IsOk: true, Rows: [] });
    }

    [Fact]
    public async Task An_erased_player_is_in_none_of_the_files_of_a_database_that_stays_open()
    {
        using var database = new SqliteDatabase(folder.File(LocalCloud.FileName));
        var cloud = new Cloud(database, new());
        await cloud.Handle(new Request(me, Op.Put, Tables.Profile, Values: new() { ["UserName"] = "Rumpelstiltskin" }), now);
        await cloud.Handle(new Request(me, Op.Set, Tables.Erasures, Values: new() { ["Delete_Time"] = CloudTime.Write(now) }), now);
        Assert.Equal(1, await cloud.EraseDue(now));

        foreach (var ending in new[] { "", "-wal" })
        {
            using var file = new StreamReader(new FileStream(folder.File(LocalCloud.FileName + ending), FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
            Assert.DoesNotContain("Rumpelstiltskin", file.ReadToEnd());
        }
    }

    /// <summary>Half of the file is gone, or one of its pages is empty.</summary>
    [Theory]
    [InlineData(-1), InlineData(0), InlineData(1), InlineData(2), InlineData(3)]
    public async Task A_damaged_file_is_put_aside_and_the_cloud_goes_on(int page)
    {
        const int pageSize = 4096;
        var file = folder.File(LocalCloud.FileName);
        using (var cloud = NewCloud())
        {
            for (var rival = 0; rival < 100; rival++)
                _ = cloud.Send(new(PlayerCode.New(), Op.Put, Tables.Profile, Values: new() { ["UserName"] = new string('x', 200) }));
            _ = cloud.Send(new(me, Op.Put, Tables.Profile));
        }
        var damaged = File.ReadAllBytes(file);
        if (page < 0) damaged = damaged[..(damaged.Length / 2)];
        else damaged.AsSpan(page * pageSize, pageSize).Clear();
        File.WriteAllBytes(file, damaged);

        using var again = NewCloud();
        var week = (await again.Send(new(me, Op.Scan, Tables.Tournaments))).Rows[0]["Tournament_Id"].Text!;
        Assert.True((await again.Send(new(me, Op.Put, Tables.Slots, week, new() { ["UserName"] = "Me" }))).IsOk);
        Assert.Equal(4, (await again.Send(new(me, Op.Board, Tables.Slots, week))).Rows.Count);
        Assert.True((await again.Send(new(me, Op.Put, Tables.Profile))).IsOk);
        Assert.Equal(damaged, File.ReadAllBytes(folder.File($".damaged/{LocalCloud.FileName}")));
    }

    [Fact]
    public async Task The_board_has_three_computers_whose_scores_differ_and_grow_until_the_end()
    {
        using var cloud = NewCloud();
        var week = (await cloud.Send(new(me, Op.Scan, Tables.Tournaments))).Rows[0]["Tournament_Id"].Text!;
        await cloud.Send(new(me, Op.Put, Tables.Slots, week, new() { ["UserName"] = "Me" }));

        var days = new List<int[]>();
        for (var day = 0; day <= 8; day++, now = now.AddDays(1))
        {
            var board = (await cloud.Send(new(me, Op.Board, Tables.Slots, week))).Rows;
            Assert.Equal(["Me", "Computer", "Computer", "Computer"], board.Select(row => row["UserName"].Text));
            days.Add([.. board.Where(row => row.Find("IsComputer")?.Flag == true).Select(row => row["Score"].Whole!.Value)]);
        }

        Assert.All(days, scores => Assert.Equal(3, scores.Where(score => score > 0).Distinct().Count()));
        Assert.All(days[..7].Zip(days[1..]).SelectMany(pair => pair.First.Zip(pair.Second)), scores => Assert.True(scores.First < scores.Second));
        Assert.Equal(days[7], days[8]);
    }

    LocalCloud NewCloud() => new(folder.Path, () => now);
}
