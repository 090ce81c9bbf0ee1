namespace Gridlume;

/// <summary>Takes the touches of the whole board. A press on a letter, or just beside the outer ones, begins the drag.</summary>
public sealed class PointerEnter(FingerMoveDirection drag) : Component, ITouch
{
    public void OnPointerDown(Pointer pointer)
    {
        if (drag.Board.At(drag.Board.Node.FromCanvas(pointer.Position)) is { } cell) drag.OnFingerDown(cell);
    }

    void ITouch.TouchDown(Pointer pointer) => OnPointerDown(pointer);

    void ITouch.TouchMove(Pointer pointer) => drag.TouchMove(pointer);

    void ITouch.TouchUp(Pointer pointer) => drag.TouchUp(pointer);
}
