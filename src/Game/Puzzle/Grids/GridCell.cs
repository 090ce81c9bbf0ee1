namespace GamePlayLogic;

public struct GridCell
{
    public char letter;

    /// <summary>A word or a decoy runs through this cell; filler letters leave it unfilled.</summary>
    public bool isFilled;
}
