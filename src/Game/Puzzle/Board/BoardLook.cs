namespace Gridlume;

/// <summary>Dresses the puzzle screen: the paper that the player has chosen, or the night.</summary>
public sealed class BoardLook : Component
{
    public required PuzzleBoard Board { get; init; }
    public required Backdrop Backdrop { get; init; }

    public void setGamePlayBg(ModeFacts facts) => Backdrop.Sky = UserProfile.Instance.isNightMode ? SkyColor.Night : facts.Sky;

    public void PaintBoard() => Paint(GPColorChangeHandler.ColorOf(GPColorChangeHandler.Selected) ?? BoardColor.White);

    protected override void OnWake() => Board.Node.Add(new GPColorChangeHandler(Paint));

    void Paint(BoardColor chosen) => Board.Color = UserProfile.Instance.isNightMode ? BoardColor.Night : chosen;
}
