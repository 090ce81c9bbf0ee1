namespace Gridlume;

/// <summary>How a tournament ended for the player. What was won is in the wallet already.</summary>
/// <param name="Tiers">What each of the first places got.</param>
public sealed record TournamentRankDetails(int Rank, TournamentRewardDetail Tiers)
{
    /// <summary>So many places win.</summary>
    public const int Places = 3;

    public bool IsWon => Rank <= Places;

    public RewardType Reward => IsWon ? Tiers.For(Rank) : new(Rank);
}
