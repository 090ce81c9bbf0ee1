/*
 * Plays the closing show of a won level: GeniusAnim starts Celebrate as a routine, which first
 * dims or swells the letters, then fires a burst along each marked line and holds a last pause.
 */
using System.Numerics;
using GamePlayLogic;

namespace Gridlume;

/// <summary>All words are found: the letters that were only in the way go out, and light runs through the rest.</summary>
public sealed class Victory : Component
{
    const float Dimming = .3f, Running = .05f, BetweenBursts = .08f, Shown = .8f;

    public required PuzzleBoard Board { get; init; }
    public required WordLineCreater Lines { get; init; }
    public required GamePlaySound Sound { get; init; }

    public Routine GeniusAnim() => Start(Celebrate());

    IEnumerator<Wait> Celebrate()
    {
        Sound.PlayAudioClip(Clips.level_complete_genius);
        var found = Board.Grid.filledWords.Where(word => word.isCompleted).SelectMany(word => word.Cells).ToHashSet();
        var middle = new Vector2(Board.Grid.cols - 1, Board.Grid.rows - 1) / 2;
        foreach (var letter in Board.Letters)
        {
            if (!found.Contains(letter.BlockData))
            {
                letter.Change(1, .12f, Dimming, opacity => letter.Opacity = opacity);
                continue;
            }
            // The delay grows with distance, so the swell spreads outward: four cells from the
            // middle starts .2 seconds late. Grid.Top comes off the row because middle is counted
            // from zero.
            var wait = Vector2.Distance(new(letter.BlockData.Column, letter.BlockData.Row - Board.Grid.Top), middle) * Running;
            letter.Node.Swell(1.35f, wait);
        }
        // Goes through a copy, since marks could change during the pauses.
        foreach (var (run, color) in Lines.Marks.ToArray())
        {
            Lines.OnWordCompletedParticle(run, color);
            yield return Wait.Seconds(BetweenBursts);
        }
        yield return Wait.Seconds(Shown);
    }
}
