/*
 * Shows the letters of the current drag on a slab with a glow, and turns rose and shakes when they
 * are refused. Show and Refuse both stop the node's running tweens before they set a new state.
 * The flag refuses is set by Refuse and cleared only by Show, so a Leave in between cannot cut the
 * refusal short.
 */
using System.Numerics;
using SkiaSharp;

namespace Gridlume;

/// <summary>The letters under the finger, above the board. It grows with them.</summary>
public sealed class AnswerBubble : Component
{
    public const float Height = 50;

    const float Corner = 23, Room = 56, Growing = .08f;

    static readonly Slab Gold = new(120, Height, Tone.Gold, Corner, 4);
    static readonly Slab Rose = Gold with { Tone = Tone.Rose };

    readonly WideImage glow = new(new Aura(120, Height, Corner, 8), Corner + 20);
    readonly WideImage slab = new(Gold, Corner + 8);
    readonly SpelledLetters text = new(Fonts.Answer, 30);

    bool refuses;

    public void Show(ReadOnlySpan<char> letters)
    {
        Run.Tweens.Kill(Node);
        // Read before the state is reset below: a hidden or refusing bubble takes its size at
        // once, a visible one grows to it.
        var isNew = !Node.Active || refuses;
        (slab.Picture, text.Color, glow.Opacity) = (Gold, Palette.WarmInk, 1);
        text.Spell(letters);
        (refuses, Node.Active, Node.Opacity, Node.Shift) = (false, true, 1, default);
        var size = new Vector2(text.Length + Room, Height);
        if (isNew)
            Node.Size = size;
        else
            Node.SizeTo(size, Growing, Ease.OutQuad);
    }

    /// <summary>Shakes its head and goes.</summary>
    public void Refuse()
    {
        Run.Tweens.Kill(Node);
        (refuses, slab.Picture, text.Color, glow.Opacity) = (true, Rose, SKColors.White, 0);
        Node.Refuse();
        // Hidden after .7 seconds, unless Show kills the tweens first.
        Node.FadeTo(0, .25f).After(.45f).OnEnd(Hide);
    }

    /// <summary>Goes, unless it is still busy refusing.</summary>
    public void Leave()
    {
        if (!refuses)
            Node.FadeTo(0, .12f).OnEnd(Hide);
    }

    public void Hide() => Node.Active = false;

    protected override void OnWake()
    {
        Node.Add(glow);
        Node.Add(slab);
        Node.Add(new Node { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One, Position = new(0, 2) }).Add(text);
        Hide();
    }
}
