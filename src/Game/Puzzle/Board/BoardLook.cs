namespace Gridlume;

/// <summary>Dresses the puzzle screen: the paper that the player has chosen, or the night.</summary>
public sealed class BoardLook : Component
{
    public required PuzzleBoard Board { get; init; }
    public required WordLineCreater Lines { get; init; }
    public required Backdrop Backdrop { get; init; }

    static BoardColor Paper =>
        UserProfile.Instance.isNightMode ? BoardColor.Night
        : Run.Current.Preferences.GetInt("SelectedGPColor") is > 0 and <= 5 and var chosen ? BoardColor.Choices[chosen - 1]
        : BoardColor.White;

    static SkyColor Sky =>
        UserProfile.Instance.isNightMode ? SkyColor.Night
        : UserProfile.CurrentGameMode == GameMode.Classic_WithoutTimer ? SkyColor.Of(UserProfile.mode)
        : SkyColor.Dusk;

    public void Apply()
    {
        Backdrop.Sky = Sky;
        Board.Color = Paper;
        Lines.Repaint();
    }
}
