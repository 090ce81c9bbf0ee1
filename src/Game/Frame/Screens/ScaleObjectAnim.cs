namespace Gridlume;

/// <summary>The body of a screen, which isn't seen before it comes.</summary>
public sealed class ScaleObjectAnim : Component
{
    /// <summary>Seconds for which it waits for its pictures at the most.</summary>
    const float Patience = .25f;

    bool isLeaving;

    protected override void OnWake() => Node.Opacity = 0;

    /// <summary>Its pictures are made on pool threads while the night falls behind it, so that no frame waits for them.</summary>
    public void DoScaleUpAnim(float delay)
    {
        // The player sees the window of a game that rests, but no frame would bring the body in.
        if (Run.IsResting) Node.Opacity = 1;
        else if (Run.Stage.HasWindow && IsRunning) Start(AppearWithPictures(delay));
        else Appear(delay);
    }

    public void DoScaleDownAnim(Node screen, float delay)
    {
        isLeaving = true;
        Node.Vanish(delay).OnEnd(screen.Destroy);
    }

    IEnumerator<Wait> AppearWithPictures(float delay)
    {
        // Its opener and its components' start steps have yet to fill it.
        yield return Wait.Frame;
        var pictures = Run.Stage.Prepare(Node);
        var latest = Run.Clock.RealTime + Patience;
        if (!pictures.IsCompleted) yield return Wait.Until(() => pictures.IsCompleted || Run.Clock.RealTime > latest);
        if (!isLeaving) Appear(delay);
    }

    void Appear(float delay) => Node.Appear(delay, Node.Get<UIPopup>()?.Scale ?? 1);
}
