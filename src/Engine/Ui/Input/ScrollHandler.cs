using System.Numerics;

namespace Gridlume.Engine;

/// <summary>A scroll view that may lie inside another: a drag that begins in a direction in which it doesn't scroll goes to what is around it.</summary>
public sealed class ScrollHandler : ScrollView
{
    public override bool WantsDrag(Vector2 direction) => base.WantsDrag(direction) && Math.Abs(direction.X).CompareTo(Math.Abs(direction.Y)) switch
    {
        > 0 => Horizontal,
        < 0 => Vertical,
        0 => true,
    };
}
