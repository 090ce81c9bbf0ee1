/*
 * Reads and writes rows and counters as SQL on a connection lent by IDatabase.Use, within the
 * transaction of Transactions.Write, or without one for Transactions.Read. A change calls Lock
 * before Store: Lock puts in a row without a body where there is none, and Store only updates, so
 * with no row it would write nothing. Single rows and lists alike pass through Rows, which parses
 * the bodies. Committing is left to Transactions.Write.
 */
using System.Data.Common;
using System.Text;

namespace Gridlume.Online;

/// <summary>All the SQL there is, one text for both databases. A row that can't be read counts as none.</summary>
public sealed class Records
{
    /// <summary>
    /// Each statement tolerates what is there already, since SqliteDatabase runs this at every
    /// opening. The index serves OwnersUpTo and InSlotOf, which search across owners.
    /// </summary>
    public const string Schema = """
        create table if not exists records (
            owner text not null,
            tbl text not null,
            key text not null,
            slot integer not null default 0,
            body text not null,
            primary key (owner, tbl, key));
        create index if not exists records_by_slot on records (tbl, key, slot);
        create table if not exists counters (id text primary key, n integer not null);
        """;

    const string AtPlace = "owner = @p0 and tbl = @p1 and key = @p2";

    readonly DbConnection connection;
    readonly DbTransaction? transaction;

    internal Records(DbConnection connection, DbTransaction? transaction) => (this.connection, this.transaction) = (connection, transaction);

    internal Task<Row?> Find(Place place) => OneRow($"select owner, body from records where {AtPlace}", place);

    /// <summary>Finds a row and keeps others from it until the transaction ends, also one that isn't there yet.</summary>
    internal Task<Row?> Lock(Place place) => OneRow("""
        insert into records (owner, tbl, key, body) values (@p0, @p1, @p2, '')
        on conflict (owner, tbl, key) do update set slot = records.slot
        returning owner, body
        """, place);

    /// <summary>Writes a row that has been locked.</summary>
    internal Task Store(Place place, Row row, int slot = 0) => Run(
        $"update records set body = @p3, slot = @p4 where {AtPlace}",
        place.Owner, place.Table, place.Key, Encoding.UTF8.GetString(CloudJson.Write(row)), slot);

    internal Task Delete(Place place) => Run($"delete from records where {AtPlace}", place.Owner, place.Table, place.Key);

    internal Task DeleteAllOf(string owner) => Run("delete from records where owner = @p0", owner);

    /// <summary>Whose row lies in this slot or a lower one, in a table with one row for each player. The rows stay unread: strangers can make them large.</summary>
    internal async Task<List<string>> OwnersUpTo(string table, int slot)
    {
        await using var command = Command("select owner from records where tbl = @p0 and key = '' and slot <= @p1", [table, slot]);
        await using var reader = await command.ExecuteReaderAsync();
        var owners = new List<string>();
        while (await reader.ReadAsync())
            owners.Add(reader.GetString(0));
        return owners;
    }

    /// <summary>
    /// The place's own row is among them, if readable. Without a row there the inner select gives
    /// null, which equals no slot, and the list is empty.
    /// </summary>
    internal Task<List<(string Owner, Row Row)>> InSlotOf(Place place) => Rows(
        $"select owner, body from records where tbl = @p1 and key = @p2 and slot = (select slot from records where {AtPlace}) order by owner",
        place.Owner, place.Table, place.Key);

    /// <summary>
    /// An owner of 10 bytes, a key of 5 and a body of 100 add 115. With no rows the sum is null,
    /// which Number turns into 0.
    /// </summary>
    internal Task<int> Bytes(string owner, string table) =>
        Number("select sum(octet_length(owner) + octet_length(key) + octet_length(body)) from records where owner = @p0 and tbl = @p1", owner, table);

    internal Task<int> Count(string id) => Number("select n from counters where id = @p0", id);

    /// <summary>
    /// A new id gives 1, the next call 2. Adding and reading are one statement, so no other caller
    /// gets in between.
    /// </summary>
    internal Task<int> CountOneMore(string id) =>
        Number("insert into counters (id, n) values (@p0, 1) on conflict (id) do update set n = counters.n + 1 returning n", id);

    async Task<Row?> OneRow(string sql, Place place) => await Rows(sql, place.Owner, place.Table, place.Key) is [var found] ? found.Row : null;

    async Task<List<(string Owner, Row Row)>> Rows(string sql, params object[] values)
    {
        await using var command = Command(sql, values);
        await using var reader = await command.ExecuteReaderAsync();
        var rows = new List<(string, Row)>();
        while (await reader.ReadAsync())
        {
            // A row fresh from Lock still has an empty body and is passed over, so Lock answers
            // null for it although it now exists.
            if (reader.GetString(1) is not "" and var body && CloudJson.ReadRow(Encoding.UTF8.GetBytes(body)) is { } row)
                rows.Add((reader.GetString(0), row));
        }
        return rows;
    }

    async Task<int> Number(string sql, params object[] values)
    {
        await using var command = Command(sql, values);
        // SQLite hands out integers as long, PostgreSQL an integer column as int and its sum as
        // long. A missing counter falls to 0.
        return await command.ExecuteScalarAsync() switch { int number => number, long number => (int)number, _ => 0 };
    }

    /// <summary>
    /// The number of changed rows is dropped, so an update or delete that meets no row passes
    /// silently.
    /// </summary>
    async Task Run(string sql, params object[] values)
    {
        await using var command = Command(sql, values);
        await command.ExecuteNonQueryAsync();
    }

    DbCommand Command(string sql, object[] values)
    {
        var command = connection.CreateCommand();
        command.CommandText = sql;
        command.Transaction = transaction;
        foreach (var (index, value) in values.Index())
        {
            var parameter = command.CreateParameter();
            parameter.ParameterName = $"@p{index}";
            parameter.Value = value;
            command.Parameters.Add(parameter);
        }
        return command;
    }
}
