using Gridlume.Online;

namespace Gridlume.Bench;

/// <summary>
/// A server at a friend's. It is off for a while or for days, and comes back as it was, at another address, with an older copy of its rows
/// or without any.
/// </summary>
sealed class FriendsServer(Story story) : IDisposable
{
    static readonly string Certificate = new('A', 64);

    readonly SharedCloud cloud = new();
    readonly HashSet<(PlayerCode, string)> boards = [];
    int port = 7420;
    bool hasCopy;

    public bool IsOff { get; private set; }

    /// <summary>It has come back without rows that it had.</summary>
    public bool HasForgotten { get; private set; }

    /// <summary>As it prints it now.</summary>
    public string Address => $"https://localhost:{port}#{Certificate}";

    public bool IsReachedAt(string address) => !IsOff && address == Address;

    public Answer Answer(Request request)
    {
        var answer = cloud.Ask(request, story.Now);
        if (request is { Table: Tables.Profile, Op: Op.Put or Op.Set } && WalletOf(request.Code) is { } wallet) story.Ledger.Arrive(wallet, story.Now);
        if (request.Op == Op.Board) boards.Add((request.Code, request.Key));
        return answer;
    }

    /// <summary>The player knows of being in that tournament. Of one that was joined without an answer, the game doesn't.</summary>
    public bool HasShownBoard(PlayerCode code, string tournament) => boards.Contains((code, tournament));

    public CloudRow? Row(PlayerCode code, string table, string key = "") => cloud.Ask(new(code, Op.Read, table, key), story.Now).Rows.SingleOrDefault();

    /// <summary>None where there is no whole one.</summary>
    public Balance? WalletOf(PlayerCode code) =>
        Row(code, Tables.Profile) is { } profile && ProfileRow.IsSound(profile) ? Balance.Of(profile) : null;

    public void Copy()
    {
        story.Note("the server is copied");
        cloud.Copy();
        hasCopy = true;
    }

    public void GoAway()
    {
        story.Note("the server goes away");
        IsOff = true;
    }

    public void Return()
    {
        IsOff = false;
        story.Note("the server is back");
        if (story.Dice.Next(3) == 0)
        {
            port++;
            story.Meet("at another address");
        }
        if (story.Dice.Next(3) == 0) Forget();
    }

    public void Dispose() => cloud.Dispose();

    void Forget()
    {
        var isOlder = hasCopy && story.Dice.Next(3) > 0;
        cloud.Lose(isOlder);
        HasForgotten = true;
        story.Meet(isOlder ? "with an older copy" : "without its rows");
        story.ForgetArrivals();
    }
}
