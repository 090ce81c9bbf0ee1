/*
 * Builds tweens that carry a value from where it stands to a goal. The function given to the tween
 * runs once, when the change begins, and captures the start value; the setter it returns then gets
 * the eased share of the way. The tween adds itself to the current run when it is constructed, so
 * calling one of these methods is enough to start it.
 */
using System.Numerics;

namespace Gridlume.Engine;

/// <summary>What can be changed over time.</summary>
public static class Motion
{
    /// <summary>
    /// Vector2.Lerp doesn't clamp, so an ease that passes 1, such as OutBack, carries the node
    /// beyond the goal before it settles.
    /// </summary>
    public static Tween MoveTo(this Node node, Vector2 position, float seconds, Ease ease = default) =>
        new(node, seconds, ease, () => { var from = node.Position; return t => node.Position = Vector2.Lerp(from, position, t); });

    /// <summary>
    /// Writes X alone, so it can run beside MoveY, each with its own ease; a MoveTo at the same
    /// time would write over both.
    /// </summary>
    public static Tween MoveX(this Node node, float x, float seconds, Ease ease = default) =>
        new(node, seconds, ease, () => { var from = node.X; return t => node.X = from + (x - from) * t; });

    public static Tween MoveY(this Node node, float y, float seconds, Ease ease = default) =>
        new(node, seconds, ease, () => { var from = node.Y; return t => node.Y = from + (y - from) * t; });

    /// <summary>To a point of world space, by the node's pivot.</summary>
    public static Tween MoveToWorld(this Node node, Vector2 position, float seconds, Ease ease = default) =>
        new(node, seconds, ease, () => { var from = node.WorldPosition; return t => node.WorldPosition = Vector2.Lerp(from, position, t); });

    public static Tween ScaleTo(this Node node, float scale, float seconds, Ease ease = default) =>
        node.ScaleTo(new Vector2(scale), seconds, ease);

    public static Tween ScaleTo(this Node node, Vector2 scale, float seconds, Ease ease = default) =>
        new(node, seconds, ease, () => { var from = node.Scale; return t => node.Scale = Vector2.Lerp(from, scale, t); });

    public static Tween SizeTo(this Node node, Vector2 size, float seconds, Ease ease = default) =>
        new(node, seconds, ease, () => { var from = node.Size; return t => node.Size = Vector2.Lerp(from, size, t); });

    /// <summary>
    /// Goes by the plain difference, not the shorter way round: from 350 to 10 it turns back
    /// through 180 at half the way.
    /// </summary>
    public static Tween TurnTo(this Node node, float degrees, float seconds, Ease ease = default) =>
        new(node, seconds, ease, () => { var from = node.Rotation; return t => node.Rotation = from + (degrees - from) * t; });

    public static Tween FadeTo(this Node node, float opacity, float seconds, Ease ease = default) =>
        new(node, seconds, ease, () => { var from = node.Opacity; return t => node.Opacity = from + (opacity - from) * t; });

    /// <summary>Any number, from one value to another.</summary>
    public static Tween Change(this ILiving target, float from, float to, float seconds, Action<float> set, Ease ease = default) =>
        new(target, seconds, ease, () => t => set(from + (to - from) * t));
}
