namespace Gridlume;

/// <summary>Begins its node's turn anew a moment after it is shown. Despite the name, nothing is left to chance.</summary>
public sealed class RandomRange(Func<Node, Tween> turn) : Component
{
    const string Id = "RotateThis";
    const float Rest = 1.5f;

    Tween? turning;

    protected override void OnEnable() => Start(Restart);

    /// <summary>All that turn this way stop with it.</summary>
    protected override void OnDisable() => Run.Tweens.Pause(Id);

    IEnumerator<Wait> Restart()
    {
        yield return Wait.Seconds(Rest);
        turning?.Kill();
        turning = turn(Node).Named(Id);
    }
}
