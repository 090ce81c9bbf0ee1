namespace GamePlayLogic;

/// <summary>The names and numbers stand in saved grids and level tables.</summary>
public enum WordDirection
{
    Left_to_Right,
    Top_to_Bottom,
    Right_to_Left,
    Bottom_to_Top,
    TopLeft_to_BottomRight,
    TopRight_to_BottomLeft,
    BottomLeft_to_TopRight,
    BottomRight_to_TopLeft,
}

public static class WordDirections
{
    public static readonly WordDirection[] All = Enum.GetValues<WordDirection>();

    static readonly Step[] Steps =
        [new(0, 1), new(1, 0), new(0, -1), new(-1, 0), new(1, 1), new(1, -1), new(-1, 1), new(-1, -1)];

    public static Step Step(this WordDirection direction) => Steps[(int)direction];
}
