namespace Gridlume;

/// <summary>What the first places of a tournament win.</summary>
public sealed record TournamentRewardDetail(IReadOnlyList<RewardType> Rewards)
{
    public const string Usual = "1_coin-300,hint-1,magnifier-1;2_coin-150,hint-1;3_coin-150";

    /// <summary>Reads a text like <see cref="Usual"/>. The n-th tier belongs to place n, whatever number it begins with.</summary>
    public static TournamentRewardDetail RewardListFill(string text) =>
        new([.. text.Split(';').Select((tier, index) => RewardType.Read(tier, index + 1)).OfType<RewardType>()]);

    /// <summary>The usual one for a place whose tier is missing, empty or can't be read: nobody on the podium opens an empty gift.</summary>
    public RewardType For(int rank) => Rewards.FirstOrDefault(tier => tier.Rank == rank && tier.Items.Count > 0) ?? RewardListFill(Usual).Rewards[rank - 1];
}
