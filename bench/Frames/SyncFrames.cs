using System.Diagnostics;

namespace Gridlume.Bench;

/// <summary>What a sync with the cloud on this device costs the game's thread: the longest of its frames, without drawing.</summary>
static class SyncFrames
{
    const int Pushes = 40;

    public static int Time()
    {
        using var session = new Session();
        // A player's game has more than a second for this, beside its frames.
        GPGSData.Rehearse();
        Console.WriteLine($"at the launch: {LongestFrame(session):0.0} ms");
        var pushes = new List<double>();
        for (var i = 0; i < Pushes; i++)
        {
            UserProfile.Instance.UpdateTotalCoin(1, CoinType.freeCoins);
            pushes.Add(LongestFrame(session));
        }
        pushes.Sort();
        Console.WriteLine($"after a change of the wallet: {pushes[Pushes / 2]:0.0} ms in the middle, {pushes[^1]:0.0} ms at worst");
        return 0;
    }

    static double LongestFrame(Session session)
    {
        session.WaitFor("sync", () => DataBaseManager.Instance.IsSyncing);
        var longest = 0.0;
        while (DataBaseManager.Instance.IsSyncing)
        {
            CloudLink.Current.Idle.Wait();
            var start = Stopwatch.GetTimestamp();
            session.Run.Frame(Session.FrameTime);
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return longest;
    }
}
