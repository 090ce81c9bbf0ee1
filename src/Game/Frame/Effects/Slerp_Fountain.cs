using System.Numerics;

namespace Gridlume;

/// <summary>A copy of a reward on its way out of the box: it grows in flight, and where it lands the reward itself appears.</summary>
public sealed class Slerp_Fountain : Component
{
    /// <summary>In world space, how far the path is bowed upwards.</summary>
    const float Rise = 2.2f;

    /// <param name="start">In world space, as the end.</param>
    public void startAnimation(Vector2 start, Vector2 end, Node TragetObject, float timeToTravel)
    {
        Node.ScaleTo(1, timeToTravel, Ease.OutBack);
        Node.Change(0, 1, timeToTravel, Fly).OnEnd(() =>
        {
            TragetObject.Live()?.Scale = Vector2.One;
            Node.Destroy();
        });

        void Fly(float share) =>
            Node.WorldPosition = Vector2.Lerp(start, end, share) + new Vector2(0, Rise * MathF.Sin(share * MathF.PI));
    }
}
