using GamePlayLogic;
using SkiaSharp;

namespace Gridlume;

/// <summary>The words of the rising rows pass above the board, from right to left. Each comes with its row, and goes with it.</summary>
public sealed class WordStrip : Component, ITargets
{
    const float LetterSize = 36, Gap = 30;

    /// <summary>Over this way from either end a word fades.</summary>
    const float Fading = 90;

    /// <summary>How soon words that wait beyond the right end make the strip catch up: by this share of their way a second.</summary>
    const float CatchingUp = 1.2f;

    readonly List<(WORD Word, TargetLabel Label)> passing = [];
    bool isMoving;

    float End => Node.Width / 2;

    public static WordStrip Add(Node head)
    {
        var strip = head.AddSurface("TargetwordContainer", 24, 92, 592, 60, (w, h) => new Well(w, h)).Node.AddArea("UpwordTargetwordContainer", 10, 0, 572, 60);
        strip.Clips = true;
        return strip.Add<WordStrip>();
    }

    public void Add(WORD word)
    {
        var label = TargetLabel.Add(Node, word.Text, LetterSize);
        // Those of the first rows stand ready in the strip.
        var start = isMoving ? End : -End / 2;
        if (passing is [.., var (_, last)]) start = Math.Max(start, last.Node.X + last.Length / 2 + Gap);
        label.Node.X = start + label.Length / 2;
        label.Node.Size = new(label.Length, Node.Height);
        passing.Add((word, label));
        Shade(label);
    }

    public void Drop(WORD word)
    {
        if (LabelOf(word) is not { } label) return;
        passing.Remove((word, label));
        label.Node.FadeTo(0, .2f).OnEnd(label.Node.Destroy);
    }

    public void Move(float distance, float seconds)
    {
        isMoving = true;
        if (passing is [.., var (_, last)]) distance += Math.Max(0, last.Node.X - End) * CatchingUp * seconds;
        foreach (var (_, label) in passing)
        {
            label.Node.X -= distance;
            Shade(label);
        }
    }

    public TargetLabel? LabelOf(WORD word)
    {
        foreach (var (shown, label) in passing)
            if (shown == word) return label;
        return null;
    }

    public void Strike(WORD word, SKColor color, float seconds) => LabelOf(word)?.Strike(color, seconds);

    public void Enter(float delay) => Node.Appear(delay);

    public void Clear()
    {
        foreach (var (_, label) in passing)
            label.Node.Destroy();
        passing.Clear();
    }

    // The words come with their rows.
    void ITargets.Show(IReadOnlyList<WORD> words) { }

    void Shade(TargetLabel label) => label.Text.Opacity = label.Opacity = Math.Clamp((End + label.Length / 2 - Math.Abs(label.Node.X)) / Fading, 0, 1);
}
