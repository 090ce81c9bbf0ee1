using System.Text;

namespace Gridlume;

/// <summary>One player on the board.</summary>
public sealed record LeaderboardData(string UniqueId, string UserName, int Score, int AvtarId)
{
    const int LongestName = 24, UnknownAvatar = 1;

    public bool IsOwn => UniqueId == AWSManager.Instance.UniqueId;

    /// <summary>Strangers write these rows, so nothing in one is taken on trust.</summary>
    public static LeaderboardData From(CloudRow row) => new(
        row.Text("Unique_Id") ?? "",
        string.Concat((row.Text("UserName") ?? "").EnumerateRunes().Where(letter => !Rune.IsControl(letter)).Take(LongestName)),
        Math.Max(0, row.Number("Score") ?? 0),
        row.Number("AvtarId") is >= 0 and < Avatar.Count and { } avatar ? avatar : UnknownAvatar);

    /// <summary>
    /// The board from the top. Equal scores share the rank of the first of them (90, 90, 70 are first, first and third), and among
    /// equals the player stands first.
    /// </summary>
    public static List<(LeaderboardData Row, int Rank)> Ranked(IEnumerable<LeaderboardData> board)
    {
        var rows = board.OrderByDescending(row => row.Score).ToList();
        if (rows.FindIndex(row => row.IsOwn) is >= 0 and var own)
        {
            var first = FirstWith(rows[own].Score);
            (rows[first], rows[own]) = (rows[own], rows[first]);
        }
        return [.. rows.Select(row => (row, FirstWith(row.Score) + 1))];

        int FirstWith(int score) => rows.FindIndex(row => row.Score == score);
    }
}
