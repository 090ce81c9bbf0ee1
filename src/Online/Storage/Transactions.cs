namespace Gridlume.Online;

static class Transactions
{
    public static Task<T> Read<T>(this IDatabase database, Func<Records, Task<T>> query) =>
        database.Use(connection => query(new(connection, null)));

    /// <summary>All of the change is kept if its answer is good, and else none of it.</summary>
    public static Task<Answer> Write(this IDatabase database, Func<Records, Task<Answer>> change) => database.Use(async connection =>
    {
        await using var transaction = await connection.BeginTransactionAsync();
        var answer = await change(new(connection, transaction));
        if (answer.IsOk)
            await transaction.CommitAsync();
        return answer;
    });
}
