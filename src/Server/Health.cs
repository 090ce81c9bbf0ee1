using System.Data.Common;
using Microsoft.AspNetCore.Http;

namespace Gridlume.Server;

/// <summary>Tells a balancer or a person whether this server can do its work.</summary>
sealed class Health(IDatabase database, ISiloStatusOracle silo)
{
    public const string Path = "health";

    /// <summary>Changes nothing, but fails where the server may only read.</summary>
    public static Task Touch(IDatabase database) => database.Use(async connection =>
    {
        await using var command = connection.CreateCommand();
        command.CommandText = "update counters set n = n where id = ''";
        return await command.ExecuteNonQueryAsync();
    });

    public async Task Serve(HttpContext context)
    {
        var trouble = await Trouble();
        context.Response.StatusCode = trouble is null ? StatusCodes.Status200OK : StatusCodes.Status503ServiceUnavailable;
        context.Response.ContentType = "text/plain";
        await context.Response.WriteAsync($"{trouble ?? "ok"}\n");
    }

    async Task<string?> Trouble()
    {
        try
        {
            await Touch(database);
        }
        catch (DbException)
        {
            return "no database";
        }
        return silo.CurrentStatus == SiloStatus.Active ? null : "no rooms";
    }
}
