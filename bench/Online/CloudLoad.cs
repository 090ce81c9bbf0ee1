/*
 * Measures first one server process, then two, under the same load. In each measurement 32 callers
 * share one clock and one Delays, and each sends its next request as soon as the last is answered.
 * Only requests that end between 5 and 15 s on that clock are timed, but failures count from the
 * first round on.
 */
using System.Diagnostics;
using Gridlume.Online;

namespace Gridlume.Bench;

/// <summary>How many requests a server answers, and how soon, when 32 games ask what a sync asks and never pause.</summary>
static class CloudLoad
{
    const int Callers = 32;
    const int MinPerSecond = 1200;
    const int MaxMilliseconds = 120;

    static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(5);
    static readonly TimeSpan Measured = TimeSpan.FromSeconds(10);

    /// <summary>
    /// A single &amp;, so that the second measurement runs even if the first has failed.
    /// </summary>
    public static async Task<int> Check() => await Measure("SQLite, one process", 1) & await Measure("PostgreSQL, two processes", 2) ? 0 : 1;

    static async Task<bool> Measure(string name, int processes)
    {
        // Without servers there is nothing to measure, and that doesn't count as a failure.
        using var servers = await Servers.Start(processes);
        if (servers is null)
            return true;

        var delays = new Delays();
        var clock = Stopwatch.StartNew();
        var failed = (await Task.WhenAll(Enumerable.Range(0, Callers).Select(caller => Call(servers.For(caller), clock, delays)))).Sum();

        // Divided by the 10 measured seconds, so more than 12,000 noted requests are needed.
        var perSecond = delays.Count / Measured.TotalSeconds;
        var isGood = failed == 0 && perSecond > MinPerSecond && delays.Percentile(99) < MaxMilliseconds;
        Console.WriteLine($"{(isGood ? "" : "FAILED ")}{name}: {perSecond:F0} requests a second, {delays}, {failed} failed");
        return isGood;
    }

    /// <summary>Gives the number of requests that failed.</summary>
    static async Task<int> Call(ServerAddress address, Stopwatch clock, Delays delays)
    {
        using var cloud = new ServerCloud(address);
        var code = PlayerCode.New();
        var week = (await cloud.Send(new(code, Op.Scan, Tables.Tournaments))).Rows[0]["Tournament_Id"].Text!;
        // The slot has to exist before the rounds, which set its score and read its board.
        await cloud.Send(new(code, Op.Put, Tables.Slots, week, new() { ["UserName"] = "Somebody" }));

        var failed = 0;
        // The rounds are made lazily, and the clock ends the loop long before the million.
        foreach (var request in Enumerable.Range(1, 1_000_000).SelectMany(round => Sync(code, week, round)))
        {
            var sent = Stopwatch.GetTimestamp();
            failed += (await cloud.Send(request)).IsOk ? 0 : 1;
            if (clock.Elapsed > WarmUp + Measured)
                break;
            if (clock.Elapsed > WarmUp)
                delays.NoteSince(sent);
        }
        return failed;
    }

    /// <summary>
    /// The values move with the round, so that each write changes something: round 3 writes 4 to 54
    /// and a score of 3.
    /// </summary>
    static Request[] Sync(PlayerCode code, string week, int round) =>
    [
        new(code, Op.Read, Tables.Profile),
        new(code, Op.Set, Tables.Profile, Values: new(Enumerable.Range(1, 51).Select(n => KeyValuePair.Create($"Attribute{n}", (Value)(round + n))))),
        new(code, Op.Scan, Tables.Constants),
        new(code, Op.Add, Tables.CategoryCounters, "7/Animals", new() { ["CasualPlayed"] = 1 }),
        new(code, Op.Set, Tables.Slots, week, new() { ["Score"] = round }),
        new(code, Op.Board, Tables.Slots, week),
    ];
}
