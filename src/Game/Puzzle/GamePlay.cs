using GamePlayLogic;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The door to the puzzle screen: what others ask of it is handed on from here.</summary>
public sealed class GamePlay : GamePlayData
{
    public required PuzzleBoard Board { get; init; }
    public required WordLines Lines { get; init; }
    public required TargetList List { get; init; }
    public required WordCounter Counter { get; init; }
    public required FingerMoveDirection Drag { get; init; }

    protected override void OnWake()
    {
        if (instance is null)
            instance = this;
        else
            Node.Destroy();
    }
}
