namespace Gridlume;

/// <summary>Names for the players that the game itself plays, in another order in each run.</summary>
sealed class OpponentNames
{
    public readonly string[] Men;
    public readonly string[] Women;

    public OpponentNames()
    {
        var lists = Run.Current.Resources.Text("opponents")!.Split("\n\n");
        (Men, Women) = (Shuffled(lists[1]), Shuffled(lists[2]));
    }

    static string[] Shuffled(string list)
    {
        var names = list.Split('\n', StringSplitOptions.RemoveEmptyEntries);
        Run.Current.Random.Shuffle(names);
        return names;
    }
}
