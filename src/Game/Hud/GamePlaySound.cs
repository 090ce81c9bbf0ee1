using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The sounds of the puzzle screen.</summary>
public sealed class GamePlaySound : Component
{
    private readonly HashSet<Clip> playedOnce = [];
    private Clip[] letters = [];

    public required AudioSource Source { get; init; }

    /// <param name="once">Not again as long as this screen lives.</param>
    public void Play(Clip clip, float delay = 0, bool once = false)
    {
        if (playedOnce.Contains(clip))
            return;
        if (once)
            playedOnce.Add(clip);
        if (AudioManager.isSoundEnable)
            Source.PlayOnce(clip, delay: delay);
    }

    /// <summary>A selection grew or shrank: each letter sounds on its own step of the scale, on the way back too.</summary>
    public void PlayLetters(int before, int after)
    {
        if (!AudioManager.isSoundEnable)
            return;
        for (var i = before; i < after; i++)
            Source.PlayOnce(letters[Math.Min(i, letters.Length - 1)]);
        for (var i = before - 1; i >= after; i--)
            Source.PlayOnce(letters[Math.Min(i, letters.Length - 1)]);
    }

    protected override void OnWake()
    {
        letters = [.. Enumerable.Range(1, 13).Select(Clips.Word_Select_Sound)];
        foreach (var clip in letters)
            Run.Sound.Prepare(clip);
    }
}
