using System.Numerics;
using SkiaSharp;

namespace Gridlume;

/// <summary>A button inside a help's bubble.</summary>
public sealed record BubbleButton(string Name, string Text, Tone Tone, Action Pressed);

/// <summary>The bubble and the hand that all helps speak with. Their parent fills the canvas.</summary>
public static class HelpParts
{
    /// <summary>Pointing from the side, it hides nothing of what it means.</summary>
    public const float FromTheSide = -56;

    const float Margin = 24, Padding = 28, WidestText = 400, Tail = 22, AnswerHeight = 56;

    /// <summary>Above this stand the header and the letters that a finger selects.</summary>
    const float Highest = 144;

    /// <summary>A bubble whose tail points at a spot: beside an upright one, otherwise above it wherever there is room.</summary>
    /// <param name="gap">Kept free between a spot and a bubble below it, for a hand.</param>
    public static Node AddBubble(this Node parent, string text, Spot spot, BubbleButton? answer = null, BoardColor? paper = null, float gap = 0)
    {
        paper ??= BoardColor.White;
        var label = new Label(text, 25, paper.Ink) { Wraps = true };
        var beside = Math.Max(spot.Box.Left, Stage.Width - spot.Box.Right) - Margin - 2 * Tail - 2 * Padding;
        var lines = Balance(label, spot.IsUpright ? Math.Min(beside, WidestText) : WidestText);
        var size = new SKSize(lines.Width + 2 * Padding, lines.Height + 42 + (answer is null ? 0 : AnswerHeight + 12));
        var (corner, tip) = spot.IsUpright ? PlaceBeside(spot, size) : PlaceAboveOrBelow(spot.Box, size, gap);
        var box = SKRect.Create(corner, size);

        var bubble = parent.AddSurface("img_TextContainer", box.Left, box.Top, box.Width, box.Height,
            (w, h) => new SpeechBubble(w, h, tip.X - box.MidX, tip.Y - box.MidY) { Paper = paper }).Node;
        bubble.AddText("Text", Padding - 8, 14, lines.Width + 16, lines.Height + 8, label);
        if (answer is not null)
            bubble.AddButton(answer.Name, box.Width / 2 - 80, lines.Height + 28, 160, AnswerHeight, answer.Tone, answer.Text, 25, answer.Pressed);
        return bubble;
    }

    /// <summary>A hand whose fingertip is its node's place.</summary>
    public static Node AddHand(this Node parent, float turn = FromTheSide, bool isMirrored = false)
    {
        var hand = parent.Add("HandAnim");
        hand.Add(new Node("Picture") { Scale = new(isMirrored ? -1 : 1, 1) }).Add(new Image(new PointingHand(140) { Turn = turn }));
        return hand;
    }

    public static void ShowPressing(this Node hand, bool isPressing)
    {
        var image = hand.GetBelow<Image>()!;
        image.Picture = (PointingHand)image.Picture! with { Pressing = isPressing };
        hand.ScaleTo(isPressing ? .9f : 1, isPressing ? .12f : .2f, Ease.InOutSine);
    }

    /// <summary>Lays a fingertip on a spot's lower corner, on the side on which the hand is.</summary>
    public static Vector2 Fingertip(this Spot spot, bool isMirrored)
    {
        // What is small is touched at its very edge.
        var inset = spot.Box.Height < 60 ? 10 : 32;
        var (right, down) = (spot.Box.Width / 2 - inset, Math.Min(spot.Box.Height * .2f, 24));
        return new(spot.Box.MidX + (isMirrored ? -right : right) - Stage.Width / 2, Stage.Height / 2 - spot.Box.MidY - down);
    }

    /// <summary>One tap, in a second.</summary>
    public static IEnumerator<Wait> TapOnce(Node hand)
    {
        yield return Wait.Seconds(.25f);
        hand.Live()?.ShowPressing(true);
        yield return Wait.Seconds(.45f);
        hand.Live()?.ShowPressing(false);
        yield return Wait.Seconds(.3f);
    }

    /// <summary>The narrowest room in which a text needs no more lines than in the widest.</summary>
    static SKSize Balance(Label label, float widest)
    {
        const float step = 8, narrowest = 160;
        var (width, height) = (widest, label.HeightAt(widest));
        while (width - step >= narrowest && label.HeightAt(width - step) <= height) width -= step;
        return new(MathF.Ceiling(width), MathF.Ceiling(height));
    }

    static (SKPoint Corner, SKPoint Tip) PlaceBeside(Spot spot, SKSize size)
    {
        var (box, isLeft) = (spot.Box, spot.Box.MidX > Stage.Width / 2);
        var tip = new SKPoint(isLeft ? box.Left - Tail : box.Right + Tail, box.Top + spot.Corner);
        // It ends where the hand begins its way down.
        var top = Math.Max(Highest, tip.Y + 2 * Tail - size.Height);
        return (new(isLeft ? tip.X - Tail - size.Width : tip.X + Tail, top), tip with { Y = top + size.Height - 2 * Tail });
    }

    static (SKPoint Corner, SKPoint Tip) PlaceAboveOrBelow(SKRect box, SKSize size, float gap)
    {
        const float apart = 10;
        var left = Math.Clamp(box.MidX - size.Width / 2, Margin, Stage.Width - Margin - size.Width);
        var above = box.Top - apart - Tail - size.Height;
        return above >= Highest
            ? (new(left, above), new(box.MidX, box.Top - apart - 4))
            : (new(left, box.Bottom + apart + gap + Tail), new(box.MidX, box.Bottom + apart + gap));
    }
}
