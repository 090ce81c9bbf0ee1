namespace Gridlume;

/// <summary>Sends ten copies of a picture across the screen, from right to left and a second apart.</summary>
public sealed class CircleMovement(Picture picture) : Component
{
    const int Count = 10;
    const float Reach = Stage.Width / 1.5f, Crossing = 5;

    protected override void OnStart() => Start(Send);

    IEnumerator<Wait> Send()
    {
        for (var number = 0; number < Count; number++)
        {
            var copy = Node.Add($"{number}").Place(Reach, 0);
            copy.Add(new Image(picture));
            copy.MoveX(-Reach, Crossing).OnEnd(copy.Destroy);
            yield return Wait.Seconds(1);
        }
    }
}
