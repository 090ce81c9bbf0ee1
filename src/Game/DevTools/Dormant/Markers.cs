namespace Gridlume;

// Components that do nothing. They mark a node, for whoever looks through a scene.

/// <summary>There is only one: a second takes its node away.</summary>
public sealed class SpecialLevelManager : Singleton<SpecialLevelManager>;

public sealed class OnEnableCheckLog : Component;

/// <summary>For a cell of a board. The board itself takes away the cells that have left it.</summary>
public sealed class DeleteCellsOnDisappear : Component;

/// <summary>For a letter that a help lights. The help's overlay itself hands touches on to the board.</summary>
public sealed class HelpPointerenter : Component;

public sealed class Letter : Component
{
    public Node? positionObj { get; init; }
}
