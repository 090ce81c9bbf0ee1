using System.Numerics;
using GamePlayLogic;
using SkiaSharp;

namespace Gridlume;

/// <summary>The one word that counts, large in its well, with its time running out below it.</summary>
public sealed class WordBar : Component, ITargets
{
    const float LetterSize = 56, Room = 536;

    static readonly Hue Orange = new(0xFFFFB870, 0xFFFF8A3A, 0xFFFF8A3A), Rose = new(0xFFFF8FA3, 0xFFEC4470, 0xFFEC4470);

    TargetLabel? label;

    public required Bar Bar { get; init; }

    /// <summary>The lantern that rides the end of the light.</summary>
    public required Node Marker { get; init; }

    public required Node Word { get; init; }

    public static WordBar Add(Node foot)
    {
        var well = foot.AddSurface("TargetwordContainer", 24, 796, 592, 156, (w, h) => new Well(w, h, 32)).Node;
        var bar = well.AddBar("progressbar_Dailypuzzle", 28, 102, Room, share: 1);
        var marker = bar.Node.Add("par_DailyProgress");
        marker.Add("Light").Add(new Image(new Lamp(46, .95f)));
        marker.Add("Lantern").Add(new Image(new Icon(IconKind.Lantern, 50) { Shade = .4f }));
        var wordBar = well.Add(new WordBar { Bar = bar, Marker = marker, Word = well.AddArea("Word", 296, 55, 0, 0) });
        wordBar.SetProgressBarOfDailyPuzzle(1);
        return wordBar;
    }

    /// <param name="left">Of the word's time, 1 to 0.</param>
    public void SetProgressBarOfDailyPuzzle(float left)
    {
        // In whole units: a step too small to be seen needn't be drawn.
        Bar.Share = MathF.Ceiling(left * Room) / Room;
        Bar.Hue = left > .5f ? BarFill.Gold : left > .25f ? Orange : Rose;
        Marker.X = Math.Max(13, Bar.Share * Room - 13) - Room / 2;
    }

    public void Present(WORD word)
    {
        Dismiss();
        label = TargetLabel.Add(Word, word.Text, LetterSize);
        label.Fit(Math.Min(1, Room / label.Length));
        label.Node.Size = new(label.Length, LetterSize);
        label.Node.Appear();
    }

    /// <summary>The word that was shown goes up and away.</summary>
    public void Dismiss()
    {
        if (label?.Node is not { } gone) return;
        gone.MoveTo(new Vector2(0, 28), .2f, Ease.InQuad);
        gone.FadeTo(0, .15f).OnEnd(gone.Destroy);
        label = null;
    }

    public TargetLabel? LabelOf(WORD word) => label?.Word == word.Text ? label : null;

    public void Strike(WORD word, SKColor color, float seconds) => LabelOf(word)?.Strike(color, seconds);

    public void Enter(float delay) => Bar.Node.Appear(delay);

    public void Clear() => Dismiss();

    // The words come when it is their turn.
    void ITargets.Show(IReadOnlyList<WORD> words) { }
}
