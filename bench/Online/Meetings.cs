/*
 * Plays one duel per seed, at most four at once, and answers with the number of duels that left
 * one player alone. Play lets A search, then either waits until the search is almost over or cuts
 * A's line, lets B search too, and compares what both see at the end. Check gathers the endings in
 * a bag shared by the threads, prints how many there were of each kind, and names the seeds that
 * failed.
 */
using System.Collections.Concurrent;
using MPLR_Integration;
using MULTI_PLAYER;

namespace Gridlume.Bench;

/// <summary>
/// Two friends search for each other: the line of the one who waits breaks just then, or the other presses Play when the wait is almost
/// over. They meet, or each has the computer; nobody is left alone with a player who isn't there.
/// </summary>
static class Meetings
{
    enum Ending { Met, BothHaveComputer, OneIsAlone }

    public static int Check(int count, int firstSeed)
    {
        var meetings = new ConcurrentBag<(int Seed, bool IsLate, Ending Ending)>();
        Parallel.For(firstSeed, firstSeed + count, new() { MaxDegreeOfParallelism = 4 }, seed =>
        {
            var isLate = seed % 2 == 0;
            meetings.Add((seed, isLate, Play(seed, isLate)));
        });
        foreach (var group in meetings.CountBy(meeting => (meeting.IsLate, meeting.Ending)).OrderBy(group => group.Key))
            Console.WriteLine($"{group.Value,6} {(group.Key.IsLate ? "late press" : "broken line")}: {group.Key.Ending}");
        // The bag has no order, so the seeds are sorted. A count of 1 with one of these seeds
        // plays that pair alone, with the same kind of trouble, as the seed's parity picks it.
        int[] faults = [.. meetings.Where(meeting => meeting.Ending == Ending.OneIsAlone).Select(meeting => meeting.Seed).Order()];
        if (faults.Length > 0) Console.Error.WriteLine($"One is left alone with the seeds {string.Join(' ', faults)}.");
        return faults.Length;
    }

    static Ending Play(int seed, bool isLate)
    {
        var random = new Random(seed);
        using var duel = new Duel(seed);
        foreach (var player in duel.Both)
        {
            var slowest = random.Next(3) switch { 0 => .03, 1 => .15, _ => 1 };
            player.Line.Delay = () => random.NextDouble() * slowest;
            player.Tap("btnMultiplayer");
        }
        duel.A.Tap("Playbutton");
        if (isLate)
        {
            duel.Wait(19.6 + random.NextDouble());
        }
        else
        {
            var seconds = 1 + random.NextDouble() * 8;
            duel.Wait(1 + random.NextDouble() * 8);
            duel.A.Line.Cut(seconds, unnoticed: random.Next(2) * random.NextDouble() * 4);
            // B presses within the cut's length: for 6 seconds and a draw of .5, 3 seconds after
            // the cut.
            duel.Wait(random.NextDouble() * seconds);
        }
        duel.B.Tap("Playbutton");
        duel.WaitFor("end of both searches", () => duel.Both.All(player => player.State is States.IsPlaying or States.OnHomeScreen or States.OnWinnerScreenShown), 90);
        // The ids must match both ways. If A faces B while B faces someone else, one is alone.
        return duel.Both.All(player => player.Sees("Computer")) ? Ending.BothHaveComputer
            : Opponent(duel.A) == Me(duel.B) && Opponent(duel.B) == Me(duel.A) ? Ending.Met
            : Ending.OneIsAlone;
    }

    static string Me(Duelist player) => player.Ask(() => GamePlayer_Manager.localPlayerId);

    static string Opponent(Duelist player) => player.Ask(() => GamePlayer_Manager.GetOpponent_Vs2Player.userId);
}
