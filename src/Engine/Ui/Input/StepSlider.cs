namespace Gridlume.Engine;

/// <summary>A row of equal steps that follows the finger: its value is the step under it, from 1, or 0 to the left of the row.</summary>
public sealed class StepSlider(int steps) : Component, ITouch
{
    public event Action<int>? Changed;

    /// <summary>The finger was lifted.</summary>
    public event Action? Released;

    public int Value
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Changed.Raise(value);
        }
    }

    bool ITouch.ShowsHand => true;

    public void TouchDown(Pointer pointer) => TouchMove(pointer);

    public void TouchMove(Pointer pointer)
    {
        var share = Node.FromCanvas(pointer.Position).X / Node.Width + Node.Pivot.X;
        Value = (int)Math.Clamp(MathF.Ceiling(share * steps), 0, steps);
    }

    public void TouchUp(Pointer pointer) => Released.Raise();
}
