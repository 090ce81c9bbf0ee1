using System.Numerics;

namespace Gridlume.Engine;

public enum TouchKind { Down, Move, Up, Leave }

/// <summary>One event of the pointer, in canvas units from the middle of the canvas, y upwards.</summary>
public readonly record struct TouchEvent(TouchKind Kind, Vector2 Position);

/// <summary>The one pointer: mouse or finger.</summary>
public sealed class Pointer
{
    public Vector2 Position { get; internal set; }
    public Vector2 Start { get; internal set; }
    public bool IsDown { get; internal set; }

    /// <summary>
    /// The touch means nothing to what lies under it: it has stopped a rolling list, scrolling has taken it over, or a screen has opened
    /// there.
    /// </summary>
    public bool IsTaken { get; internal set; }
}

/// <summary>
/// A component that can be touched. The frontmost one under the pointer gets the press, and then every move and the release,
/// wherever they are. Each event is handled with its own position, in the frame in which it came.
/// </summary>
public interface ITouch
{
    /// <summary>Whether a press at a point of the canvas is one on it.</summary>
    bool IsAt(Vector2 point) => ((Component)this).Node.Covers(point);

    /// <summary>A press would do something now, and the mouse pointer tells that by becoming a hand.</summary>
    bool ShowsHand => false;

    void TouchDown(Pointer pointer);
    void TouchMove(Pointer pointer) { }
    void TouchUp(Pointer pointer) { }
}

/// <summary>A component that takes a touch over once it has become a drag.</summary>
public interface IDrag
{
    /// <summary>Whether it wants a drag in this direction; if not, those above it are asked.</summary>
    bool WantsDrag(Vector2 direction);
    void DragBegin(Pointer pointer);
    void Drag(Pointer pointer);
    void DragEnd(Pointer pointer);
}
