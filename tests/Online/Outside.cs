using Npgsql;
using StackExchange.Redis;

namespace Gridlume.Tests;

/// <summary>The services that a machine with only the SDK hasn't got. A test that asks for one is skipped there.</summary>
static class Outside
{
    /// <summary>Options for servers that find each other in Redis, and nobody else.</summary>
    public static string[] NewCluster() => ["--redis", Named("GRIDLUME_TEST_REDIS", "Redis"), "--cluster", Guid.NewGuid().ToString("N")];

    /// <summary>Takes the list of its servers from a cluster, as a Redis that has come back empty does.</summary>
    public static async Task ForgetServers(string[] cluster)
    {
        await using var redis = await ConnectionMultiplexer.ConnectAsync(cluster[1]);
        Assert.True(await redis.GetDatabase().KeyDeleteAsync($"{cluster[3]}/members/{cluster[3]}"));
    }

    /// <summary>Servers with a login of their own, so that Redis can be taken from them alone.</summary>
    public static async Task<string[]> NewClusterWithLogin()
    {
        var cluster = NewCluster();
        await ChangeLogin(cluster[1], cluster[3], "on", "nopass", "~*", "&*", "+@all");
        return [cluster[0], $"{cluster[1]},user={cluster[3]},password=any", .. cluster[2..]];
    }

    public static Task TakeRedisFrom(string[] cluster) => ChangeLogin(Named("GRIDLUME_TEST_REDIS", "Redis"), cluster[3], "-@all");

    /// <summary>The connection string of a schema without tables.</summary>
    public static async Task<string> EmptyPostgres()
    {
        var server = Named("GRIDLUME_TEST_POSTGRES", "PostgreSQL");
        var schema = $"test_{Guid.NewGuid():N}";
        await using var source = NpgsqlDataSource.Create($"GSS Encryption Mode=Disable;{server}");
        await using var command = source.CreateCommand($"create schema {schema}");
        await command.ExecuteNonQueryAsync();

        // Thousands of requests stand in line here, and on a busy machine for longer than a player would wait.
        return $"{server};Search Path={schema};Timeout=120;Command Timeout=120";
    }

    static async Task ChangeLogin(string server, string user, params string[] rules)
    {
        await using var redis = await ConnectionMultiplexer.ConnectAsync(server);
        await redis.GetDatabase().ExecuteAsync("ACL", ["SETUSER", user, .. rules]);
    }

    static string Named(string variable, string service)
    {
        var value = Environment.GetEnvironmentVariable(variable);
        Assert.SkipWhen(string.IsNullOrEmpty(value), $"Needs {service}: run under .ci/with-databases.");
        return value!;
    }
}
