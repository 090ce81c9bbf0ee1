using System.Numerics;

namespace Gridlume;

/// <summary>A reward on its way out of the box: it grows in flight. If it is a copy, the reward itself appears where it lands.</summary>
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
            if (TragetObject == Node) Destroy();
            else Node.Destroy();
        });

        void Fly(float share) =>
            Node.WorldPosition = Vector2.Lerp(start, end, share) + new Vector2(0, Rise * MathF.Sin(share * MathF.PI));
    }
}

public static class Fountains
{
    const float Flight = .7f;

    /// <summary>Out of a box, and in an arc to its place.</summary>
    public static void RiseFrom(this Node prize, Node box, float delay)
    {
        var (fountain, place) = (prize.Add<Slerp_Fountain>(), prize.WorldPosition);
        (prize.Scale, prize.Opacity) = (default, 1);
        fountain.After(delay, () => fountain.startAnimation(box.WorldPosition, place, prize, Flight));
    }
}
