using Gridlume.Server;

namespace Gridlume.Tests;

public sealed class CloudOnSqliteTests : CloudTests
{
    protected override Task<IDatabase> Open(string folder) => Task.FromResult<IDatabase>(new SqliteDatabase(Path.Combine(folder, "Cloud.db")));
}

public sealed class CloudOnPostgresTests : CloudTests
{
    [Fact]
    public async Task Servers_that_start_together_on_an_empty_database_all_come_up()
    {
        var empty = await Outside.EmptyPostgres();
        foreach (var database in await Task.WhenAll(Enumerable.Range(0, 12).Select(_ => Task.Run(() => PostgresDatabase.Open(empty)))))
            database.Dispose();
    }

    protected override async Task<IDatabase> Open(string folder) => await PostgresDatabase.Open(await Outside.EmptyPostgres());
}

/// <summary>The cloud's rules, which hold on either database.</summary>
public abstract class CloudTests : IAsyncLifetime
{
    const string Week = "week-2026-06-01";

    static readonly DateTime End = new(2026, 6, 8, 0, 0, 0, DateTimeKind.Utc);

    readonly TemporaryFolder folder = new();
    readonly PlayerCode ann = PlayerCode.New();
    readonly PlayerCode bob = PlayerCode.New();
    IDatabase? database;
    Cloud cloud = null!;
    DateTime now = End.AddDays(-3);

    protected abstract Task<IDatabase> Open(string folder);

    public async ValueTask InitializeAsync()
    {
        try
        {
            cloud = new(database = await Open(folder.Path), new Operator(folder.Path));
        }
        catch
        {
            // A test that is skipped here is never disposed.
            await DisposeAsync();
            throw;
        }
    }

    public ValueTask DisposeAsync()
    {
        database?.Dispose();
        folder.Dispose();
        return ValueTask.CompletedTask;
    }

    [Fact]
    public async Task Put_replaces_a_row_and_set_changes_it_and_every_kind_of_value_comes_back()
    {
        var row = new Row { ["z"] = "Zoë '); drop table records; -- \"\0\" 🙂", ["coins"] = 12.5m, ["agreed"] = true };
        await Done(ann, Op.Set, Tables.Profile, "", new() { ["old"] = 1 });
        await Done(ann, Op.Put, Tables.Profile, "", row);
        await Done(ann, Op.Set, Tables.Profile, "", new() { ["coins"] = -3, ["new"] = "" });

        var read = Assert.Single(await Done(ann, Op.Read, Tables.Profile));
        Assert.Equal<KeyValuePair<string, Value>>([new("z", row["z"]), new("coins", -3), new("agreed", true), new("new", "")], read.ToList());
    }

    [Fact]
    public async Task A_wallet_with_fewer_levels_is_refused_if_its_owner_did_not_know_of_the_one_that_is_there()
    {
        (Op Op, Row Values, Outcome Outcome)[] writes =
        [
            (Op.Put, Wallet("desk", 5, known: 0, games: 1), Outcome.Ok),
            (Op.Set, Wallet("laptop", 6, known: 5, games: 2), Outcome.Ok),
            (Op.Set, Wallet("desk", 7, known: 5, games: 1), Outcome.TooLate),
            (Op.Put, Wallet("desk", 7, known: 0, games: 1), Outcome.TooLate),
            (Op.Set, Wallet("desk", 6, known: 5, games: 2), Outcome.Ok),
            // Else a damaged row would stay so.
            (Op.Set, Wallet("desk", 7, known: 6, games: 1), Outcome.Ok),
            (Op.Set, Wallet("laptop", int.MaxValue, known: 7, games: 2), Outcome.Ok),
            (Op.Set, Wallet("desk", int.MaxValue, known: int.MaxValue, games: 1), Outcome.Ok),
            // An earlier version doesn't tell.
            (Op.Set, new() { [WalletNumber.Games] = 0 }, Outcome.Ok),
        ];
        foreach (var (index, (op, values, outcome)) in writes.Index())
            Assert.Equal((index, outcome), (index, (await Ask(ann, op, Tables.Profile, "", values)).Outcome));

        static Row Wallet(string machine, int number, int known, int games) =>
            new() { [WalletNumber.Field + machine] = number, [WalletNumber.Known] = known, [WalletNumber.Games] = games };
    }

    [Fact]
    public async Task A_stranger_who_knows_the_id_can_neither_read_nor_change_a_row()
    {
        var annsId = ann.Identity("us-west-2");
        await Done(ann, Op.Put, Tables.Profile, annsId, new() { ["UniqueId"] = annsId, ["coins"] = 5 });
        await Done(ann, Op.Put, Tables.SavedGames, "game", new() { ["coins"] = 5 });
        await Join(ann);

        Assert.Empty(await Done(bob, Op.Read, Tables.Profile, annsId));
        Assert.Empty(await Done(bob, Op.Read, Tables.SavedGames, "game"));
        Assert.Empty(await Done(bob, Op.Board, Tables.Slots, Week));
        Assert.Equal(Outcome.Missing, await Change(bob, new() { ["Score"] = 9 }));
        await Done(bob, Op.Set, Tables.Profile, annsId, new() { ["UniqueId"] = annsId, ["coins"] = 0 });
        var bobsRow = await Join(bob, new() { ["Unique_Id"] = annsId });

        Assert.Equal(5, (await Done(ann, Op.Read, Tables.Profile))[0]["coins"].Whole);
        Assert.Equal(bob.Identity("us-west-2"), bobsRow["Unique_Id"].Text);
    }

    [Fact]
    public async Task Each_table_allows_only_what_the_game_needs()
    {
        (Op, string)[] forbidden =
        [
            (Op.Delete, Tables.Profile), (Op.Add, Tables.Levels), (Op.Board, Tables.Profile), (Op.Read, Tables.Purchases), (Op.Scan, Tables.Feedback),
            (Op.Read, Tables.Exceptions), (Op.Set, Tables.CategoryCounters), (Op.Read, Tables.SaleCounters), (Op.Scan, Tables.Erasures),
            (Op.Scan, Tables.Slots), (Op.Add, Tables.Slots), (Op.Delete, Tables.Slots), (Op.Add, Tables.Tournaments), (Op.Put, Tables.Constants),
            (Op.Set, Tables.SaleStamps), (Op.Scan, Tables.SavedGames),
        ];
        foreach (var (op, table) in forbidden)
            Assert.Equal((op, table, Outcome.Forbidden), (op, table, (await Ask(ann, op, table)).Outcome));
    }

    [Fact]
    public async Task What_breaks_a_limit_is_refused_and_leaves_nothing()
    {
        Request[] invalid =
        [
            new(ann, Op.Put, "records"),
            new(ann, Op.Put, Tables.SavedGames, new string('k', 129)),
            new(ann, Op.Put, Tables.SavedGames, "a\0b"),
            new(ann, Op.Put, Tables.SavedGames, "named", new() { [new string('n', 129)] = 1 }),
            new(ann, Op.Put, Tables.SavedGames, "abroad") { Region = new string('r', 129) },
            new(ann, Op.Put, Tables.SavedGames, "many", new(Enumerable.Range(0, 65).Select(n => KeyValuePair.Create($"v{n}", (Value)n)))),
            new(ann, Op.Put, Tables.SavedGames, "large", new() { ["text"] = new string('x', 256 * 1024) }),
            new(ann, Op.Add, Tables.SaleCounters, "row", new() { ["n"] = -1 }),
            new(ann, Op.Add, Tables.SaleCounters, "row", new() { ["n"] = decimal.MaxValue }),
            new(ann, Op.Set, Tables.Erasures, "", new() { ["Delete_Time"] = "soon" }),
        ];
        foreach (var request in invalid)
            Assert.Equal(Outcome.Invalid, (await cloud.Handle(CloudJson.Write(request), now)).Outcome);
        Assert.Empty(await Bodies());
    }

    [Fact]
    public async Task A_players_share_of_a_table_is_bounded_and_a_full_one_can_still_be_rewritten()
    {
        var large = new Row { ["text"] = new string('é', 100 * 1024) };
        await Done(ann, Op.Put, Tables.SavedGames, "1", large);
        await Done(ann, Op.Put, Tables.SavedGames, "2", large);

        Assert.Equal(Outcome.Full, (await Ask(ann, Op.Put, Tables.SavedGames, "3", large)).Outcome);
        Assert.Equal(2, (await Bodies()).Count);
        await Done(ann, Op.Put, Tables.SavedGames, "2", large);
        await Done(bob, Op.Put, Tables.SavedGames, "3", large);
    }

    [Fact]
    public async Task Parallel_additions_are_all_counted()
    {
        await AtOnce(Enumerable.Range(0, 500), _ => Done(ann, Op.Add, Tables.CategoryCounters, "7/Animals", new() { ["Played"] = 1 }));
        Assert.Equal(["""{"Played":500}"""], await Bodies());
    }

    [Fact]
    public async Task A_thousand_players_who_join_twice_at_once_make_twenty_slots_of_fifty()
    {
        var players = Enumerable.Range(0, 1000).Select(_ => PlayerCode.New()).ToList();
        var rows = await AtOnce(players.SelectMany(player => new[] { player, player }), player => Join(player));

        var seats = rows.Select(row => (Player: row["Unique_Id"].Text, Slot: row["SlotNo"].Whole!.Value)).Distinct().ToList();
        Assert.Equal(Enumerable.Range(1, 20).Select(slot => KeyValuePair.Create(slot, 50)), seats.CountBy(seat => seat.Slot).OrderBy(slot => slot.Key));
        Assert.Equal(1000, (await Done(ann, Op.Scan, Tables.Tournaments))[0]["UserCount"].Whole);

        var board = await Done(players[0], Op.Board, Tables.Slots, Week);
        Assert.Equal(seats.Where(seat => seat.Slot == seats[0].Slot).Select(seat => seat.Player).Order(), board.Select(row => row["Unique_Id"].Text).Order());
    }

    [Fact]
    public async Task Only_the_running_tournament_is_joined_while_it_has_space_and_with_nothing_in_hand()
    {
        File.WriteAllText(folder.File("tournament.json"), """{ "SlotLimit": 50, "UserLimit": 1, "Reward": "" }""");
        var row = await Join(ann, new() { ["Score"] = 900, ["SlotNo"] = 7, ["EndTime"] = "2099-01-01 00:00:00", ["UserName"] = "Ann", ["AvtarId"] = 4 });

        Assert.Equal<Value>([0, 1, "2026-06-08 00:00:00", "Ann", 4], [row["Score"], row["SlotNo"], row["EndTime"], row["UserName"], row["AvtarId"]]);
        Assert.Equal(Outcome.TooLate, (await Ask(bob, Op.Put, Tables.Slots, "week-2026-06-08")).Outcome);
        Assert.Equal(Outcome.Full, (await Ask(bob, Op.Put, Tables.Slots, Week)).Outcome);
        Assert.Equal(1, (await Done(bob, Op.Scan, Tables.Tournaments))[0]["UserCount"].Whole);
    }

    [Fact]
    public async Task A_score_only_grows_and_only_until_the_end()
    {
        await Join(ann);
        Assert.Equal(Outcome.Ok, await Change(ann, new() { ["Score"] = 30, ["UserName"] = "A\nnn" + new string('x', 40) }));
        Assert.Equal(Outcome.Ok, await Change(ann, new() { ["Score"] = 20 }));
        Assert.Equal(Outcome.Invalid, await Change(ann, new() { ["Score"] = 1_000_001 }));
        Assert.Equal(Outcome.Forbidden, await Change(ann, new() { ["EndTime"] = "2099-01-01 00:00:00" }));

        now = End;
        Assert.Equal(Outcome.TooLate, await Change(ann, new() { ["Score"] = 40 }));
        Assert.Equal(Outcome.Ok, await Change(ann, new() { ["AvtarId"] = 9 }));
        var row = await Join(ann);
        Assert.Equal<Value>([30, 9, "Ann" + new string('x', 21)], [row["Score"], row["AvtarId"], row["UserName"]]);
    }

    [Fact]
    public async Task A_claim_is_granted_after_the_end_to_one_device_which_may_ask_again()
    {
        Task<Outcome> Claim(int device) => Change(ann, new() { ["IsClaim"] = 1, ["ClaimId"] = $"device {device}" });
        await Join(ann);
        Assert.Equal(Outcome.TooEarly, await Claim(0));

        now = End;
        var outcomes = await AtOnce(Enumerable.Range(0, 20), Claim);
        Assert.Equal(19, outcomes.Count(outcome => outcome == Outcome.AlreadyClaimed));
        Assert.Equal(Outcome.Ok, await Claim(Array.IndexOf(outcomes, Outcome.Ok)));
        Assert.Equal(Outcome.AlreadyClaimed, await Change(ann, new() { ["IsClaim"] = 1 }));
        Assert.Equal(Outcome.Invalid, await Change(ann, new() { ["IsClaim"] = 0 }));
        Assert.Equal(Outcome.Invalid, await Change(ann, new() { ["IsClaim"] = 1, ["ClaimId"] = new string('i', 129) }));
        Assert.Null((await Done(ann, Op.Board, Tables.Slots, Week))[0].Find("ClaimId"));
    }

    [Fact]
    public async Task An_erasure_takes_all_rows_when_it_is_due_unless_it_was_taken_back()
    {
        var cyd = PlayerCode.New();
        foreach (var player in new[] { ann, bob, cyd })
        {
            await Join(player);
            await Done(player, Op.Put, Tables.Feedback, "1", new() { ["Comment"] = "Hello" });
            await Done(player, Op.Set, Tables.Profile, "", new() { ["delete_request_status"] = true });
            await Done(player, Op.Set, Tables.Erasures, "", new() { ["Delete_Time"] = "2026-06-12 23:59:00" });
        }
        await Done(ann, Op.Set, Tables.Profile, "", new() { ["coins"] = 1 });
        await Done(bob, Op.Set, Tables.Profile, "", new() { ["delete_request_status"] = false });

        // As an older server stored it.
        await Column($"update records set slot = 0 where owner = '{cyd.Id}'");

        var due = new DateTime(2026, 6, 12, 23, 59, 0, DateTimeKind.Utc);
        Assert.Equal(0, await cloud.EraseDue(due.AddDays(-1)));
        Assert.Equal(0, await cloud.EraseDue(due.AddSeconds(-1)));
        Assert.Equal(2, await cloud.EraseDue(due));
        Assert.Equal(Enumerable.Repeat(bob.Id.ToString(), 3), await Column("select owner from records"));
    }

    [Fact]
    public async Task A_damaged_row_costs_only_itself()
    {
        await Join(ann);
        await Join(bob);
        await Column($"update records set body = '{{\"Score' where owner = '{bob.Id}'");
        Assert.Equal(ann.Identity("us-west-2"), Assert.Single(await Done(ann, Op.Board, Tables.Slots, Week))["Unique_Id"].Text);
    }

    static Task<TResult[]> AtOnce<T, TResult>(IEnumerable<T> items, Func<T, Task<TResult>> ask) =>
        Task.WhenAll(items.Select(item => Task.Run(() => ask(item))));

    Task<Answer> Ask(PlayerCode player, Op op, string table, string key = "", Row? values = null) =>
        cloud.Handle(CloudJson.Write(new Request(player, op, table, key, values)), now);

    async Task<IReadOnlyList<Row>> Done(PlayerCode player, Op op, string table, string key = "", Row? values = null)
    {
        var answer = await Ask(player, op, table, key, values);
        Assert.Equal(Outcome.Ok, answer.Outcome);
        return answer.Rows;
    }

    async Task<Row> Join(PlayerCode player, Row? values = null) => Assert.Single(await Done(player, Op.Put, Tables.Slots, Week, values));

    async Task<Outcome> Change(PlayerCode player, Row values) => (await Ask(player, Op.Set, Tables.Slots, Week, values)).Outcome;

    Task<List<string>> Bodies() => Column("select body from records");

    Task<List<string>> Column(string sql) => database!.Use(async connection =>
    {
        await using var command = connection.CreateCommand();
        command.CommandText = sql;
        await using var reader = await command.ExecuteReaderAsync();
        var texts = new List<string>();
        while (await reader.ReadAsync())
            texts.Add(reader.GetString(0));
        return texts;
    });
}
