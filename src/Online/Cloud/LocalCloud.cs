using System.Data.Common;

namespace Gridlume.Online;

/// <summary>The cloud on this device: a database in the data folder, opened by the first request that needs it.</summary>
/// <param name="utcNow">Read on the caller's thread, as a request is sent.</param>
public sealed class LocalCloud(string folder, Func<DateTime> utcNow, Operator? @operator = null) : ICloud
{
    public const string FileName = "Cloud.db";

    readonly SqliteDatabase database = new(Path.Combine(folder, FileName));
    readonly Operator @operator = @operator ?? new();
    readonly Turns turns = new();
    bool disposed;

    public Task Idle => turns.Last;

    public Task<Answer> Send(Request request)
    {
        if (disposed)
            return Task.FromResult<Answer>(Outcome.Failed);

        var now = utcNow();
        var cloud = new Cloud(database, @operator) { HasComputerPlayers = true };
        return turns.Take(() => OrFailed(() => Handle(cloud, CloudJson.Write(request), now)));
    }

    /// <summary>Deletes the database with its side files, after what has been sent. A later request finds an empty cloud.</summary>
    public Task<Answer> Erase() => turns.Take(() => OrFailed(async () =>
    {
        await database.Delete();
        return Outcome.Ok;
    }));

    public void Dispose()
    {
        disposed = true;
        Idle.Wait();
        database.Dispose();
    }

    /// <summary>A damaged database is put aside, as a damaged save is. The game uploads its rows to the new one by itself.</summary>
    async Task<Answer> Handle(Cloud cloud, ReadOnlyMemory<byte> request, DateTime now)
    {
        try
        {
            return await cloud.Handle(request, now);
        }
        catch (DbException error) when (SqliteDatabase.IsDamage(error))
        {
            // In the folder of the damaged saves, so that an erasure finds it.
            await database.PutAside(Path.Combine(folder, ".damaged"));
            return await cloud.Handle(request, now);
        }
    }

    static async Task<Answer> OrFailed(Func<Task<Answer>> work)
    {
        try
        {
            return await work();
        }
        catch (Exception error) when (error is DbException or IOException or UnauthorizedAccessException)
        {
            return Outcome.Failed;
        }
    }
}
