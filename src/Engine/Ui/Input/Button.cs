using System.Numerics;

namespace Gridlume.Engine;

/// <summary>Something that can be pressed. How that looks is up to who listens to <see cref="StateChanged"/>.</summary>
public class Button : Component, ITouch
{
    /// <summary>A finger that slips a little still presses.</summary>
    const float Margin = 16;

    /// <summary>One that has come this far was sweeping over what lay here a moment ago.</summary>
    const float LongestPress = 72;

    /// <summary>Between a button and the words below it.</summary>
    const float Seam = 6;

    bool interactable = true;

    public Button(Action? pressed = null) => Pressed = pressed;

    /// <summary>Pressed and released over the button.</summary>
    public event Action? Pressed;

    public event Action? StateChanged;

    public event Action? HoverChanged;

    /// <summary>What is pressed with it beyond its own node: the words below its picture, or the card that it stands on.</summary>
    public Node? Reach { get; set; }

    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value) return;
            interactable = value;
            IsDown &= value;
            StateChanged.Raise();
        }
    }

    public bool IsDown { get; private set; }

    /// <summary>The pointer is above it, and a press would count.</summary>
    public bool IsHovered
    {
        get;
        internal set
        {
            field = value;
            HoverChanged.Raise();
        }
    }

    public void Press()
    {
        if (!Interactable) return;
        Run.Stage.Selected = Node;
        Pressed.Raise();
    }

    public bool IsAt(Vector2 point) => Covers(point, 0);

    bool ITouch.ShowsHand => Interactable;

    public void TouchDown(Pointer pointer) => SetDown(Interactable && !pointer.IsTaken);

    public void TouchMove(Pointer pointer) => SetDown(Interactable && IsPressing(pointer));

    public void TouchUp(Pointer pointer)
    {
        var pressed = IsDown && IsPressing(pointer);
        SetDown(false);
        if (pressed) Press();
    }

    protected override void OnDisable() => SetDown(false);

    bool IsPressing(Pointer pointer) =>
        !pointer.IsTaken && Covers(pointer.Position, Margin) && (pointer.Position - pointer.Start).Length() <= LongestPress;

    bool Covers(Vector2 point, float margin) => Node.Covers(point, margin) || Reach?.Covers(point, margin + Seam) == true;

    void SetDown(bool down)
    {
        if (IsDown == down) return;
        IsDown = down;
        StateChanged.Raise();
    }
}
