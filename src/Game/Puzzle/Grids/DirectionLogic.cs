/*
 * Sorts a level's allowed directions into three overlapping groups, once, in the constructor.
 */
using static GamePlayLogic.WordDirection;

namespace GamePlayLogic;

/// <summary>A level's directions, grouped by how hard they are to read. No group is ever empty.</summary>
public sealed class DirectionLogic
{
    /// <summary>All that the level allows.</summary>
    public IReadOnlyList<WordDirection> Any { get; }

    public IReadOnlyList<WordDirection> Hard { get; }
    public IReadOnlyList<WordDirection> Medium { get; }
    public IReadOnlyList<WordDirection> Easy { get; }

    public DirectionLogic(IReadOnlyList<WordDirection> allowed)
    {
        if (allowed.Count == 0)
            allowed = [Left_to_Right, Top_to_Bottom];
        Any = allowed;

        Hard = Of(Right_to_Left, Bottom_to_Top, TopRight_to_BottomLeft, BottomRight_to_TopLeft);
        Medium = Of(Right_to_Left, Bottom_to_Top, BottomLeft_to_TopRight, BottomRight_to_TopLeft);
        Easy = Of(Left_to_Right, Top_to_Bottom, TopLeft_to_BottomRight, BottomLeft_to_TopRight);

        // The order of these steps matters, as each may use a group filled just before. With only
        // Left_to_Right allowed, Hard takes Easy, then Medium takes Hard. With only
        // TopRight_to_BottomLeft, Medium takes Hard, then Easy takes Medium.
        if (Hard.Count == 0)
            Hard = Medium.Count > 0 ? Medium : Easy;
        if (Medium.Count == 0)
            Medium = Hard;
        if (Easy.Count == 0)
            Easy = Medium;

        // Keeps the order of allowed, not that of the group.
        WordDirection[] Of(params WordDirection[] group) => [.. allowed.Where(group.Contains)];
    }
}
