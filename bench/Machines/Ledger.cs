using System.Collections.Immutable;
using System.Runtime.CompilerServices;

namespace Gridlume.Bench;

/// <summary>What the stories change in a wallet.</summary>
readonly record struct Balance(int? Coins, int? Games, int? Hints, int? Magnifiers)
{
    public static Balance Of(UserProfileData wallet) => new(wallet.TotalCoins, wallet.TotalPlayedGames, wallet.PowerHintCount, wallet.PowerMagnifyCount);

    public static Balance Of(CloudRow profile) =>
        new(profile.Number("CoinBalance"), profile.Number(ProfileRow.Games), profile.Number("PowerHintCount"), profile.Number("PowerMagnifyCount"));

    public override string ToString() => $"{Coins} coins, {Games} games, {Hints} + {Magnifiers} powers";
}

/// <summary>
/// Knows of each wallet that a machine has had which deeds it is made of. All amounts are drawn at random, so a wallet that mixes two
/// others or holds a payment twice is one that nobody has had.
/// </summary>
sealed class Ledger
{
    /// <summary>Between two looks of an open game, with what the requests take.</summary>
    static readonly TimeSpan Look = TimeSpan.FromSeconds(32);

    readonly Dictionary<Balance, ImmutableHashSet<Deed>> wallets = [];

    public void Begin(Balance wallet) => wallets[wallet] = [];

    /// <param name="isInformed">The machine had looked at the cloud, and nothing has kept it from doing so since.</param>
    public void Enter(string what, DateTimeOffset now, bool isInformed, Balance before, Balance after)
    {
        var known = Find(before);
        wallets[after] = known.Add(new(what, now, known, isInformed));
    }

    /// <summary>The cloud has that wallet.</summary>
    public void Arrive(Balance wallet, DateTimeOffset now)
    {
        foreach (var deed in Find(wallet)) deed.Arrived ??= now;
    }

    /// <summary>The cloud has lost its rows, or has gone back to older ones.</summary>
    /// <param name="left">The wallets that it has now.</param>
    public void Forget(IEnumerable<Balance> left)
    {
        var known = left.SelectMany(Find).ToHashSet();
        foreach (var deed in wallets.Values.SelectMany(deeds => deeds).Where(deed => !known.Contains(deed))) deed.Arrived = null;
    }

    /// <summary>A machine has given up its wallet for another one.</summary>
    /// <returns>Whether deeds are gone by that, as the game's promise has it.</returns>
    public bool Replace(Balance old, Balance taken)
    {
        var (lost, won) = (Find(old).Except(Find(taken)), Find(taken).Except(Find(old)));
        if (lost.IsEmpty) return false;
        if (!lost.Any(one => won.Any(other => MayCollide(one, other)))) throw new Fault($"lost {Tell(lost)} for {Tell(won)}");
        if (taken.Games < old.Games) throw new Fault($"a wallet with {old.Games} games gave way to one with {taken.Games}");
        return true;
    }

    ImmutableHashSet<Deed> Find(Balance wallet) => wallets.GetValueOrDefault(wallet) ?? throw new Fault($"nobody ever had this wallet: {wallet}");

    static string Tell(ImmutableHashSet<Deed> deeds) => deeds.IsEmpty ? "nothing" : string.Join(", ", deeds.Select(deed => $"\"{deed.What}\""));

    /// <summary>Both machines have changed the wallet between two looks, or while one couldn't reach the server.</summary>
    static bool MayCollide(Deed one, Deed other)
    {
        if (one.Known.Contains(other) || other.Known.Contains(one)) return false;
        var (first, second) = one.When <= other.When ? (one, other) : (other, one);
        return !second.IsInformed || first.Arrived is not { } arrived || arrived > second.When - Look;
    }

    /// <param name="Known">What was in the wallet before.</param>
    sealed record Deed(string What, DateTimeOffset When, ImmutableHashSet<Deed> Known, bool IsInformed)
    {
        /// <summary>When the cloud first had it.</summary>
        public DateTimeOffset? Arrived { get; set; }

        public bool Equals(Deed? other) => ReferenceEquals(this, other);

        public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);
    }
}
