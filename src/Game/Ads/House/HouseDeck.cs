namespace Gridlume;

/// <summary>Deals the cards in a random order, so that none comes again before the others have had their turn.</summary>
sealed class HouseDeck
{
    readonly List<HouseCard> left = [];

    /// <param name="isTailored">Then it doesn't praise the mode that is being played. That is all it knows of the player.</param>
    public HouseCard Draw(bool isTailored)
    {
        if (isTailored) left.RemoveAll(card => card.Mode == UserProfile.CurrentGameMode);
        if (left.Count == 0)
        {
            left.AddRange(HouseCard.All);
            return Draw(isTailored);
        }
        var drawn = left[Run.Current.Ambience.Next(left.Count)];
        left.Remove(drawn);
        return drawn;
    }
}
