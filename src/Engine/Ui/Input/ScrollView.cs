using System.Numerics;

namespace Gridlume.Engine;

/// <summary>Moves its content when dragged, with the weight of paper: it goes on for a while and gives at the ends.</summary>
public class ScrollView : Component, ITouch, IDrag, IUpdate
{
    const float Friction = 3.2f, Pull = 14;

    /// <summary>Units a second. On a list that rolls no faster, a touch means what lies under it.</summary>
    const float Slow = 200;

    Vector2 velocity, lastPosition, travelled;
    bool dragging, isThrown;

    /// <summary>A child of this node. Its pivot and anchors stand at the upper left corner.</summary>
    public required Node Content { get; init; }

    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;

    /// <summary>Raised with the content's position when the player has moved it.</summary>
    public event Action<Vector2>? Scrolled;

    public Vector2 Velocity { get => velocity; set => velocity = value; }

    /// <summary>How far the content can go: x to the left, y upwards.</summary>
    public Vector2 Range => Vector2.Max(default, Content.Size - Node.Size);

    /// <summary>Moves the content by code, within its range.</summary>
    public void ScrollTo(Vector2 offset, float seconds = 0)
    {
        velocity = default;
        Run.Tweens.Kill(Content);
        var target = Vector2.Clamp(offset, default, Range) * new Vector2(-1, 1);
        if (seconds > 0) Content.MoveTo(target, seconds, Ease.OutCubic);
        else Content.Position = target;
    }

    /// <param name="steps">Above zero towards the beginning.</param>
    public void Wheel(float steps)
    {
        isThrown = false;
        velocity += Along(new(steps, -steps)) * 420;
    }

    /// <summary>A touch stops it. Answers whether that was all that the touch meant: the player had thrown the list, and it still rolled.</summary>
    internal bool Catch()
    {
        var rolled = isThrown && velocity.Length() > Slow;
        velocity = default;
        return rolled;
    }

    /// <summary>Its touches are drags, and begin later.</summary>
    public void TouchDown(Pointer pointer) { }

    public virtual bool WantsDrag(Vector2 direction) => Enabled;

    public void DragBegin(Pointer pointer)
    {
        Run.Tweens.Kill(Content);
        (dragging, lastPosition, travelled) = (true, pointer.Position, default);
    }

    public void Drag(Pointer pointer)
    {
        var step = Along(pointer.Position - lastPosition);
        lastPosition = pointer.Position;
        var beyond = Beyond();
        if (beyond != default) step *= .45f;
        Move(step);
        travelled += step;
    }

    public void DragEnd(Pointer pointer) => (dragging, isThrown) = (false, true);

    public void Update()
    {
        if (dragging)
        {
            if (Run.Clock.Delta == 0) return;
            // Measured once a frame: some mice report eight times in one, others not in each. A long frame counts for several short ones.
            velocity = Vector2.Lerp(velocity, travelled / Run.Clock.Delta, 1 - MathF.Exp(-30 * Run.Clock.Delta));
            travelled = default;
            return;
        }
        var beyond = Beyond();
        if (beyond != default)
        {
            velocity *= MathF.Exp(-20 * Run.Clock.Delta);
            var back = beyond.Length() < .3f ? beyond : beyond * (1 - MathF.Exp(-Pull * Run.Clock.Delta));
            Move(-back);
        }
        if (velocity.Length() < 1) velocity = default;
        if (velocity == default) return;
        Move(velocity * Run.Clock.Delta);
        velocity *= MathF.Exp(-Friction * Run.Clock.Delta);
    }

    protected override void OnDisable() => (dragging, velocity) = (false, default);

    Vector2 Along(Vector2 step) => new(Horizontal ? step.X : 0, Vertical ? step.Y : 0);

    void Move(Vector2 step)
    {
        if (step == default) return;
        Content.Position += step;
        Scrolled.Raise(Content.Position);
    }

    /// <summary>How far the content has been pulled past its range.</summary>
    Vector2 Beyond()
    {
        var range = Range;
        var position = Content.Position;
        return Along(new(position.X - Math.Clamp(position.X, -range.X, 0), position.Y - Math.Clamp(position.Y, 0, range.Y)));
    }
}
