using System.Data.Common;
using Microsoft.Data.Sqlite;

namespace Gridlume.Online;

/// <summary>
/// A database in one file, opened when it is first used. Each call into SQLite blocks and a busy one sleeps,
/// so there is one connection, and callers wait for it without a thread.
/// </summary>
public sealed class SqliteDatabase(string file) : IDatabase
{
    /// <summary>Deleted rows are overwritten, since an erasure must leave nothing to be read in the file.</summary>
    const string Settings = "pragma journal_mode = wal; pragma synchronous = normal; pragma secure_delete = on;";

    static readonly string[] FileEndings = ["-wal", "-shm", "-journal", ""];

    readonly SemaphoreSlim door = new(1);
    SqliteConnection? connection;

    public Task<T> Use<T>(Func<DbConnection, Task<T>> work) => Alone(() => work(connection ??= Open()));

    /// <summary>The write-ahead log holds earlier states of each row until it is emptied.</summary>
    public Task Scrub() => Use(async open =>
    {
        await using var command = open.CreateCommand();
        command.CommandText = "pragma wal_checkpoint(truncate)";
        return await command.ExecuteNonQueryAsync();
    });

    /// <summary>Removes the file and those that SQLite keeps beside it.</summary>
    public Task Delete() => Clear(File.Delete);

    /// <summary>Keeps the files in another folder, in place of those that were put there before. The database begins anew.</summary>
    public Task PutAside(string folder) => Clear(path =>
    {
        Directory.CreateDirectory(folder);
        File.Move(path, Path.Combine(folder, Path.GetFileName(path)), overwrite: true);
    });

    /// <summary>What SQLite says of a file that no further try will mend.</summary>
    public static bool IsDamage(Exception error) => error is SqliteException { SqliteErrorCode: 11 or 26 };

    public void Dispose()
    {
        door.Wait();
        Close();
        door.Release();
    }

    async Task<T> Alone<T>(Func<Task<T>> work)
    {
        await door.WaitAsync();
        try
        {
            return await work();
        }
        finally
        {
            door.Release();
        }
    }

    Task Clear(Action<string> takeAway) => Alone(() =>
    {
        Close();
        foreach (var path in FileEndings.Select(ending => file + ending).Where(File.Exists)) takeAway(path);
        return Task.FromResult(true);
    });

    SqliteConnection Open()
    {
        DatabaseFolder.Make(Path.GetDirectoryName(Path.GetFullPath(file))!);

        // Not pooled: a pooled connection stays open, and goes on reading a file that has been deleted.
        var opened = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        try
        {
            opened.Open();
            using var command = new SqliteCommand($"{Settings} begin immediate; {Records.Schema} commit;", opened);
            command.ExecuteNonQuery();
            return opened;
        }
        catch
        {
            opened.Dispose();
            throw;
        }
    }

    void Close()
    {
        connection?.Dispose();
        connection = null;
    }
}
