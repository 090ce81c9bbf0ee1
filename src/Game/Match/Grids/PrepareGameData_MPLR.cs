using GamePlayLogic;
using Gridlume;

namespace MPLR_Integration;

/// <summary>Makes the grids of a match, on the side of whoever deals them.</summary>
public static class PrepareGameData_MPLR
{
    /// <summary>How often words are drawn for a board before it is given up: it may be that none of them fits.</summary>
    const int Draws = 5;

    /// <summary>Tells the profile that a grid of a match is what is played.</summary>
    public static void SetData_1(int levelNo)
    {
        var profile = UserProfile.Instance;
        (UserProfile.CurrentGameMode, UserProfile.CurrentLevel) = (GameMode.Multiplayer, levelNo);
        (profile.isLevelComplete, profile.isResouceLevel, profile.isProgressSave, profile.RescueCount) = (false, true, true, 0);
        (profile.isSpecialLevel, profile.IsCurrentSpecialLevel) = (false, false);
    }

    /// <summary>One large grid, or three that grow from round to round; each has a theme of its own.</summary>
    public static List<GamePlayDataCarrier> MakeGrids(MultiPlayer_SubMode subMode)
    {
        // Not level 1, which a newcomer gets as a lesson.
        SetData_1(0);
        return [.. GetMultiPlayerLevelDetails(subMode).Select(Make)];
    }

    public static IEnumerable<MultiplayerlevelDetails> GetMultiPlayerLevelDetails(MultiPlayer_SubMode subMode)
    {
        var boards = subMode == MultiPlayer_SubMode.Mode2
            ? LevelSlotsManager.Instance.GetMultiplayerLevelDetails().multiplayerLevelDetails
            : [new(ModesForLevel.Hard, "11x13")];
        return TestSettings.isTesterCopy ? boards : boards.Select(_ => new MultiplayerlevelDetails(ModesForLevel.Easy, "5x5"));
    }

    static GamePlayDataCarrier Make(MultiplayerlevelDetails board)
    {
        for (var i = 0; i < Draws; i++)
        {
            CSVManager.Instance.ParseSpecificCategory_Only(CSVManager.Instance.GetMultiplayerCategory());
            var level = LevelReader.GetBoard(board.levelGrid, board.DifficultyLevel);
            if (Grid.PrepareGrid(level.Request, Run.Current.Random) is { } grid)
                return GamePlayDataCarrier.Of(grid, UserProfile.category);
        }
        throw new InvalidOperationException($"No words fit on a board of {board.levelGrid}.");
    }
}
