namespace Gridlume;

// How the player has fared against the clock since the game was started.
public sealed partial class UserProfile
{
    /// <summary>Levels lost since the last rescue by video.</summary>
    public int LvlFail_NoUseRescue_Boost { get; private set; }

    /// <summary>Rescues by video since the last won level, and the levels that were lost in spite of one.</summary>
    public int LvlFail_UseRescue_Boost { get; private set; }

    /// <summary>Levels won after such a rescue, with none lost in between.</summary>
    public int Completed_X_Level_InARow_Boost { get; private set; }

    bool useRescue, LevelCountForRescue;

    internal void CountRescue()
    {
        (LvlFail_NoUseRescue_Boost, useRescue, LevelCountForRescue) = (0, true, true);
        LvlFail_UseRescue_Boost++;
    }

    internal void CountLostLevel()
    {
        LvlFail_NoUseRescue_Boost++;
        if (useRescue) LvlFail_UseRescue_Boost++;
        (useRescue, Completed_X_Level_InARow_Boost) = (false, 0);
    }

    internal void CountWinInTime()
    {
        if (LevelCountForRescue) Completed_X_Level_InARow_Boost++;
        (LevelCountForRescue, LvlFail_UseRescue_Boost) = (false, 0);
    }
}
