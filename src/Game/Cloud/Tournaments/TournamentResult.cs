namespace Gridlume;

/// <summary>How a tournament ended for the player. What was won is in the wallet already.</summary>
/// <param name="Tiers">What each of the first places got.</param>
public sealed record TournamentResult(int Rank, IReadOnlyList<RewardType> Tiers)
{
    /// <summary>So many places win.</summary>
    public const int Places = 3;

    public bool IsWon => Rank <= Places;

    /// <summary>Nothing for a place that the operator gave no reward.</summary>
    public RewardType Reward => (IsWon ? Tiers.FirstOrDefault(tier => tier.Rank == Rank) : null) ?? new(Rank);
}
