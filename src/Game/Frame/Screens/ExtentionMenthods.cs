using System.Numerics;

namespace Gridlume;

/// <summary>
/// How screens come and go. A screen's body is its child "MainContent" (or, for opening, "SafeArea/MainContent") with a
/// <see cref="ScaleObjectAnim"/>, its backdrop the child "BlackBg" with a <see cref="FadeObjectAnim"/>; a screen without them
/// simply appears. Also the few helpers that screens share beyond that.
/// </summary>
public static class ExtentionMenthods
{
    public static void DoSpawnAnimation(this Node screen, float delay)
    {
        var body = screen.Find("MainContent") ?? screen.Find("SafeArea/MainContent");
        body?.Get<ScaleObjectAnim>()?.DoScaleUpAnim(delay);
        screen.Find("BlackBg")?.Get<FadeObjectAnim>()?.DoFadeInAnim();
    }

    /// <summary>Closes and destroys the screen. Answers whether it had a body.</summary>
    public static bool DoDeSpawnAnimation(this Node screen, float delay)
    {
        screen.Find("BlackBg")?.Get<FadeObjectAnim>()?.DoFadeOutAnim(delay);
        var body = screen.Find("MainContent");
        if (body?.Get<ScaleObjectAnim>() is { } animation) animation.DoScaleDownAnim(screen, delay);
        else if (delay > 0) screen.Destroy(delay);
        else screen.Destroy();
        return body is not null;
    }

    // Insets of a node that stretches with its parent.

    public static void SetLeft(this Node node, float left) => node.SetEdges(LowerLeft(node) with { X = left }, UpperRight(node));

    public static void SetRight(this Node node, float right) => node.SetEdges(LowerLeft(node), UpperRight(node) with { X = -right });

    public static void SetTop(this Node node, float top) => node.SetEdges(LowerLeft(node), UpperRight(node) with { Y = -top });

    public static void SetBottom(this Node node, float bottom) => node.SetEdges(LowerLeft(node) with { Y = bottom }, UpperRight(node));

    /// <summary>Joins the characters with a combining stroke.</summary>
    public static string StrikeThrough(this string value) => string.Join('\u0336', value.ToCharArray());

    public static void StrikeThrough(this Text text) => text.Value = text.Value.StrikeThrough();

    static Vector2 LowerLeft(Node node) => node.Position - node.SizeDelta * node.Pivot;

    static Vector2 UpperRight(Node node) => LowerLeft(node) + node.SizeDelta;

    static void SetEdges(this Node node, Vector2 lowerLeft, Vector2 upperRight)
    {
        node.SizeDelta = upperRight - lowerLeft;
        node.Position = lowerLeft + node.SizeDelta * node.Pivot;
    }
}

/// <summary>The body of a popup, which isn't seen before it comes.</summary>
public sealed class ScaleObjectAnim : Component
{
    /// <summary>Seconds for which it waits for its pictures at the most.</summary>
    const float Patience = .25f;

    bool isLeaving;

    protected override void OnWake() => Node.Opacity = 0;

    /// <summary>Its pictures are made on pool threads while the night falls behind it, so that no frame waits for them.</summary>
    public void DoScaleUpAnim(float delay)
    {
        var pictures = Run.Stage.Prepare(Node);
        if (pictures.IsCompleted || !IsRunning) Appear(delay);
        else Start(AppearWith(pictures, delay));
    }

    public void DoScaleDownAnim(Node screen, float delay)
    {
        isLeaving = true;
        Node.Vanish(delay).OnEnd(screen.Destroy);
    }

    IEnumerator<Wait> AppearWith(Task pictures, float delay)
    {
        var latest = Run.Clock.RealTime + Patience;
        yield return Wait.Until(() => pictures.IsCompleted || Run.Clock.RealTime > latest);
        if (!isLeaving) Appear(delay);
    }

    void Appear(float delay) => Node.Appear(delay, Node.Get<UIPopup>()?.Scale ?? 1);
}

/// <summary>The backdrop behind a popup.</summary>
public sealed class FadeObjectAnim : Component
{
    bool isLeaving;

    /// <summary>One popup follows another. If both faded, the screen behind them would flash up in between.</summary>
    bool FollowsAnother => Node.Parent?.Parent?.Children.Any(screen => screen.Find("BlackBg")?.Get<FadeObjectAnim>() is { isLeaving: true }) == true;

    public void DoFadeInAnim()
    {
        if (FollowsAnother) return;
        Node.Opacity = 0;
        Node.FadeTo(1, .2f);
    }

    public void DoFadeOutAnim(float delay)
    {
        isLeaving = true;
        Node.FadeTo(0, .14f).After(delay);
    }
}
