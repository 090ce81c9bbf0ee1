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
