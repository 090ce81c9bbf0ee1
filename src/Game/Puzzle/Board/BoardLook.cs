namespace Gridlume;

/// <summary>Dresses the puzzle screen: the paper that the player has chosen, or the night.</summary>
public sealed class BoardLook : Component
{
    public required PuzzleBoard Board { get; init; }
    public required Backdrop Backdrop { get; init; }

    public void Apply(ModeFacts facts)
    {
        Backdrop.Sky = UserProfile.Instance.isNightMode ? SkyColor.Night : facts.Sky;
        Paint(GPColorChangeHandler.ColorOf(GPColorChangeHandler.Selected) ?? BoardColor.White);
    }

    /// <summary>The player has chosen other letters, lines or colours. Words that are marked keep their colour.</summary>
    public void Customise(WordLineCreater lines)
    {
        foreach (var letter in Board.Letters) letter.Font = UserProfile.Instance.letterStyle.Font;
        Board.LetterSizeInGrid();
        lines.Colors = new(UserProfile.Instance.lineColors, Run.Ambience);
        lines.Repaint();
    }

    protected override void OnWake() => Board.Node.Add(new GPColorChangeHandler(Paint));

    void Paint(BoardColor chosen) => Board.Color = UserProfile.Instance.isNightMode ? BoardColor.Night : chosen;
}
