using GamePlayLogic;
using SkiaSharp;

namespace Gridlume;

/// <summary>The words of the rising rows pass above the board, from right to left. Each comes with its row, and goes with it.</summary>
public sealed class WordStrip : Component, ITargets
{
    const float Gap = 20;

    /// <summary>From the well's ends to those of the strip.</summary>
    const float Inset = 10;

    /// <summary>So much of the strip lies under the fading end. A word that comes in is to be read whole, so it goes past that at once.</summary>
    const float Fading = 18;

    /// <summary>A word that isn't wholly in yet hurries by this share of its way a second.</summary>
    const float CatchingUp = 4;

    /// <summary>A label drifts so much less than the strip is long: it has a width of its own, and later ones push it on.</summary>
    const float Lost = 180;

    readonly List<(WORD Word, TargetLabel Label)> passing = [];
    bool isMoving;

    public float LetterSize { get; set; }

    /// <summary>How far a label is to drift while its row crosses the board.</summary>
    public float Way => Node.Width - Lost;

    float End => Node.Width / 2;

    public static WordStrip Add(Node head)
    {
        var well = head.AddSurface("TargetwordContainer", 24, 92, 592, 60, (w, h) => new Well(w, h)).Node;
        var strip = well.AddArea("UpwordTargetwordContainer", Inset, 0, well.Width - 2 * Inset, 60);
        strip.Clips = true;
        well.AddWellEnds(Inset + Fading);
        return strip.Add<WordStrip>();
    }

    public void GenerateWord(WORD word)
    {
        var label = TargetLabel.Add(Node, word.Text, LetterSize);
        var start = End;
        if (passing is [.., var (_, last)]) start = Math.Max(start, last.Node.X + last.Length / 2 + Gap);
        label.Node.X = start + label.Length / 2;
        label.Node.Size = new(label.Length, Node.Height);
        passing.Add((word, label));
        MakeRoom();
        // Those of the first rows stand ready in the strip.
        Push(isMoving ? start + label.Length : End - Fading, drift: 0);
    }

    public void Drop(WORD word)
    {
        if (LabelOf(word) is not { } label) return;
        passing.Remove((word, label));
        label.Node.FadeTo(0, .2f).OnEnd(label.Node.Destroy);
    }

    /// <summary>All drift on. The newest hurries in, and pushes those before it that are in its way.</summary>
    public void Move(float distance, float seconds)
    {
        isMoving = true;
        if (passing is not [.., var (_, newest)]) return;
        var right = newest.Node.X + newest.Length / 2;
        Push(right - distance - Math.Max(0, right + Fading - End) * CatchingUp * seconds, distance);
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

    /// <param name="limit">Where the newest word is to end, at the most.</param>
    void Push(float limit, float drift)
    {
        for (var i = passing.Count - 1; i >= 0; i--)
        {
            var label = passing[i].Label;
            label.Node.X = Math.Min(label.Node.X - drift, limit - label.Length / 2);
            limit = label.Node.X - label.Length / 2 - Gap;
            Shade(label);
        }
    }

    /// <summary>Words that are found give way before one that isn't would be pushed out.</summary>
    void MakeRoom()
    {
        while (passing.Sum(entry => entry.Label.Length + Gap) > Node.Width && passing.Find(entry => entry.Word.isCompleted).Word is { } found)
            Drop(found);
    }

    /// <summary>As much as is cut off at either end, it fades.</summary>
    void Shade(TargetLabel label) => label.Text.Opacity = label.Opacity = Math.Clamp((End + label.Length / 2 - Math.Abs(label.Node.X)) / label.Length, 0, 1);
}
