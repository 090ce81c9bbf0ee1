namespace Gridlume;

/// <summary>A win raises a player's rank by one and a loss lowers it. Each league reaches from one threshold of ranks to below the next.</summary>
public static class Leagues
{
    /// <summary>There is a star for each.</summary>
    public const int Top = 10;

    static List<int> Thresholds => RemoteConfig.instance.multiplayer_Rank_Value_For_LeagueList;

    public static int Clamp(int league) => Math.Clamp(league, 1, Top);

    /// <summary>Beyond the last threshold a player stays in the top league.</summary>
    public static int Of(int rank)
    {
        if (rank <= 0) return 1;
        var firstAbove = Thresholds.FindIndex(threshold => threshold > rank);
        return Clamp(firstAbove >= 0 ? firstAbove : Thresholds.Count - 1);
    }

    public static int FirstRank(int league) => Thresholds.ElementAtOrDefault(league - 1);

    /// <summary>How far a rank has come through its league, from 0 to 1.</summary>
    public static float Progress(int rank, int league)
    {
        var (from, to) = (FirstRank(league), FirstRank(league + 1));
        return to > from ? Math.Clamp((rank - from) / (float)(to - from), 0, 1) : 1;
    }
}
