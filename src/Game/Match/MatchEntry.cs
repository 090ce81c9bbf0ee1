using MPLR_Integration;
using MULTI_PLAYER;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The one way into a match, for every button that offers one.</summary>
public static class MatchEntry
{
    internal const string PlayedKey = "Multiplayer_isPlayFirstTime";

    public const string OfferedKey = "is_multiplayer_enabled_New";

    /// <summary>The makers can switch matches off from afar.</summary>
    public static bool IsOffered => Run.Current.Preferences.GetInt(OfferedKey, 1) == 1;

    /// <summary>Leaves whatever is open for the search, if the player can pay the bet.</summary>
    public static void Open()
    {
        if (IsOnline() && CanPayBet()) Search();
    }

    /// <summary>The same for the home screen: the search itself asks for the bet.</summary>
    public static void OpenFromHome()
    {
        if (IsOnline()) Search();
    }

    /// <summary>The coin shop takes time that no opponent would wait for, so it opens over home.</summary>
    /// <param name="exit">The state by which the screen is left.</param>
    public static void LeaveForCoins(States exit)
    {
        StatesManager.currentState = exit;
        if (StackManager.Instance.Open("P_CoinPurchase1") is not null) UserProfile.Instance.origin = Origin.keyPurchase;
    }

    /// <summary>If not, the player is told.</summary>
    public static bool IsOnline() => Demand(NativeConnectivity.IsInternetAvailable(), "NoInternetAvaliable");

    /// <summary>If not, the player is shown where to get one.</summary>
    public static bool HasLife() => Demand(LifeController.instance.livesCount > 0, "LifeRefillPopup");

    /// <summary>If not, the player is shown where to get coins.</summary>
    public static bool CanPayBet() => Demand(MatchStakes.CanPay, "P_CoinPurchase1");

    static bool Demand(bool holds, string otherwise)
    {
        if (!holds) StackManager.Instance.Open(otherwise);
        return holds;
    }

    static void Search()
    {
        if (!StatesManager.IsIdle) return;
        PrepareGameData_MPLR.SetData_1(0);
        UserProfile.Instance.isOtherModeButtonPressed = false;
        StatesManager.currentState = States.OpponentSearchStarted;
    }
}
