using System.Numerics;

namespace Gridlume;

/// <summary>Has the orientation checked when its node has changed its size; once for a burst of changes.</summary>
public sealed class CheckOrientation : Component, IArrange
{
    const float Calm = .15f;

    Vector2 size;

    public void Arrange()
    {
        if (size == Node.Size) return;
        size = Node.Size;
        if (!IsPending(ChangeOrientation)) After(Calm, ChangeOrientation);
    }

    protected override void OnEnable() => size = Node.Size;

    void ChangeOrientation() => OrientationDetector.Instance.CheckOrientation();
}
