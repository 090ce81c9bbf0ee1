namespace Gridlume;

public sealed partial class GamePlay
{
    /// <summary>After a while, the banner of a match that is won, or else the ribbon with a kind word.</summary>
    public void InitSatisfationText(bool youWinflag, float delay)
    {
        if (!youWinflag) Found.Praise.Give(delay);
        else if (Mode is MatchMode match) match.After(delay, match.Hud.ShowYouWon);
    }
}
