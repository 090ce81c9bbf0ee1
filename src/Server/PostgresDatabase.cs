using System.Data.Common;
using Npgsql;

namespace Gridlume.Server;

/// <summary>The database that any number of servers can share.</summary>
public sealed class PostgresDatabase : IDatabase
{
    /// <summary>Any number that nothing else on this database locks.</summary>
    const int SchemaLock = 7420;

    /// <summary>PostgreSQL takes 100 connections as it comes, and a few servers have to share them.</summary>
    const int DefaultConnections = 16;

    readonly NpgsqlDataSource source;

    PostgresDatabase(NpgsqlDataSource source) => this.source = source;

    public static async Task<PostgresDatabase> Open(string connectionString)
    {
        // What comes later in a connection string holds, so the owner can change these.
        var source = ConnectionString.Read("--postgres", () => NpgsqlDataSource.Create(
            $"Maximum Pool Size={DefaultConnections};Max Auto Prepare=16;Timeout=5;Command Timeout=5;GSS Encryption Mode=Disable;{connectionString}"));

        // Servers that start together would else collide, in spite of "if not exists". One command is one transaction.
        await using var command = source.CreateCommand($"select pg_advisory_xact_lock({SchemaLock}); {Records.Schema}");
        await command.ExecuteNonQueryAsync();
        return new(source);
    }

    public async Task<T> Use<T>(Func<DbConnection, Task<T>> work)
    {
        await using var connection = await source.OpenConnectionAsync();
        return await work(connection);
    }

    /// <summary>PostgreSQL's own vacuum sees to that.</summary>
    public Task Scrub() => Task.CompletedTask;

    public void Dispose() => source.Dispose();
}
