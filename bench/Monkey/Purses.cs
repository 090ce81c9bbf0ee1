using PlayerSearch;
using Quillmoor.Controllers;

namespace Gridlume.Bench;

/// <summary>The purses along the upper edge, held against what the player has.</summary>
static class Purses
{
    /// <summary>One on the top screen that says something else, if there is one.</summary>
    public static string? FindWrong()
    {
        foreach (var count in StackManager.Instance.PeekScreen()?.GetAllBelow<Text>() ?? [])
        {
            if (count.Node is not { Name: "Text", Parent: { Opacity: > 0 } purse } || !count.IsRunning || purse.Find("Icon") is null) continue;
            // On the players' cards in the search, it is the bet.
            if (OwnedIn(purse.Name) is not { } owned || purse.GetAbove<PlayerItem_SearchScreen>() is not null) continue;
            if (count.Value != owned.Grouped()) return $"{purse.Name} shows {count.Value} of {owned}";
        }
        return null;
    }

    static int? OwnedIn(string purse) => purse switch
    {
        "Coins" or "TotalCoins" or "TotalCoin" => UserProfile.Instance.GetTotalCoin(),
        "Keys" or "TotalKey" => UserProfile.Instance.GetTotalKey(),
        "LifePanel" => MatchPlay.Lives,
        _ => null,
    };
}
