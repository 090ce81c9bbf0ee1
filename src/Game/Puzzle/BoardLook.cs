/*
 * Apply reads the player's settings afresh and hands the resulting sky and paper to the backdrop
 * and the board, so it has to run again after a setting changes.
 */
namespace Gridlume;

/// <summary>Dresses the puzzle screen: the paper that the player has chosen, or the night.</summary>
public sealed class BoardLook : Component
{
    public required PuzzleBoard Board { get; init; }
    public required WordLines Lines { get; init; }
    public required Backdrop Backdrop { get; init; }

    /// <summary>
    /// Night mode overrides the stored choice, which counts from 1: 3 picks Choices[2], while 0 or
    /// 6 falls back to White.
    /// </summary>
    private static BoardColor Paper =>
        UserProfile.Instance.isNightMode ? BoardColor.Night
        : Run.Current.Preferences.GetInt("SelectedGPColor") is > 0 and <= 5 and var chosen ? BoardColor.Choices[chosen - 1]
        : BoardColor.White;

    private static SkyColor Sky => (UserProfile.Instance.isNightMode, UserProfile.CurrentGameMode, UserProfile.mode) switch
    {
        (true, _, _) => SkyColor.Night,
        (_, GameMode.Classic_WithoutTimer, DifficultyType.Easy) => SkyColor.Easy,
        (_, GameMode.Classic_WithoutTimer, DifficultyType.Medium) => SkyColor.Medium,
        (_, GameMode.Classic_WithoutTimer, DifficultyType.Hard) => SkyColor.Hard,
        (_, GameMode.Classic_WithoutTimer, DifficultyType.Extreme) => SkyColor.Extreme,
        _ => SkyColor.Dusk,
    };

    public void Apply()
    {
        Backdrop.Sky = Sky;
        Board.Color = Paper;
        // Comes last, so that the board already has its new colour.
        Lines.Repaint();
    }
}
