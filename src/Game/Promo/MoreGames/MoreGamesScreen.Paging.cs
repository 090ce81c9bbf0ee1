/*
 * Arrows and drags end in Turn, which slides the pages of the tab that is shown and restarts the
 * waiting time once the slide is over. SwipAnimation waits, turns one page on and finishes; the
 * end of its slide begins the next round through RestartTurning. Both Turn and RestartTurning
 * first stop a SwipAnimation that is under way, so that two never count side by side.
 */
using System.Numerics;

namespace Gridlume;

// Pages turn by a swipe, by the arrows, and every few seconds by themselves.
public abstract partial class MoreGamesScreen : IDrag
{
    /// <summary>In pixels of the window.</summary>
    const float ShortestSwipe = 75;

    const float Turning = .3f, UsualStay = 6;

    /// <summary>Seconds for which a page stays.</summary>
    public float SwipAnimationSpeed =>
        float.TryParse(RemoteConfig.instance.spotad_swipeanimation_speed, out var seconds) && float.IsFinite(seconds) && seconds > 0 ? seconds : UsualStay;

    GamePages Pages => Panel.Pages;

    public void OnRightSwapClick() => this.Press(RightSwip, Tap.Close, closedFor: .5f, delay: .3f);

    public void OnLeftSwapClick() => this.Press(LeftSwipe, Tap.Close, closedFor: .5f, delay: .3f);

    /// <summary>Puts the pages straight after their area has changed.</summary>
    public void AdjestPaggingLandScapeOriChg() => Turn(0, .01f);

    bool IDrag.WantsDrag(Vector2 direction) => Math.Abs(direction.X) > Math.Abs(direction.Y);

    void IDrag.DragBegin(Pointer pointer) => Stop(SwipAnimation);

    void IDrag.Drag(Pointer pointer)
    {
        if (Pages.Node.Covers(pointer.Start)) Pages.Pull(Pages.Node.FromCanvas(pointer.Position).X - Pages.Node.FromCanvas(pointer.Start).X);
    }

    void IDrag.DragEnd(Pointer pointer)
    {
        // A finger that moves 100 pixels to the left gives -100 and turns one page on; 75 or less,
        // or a release outside the pages, slides back to the current one.
        var across = (pointer.Position.X - pointer.Start.X) * Run.Stage.Scale;
        var counts = Math.Abs(across) > ShortestSwipe && Pages.Node.Covers(pointer.Position);
        Turn(counts ? -Math.Sign(across) : 0, Turning);
    }

    void LeftSwipe() => Turn(-1, Turning);

    void RightSwip() => Turn(1, Turning);

    void Turn(int by, float seconds)
    {
        Stop(SwipAnimation);
        Pages.TurnTo(Pages.Current + by, seconds).OnEnd(RestartTurning);
    }

    void RestartTurning()
    {
        Stop(SwipAnimation);
        // A slide may end after the screen has stopped running.
        if (IsRunning) Start(SwipAnimation);
    }

    IEnumerator<Wait> SwipAnimation()
    {
        yield return Wait.Seconds(SwipAnimationSpeed);
        // Behind a notice everything stands still.
        yield return Wait.Until(() => Node.Touchable);
        // From the last of three pages, (2 + 1) % 3 leads back to the first; with a single page
        // the cycle ends here.
        if (Pages.Count > 1) Pages.TurnTo((Pages.Current + 1) % Pages.Count, Pages.Form.AutomaticTurn).OnEnd(RestartTurning);
    }
}
